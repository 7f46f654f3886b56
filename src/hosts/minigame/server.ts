import { servers } from '#game/platform/servers';

/** Where pictures and their lists come from. Without a server of its own the game asks this computer: `npm run serve`. */
export const SERVER = servers.assets || 'http://127.0.0.1:8787';
