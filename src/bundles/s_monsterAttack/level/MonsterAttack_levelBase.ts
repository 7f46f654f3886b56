import { Component, type Label, type Node, type ProgressBar, type Skeleton, type Sprite } from '#engine';

/** What the scene needs of a level's layout. */
export class MonsterAttack_levelBase extends Component {
  /** Also of the bullets. */
  monsterScale = 1;
  waterCountLabel!: Label;
  /** The water in the cup sinks with the count. */
  cupWater!: Sprite;
  playerSp!: Skeleton;
  hpLabel!: Label;
  /** Follows the player's finger. */
  role!: Node;
  /** Where drops fall from, the parent of the lanes that monsters come by, the muzzle. */
  itemStartList: Node[] = [];
  hpProgress!: ProgressBar;
  bulletCountLabel!: Label;
  skillPosNode!: Node;
}
