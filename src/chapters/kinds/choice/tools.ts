/** The three tools of a turn. */
export const LETTERS = ['a', 'b', 'c'] as const;
export type Letter = (typeof LETTERS)[number];

/** What a tool does to a look: parts to hide and to show, the effect that covers it, and what is said about it. */
export interface Change {
  hide: string[];
  view: string[];
  ani: string;
  taici: string;
}
const words = (text: string) => text.split(' ').filter(Boolean);
export const change = (hide = '', view = '', taici = '', ani = ''): Change => ({
  hide: words(hide),
  view: words(view),
  taici,
  ani,
});
/** Parts of the same name, by their numbers: "arm2", "arm3" … */
export const row = (name: string, from: number, to: number): string[] =>
  Array.from({ length: to - from + 1 }, (_, i) => `${name}${from + i}`);
/** One turn's changes. Several for one tool: which of them holds depends on what was chosen before. */
export type Turn = Record<Letter, Change[]>;
