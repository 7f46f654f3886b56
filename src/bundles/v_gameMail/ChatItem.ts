import { Component, type Node, type RichText } from '#engine';
import { balanceLines } from '#game/kit/balanceLines';

const LETTER = 30;
export const LONGEST = 390;
/** What a pair of colour tags adds to a text's length. */
const COLOUR_TAGS = 23;
const SIDES = 55;
const ABOVE_AND_BELOW = 40;
const TAIL = 15;
/** Name of the player's own bubbles, which have their tail on the right. */
const OWN = 'playerTalk';

/** A text bubble that takes the size of its words, and makes room for itself in the list. */
export class ChatItem extends Component {
  /** The picture behind the words, a little wider than the bubble because of its tail. */
  back!: Node;
  words!: RichText;
  /** The row of the message in the list. */
  frame!: Node;

  setChatText(text: string): void {
    const length = LETTER * (text.length - (text.includes('color') ? COLOUR_TAGS : 0));
    const lines = Math.ceil(length / LONGEST);
    const width = lines > 1 ? LONGEST : length;
    const side = this.node.name === OWN ? -1 : 1;
    this.node.setSize(SIDES + width, LETTER * lines + ABOVE_AND_BELOW);
    this.words.text = text;
    balanceLines(this.words, width);
    this.words.node.setSize(width, LETTER * lines);
    this.words.node.setPosition(side * (TAIL + (width + 40) / 2), 0);
    this.back.setSize(this.node.width + TAIL, this.node.height);
    this.frame.height = this.node.height + ABOVE_AND_BELOW;
  }
}
