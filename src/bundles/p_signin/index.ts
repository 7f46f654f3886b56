import { bundle } from '#engine';
import type { PanelDef } from '#game/PanelDef';
import { UIPopupSignInPrefab } from './UIPopupSignIn.prefab.ts';
import type { UIPopupSignIn } from './UIPopupSignIn.ts';

declare module '#game/panels/UIManager' {
  interface Panels {
    [PanelDef.P_SignIn]: UIPopupSignIn;
  }
}

export default bundle({ name: 'p_signin', prefabs: { UIPopupSignIn: UIPopupSignInPrefab } });
