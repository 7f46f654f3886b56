import settings from './servers.json';

/** Base addresses of the maker's and the hosts' servers; what has none is left out. */
export const servers: Record<keyof typeof settings, string> = { ...settings };
