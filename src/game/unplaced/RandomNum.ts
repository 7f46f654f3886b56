import { Component } from '#engine';
import { randomInt } from '../common/chance.ts';

const HIGHEST = 15;
const REMEMBERED = 5;

/** Draws each number from 1 to 15 once. */
export class RandomNum extends Component {
  /** The latest ones, oldest first. */
  history: number[] = [];
  generatedNumbers: number[] = [];

  /** Nothing when all are drawn. */
  getRandomNumber(): number | undefined {
    if (this.generatedNumbers.length >= HIGHEST) return undefined;
    let drawn: number;
    do drawn = this.generateRandomNumber(1, HIGHEST);
    while (this.generatedNumbers.includes(drawn));
    this.generatedNumbers.push(drawn);
    this.history = this.generatedNumbers.slice(-REMEMBERED);
    return drawn;
  }
  generateRandomNumber(min: number, max: number): number {
    return randomInt(min, max);
  }
  isWithinLastFive(value: number): boolean {
    return this.history.includes(value);
  }
}
