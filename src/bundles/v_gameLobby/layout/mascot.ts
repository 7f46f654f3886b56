import { Button, handler, type Node, node, sprite } from '#engine';
import { BoxCollider, CircleCollider, RigidBody } from '#engine/physics';
import { ComBreathe } from '#game/motion/ComBreathe';
import { BUNDLE } from '../constants.ts';
import type { GameLobby } from '../GameLobby.ts';
import { AdaptDawuwuWall } from '../scene/AdaptDawuwuWall.ts';
import { DaWuWuMove } from '../scene/DaWuWuMove.ts';

/**
 * The god of wealth bounces between four walls at the screen's edges. They are thick: he stays clear of the buttons, of
 * faces and of the car, where a quick finger would hit him by mistake. He flies behind the shop's sign.
 */
export function mascot(lobby: GameLobby): Node {
  const body = () => new RigidBody().set({ gravityScale: 0 });
  const solid = () => new RigidBody().set({ type: 'static' });
  const wall = (name: string, w: number, h: number) =>
    node(name, { w, h, use: [solid(), new BoxCollider().set({ friction: 0 })] });
  const button = new Button();
  button.click = [handler(lobby, 'click', 'dawuwu')];
  const flying = node('daWuWuNode', {
    y: 250,
    w: 110,
    h: 110,
    active: false,
    use: [body(), new CircleCollider().set({ radius: 50, friction: 0, bounce: 1 }), new DaWuWuMove(), button],
  });
  flying.addChild(sprite('picture', `${BUNDLE}/texture/dawuwu`, { use: [new ComBreathe().set({ around: 1.06 })] }));
  return node('dawuwuWall', { use: [new AdaptDawuwuWall()] }, [
    wall('topwall', 1200, 2 * 126),
    wall('bottomwall', 1200, 2 * 860),
    wall('leftwall', 2 * 116, 2000),
    wall('rightwall', 2 * 116, 2000),
    flying,
  ]);
}
