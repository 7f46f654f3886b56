export enum eRedDotType {
  SignIn = 0,
  OnLine = 1,
  Upgrade = 2,
  Employ = 3,
  Industry = 4,
  Investment = 5,
  Acquisition = 6,
  Desktop = 7,
  Sidebar = 8,
  Ranking = 9,
}
