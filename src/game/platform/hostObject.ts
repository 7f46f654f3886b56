/** The global object through which a mini-game host offers its services. */
export const hostObject = (name: 'tt' | 'ks' | 'wx' | 'qg' | 'kwaigame'): any => (globalThis as any)[name];
