import { Component } from '#engine';
import { BoxCollider } from '#engine/physics';

/** Makes a box collider as large as its scaled node, and puts the node in its parent's middle. */
export class AutoResizeCollider extends Component {
  updateColliderSize(): void {
    this.nextFrame(() => {
      const box = this.node.tryGet(BoxCollider);
      if (box) {
        const { scaleX, scaleY } = this.node;
        box.width = (box.width ?? this.node.width) * scaleX;
        box.height = (box.height ?? this.node.height) * scaleY;
      }
      this.node.setPosition(0, 0);
    });
  }
}
