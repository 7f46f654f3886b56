// For a first try in a mini-game host's own tool: npm run serve dist/tt-server
import { resolve } from 'node:path';
import { SERVER } from '../../src/hosts/minigame/server.ts';
import { serve } from './serve.ts';

const folder = process.argv[2];
const { port } = new URL(SERVER);
try {
  const { address } = await serve(resolve(folder), Number(port) || 8787);
  console.log(`${folder} is served at ${address} until you press Ctrl+C.`);
} catch (error) {
  console.error(`${folder} can't be served: ${(error as Error).message}`);
  process.exit(1);
}
