import { warn } from '#engine';
import { renewTexts } from '#engine/view/text/TextView';

/** Text drawn before its font is there would keep the wrong one; a slow network must not hold the game for ever. */
const LONGEST_WAIT = 8000;

export async function loadFonts(root: string): Promise<void> {
  let isLate = false;
  const load = async (family: string) => {
    const font = new FontFace(family, `url(${root}fonts/${family}.woff2)`);
    document.fonts.add(await font.load());
    if (isLate) renewTexts();
  };
  const loads = ['title', 'text'].map((family) =>
    load(family).catch((error) => warn(`font "${family}" could not be loaded`, error)),
  );
  await Promise.race([Promise.all(loads), new Promise((resolve) => setTimeout(resolve, LONGEST_WAIT))]);
  isLate = true;
}
