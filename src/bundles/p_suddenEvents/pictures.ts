import { icon } from '../../../tools/art/icons.js';
import { raised } from '../../../tools/art/paint.js';
import { pictures, piece } from '../../../tools/pictures/list.js';

export default pictures({ 'texture/siren': piece(() => raised(icon('police-car-light', 176))) });
