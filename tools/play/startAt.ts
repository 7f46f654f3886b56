// Needs no package but Vite, since `npm start` doesn't install the others.
import { readFileSync } from 'node:fs';
import { resolve, sep } from 'node:path';
import type { Plugin } from 'vite';

export function savedIn(file: string): Record<string, string> {
  try {
    return JSON.parse(readFileSync(file, 'utf8'));
  } catch (error) {
    throw new Error(`"${file}" is no saved game: ${(error as Error).message}`);
  }
}

/**
 * In development an address like `/?panel=P_Lady&save=shots/ladies.json` opens a panel with a saved game. That game is
 * kept in its tab alone, apart from the player's own.
 */
export const startAt = (): Plugin => ({
  name: 'start-at',
  apply: 'serve',
  configureServer(server) {
    const { printUrls } = server;
    server.printUrls = () => {
      const { local, network } = server.resolvedUrls!;
      const full = (url: string) => new URL(process.env.START_AT ?? '', url).href;
      server.resolvedUrls = { local: local.map(full), network: network.map(full) };
      printUrls();
    };
  },
  transformIndexHtml(_, { originalUrl = '/' }) {
    const asked = new URL(originalUrl, 'http://localhost').searchParams;
    const file = asked.get('save');
    if (!file && !asked.has('panel')) return;
    // with `--host` anybody in the network may ask
    if (file && !resolve(file).startsWith(resolve() + sep)) throw new Error(`"${file}" lies outside the project`);
    const save = JSON.stringify(file ? savedIn(file) : {}).replaceAll('<', '\\u003c');
    const children = `
      Object.defineProperty(window, 'localStorage', { value: sessionStorage });
      sessionStorage.clear();
      Object.assign(sessionStorage, ${save});
      addEventListener('unhandledrejection', ({ reason }) => cover(reason));`;
    return [{ tag: 'script', children }];
  },
});
