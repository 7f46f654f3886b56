// The car wash through its six levels, and the rooms beside it.
import { centre, hut, neighbour } from './halls/carwashes.js';
import { hangar } from './halls/hangar.js';
import { paddock } from './halls/paddock.js';
import { station } from './halls/station.js';

export const HALLS = [hut, neighbour, centre, paddock, hangar, station];
export { lounge, throneHall } from './halls/lounges.js';
export { HALL_SIGNS, SHOP_NAMES } from './halls/signs.js';
