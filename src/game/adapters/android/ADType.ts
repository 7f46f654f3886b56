export enum ADType {
  banner = 0,
  interstitial = 1,
  video = 2,
  native = 3,
  nativereward = 4,
  nativetemplate = 5,
}
