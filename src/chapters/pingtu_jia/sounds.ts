import { ding, tada } from '#engine/sound/presets';
import { voiceClips } from '#game/plot/voices';
import { LINES } from './lines.ts';

const spoken = LINES.filter(Boolean).map((line) => [line, ['matchmaker', line]] as const);
export const sounds = {
  ...voiceClips(Object.fromEntries(spoken), { matchmaker: { pitch: 235, tone: 1.1, melody: 1.5 } }),
  'audio/正确': ding,
  'audio/笑声': tada,
};
