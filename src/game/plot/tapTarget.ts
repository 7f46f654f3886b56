import { button, type Handler, type Node, type NodeOptions, sprite, tween } from '#engine';

/** A pulsing ring where the player can tap a person or a thing. Hidden until a scene asks for the tap. */
export function tapTarget(click: Handler, options: NodeOptions = {}): Node {
  const ring = sprite('fangkuai', 'communal2/texture/light/ring', { color: 0xffe27a, scale: 1.2 });
  tween(ring)
    .to(0.5, { scale: 1.45, opacity: 120 }, 'sineInOut')
    .to(0.5, { scale: 1.2, opacity: 255 }, 'sineInOut')
    .forever()
    .start();
  return button(click.data, { w: 240, h: 420, active: false, press: false, ...options, click }, [ring]);
}
