import { icon } from '#art/icons';
import { raised } from '#art/paint';
import { pictures, piece } from '#pictures/list';

export default pictures({ 'texture/siren': piece(() => raised(icon('police-car-light', 176))) });
