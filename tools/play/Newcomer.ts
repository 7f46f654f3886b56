import { input, Label, type Node, type Point } from '#engine';
import { PointingHand } from '#game/guide/PointingHand';
import { HintHand } from '#game/plot/HintHand';
import type { Player } from './Player.ts';
import { belongsTo, buttonsInReach, findVisible, shows, toPicture } from './places.ts';

/** Videos, shortcuts, settings and fights don't attract a new player. */
const ASIDE = /^jump|video|^headView$|^touchOffGm$|^gotoBtn$|^tryAgain$/i;
const WAY_BACK = /^close/;

interface Invitation {
  what: string;
  at: Point;
  /** Something is dragged there. */
  to?: Point;
}
const meets = (node: Node, place: Point): boolean => {
  const taker = input.nodeAt(place);
  return !!taker && belongsTo(taker, node);
};
/** Without countdowns: a button that shows one isn't a new one each second. */
const textsOn = (node: Node) =>
  node.children
    .map((child) => child.get(Label)?.text ?? '')
    .join('')
    .replace(/\d+:\d\d/g, '');

/**
 * Somebody who has never seen the game: he taps where a hand points, goes on when a line has ended, else tries the
 * buttons that he has tried least; when nothing is left he goes back.
 */
export class Newcomer {
  /** All his touches. */
  readonly story: string[] = [];

  constructor(
    public player: Player,
    /** Captions that attract him. */
    readonly likes = /玻璃|毛衣|杀虫剂|保鲜膜|手帕|滚轮/,
  ) {}

  /** One touch. False if nothing can be done yet. */
  async act(): Promise<boolean> {
    const invitation = this.#hand() ?? this.#talk() ?? this.#button() ?? this.#again();
    if (!invitation?.what) return false;
    this.story.push(invitation.what);
    if (findVisible('text').some((node) => shows(node) && /长按人物/.test(node.get(Label)?.text ?? '')))
      await this.player.hold(invitation.at, 3);
    else if (invitation.to) await this.player.drag(invitation.at, invitation.to);
    else await this.player.tap(invitation.at);
    return true;
  }

  #hand(): Invitation | null {
    const hand = PointingHand.first?.node;
    if (!hand) return null;
    const way = hand.get(HintHand)?.dragPath?.map((place) => toPicture(hand.parent!.toWorld(place)));
    if (way) return { what: 'dragging', at: way[0], to: way[1] };
    const tip = hand.toWorld();
    return { what: `hand: ${input.nodeAt(tip)?.name}`, at: toPicture(tip) };
  }
  /** He reads a line to its end. */
  #talk(): Invitation | null {
    const box = findVisible('goonBtn')[0];
    if (!box) return null;
    const arrow = box.child('goOn')!;
    const place = arrow.toWorld({ x: 0, y: 0 });
    if (!meets(box, place)) return null;
    return { what: shows(arrow) ? 'next line' : '', at: toPicture(place) };
  }
  #button(): Invitation | null {
    const found = buttonsInReach()
      .filter(({ node }) => !ASIDE.test(node.name))
      .map(({ node, at }): Invitation => ({ what: `${node.name} ${textsOn(node)}`.trim(), at }));
    const tried = ({ what }: Invitation) => {
      if (WAY_BACK.test(what)) return 1000;
      return this.likes.test(what) ? -1 : this.story.filter((one) => one === what).length;
    };
    return found.sort((one, other) => tried(one) - tried(other))[0] ?? null;
  }
  /** Repeats what worked: a tap in the middle. */
  #again(): Invitation | null {
    const { width, height } = this.player.host.canvas;
    return { what: 'the middle', at: { x: width / 2, y: height * 0.55 } };
  }
}
