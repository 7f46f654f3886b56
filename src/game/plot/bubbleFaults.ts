import { app, type Box } from '#engine';
import { commonArea } from '../touch/boxes.ts';
import { middle } from './bubblePlace.ts';
import { headBox, isSeen } from './heads.ts';
import { PrologueChatAdapt } from './PrologueChatAdapt.ts';

/** A tail may touch. */
const TOUCHED = 0.12;
/** A breathing speaker moves his bubble by so little. */
const HAIR = 0.02;

/** For tests: bubbles that are open now and cover what they should not, or have lost their tail. `taken`: buttons, clock and title. */
export function bubbleFaults(taken: readonly (Box & { name: string })[] = []): string[] {
  return app.canvas.getAllBelow(PrologueChatAdapt).flatMap((bubble) => {
    if (!isSeen(bubble.node) || bubble.grown !== 1 || !bubble.box) return [];
    const box = bubble.box.worldBox();
    const faults: string[] = [];
    const { x, y, width, height } = box;
    if (x < 0 || y < 0 || x + width > app.visibleWidth || y + height > app.visibleHeight) faults.push('the edge');
    for (const one of taken) if (commonArea(box, one) > HAIR * one.width * one.height) faults.push(one.name);
    const face = bubble.speaker && isSeen(bubble.speaker) ? headBox(bubble.speaker) : null;
    if (face && commonArea(box, face) > TOUCHED * face.width * face.height) faults.push("its speaker's face");
    const covers = faults.map((fault) => `"${bubble.text}" covers ${fault}`);
    const tail = middle(bubble.node.child('tail')!.worldBox());
    const isAttached = (tail.x > x && tail.x < x + width) || (tail.y > y && tail.y < y + height);
    return isAttached ? covers : [...covers, `"${bubble.text}" has lost its tail`];
  });
}
