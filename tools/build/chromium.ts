import { existsSync } from 'node:fs';
import { mkdir, rename, rm } from 'node:fs/promises';
import { createRequire } from 'node:module';
import { availableParallelism } from 'node:os';
import { delimiter, dirname, join } from 'node:path';
import packed, { inflate } from '@sparticuz/chromium';
import { type Browser, chromium, type LaunchOptions } from 'playwright-core';
import { type Served, serve } from './serve.ts';

const NAMES = ['chromium', 'chromium-browser', 'google-chrome', 'google-chrome-stable'];
/** Seconds after which any step of the browser fails, even on a slow machine. */
const TIMEOUT = 120;
/** The GPU gets a process of its own, as on phones, so that `crashGpu` works. */
const ARGS = packed.args.filter((one) => one !== '--in-process-gpu');

/**
 * Unpacks the browser of the packages. The folder is complete or missing, so that interrupted or parallel runs do no
 * harm.
 */
async function unpacked(): Promise<string> {
  const files = dirname(dirname(createRequire(import.meta.url).resolve('@sparticuz/chromium')));
  const folder = join(files, 'unpacked');
  if (existsSync(folder)) return folder;
  const unfinished = `${folder}-${process.pid}`;
  await mkdir(unfinished);
  const { TMPDIR } = process.env;
  process.env.TMPDIR = unfinished; // the package unpacks the browser there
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

/** Shared, as several browsers may start at once. */
let unpacking: Promise<string> | undefined;

/** Browsers to try: CHROMIUM_PATH alone if it is set, else those of this machine, then the one from the packages. */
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
  // for machines without the libraries, which the package contains
  yield { executablePath, env: { ...process.env, LD_LIBRARY_PATH: join(folder, 'al2023/lib') } };
}

/** Opens the first browser that works. */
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

/** Browsers at a time. More would be too slow on a small machine. */
const MAX_BROWSERS = Math.ceil(availableParallelism() / 2);
const visits = new Set<Promise<unknown>>();

/** Runs `work` with a browser and a server for a folder, and closes both. Some run at the same time. */
export async function browse<T>(folder: string, work: (browser: Browser, server: Served) => Promise<T>): Promise<T> {
  while (visits.size >= MAX_BROWSERS) await Promise.race(visits).catch(() => {}); // its own caller gets the error
  const visit = visitAlone(folder, work);
  visits.add(visit);
  return visit.finally(() => visits.delete(visit));
}
async function visitAlone<T>(folder: string, work: (browser: Browser, server: Served) => Promise<T>): Promise<T> {
  const server = await serve(folder);
  try {
    const browser = await openBrowser();
    browser.on('context', (context) => context.setDefaultTimeout(1000 * TIMEOUT));
    return await work(browser, server).finally(() => browser.close());
  } finally {
    server.close();
  }
}
