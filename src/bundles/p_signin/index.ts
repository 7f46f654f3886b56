import { bundle } from '#engine';
import { UIPopupSignInPrefab } from './UIPopupSignIn.prefab.ts';

export default bundle({ name: 'p_signin', prefabs: { UIPopupSignIn: UIPopupSignInPrefab } });
