// For a first try in a mini-game host's own tool: npm run serve dist/tt-server
import { SERVER } from '../../src/hosts/minigame/server.ts';
import { serve } from './serve.ts';

const [folder = 'dist/tt-server'] = process.argv.slice(2);
const { port } = new URL(SERVER);
const { address } = await serve(folder, Number(port) || 8787);
console.log(`${folder} is served at ${address} until you press Ctrl+C.`);
