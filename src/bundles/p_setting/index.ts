import { bundle } from '#engine';
import { UIPopupSettingPrefab } from './UIPopupSetting.prefab.ts';

export default bundle({ name: 'p_setting', prefabs: { UIPopupSetting: UIPopupSettingPrefab } });
