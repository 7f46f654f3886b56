import { readFile } from 'node:fs/promises';
import { createServer } from 'node:http';
import type { AddressInfo } from 'node:net';
import { extname, join, normalize, sep } from 'node:path';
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
const PACKED = ['.html', '.js', '.json', '.css'];

export interface Served {
  address: string;
  /** Bytes sent by path, compressed as a page server would. */
  sent: Map<string, number>;
  /** Paths that were asked for and are not there. */
  missing: string[];
  close(): void;
}

/** Serves a built page on this machine and keeps count. */
export async function serve(folder: string, port = 0): Promise<Served> {
  const sent = new Map<string, number>();
  const missing: string[] = [];
  const server = createServer(async (request, response) => {
    const path = decodeURIComponent(new URL(request.url ?? '/', 'http://page').pathname);
    const file = normalize(join(folder, path.endsWith('/') ? `${path}index.html` : path));
    try {
      if (!file.startsWith(folder + sep)) throw new Error('outside');
      const type = extname(file);
      const isPacked = PACKED.includes(type);
      const body = isPacked ? gzipSync(await readFile(file)) : await readFile(file);
      sent.set(path, body.length);
      response.writeHead(200, {
        'content-type': TYPES[type] ?? 'application/octet-stream',
        'access-control-allow-origin': '*',
        // as most page servers say: what came once needn't come again
        'cache-control': 'max-age=600',
        ...(isPacked && { 'content-encoding': 'gzip' }),
      });
      response.end(body);
    } catch {
      missing.push(path);
      response.writeHead(404).end();
    }
  });
  await new Promise<void>((resolve) => server.listen(port, '127.0.0.1', resolve));
  const { port: used } = server.address() as AddressInfo;
  return { address: `http://127.0.0.1:${used}/`, sent, missing, close: () => void server.close() };
}
