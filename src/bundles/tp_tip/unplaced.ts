import { ClipPlayer, Component, clip, Label, label, node, type Prefab, sprite } from '#engine';

const POP = clip({
  length: 1.6,
  tracks: {
    '': { scale: [0, 0, 0.2, 1.1, 0.3, 1], opacity: [0, 0, 0.15, 255, 1.2, 255, 1.6, 0], y: [1.2, 0, 1.6, 60] },
  },
  events: [[1.6, 'playend']],
});

/** A tip with a picture, which pops up in its place and goes by itself. */
export class pictip extends Component {
  tipLabel!: Label;
  ready = true;

  isReady(): boolean {
    return this.ready;
  }
  playTip(text: string): void {
    this.node.active = true;
    this.ready = false;
    this.tipLabel.text = text;
    this.node.get(ClipPlayer).play();
  }
  playend(): void {
    this.node.active = false;
    this.ready = true;
  }
}

export const picTip: Prefab = () => {
  const tip = new pictip();
  const text = label('text', '', { size: 32, font: 'title', shrink: 420, x: 40 });
  tip.fillWith({ tipLabel: text.get(Label) });
  return node('PicTip', { use: [tip, new ClipPlayer().set({ clips: { pop: POP } })] }, [
    sprite('plate', 'communal2/texture/toast', { w: 560, h: 100 }),
    sprite('picture', 'communal2/texture/gift', { x: -220, w: 90, h: 90 }),
    text,
  ]);
};
