import settings from './servers.json';

type Servers = Record<keyof typeof settings, string>;
/** Without a slash at its end, which would be doubled in what is asked for: many servers then find nothing. */
const base = ([name, address]: [string, string]) => [name, address.replace(/\/+$/, '')];

/** Base addresses of the maker's and the hosts' servers; what has none is left out. */
export const servers = Object.fromEntries(Object.entries(settings).map(base)) as Servers;
