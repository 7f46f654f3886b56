import { treasure } from '#art/signs';
import { pictures, standing } from '#pictures/list';

export default pictures({ 'texture/treasure': standing(() => treasure(420), { scale: 1.5 }) });
