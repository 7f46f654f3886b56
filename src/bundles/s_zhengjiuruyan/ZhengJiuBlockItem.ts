import { GemBlock } from '#game/gems/GemBlock';

export class ZhengJiuBlockItem extends GemBlock {}
