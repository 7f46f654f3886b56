import type { Prefab } from '#engine';
import { bar, duck, gate, levelLayout, lock, pegs, pickup, pin, post, wind } from './words.ts';

/** Right flows at once and gives little; the middle opens soon; the left takes long and gives most. */
export const level1: Prefab = () =>
  levelLayout('level1', 1, [
    post(-118, 290, -60),
    post(118, 290, -60),
    ...pegs([-290, 300], [-180, 300], [-56, 300], [56, 300], [180, 300], [290, 300], [235, 240]),
    lock(20, -235, 170, 218),
    gate(1, 5, -235, 100, 200),
    lock(10, 0, 170, 218),
    gate(2, 3, 0, 100, 200),
    gate(3, 2, 235, 170, 200),
    ...pegs([-290, 50], [-235, 28], [-180, 50], [-50, 50], [0, 28], [50, 50], [180, 90], [290, 90], [235, 50]),
    gate(4, 5, -235, -24, 200),
    gate(5, 4, 0, -24, 200),
    gate(6, 3, 235, -24, 200),
  ]);

export const level2: Prefab = () =>
  levelLayout('level2', 1, [
    duck(280, 230, 90),
    post(-118, 200, -60),
    post(118, 200, -60),
    ...pegs([-290, 190], [-180, 190], [180, 190], [290, 190]),
    gate(1, 3, -235, 120, 200),
    lock(20, 0, 110, 218),
    pickup(0, 48),
    gate(2, 5, 235, 120, 200),
    ...pegs([-235, 56], [235, 56]),
    gate(3, 4, -235, -10, 200),
    gate(4, 8, 0, -26, 200),
    gate(5, 3, 235, -10, 200),
  ]);

export const level3: Prefab = () =>
  levelLayout('level3', 1, [
    duck(300, 230, 120),
    duck(200, 230, 90, false),
    bar(-290, 120, 150, -24),
    bar(290, 120, 150, 24),
    post(-118, 110, -60),
    post(118, 110, -60),
    gate(1, 6, -235, 46, 200),
    lock(26, 0, 50, 218),
    pickup(0, -16),
    gate(2, 5, 235, 46, 200),
    gate(3, 3, -235, -28, 200),
    gate(4, 4, 235, -28, 200),
  ]);

/** Not in the table yet, so nobody gets here. */
export const level4: Prefab = () =>
  levelLayout('level4', 1, [
    pin(-110, 200, 220),
    wind(235, 200, 200, 60),
    post(-118, 260, -60),
    post(118, 160, -60),
    gate(1, 4, -235, 120, 200),
    pickup(0, 130),
    gate(2, 10, 0, 20, 200),
    gate(3, 8, 235, 60, 200),
  ]);
