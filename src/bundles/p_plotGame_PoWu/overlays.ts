import { button, handler, type Node, node, sprite } from '#engine';
import { textButton } from '#game/kit/ButtonFace';
import { cover } from '#game/kit/cover';
import { popupFrame } from '#game/kit/panelParts';
import { bright, heading } from '#game/kit/style';
import type { plotGame_PoWu } from './plotGame_PoWu.ts';
import { art } from './things.ts';

/** Two items to choose from; the whole half takes the tap. */
export function choiceBox(view: plotGame_PoWu): Node {
  const half = (n: 1 | 2, x: number) =>
    button(`click${n}`, { x, y: 12, w: 250, h: 226, click: handler(view, 'click', `click${n}`) }, [
      sprite('card', 'communal2/texture/card', { w: 236, h: 226 }),
      sprite(`icon${n}`, null, { y: 56, scale: 0.86 }),
      heading(`label${n}`, '', { size: 30, y: -16 }),
      sprite('button', 'communal2/texture/buttonS/green', { y: -70, w: 150, h: 58 }, [
        bright('text', '确认', 'green', { size: 28, y: 3 }),
      ]),
    ]);
  return node('kuang', {}, [
    sprite('fxjt', art('pointer')),
    sprite('panel', 'communal2/texture/panel', { y: 12, w: 526, h: 256 }),
    half(1, -126),
    half(2, 126),
  ]);
}

/** The popup at the end: a picture, one line, one button. */
export function ending(name: string, title: string, picture: string, words: string, action: Node): Node {
  return node(name, { z: 40, active: false }, [
    cover('mask', { opacity: 178 }),
    popupFrame(title, { h: 560 }, [
      sprite('picture', art(picture), { y: 90 }),
      heading('words', words, { y: -78, size: 34, shrink: 600 }),
      action.set({ y: -186 }),
    ]),
  ]);
}

export const workButton = (name: string, click?: ReturnType<typeof handler>): Node =>
  textButton(name, '出门赚钱养家', { size: 'L', w: 420, y: -560, z: 35, active: false, click });
