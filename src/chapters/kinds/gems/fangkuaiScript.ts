import { GemBlock } from '#game/gems/GemBlock';

export class fangkuaiScript extends GemBlock {}
