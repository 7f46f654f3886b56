import { ClipPlayer, clip, type Node, node, particles, Sprite, sprite } from '#engine';
import { BoxCollider, CircleCollider, RigidBody } from '#engine/physics';
import type { GemBlock } from './GemBlock.ts';

const COLORS = [0, 1, 2, 3];
const BALLS = 5;
const SIDE = 65;
/** Gems and balls are smaller than their pictures: otherwise two balls get stuck in the gap of one gem. */
const BODY = { width: 58, height: SIDE, friction: 0 };
const RADIUS = 14;

/** The frame fades while the gem bursts. The body keeps its size until the end. */
const VANISH = clip({
  tracks: {
    frame: { opacity: [0, 255, 0.3, 0] },
    baoshi: { scale: [0, 1, 0.1, 1.3, 0.32, 0], angle: [0.1, 0, 0.32, -60], opacity: [0.2, 255, 0.32, 0] },
    light: { opacity: [0, 0, 0.08, 255, 0.35, 0], scale: [0, 0.3, 0.2, 1.1] },
  },
});
const HOP = clip({ tracks: { baoshi: { scale: [0, 1, 0.12, 1.4, 0.4, 1] } } });

/** A gem that holds up balls; the pictures are those of `tools/art/gems.ts` in the given folder. */
export function gemBlock(item: GemBlock, folder: string): Node {
  const picture = (name: string) => `${folder}/${name}`;
  const gem = sprite('baoshi', picture('gem/0'));
  const shards = () =>
    particles('shards', {
      pictures: [item.bsSp.picture!, 'communal2/texture/light/glitter'],
      burst: 9,
      life: [0.3, 0.48],
      speed: [120, 340],
      gravity: -900,
      size: [12, 24],
      grow: 0.3,
      spin: [-300, 300],
    });
  const chosen = sprite('1', picture('chosen'), { active: false });
  const mark = sprite('2', picture('mark'), { active: false });
  const bsSpfs = COLORS.map((color) => picture(`gem/${color}`));
  item.fillWith({ bsSp: gem.get(Sprite), bsSpfs, shards, chosen, mark });
  const body = new RigidBody().set({ type: 'static', listen: false });
  const vanish = new ClipPlayer().set({ clips: { xs: VANISH, hop: HOP } });
  return node('gezi', { w: SIDE, h: SIDE, use: [item, body, new BoxCollider().set(BODY), vanish] }, [
    sprite('frame', picture('frame')),
    chosen,
    gem,
    sprite('light', 'communal2/texture/light/soft', { w: 120, h: 120, opacity: 0 }),
    mark,
  ]);
}

let poured = 0;
/** Balls never turn, so that all of them shine on the same side. */
export function gemBall(folder: string): Node {
  const body = new RigidBody().set({ fixedRotation: true });
  const outline = new CircleCollider().set({ radius: RADIUS, friction: 0.03, bounce: 0.2 });
  return sprite('yuan', `${folder}/ball/${poured++ % BALLS}`, { use: [body, outline] });
}
