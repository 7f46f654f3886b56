import { BlockInput, button, handler, node, type Prefab, Sprite, sprite } from '#engine';
import { closeButton } from '#game/kit/panelParts';
import { MailPicture } from './MailPicture.ts';

const PHOTO = { w: 640, h: 480 };

export const MailPicturePrefab: Prefab = () => {
  const view = new MailPicture();
  const picture = sprite('picture', null, PHOTO);
  const photo = node('photo', {}, [
    sprite('card', 'communal2/texture/card', { w: PHOTO.w + 36, h: PHOTO.h + 40, y: -2 }),
    picture,
    closeButton(handler(view, 'closePicture'), { x: PHOTO.w / 2, y: PHOTO.h / 2 + 8 }),
  ]);
  const shade = sprite('shade', 'communal2/texture/white', { w: 1450, h: 2100, color: 0x1a0f08, opacity: 200 });
  view.fillWith({ picture: picture.get(Sprite), photo, shade });
  return node('MailPicture', { z: 100, use: [new BlockInput(), view] }, [
    button('dark', { w: 1450, h: 2100, press: false, click: handler(view, 'closePicture') }, [shade]),
    photo,
  ]);
};
