export const art = (name: string) => `s_guaguale/texture/${name}`;
