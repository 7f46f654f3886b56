import { servers } from '#game/platform/servers';

/** Server for pictures and their lists. Without one the game asks this computer: `npm run serve`. */
export const SERVER = servers.assets || 'http://127.0.0.1:8787';
