import { once } from 'node:events';
import { readFile } from 'node:fs/promises';
import { createServer, type ServerResponse } from 'node:http';
import type { AddressInfo } from 'node:net';
import { extname, join, normalize, sep } from 'node:path';
import { setTimeout } from 'node:timers/promises';
import { gzipSync } from 'node:zlib';

const TYPES: Record<string, string> = {
  '.html': 'text/html; charset=utf-8',
  '.js': 'text/javascript',
  '.json': 'application/json',
  '.css': 'text/css',
  '.webp': 'image/webp',
  '.png': 'image/png',
  '.woff2': 'font/woff2',
};
const COMPRESSED = ['.html', '.js', '.json', '.css'];

/** Bytes per second, and milliseconds before an answer. */
export interface Network {
  speed: number;
  latency: number;
}
const CHUNK = 16_000;

export interface Served {
  /** Simulated network; null: no limit. The browser's own simulation sometimes gets stuck. */
  network: Network | null;
  /** Answers 503 to everything. */
  isBusy: boolean;
  address: string;
  /** Compressed bytes sent, by path. */
  sent: Map<string, number>;
  /** Requested paths that don't exist. */
  missing: string[];
  close(): void;
}

/** Serves a folder on this machine, and records what was sent. */
export async function serve(folder: string, port = 0): Promise<Served> {
  const sent = new Map<string, number>();
  const missing: string[] = [];
  const served: Served = { address: '', network: null, isBusy: false, sent, missing, close: () => void server.close() };
  const server = createServer(async (request, response) => {
    if (served.isBusy) return void response.writeHead(503).end();
    let path = request.url ?? '/';
    try {
      path = decodeURIComponent(new URL(path, 'http://page').pathname);
      const file = normalize(join(folder, path.endsWith('/') ? `${path}index.html` : path));
      if (!file.startsWith(folder + sep)) throw new Error('outside');
      const type = extname(file);
      const isCompressed = COMPRESSED.includes(type);
      const body = isCompressed ? gzipSync(await readFile(file)) : await readFile(file);
      sent.set(path, body.length);
      response.writeHead(200, {
        'content-type': TYPES[type] ?? 'application/octet-stream',
        'access-control-allow-origin': '*',
        // like most servers: the browser keeps files for a while
        'cache-control': 'max-age=600',
        ...(isCompressed && { 'content-encoding': 'gzip' }),
      });
      await send(response, body);
    } catch {
      missing.push(path);
      response.writeHead(404).end();
    }
  });
  /** Time when all bytes so far have arrived. */
  let free = 0;
  async function send(response: ServerResponse, body: Buffer): Promise<void> {
    const { network } = served;
    if (network) await setTimeout(network.latency);
    for (let at = 0; network && at < body.length; at += CHUNK) {
      free = Math.max(free, Date.now()) + (1000 * Math.min(CHUNK, body.length - at)) / network.speed;
      await setTimeout(free - Date.now());
      response.write(body.subarray(at, at + CHUNK));
    }
    response.end(network ? undefined : body);
  }
  await once(server.listen(port, '127.0.0.1'), 'listening');
  const { port: used } = server.address() as AddressInfo;
  served.address = `http://127.0.0.1:${used}/`;
  return served;
}
