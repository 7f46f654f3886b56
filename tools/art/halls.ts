// The car wash through its six levels, and the rooms beside it.
import { centre, hut, neighbour } from './halls/carwashes.ts';
import { hangar } from './halls/hangar.ts';
import { paddock } from './halls/paddock.ts';
import { station } from './halls/station.ts';

export const HALLS = [hut, neighbour, centre, paddock, hangar, station];
export { lounge, throneHall } from './halls/lounges.ts';
export { HALL_SIGNS, SHOP_NAMES } from './halls/signs.ts';
