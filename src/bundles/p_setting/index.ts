import { bundle } from '#engine';
import type { PanelDef } from '#game/PanelDef';
import { UIPopupSettingPrefab } from './UIPopupSetting.prefab.ts';
import type { UIPopupSetting } from './UIPopupSetting.ts';

declare module '#game/panels/UIManager' {
  interface Panels {
    [PanelDef.P_Setting]: UIPopupSetting;
  }
}

export default bundle({ name: 'p_setting', prefabs: { UIPopupSetting: UIPopupSettingPrefab } });
