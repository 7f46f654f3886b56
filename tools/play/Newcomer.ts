import { input, Label, type Node, type Point } from '#engine';
import { PointingHand } from '#game/kit/PointingHand';
import { HintHand } from '#game/plot/HintHand';
import type { Player } from './Player.ts';
import { belongsTo, buttonsInReach, findVisible, isVisible, toPicture } from './visibleNodes.ts';

/** Buttons that a new player leaves alone: videos, shortcuts, settings, fights. */
const IGNORED = /^jump|video|^headView$|^touchOffGm$|^gotoBtn$|^tryAgain$/i;
const WAY_BACK = /^close/;
/** He goes back once he has tried everything else so often. */
const MOST_TRIES = 10;

interface Action {
  what: string;
  at: Point;
  /** End of a drag from `at`. */
  to?: Point;
}
const meets = (node: Node, place: Point): boolean => {
  const taker = input.nodeAt(place);
  return !!taker && belongsTo(taker, node);
};
/** The texts on a node, without countdowns, so that a button stays the same. */
const textsOn = (node: Node) =>
  node.children
    .map((child) => child.tryGet(Label)?.text ?? '')
    .join('')
    .replace(/\d+:\d\d/g, '');

/**
 * Plays like a new player: taps where a hand points, reads dialogues, then tries the buttons that were tried least, and
 * goes back at last.
 */
export class Newcomer {
  /** All touches so far. */
  readonly story: string[] = [];

  constructor(
    public player: Player,
    /** Captions to tap first. */
    readonly likes = /玻璃|毛衣|杀虫剂|保鲜膜|手帕|滚轮/,
  ) {}

  /** One touch. False if nothing can be done yet. */
  async act(): Promise<boolean> {
    const invitation = this.#hand() ?? this.#talk() ?? this.#button() ?? this.#again();
    if (!invitation?.what) return false;
    this.story.push(invitation.what);
    if (findVisible('text').some((node) => isVisible(node) && /长按人物/.test(node.tryGet(Label)?.text ?? '')))
      await this.player.hold(invitation.at, 3);
    else if (invitation.to) await this.player.drag(invitation.at, invitation.to);
    else await this.player.tap(invitation.at);
    return true;
  }

  #hand(): Action | null {
    const hand = PointingHand.first?.node;
    if (!hand) return null;
    const way = hand.tryGet(HintHand)?.dragPath?.map((place) => toPicture(hand.parent!.toWorld(place)));
    if (way) return { what: 'dragging', at: way[0], to: way[1] };
    const tip = hand.toWorld();
    return { what: `hand: ${input.nodeAt(tip)?.name}`, at: toPicture(tip) };
  }
  /** Waits until a line is complete. */
  #talk(): Action | null {
    const box = findVisible('goonBtn')[0];
    if (!box) return null;
    const arrow = box.child('goOn');
    const place = arrow.toWorld({ x: 0, y: 0 });
    if (!meets(box, place)) return null;
    return { what: isVisible(arrow) ? 'next line' : '', at: toPicture(place) };
  }
  #button(): Action | null {
    const found = buttonsInReach()
      .filter(({ node }) => !IGNORED.test(node.name))
      .map(({ node, at }): Action => ({ what: `${node.name} ${textsOn(node)}`.trim(), at }));
    const tried = ({ what }: Action) => {
      if (WAY_BACK.test(what)) return MOST_TRIES;
      return this.likes.test(what) ? -1 : this.story.filter((one) => one === what).length;
    };
    return found.sort((one, other) => tried(one) - tried(other))[0] ?? null;
  }
  /** Taps the middle of the screen. */
  #again(): Action | null {
    const { width, height } = this.player.host.canvas;
    return { what: 'the middle', at: { x: width / 2, y: height * 0.55 } };
  }
}
