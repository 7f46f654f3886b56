import { node, type Prefab, sprite } from '#engine';
import { bright } from '#game/kit/style';

/** A present on its way. */
export const GiftIcon: Prefab = () => sprite('GiftIcon', null);

/** "+N" with a heart. */
export const AddTip: Prefab = () =>
  node('AddTip', {}, [
    sprite('heart', 'p_ladyInteract/texture/bigHeart', { x: -64 }),
    bright('text', '', 0xa3204a, { x: -12, size: 72, align: 'left' }),
  ]);
