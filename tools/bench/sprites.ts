import { Container, Sprite, Texture, updateRenderGroupTransforms } from 'pixi.js';
import { Node } from '#engine';
import { ratio, times } from './compare.ts';

const COUNT = 5000;
const FRAMES = 10;

/** Moving sprites, as nodes and as plain containers, without the drawing. */
export function movingSprites(): number {
  const scene = new Node('scene');
  const nodes = Array.from({ length: COUNT }, () => scene.addChild(new Node('sprite')));
  const stage = new Container();
  const containers = Array.from({ length: COUNT }, () => stage.addChild(new Container()));
  for (const holder of [...nodes.map((node) => node.view), ...containers]) holder.addChild(new Sprite(Texture.WHITE));
  for (const root of [scene.view, stage]) root.enableRenderGroup();

  let frame = 0;
  const run = (root: Container, move: (place: number, x: number, y: number) => void) => () =>
    times(FRAMES, () => {
      frame++;
      for (let place = 0; place < COUNT; place++) move(place, place + frame, place - frame);
      updateRenderGroupTransforms(root.renderGroup, true);
    });
  return ratio(
    run(scene.view, (place, x, y) => {
      nodes[place].x = x;
      nodes[place].y = y;
      nodes[place].angle = x;
    }),
    run(stage, (place, x, y) => {
      containers[place].x = x;
      containers[place].y = y;
      containers[place].angle = x;
    }),
  );
}
