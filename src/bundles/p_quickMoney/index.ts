import { bundle } from '#engine';
import { UIPopupQuickMoneyPrefab } from './UIPopupQuickMoney.prefab.ts';

export default bundle({ name: 'p_quickMoney', prefabs: { UIPopupQuickMoney: UIPopupQuickMoneyPrefab } });
