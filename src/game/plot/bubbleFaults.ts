import { app, type Box, type Point } from '#engine';
import { isSeen } from '../common/isSeen.ts';
import { commonArea } from '../touch/boxes.ts';
import { middle } from './bubblePlace.ts';
import { headBox } from './heads.ts';
import { PrologueChatAdapt } from './PrologueChatAdapt.ts';

/** Share of a head that a bubble's tail may cover. */
const TOLERATED_ON_HEAD = 0.12;
/** Share of other things that may be covered: breathing moves bubbles. */
const TOLERATED_ELSEWHERE = 0.02;

const leavesScreen = ({ x, y, width, height }: Box) =>
  x < 0 || y < 0 || x + width > app.visibleWidth || y + height > app.visibleHeight;
/** Whether the tail is straight above, below or beside the box. */
const isAt = ({ x, y, width, height }: Box, tail: Point) =>
  (tail.x > x && tail.x < x + width) || (tail.y > y && tail.y < y + height);

/** For tests: open speech bubbles that cover something or have lost their tail. `taken`: buttons, clock and title. */
export function bubbleFaults(taken: readonly (Box & { name: string })[] = []): string[] {
  return app.screen.getAllBelow(PrologueChatAdapt).flatMap((bubble) => {
    if (!isSeen(bubble.node) || bubble.grown !== 1 || !bubble.box) return [];
    const box = bubble.box.worldBox();
    const covers = (one: Box, share: number) => commonArea(box, one) > share * one.width * one.height;
    const faults = taken.filter((one) => covers(one, TOLERATED_ELSEWHERE)).map(({ name }) => `covers ${name}`);
    const { speaker } = bubble;
    if (speaker && isSeen(speaker) && covers(headBox(speaker), TOLERATED_ON_HEAD))
      faults.push("covers its speaker's face");
    if (leavesScreen(box)) faults.push('covers the edge');
    if (!isAt(box, middle(bubble.node.child('tail').worldBox()))) faults.push('has lost its tail');
    return faults.map((fault) => `"${bubble.text}" ${fault}`);
  });
}
