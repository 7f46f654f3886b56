import { boom, fall, magic, pop, punch, sparkle, spray, whoosh, wrong } from '#engine/sound/presets';
import { voiceClips } from '#game/plot/voices';
import { LINES } from './lines.ts';

export const sounds = {
  ...voiceClips(LINES, {
    girl: { pitch: 245, tone: 1.15, melody: 1.6 },
    hengfu: { pitch: 130, tone: 1, melody: 1 },
  }),
  'audio/嘟嘟': pop,
  'audio/yin1': punch,
  'audio/yin2': sparkle,
  'audio/yin3': spray,
  'audio/bianzi': whoosh,
  'audio/nailao': wrong,
  'audio/bianshen': magic,
  'audio/shayu': boom,
  'audio/jianJiaoNan': fall,
};
