export const BUNDLE = 's_cxz_YuChang2';
export const art = (name: string) => `${BUNDLE}/texture/${name}`;
export const spine = (name: string) => `${BUNDLE}/spine/${name}`;
