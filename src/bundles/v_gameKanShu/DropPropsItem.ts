import { Component, type Sprite } from '#engine';
import { BUNDLE } from './constants.ts';
import { eKanshuDropType, TIERS } from './dropTiers.ts';

/** A piece of wood in the air. */
export class DropPropsItem extends Component {
  propIcon!: Sprite;
  dropType = eKanshuDropType.LowEnd;

  setData(type: eKanshuDropType): void {
    this.dropType = type;
    this.propIcon.picture = `${BUNDLE}/texture/dropProp/${TIERS[type].picture}`;
  }
}
