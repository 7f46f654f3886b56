/** A balloon on the wheel: distance from the hub and angle in degrees. */
export interface Spot {
  radius: number;
  angle: number;
}

/** Rings of balloons of that size, from the rim inwards; steps are whole degrees that fill the circle evenly. */
export function ringsOf(width: number, height: number, wheel: number): Spot[] {
  const spots: Spot[] = [];
  for (let k = wheel / height; k > 1; k--) {
    const radius = height * k - height / 2;
    let step = Math.ceil(360 / ((2 * Math.PI * radius) / width));
    while (360 % step && step > 1) step--;
    for (let angle = 0; angle < 360 && angle + step / 2 <= 360; angle += step) spots.push({ radius, angle });
  }
  return spots;
}
