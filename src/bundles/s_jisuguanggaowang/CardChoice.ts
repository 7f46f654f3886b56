import { ClipPlayer, Label, type Node, Sprite } from '#engine';
import { askForVideo } from '#game/actions/videos';
import { GameDataMgr } from '#game/data/GameDataMgr';
import { sparkle } from '#game/kit/sparkle';
import { AudioManager } from '#game/sound/AudioManager';
import { eWashCardType } from './cards.ts';
import { DealerCard } from './DealerCard.ts';
import type { Flyers } from './MiniGameJSGGW.ts';

type CardName = 'card1' | 'card2' | 'card3';
const CARD_TYPES: Record<CardName, eWashCardType> = {
  card1: eWashCardType.BasicCard,
  card2: eWashCardType.EliteCard,
  card3: eWashCardType.LegendaryCard,
};
export function savedCard(): CardName {
  const name = GameDataMgr.Instance.getCardGameUsingType();
  return name in CARD_TYPES ? (name as CardName) : 'card1';
}
/** Taps in one visit that earn the elite card. */
const PRACTICE = 20;
const SHIMMERS = { [eWashCardType.EliteCard]: 'cardChange2', [eWashCardType.LegendaryCard]: 'cardChange' };

/** The three kinds of flyers: the one in use, and how to unlock the others. */
export class CardChoice {
  /** Taps in this visit. */
  sendoutCount = 0;

  constructor(readonly view: Flyers<'card1' | 'card2' | 'card3' | 'handCards' | 'ultimateCards' | 'headCardFrames'>) {}

  get curCardType(): eWashCardType {
    return CARD_TYPES[savedCard()];
  }
  get eliteCardUnlock(): boolean {
    return GameDataMgr.Instance.getEliteCardUnlockState();
  }

  syncCardRelevancy(card: CardName, onlyOffer = false): void {
    if (onlyOffer) return this.syncCard2BtnState('stay');
    GameDataMgr.Instance.setCardGameUsingType(card);
    this.syncCard1BtnState(card === 'card1' ? 'using' : 'stay');
    this.syncCard2BtnState(card === 'card2' ? 'using' : this.eliteCardUnlock ? 'stay' : 'text');
    const legendary = GameDataMgr.Instance.getLegendaryCardUnlockState();
    this.syncCard3BtnState(card === 'card3' ? 'using' : legendary ? 'stay' : 'lock');
    this.syncHandCards();
  }
  syncCard1BtnState(state: 'using' | 'stay'): void {
    show(this.view.card1, { usingText: state === 'using', stayBtn: state === 'stay' });
  }
  syncCard2BtnState(state: 'using' | 'stay' | 'text'): void {
    show(this.view.card2, { usingText: state === 'using', stayBtn: state === 'stay', text: state === 'text' });
  }
  syncCard3BtnState(state: 'using' | 'stay' | 'lock'): void {
    show(this.view.card3, { usingText: state === 'using', stayBtn: state === 'stay', lockBtn: state === 'lock' });
  }

  syncCard2RemainingTimes(): void {
    if (this.eliteCardUnlock) return;
    const { card2 } = this.view;
    const remaining = Math.max(0, PRACTICE - this.sendoutCount);
    if (!remaining) {
      GameDataMgr.Instance.setEliteCardUnlockedState(true);
      this.syncCardRelevancy('card2', this.curCardType === eWashCardType.LegendaryCard);
      this.#celebrate(card2);
    }
    card2.child('text').getBelow(Label).text = `${remaining}次解锁`;
  }
  unlockLegendary(): void {
    askForVideo('video_lockLegendaryCard', () => {
      GameDataMgr.Instance.setLegendaryCardUnlockedState(true);
      if (this.view.cancelPromises) return GameDataMgr.Instance.setCardGameUsingType('card3');
      this.syncCardRelevancy('card3');
      this.#celebrate(this.view.card3);
    });
  }
  #celebrate(card: Node): void {
    void AudioManager.Instance.playCommunalSound('升级音效');
    sparkle(card);
  }

  /** Both decks look like the card in use. */
  syncHandCards(): void {
    const { curCardType } = this;
    const { handCards, headCardFrames, ultimateCards } = this.view;
    for (const deck of [handCards, ultimateCards]) {
      const cards = deck.children.filter((card) => !card.tryGet(DealerCard));
      for (const card of cards) card.get(Sprite).picture = headCardFrames[curCardType];
      shimmer(cards.at(-1)!, SHIMMERS[curCardType as keyof typeof SHIMMERS]);
    }
  }
}

function show(card: Node, parts: Record<string, boolean>): void {
  for (const [name, shown] of Object.entries(parts)) card.child(name).active = shown;
}
function shimmer(card: Node, clip: string | undefined): void {
  const player = card.get(ClipPlayer);
  player.stop();
  for (const light of card.children) light.active = !!clip;
  if (clip) player.play(clip);
}
