import { MiniBase } from '../../platform/MiniBase.ts';

/** One way of showing ads in the Android shell. */
export class InnerAdapter extends MiniBase {
  override active = true;
  /** The shell has something to tell. */
  onAndroidMsg(_message: unknown): void {}

  // ------------------------------------------------------------ no screen uses these at present

  interstitialHide(): void {}
}
