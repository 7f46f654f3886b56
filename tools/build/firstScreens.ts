// Records which pictures and characters the first screens need.
import { app, Label, RichText } from '#engine';
import { HeadlessHost } from '#engine/host/headless';
import type { FontName } from '#engine/view/text/measure';
import { hasBegun } from '#game/run/state';
import { Player } from '#play/Player';
import { drawnManifests, framesIn } from '../pictures/plan.ts';

/** The save of a returning player. */
export const RETURNING_SAVE = {
  KOWLisNewPlayer: 'false',
  KOWLgameStep: '3',
  青禾物语playerLv: '120',
  青禾物语GemCount: '5000000',
  青禾物语currEvent: '13',
  青禾物语plotTask: '2',
  青禾物语mainPlot: '2',
  青禾物语finishShowLeftRightUI: 'true',
  青禾物语firstPlotLadyCompleted: 'false',
  青禾物语playerLobbyGuideState: '{"_isMap":true,"entries":[[1,true],[2,true],[3,true],[4,true]]}',
  青禾物语otherStoryFinished: '{"_isMap":true,"entries":[[1,true],[2,true],[3,true],[4,true]]}',
};

export interface FirstScreens {
  /** Picture files of the loading screen, the first scene, the people who follow in it, and the hall. */
  files: Set<string>[];
  /** Characters of the loading screen and first scene, by font. */
  letters: Record<FontName, Set<string>>;
}

export async function recordFirstScreens(): Promise<FirstScreens> {
  const scene = await playUntilItBegins({});
  const hall = await playUntilItBegins(RETURNING_SAVE);
  const drawn = drawnManifests();
  const filesOf = (bundle: string) => new Set(framesIn(drawn.get(bundle)!).map(({ image }) => image));
  return { files: [filesOf('resources'), scene.files, filesOf('v_chapterone'), hall.files], letters: scene.letters };
}

async function playUntilItBegins(save: Record<string, string>) {
  const files = new Set<string>();
  const letters = { title: new Set<string>(), text: new Set<string>() };
  const { loadImage } = HeadlessHost.prototype;
  HeadlessHost.prototype.loadImage = function (path) {
    if (!hasBegun()) files.add(path);
    return loadImage.call(this, path);
  };
  const { log, warn } = console;
  console.log = console.warn = () => {};
  const player = await Player.open({ save });
  try {
    while (!hasBegun()) {
      await player.wait(1 / 60);
      const texts = [...app.scene.getAllBelow(Label), ...app.scene.getAllBelow(RichText)];
      for (const { style, text } of texts) for (const letter of text) letters[style.font].add(letter);
    }
    return { files, letters };
  } finally {
    player.close();
    HeadlessHost.prototype.loadImage = loadImage;
    Object.assign(console, { log, warn });
  }
}
