import { bundle } from '#engine';
import { UIPopupComplaintPrefab } from './UIPopupComplaint.prefab.ts';

export default bundle({ name: 'p_complaint', prefabs: { UIPopupComplaint: UIPopupComplaintPrefab } });
