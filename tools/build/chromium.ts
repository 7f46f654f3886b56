import { existsSync } from 'node:fs';
import { mkdir, rename, rm } from 'node:fs/promises';
import { createRequire } from 'node:module';
import { availableParallelism } from 'node:os';
import { delimiter, dirname, join } from 'node:path';
import packed, { inflate } from '@sparticuz/chromium';
import { type Browser, chromium, type LaunchOptions } from 'playwright-core';
import { type Served, serve } from './serve.ts';

const NAMES = ['chromium', 'chromium-browser', 'google-chrome', 'google-chrome-stable'];
/** Seconds that the browser may take for anything, even on a slow machine. */
const PATIENCE = 120;
/** The graphics card has a process of its own, as on phones, so that a check can take it away. */
const ARGS = packed.args.filter((one) => one !== '--in-process-gpu');

/**
 * The folder of the browser that comes with the packages. It is there as a whole or not at all, so that a run that was
 * interrupted, or another one at this moment, is in nobody's way.
 */
async function unpacked(): Promise<string> {
  const files = dirname(dirname(createRequire(import.meta.url).resolve('@sparticuz/chromium')));
  const folder = join(files, 'unpacked');
  if (existsSync(folder)) return folder;
  const unfinished = `${folder}-${process.pid}`;
  await mkdir(unfinished);
  const { TMPDIR } = process.env;
  process.env.TMPDIR = unfinished; // there it unpacks itself
  try {
    await packed.executablePath();
    await inflate(join(files, 'bin/al2023.tar.br'));
  } finally {
    if (TMPDIR) process.env.TMPDIR = TMPDIR;
    else delete process.env.TMPDIR;
  }
  await rename(unfinished, folder).catch(() => rm(unfinished, { recursive: true }));
  return folder;
}

/** Several browsers may want it at once. */
let unpacking: Promise<string> | undefined;

/** The one that CHROMIUM_PATH names; else those of this machine, then the one from the packages. */
async function* browsers(): AsyncGenerator<LaunchOptions> {
  const named = process.env.CHROMIUM_PATH;
  if (named) return yield { executablePath: named };
  const folders = (process.env.PATH ?? '').split(delimiter);
  const paths = folders.flatMap((folder) => NAMES.map((name) => join(folder, name)));
  for (const executablePath of paths) if (existsSync(executablePath)) yield { executablePath };
  // outside Linux they are not on PATH
  for (const channel of ['chrome', 'msedge']) yield { channel };
  if (process.platform !== 'linux' || process.arch !== 'x64') return;
  unpacking ??= unpacked();
  const folder = await unpacking;
  const executablePath = join(folder, 'chromium');
  yield { executablePath };
  // a bare machine lacks libraries that the package brings along
  yield { executablePath, env: { ...process.env, LD_LIBRARY_PATH: join(folder, 'al2023/lib') } };
}

/** The first that opens. */
async function openBrowser(): Promise<Browser> {
  let reason: unknown;
  for await (const options of browsers()) {
    try {
      return await chromium.launch({ args: ARGS, headless: true, ...options });
    } catch (error) {
      reason = error;
    }
  }
  console.error(`${reason}\nNo browser opens here. Install Chromium or Chrome, or name one in CHROMIUM_PATH.`);
  process.exit(1);
}

/** Browsers at a time: with more of them a small machine would take too long over each. */
const MOST = Math.ceil(availableParallelism() / 2);
const visits = new Set<Promise<unknown>>();

/**
 * A browser and a folder that it finds on a server; both end with the work. Several go on side by side, as far as the
 * machine has room for them.
 */
export async function browse<T>(folder: string, work: (browser: Browser, server: Served) => Promise<T>): Promise<T> {
  while (visits.size >= MOST) await Promise.race(visits).catch(() => {}); // who began it hears of the error
  const visit = visitAlone(folder, work);
  visits.add(visit);
  return visit.finally(() => visits.delete(visit));
}
async function visitAlone<T>(folder: string, work: (browser: Browser, server: Served) => Promise<T>): Promise<T> {
  const server = await serve(folder);
  try {
    const browser = await openBrowser();
    browser.on('context', (context) => context.setDefaultTimeout(1000 * PATIENCE));
    return await work(browser, server).finally(() => browser.close());
  } finally {
    server.close();
  }
}
