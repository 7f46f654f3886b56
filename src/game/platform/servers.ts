import settings from './servers.json';

type Servers = Record<keyof typeof settings, string>;
/** Removes a trailing slash: with two slashes in a path many servers find nothing. */
const base = ([name, address]: [string, string]) => [name, address.replace(/\/+$/, '')];

/** Base addresses of our servers and those of the hosts. Features without an address are left out. */
export const servers = Object.fromEntries(Object.entries(settings).map(base)) as Servers;
