import { assets, wallClock } from '#engine';
import { buildPanel, fetchPictures } from './buildPanel.ts';
import { NodeManager } from './NodeManager.ts';
import { scenesAfter } from './scenesAfter.ts';
import type { UIManager } from './UIManager.ts';

/** Seconds to wait first, so that the current scene gets its own pictures. */
const LATER = 3;

/** Preloads the pictures of the next scene during the current one. */
export class ScenePreloader {
  #fetched = new Set<string>();

  constructor(readonly ui: UIManager) {}

  async look(): Promise<void> {
    // a slow phone still has to draw the first scene, or the next one
    while (NodeManager.Instance.isCovered) await wallClock.wait(0.1);
    await wallClock.wait(LATER);
    await assets.settled();
    const { ui } = this;
    const isNew = (path: string) => !this.#fetched.has(path) && !ui.getUIByName(path);
    const next = ui
      .visible()
      .flatMap(({ PanelName }) => scenesAfter(PanelName))
      .findLast(isNew);
    if (!next) return;
    this.#fetched.add(next);
    const model = buildPanel(next, await ui.loadUIPrefab(next).catch(() => null));
    if (!model) return;
    const pictures = fetchPictures(model.node, model.later);
    model.node.destroy();
    await pictures;
    void this.look();
  }
}
