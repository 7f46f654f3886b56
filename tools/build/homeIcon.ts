import { readFile, writeFile } from 'node:fs/promises';
import { Resvg } from '@resvg/resvg-js';

const SIZE = 180;

/** Renders the page's SVG icon as PNG for home screens, with a background. */
export async function writeHomeIcon(file: string): Promise<void> {
  const page = await readFile('index.html', 'utf8');
  const [, icon] = page.match(/rel="icon" href="data:image\/svg\+xml,([^"]+)"/)!;
  const [, background] = page.match(/name="theme-color" content="([^"]+)"/)!;
  const picture = new Resvg(decodeURIComponent(icon), { background, fitTo: { mode: 'width', value: SIZE } });
  await writeFile(file, picture.render().asPng());
}
