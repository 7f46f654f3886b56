import { boing, slide, whoosh } from '#engine/sound/presets';
import { voiceClips } from '#game/plot/voices';

const GIRL = ['救命呀，救救我', '老娘我豁出去了', '谢谢你救了我，加个联系方式吧'];
const said = (who: string, lines: string[]) => lines.map((line) => [line, [who, line]] as const);
export const sounds = {
  ...voiceClips(Object.fromEntries([...said('girl', GIRL), ...said('man', ['我回来了，快开门呀'])]), {
    girl: { pitch: 270, tone: 1.2, melody: 1.6 },
    man: { pitch: 130, tone: 0.95, melody: 1.2 },
  }),
  'audio/假发和腋毛撕开播放': whoosh,
  'audio/狗被石头砸播放': boing,
  'audio/人物绳索下移播放': slide,
};
