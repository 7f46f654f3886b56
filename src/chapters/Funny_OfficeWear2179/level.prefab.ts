import { button, figure, fillParent, type Node, node, type Prefab, Skeleton, sprite } from '#engine';
import { CoverScreen } from '#game/kit/CoverScreen';
import { bright } from '#game/kit/style';
import { chatBubble } from '#game/plot/PrologueChatAdapt';
import { click } from '#game/touch/click';
import { levelRoot } from '../common/level.prefab.ts';
import { hitArea, tappable } from '../common/sceneParts.ts';
import { speaker } from '../common/speaker.ts';
import { darkOverlay } from '../common/transitions.ts';
import { level_Funny_OfficeWear2179 } from './level.ts';

const NAME = 'Funny_OfficeWear2179';
const part = (name: string) => `${NAME}/texture/${name}`;
const spine = (name: string) => `${NAME}/spine/${name}`;
const HER = { x: -215, y: -300 };

export const levelPrefab: Prefab = () => {
  const level = new level_Funny_OfficeWear2179();
  const girl = figure('spine_girl', spine('girl'), { ...HER, scale: 1.6, play: 'idle' });
  const boy = figure('spine_boy', spine('boy'), { x: 125, y: -300, scale: 1.6, play: 'idle' });
  const grown = figure('spine_girlTwo', spine('girl'), { y: -400, scale: 2.1, play: 'idle' });
  const pupil = figure('pupil', spine('pupil'), { x: -240, y: -560, scale: 1.6 });
  const flash = figure('black_efx', spine('flash'), { ...HER, active: false });
  const side = (name: string, text: string, x: number): Node => {
    const made = button(name, { x, y: -500, w: 300, h: 128 }, [
      sprite('face', 'communal2/texture/buttonL/blue', { w: 300, h: 128 }),
      bright('text', text, 'blue', { size: 56, y: 5 }),
      // the thing that he holds up on this side belongs to the button: the hints say to tap it
      hitArea('held', 121, 567, 140, 220, { use: [new click()] }),
    ]);
    return tappable(level, made);
  };
  const qipao = chatBubble('qipao', '', { wrap: 300, size: 34 });

  level.speakers = {
    girl: speaker(qipao, girl.get(Skeleton)),
    pupil: speaker(qipao, pupil.get(Skeleton)),
  };
  // larger than the map, so that it covers every screen, however small the player makes it
  const home = node('home', { scale: 1.22 }, [sprite('room', part('home'), { use: [new CoverScreen()] })]);
  const bg = node('bg', { w: 900, h: 1601 }, [home, girl, boy, flash]);
  const changJing1 = node('changJing1', { use: [fillParent()] }, [
    node('window', { use: [fillParent()] }, [bg]),
    side('leftBtn', '左', -170),
    side('rightBtn', '右', 170),
  ]);
  const changJing2 = node('changJing2', { active: false }, [
    sprite('school', part('school'), { use: [new CoverScreen()] }),
    grown,
    pupil,
  ]);
  const heiTu = darkOverlay('heiTu', { active: false });
  level.fillWith({
    spine_girl: girl.get(Skeleton),
    spine_boy: boy.get(Skeleton),
    spine_girlTwo: grown.get(Skeleton),
    black_efx: flash.get(Skeleton),
    qipao,
    bg,
    changJing1,
    changJing2,
    heiTu,
  });
  return levelRoot(NAME, level, [changJing1, changJing2, qipao, heiTu]);
};
