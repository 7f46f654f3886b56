import { treasure } from '../../../tools/art/signs.js';
import { pictures, standing } from '../../../tools/pictures/list.js';

export default pictures({ 'texture/treasure': standing(() => treasure(420), { scale: 1.5 }) });
