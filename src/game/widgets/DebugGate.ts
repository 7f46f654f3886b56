import type { Component } from '#engine';
import { PanelDef } from '../PanelDef.ts';
import { UIManager } from '../panels/UIManager.ts';
import { isTestBuild } from '../platform/hostObject.ts';
import { PlatformConfig } from '../platform/PlatformConfig.ts';
import { ServerConfig } from '../platform/ServerConfig.ts';
import { ePlatformType } from '../TypeManager.ts';

const TAPS = 3;
/** Seconds after which a row of taps is forgotten. */
const PATIENCE = 0.6;

/** Three quick taps on a hidden spot open the debug panel, where it is allowed. */
export class DebugGate {
  #taps = 0;
  readonly #forget = () => {
    this.#taps = 0;
  };
  constructor(readonly bar: Component) {}

  tap(): void {
    this.bar.endTimer(this.#forget);
    if (++this.#taps < TAPS) return this.bar.after(PATIENCE, this.#forget);
    this.#forget();
    const desktop = PlatformConfig.PlatformType === ePlatformType.Pc;
    if (desktop || ServerConfig.Instance.gameconfig.config.gm || isTestBuild())
      void UIManager.Instance.showUI(PanelDef.P_GM, !desktop);
  }
}
