import { bundle } from '#engine';

export default bundle({ name: 's_cxz_GouWu' });
