import { oneOf } from '#game/common/chance';
import { POKER_TIERS, rollMultiplier, rollWinCount } from './odds.ts';

const FACES = ['1', '2', '3', '4', '5', '6', '7', '8', '9', '10', 'J', 'Q', 'K'];
const BULL = 1000;
const DOUBLE_BULL = 2000;
const PLAYERS = 4;
/** Most tries for a losing hand. */
const MOST_DEALS = 10_000;

const rank = (face: string) => FACES.indexOf(face) + 1;
const points = (face: string) => (rank(face) > 10 ? 0 : rank(face));

/**
 * A hand with three cards that add up to ten, twenty or thirty is a bull, worth the last digit of all five. It beats
 * every hand without one, where the highest card counts.
 */
export function handValue(cards: readonly string[]): number {
  const worth = cards.map(points);
  const isBull = worth.some((a, i) =>
    worth.some((b, j) => j > i && worth.some((c, k) => k > j && (a + b + c) % 10 === 0)),
  );
  if (!isBull) return Math.max(...cards.map(rank));
  const rest = worth.reduce((sum, one) => sum + one, 0) % 10;
  return rest ? BULL + rest : DOUBLE_BULL;
}
export function handName(value: number): string {
  if (value === DOUBLE_BULL) return '牛牛';
  return value > BULL ? `牛${value - BULL}` : FACES[value - 1];
}

interface Hand {
  value: number;
  cards: string[];
}
function deal(): Hand {
  const cards = Array.from({ length: 5 }, () => oneOf(FACES));
  return { value: handValue(cards), cards };
}
/** Hands don't depend on each other, so dealing only this one anew leaves the odds as they are. */
function dealLoser(banker: Hand): Hand {
  for (let i = 0; i < MOST_DEALS; i++) {
    const hand = deal();
    if (hand.value <= banker.value) return hand;
  }
  return banker;
}

/** The banker's line and four players': value, name, five cards, and for players the multiplier. */
export function dealPoker(): [string[], string[]] {
  const banker = deal();
  const line = ({ value, cards }: Hand, ...more: number[]) => [value, handName(value), ...cards, ...more].join(',');
  const nobodyWins = rollWinCount() === 0;
  const players = Array.from({ length: PLAYERS }, () => {
    const hand = nobodyWins ? dealLoser(banker) : deal();
    return line(hand, rollMultiplier(POKER_TIERS, hand.value > banker.value));
  });
  return [[line(banker)], players];
}
