import { bundle } from '#engine';
import { sounds } from './sounds.ts';
import { ZhengJiuRuYanPrefab } from './ZhengJiuRuYan.prefab.ts';

export default bundle({ name: 's_zhengjiuruyan', prefabs: { ZhengJiuRuYan: ZhengJiuRuYanPrefab }, sounds });
