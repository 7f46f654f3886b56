import { app, type Component, type Node, perRun, warn } from '#engine';

interface SceneLoading extends Component {
  startLoadScene(): void;
  endLoadScene(): void;
}

/** Holds the canvas, and shows and hides the loading screen between scenes. */
export class NodeManager {
  static #instance = perRun(() => new NodeManager());
  static get Instance(): NodeManager {
    return NodeManager.#instance.get();
  }

  canvasNode = app.screen;

  setCanvasNode(node: Node): void {
    this.canvasNode = node;
  }
  getCanvasNode(): Node {
    return this.canvasNode;
  }

  openUILoading(): void {
    this.#overlay()?.startLoadScene();
  }
  /** True while a loading screen hides everything. One that already fades doesn't count. */
  get isCovered(): boolean {
    return ['UILoading', 'TransView'].some((name) => {
      const picture = this.canvasNode.find(name);
      return !!picture?.active && picture.opacity === 255;
    });
  }
  /**
   * Calls `begin` in the next frame in which no loading screen hides the scene, unless the scene has closed by then.
   */
  whenSeen(scene: Component, begin: () => void): void {
    scene.nextFrame(() => (this.isCovered ? this.whenSeen(scene, begin) : begin()));
  }
  closeUILoading(): void {
    this.#overlay()?.endLoadScene();
  }
  #overlay(): SceneLoading | null {
    const overlay = this.canvasNode.find('UILoading')?.tryGet<SceneLoading>('UILoading') ?? null;
    if (!overlay) warn('no scene-loading overlay');
    return overlay;
  }

  // ------------------------------------------------------------ no screen uses these at present

  /** A node that takes touches in place of what lies below. */
  specialNode: Node | null = null;
  setTouchShieldNode(node: Node): void {
    this.specialNode = node;
  }
  getTouchShieldNode(): Node | null {
    return this.specialNode;
  }
}
