import { type Art, join } from '../paint.ts';
import { bone, type Figure } from './figure.ts';

interface Extra {
  /** The bone it moves with. */
  on?: string;
  x?: number;
  y?: number;
  behind?: boolean;
  alpha?: number;
}
/** A tool or effect on a figure: a bone and a slot of that name, hidden until an animation shows it. */
export function attach(doll: Figure, name: string, art: Art, extra: Extra = {}): Figure {
  const { on = 'whole', x = 0, y = 0, behind = false, alpha = 0 } = extra;
  doll.bones.push(bone(name, on, x, y));
  const slot = { name, bone: name, pictures: { main: join(art) }, picture: 'main', alpha };
  if (behind) doll.slots.unshift(slot);
  else doll.slots.push(slot);
  return doll;
}
