import {
  assets,
  Component,
  type Label,
  type Node,
  type RichText,
  type Sprite,
  stopTweens,
  tween,
  wallClock,
} from '#engine';
import { balanceLines } from '#game/kit/balanceLines';
import { coinsInto } from '#game/widgets/coinsInto';
import { type ChatItem, LONGEST } from './ChatItem.ts';
import { EMOJI, withEmoji } from './messageContent.ts';

/** Kinds of content. */
export enum eTalkInfoType {
  Text = 0,
  Emoji = 1,
  SendRedEnvelope = 2,
  ReceiveRedEnvelope = 3,
  Pic = 4,
  EmojiText = 5,
  Other = 6,
}
/** Kinds of lines in the tables. */
export enum eLineType {
  Text = 0,
  Emoji = 1,
  Envelope = 2,
  VideoEnvelope = 3,
  VideoPicture = 5,
  EmojiText = 6,
}
/** Size of an emoji that is sent alone. */
export const PictureSize = { width: 150, height: 150 };
/** Seconds after which a conversation goes on without a picture. */
const PATIENCE = 3;
const ROOM = 40;

/** Base of both sides' messages. */
export abstract class TalkItem extends Component {
  parts: Partial<Record<eTalkInfoType, Node>> = {};
  chat!: ChatItem;
  emoji!: Sprite;
  /** Words with pictures between them, on a bubble of their own. */
  describe!: RichText;
  describeBack!: Node;
  receiptLabel!: Label;
  /** The page that shows the message. */
  page: Node | null = null;
  /** x of the sender's head. */
  headX = 0;

  syncTalkInfoType(type: eTalkInfoType): void {
    const shown = this.parts[type];
    for (const part of Object.values(this.parts)) part.active = part === shown;
    if (shown) this.node.height = shown.height + ROOM;
  }
  /** True when the message is still wanted. A picture that doesn't come leaves an empty place. */
  protected async loadPicture(sprite: Sprite, picture: string): Promise<boolean> {
    sprite.picture = picture;
    await Promise.race([assets.preload(picture), wallClock.wait(PATIENCE)]);
    return this.isValid;
  }
  protected showEmoji(name: string): Promise<boolean> {
    this.syncTalkInfoType(eTalkInfoType.Emoji);
    this.emoji.node.setSize(PictureSize.width, PictureSize.height);
    return this.loadPicture(this.emoji, EMOJI + name);
  }
  protected showText(text: string): void {
    this.syncTalkInfoType(eTalkInfoType.Text);
    this.chat.setChatText(text);
  }
  protected showEmojiText(text: string): void {
    this.syncTalkInfoType(eTalkInfoType.EmojiText);
    this.describe.text = withEmoji(text);
    balanceLines(this.describe, LONGEST);
    const { width, height } = this.describe.node;
    this.describeBack.setSize(width + 70, height + 32);
    this.chat.setChatText(text); // sets the height of the row
  }
  protected showReceipt(amount: string): void {
    this.syncTalkInfoType(eTalkInfoType.ReceiveRedEnvelope);
    this.receiptLabel.text = amount;
  }

  /** Coins fly to the cash display at the top of the page. */
  protected throwCoins(from: Label): void {
    coinsInto(this.page?.findDeep('gold')?.child('coin') ?? null, from.node);
  }
  /** The message grows out of its sender's head. */
  popIn(): void {
    const { node } = this;
    const small = 0.7;
    stopTweens(node);
    node.set({ scale: small, x: this.headX * (1 - small), opacity: 0 });
    tween(node).to(0.24, { scale: 1, x: 0 }, 'backOut').start();
    tween(node).to(0.12, { opacity: 255 }).start();
  }
}
