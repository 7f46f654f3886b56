import { type Component, type Node, warn } from '#engine';
import { perRun } from '../perRun.ts';

interface SceneLoading extends Component {
  startLoadScene(): void;
  endLoadScene(): void;
}

/** Knows the canvas and drives the scene-loading overlay on it. */
export class NodeManager {
  static #run = perRun(() => new NodeManager());
  static get Instance(): NodeManager {
    return NodeManager.#run.get();
  }

  canvasNode!: Node;

  setCanvasNode(node: Node): void {
    this.canvasNode = node;
  }
  getCanvasNode(): Node {
    return this.canvasNode;
  }

  openUILoading(): void {
    this.#overlay()?.startLoadScene();
  }
  closeUILoading(): void {
    this.#overlay()?.endLoadScene();
  }
  #overlay(): SceneLoading | null {
    const overlay = this.canvasNode.find('UILoading')?.get<SceneLoading>('UILoading') ?? null;
    if (!overlay) warn('no scene-loading overlay');
    return overlay;
  }
}
