import { line } from '#game/plot/voices';

export const sounds = {
  'audio/1': line('lry', '喂，新来的！这辆车给我洗到能照镜子！', 3.2),
  'audio/2': line('hero', '没问题！洗完以后，苍蝇停上去都得劈个叉！', 3.4),
};
