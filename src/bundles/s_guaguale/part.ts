export const part = (name: string) => `s_guaguale/texture/${name}`;
