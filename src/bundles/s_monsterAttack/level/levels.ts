import type { Prefab } from '#engine';
import { bar, duck, gate, levelLayout, lock, pegs, pickup, pin, post, wind } from './elements.ts';

/** The middle lane flows at once and gives little. The others open later and give more. */
export const level1: Prefab = () =>
  levelLayout('level1', 1, [
    post(-118, 290, -60),
    post(118, 290, -60),
    ...pegs([-290, 300], [-180, 300], [-56, 300], [56, 300], [180, 300], [290, 300], [0, 240]),
    lock(5, -235, 170, 218),
    gate(1, 5, -235, 100, 200),
    gate(2, 2, 0, 170, 200),
    lock(3, 235, 170, 218),
    gate(3, 3, 235, 100, 200),
    ...pegs([-290, 50], [-235, 28], [-180, 50], [-50, 90], [0, 50], [50, 90], [180, 50], [290, 50], [235, 28]),
    gate(4, 4, -235, -24, 200),
    gate(5, 3, 0, -24, 200),
    gate(6, 4, 235, -24, 200),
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
    gate(4, 3, 0, -26, 200),
    gate(5, 2, 235, -10, 200),
  ]);

export const level3: Prefab = () =>
  levelLayout('level3', 1, [
    duck(300, 230, 120),
    duck(200, 230, 90, false),
    bar(290, 120, 150, 24),
    post(-118, 110, -60),
    post(118, 110, -60),
    lock(20, -235, 110, 218),
    pickup(-235, 48),
    gate(1, 2, 0, 46, 200),
    gate(2, 4, 235, 46, 200),
    gate(3, 10, -235, -28, 200),
    gate(4, 3, 0, -28, 200),
    gate(5, 3, 235, -28, 200),
  ]);

/** Not in the table yet. */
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
