import { bundle } from '#engine';

export default bundle({ name: 'hanzi_chapters' });
