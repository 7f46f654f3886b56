import { accessSync, constants } from 'node:fs';
import { createRequire } from 'node:module';
import { tmpdir } from 'node:os';
import { delimiter, dirname, join } from 'node:path';
import packed, { inflate, setupLambdaEnvironment } from '@sparticuz/chromium';
import { type Browser, chromium } from 'playwright-core';
import { type Served, serve } from './serve.ts';

const NAMES = ['chromium', 'chromium-browser', 'google-chrome', 'google-chrome-stable'];

function installed(): string | null {
  const folders = (process.env.PATH ?? '').split(delimiter);
  const paths = folders.flatMap((folder) => NAMES.map((name) => join(folder, name)));
  for (const path of paths) {
    try {
      accessSync(path, constants.X_OK);
      return path;
    } catch {
      // look on
    }
  }
  return null;
}

/** The browser that CHROMIUM_PATH names, else one on PATH, else the one that comes with the packages. */
async function openBrowser(): Promise<Browser> {
  const own = process.env.CHROMIUM_PATH || installed();
  const executablePath = own ?? (await packed.executablePath());
  const launch = () => chromium.launch({ executablePath, args: packed.args, headless: true });
  try {
    return await launch();
  } catch (error) {
    if (own) throw error;
    // a bare machine lacks libraries that the package brings along
    const files = dirname(dirname(createRequire(import.meta.url).resolve('@sparticuz/chromium')));
    await inflate(join(files, 'bin/al2023.tar.br'));
    setupLambdaEnvironment(join(tmpdir(), 'al2023/lib'));
    return await launch();
  }
}

/** A browser and a folder that it finds on a server; both end with the work. */
export async function browse<T>(folder: string, work: (browser: Browser, server: Served) => Promise<T>): Promise<T> {
  const server = await serve(folder);
  try {
    const browser = await openBrowser();
    return await work(browser, server).finally(() => browser.close());
  } finally {
    server.close();
  }
}
