import { bundle } from '#engine';
import { GuaGuaGunPrefab } from './GuaGuaGun.prefab.ts';
import { sounds } from './sounds.ts';

export default bundle({ name: 's_guaguagun', prefabs: { GuaGuaGun: GuaGuaGunPrefab }, sounds });
