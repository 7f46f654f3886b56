import { ePlatformType } from '../TypeManager.ts';
import { tt_Mini } from './douyin/tt_Mini.ts';
import { MiniPlatform } from './MiniPlatform.ts';

MiniPlatform.adapters[ePlatformType.TTGame] = () => new tt_Mini();
