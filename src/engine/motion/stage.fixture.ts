import { app } from '../scene/app.ts';
import { Node } from '../scene/Node.ts';

/** An empty scene without a host. */
export function emptyScene(): void {
  app.close();
  app.scene = new Node('Scene');
  app.scene.inTree = true;
}
export function frames(seconds: number): void {
  for (let i = 0; i < Math.round(seconds * 60); i++) app.frame(1 / 60);
}
export const added = (name = 'box') => app.scene.addChild(new Node(name));
