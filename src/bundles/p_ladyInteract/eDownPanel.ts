/** What lies along the lower edge of the room. */
export enum eDownPanel {
  btn = 0,
  gift = 1,
  lady = 2,
  skin = 3,
}
