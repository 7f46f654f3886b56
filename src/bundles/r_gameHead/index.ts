import { bundle } from '#engine';

export default bundle({
  name: 'r_gameHead',
  later: ['house/', 'ladyBg/', 'bust/', 'skin/', 'roleIcon/', 'trade/', 'ranking/'],
});
