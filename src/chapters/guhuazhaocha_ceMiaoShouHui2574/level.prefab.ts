import { figure, mask, node, type Prefab, Skeleton, sprite, tween } from '#engine';
import { CoverScreen } from '#game/kit/CoverScreen';
import { chatBubble } from '#game/plot/PrologueChatAdapt';
import { levelRoot } from '../common/level.prefab.ts';
import { speaker } from '../common/speaker.ts';
import { roadLines } from '../kinds/runner/RoadLines.ts';
import {
  blackOverlay,
  failCurtain,
  gateBoard,
  heroine,
  items,
  narrator,
  sign,
  textOf,
  tool,
} from '../kinds/runner/scene.ts';
import { level_guhuazhaocha_ceMiaoShouHui2574 } from './level.ts';

const NAME = 'guhuazhaocha_ceMiaoShouHui2574';
const part = (name: string) => `${NAME}/texture/${name}`;
const KINDS = [1, 3, 2, 4, 1, 3, 2, 4, 2, 4, 1, 3, 1, 3, 2, 4];
const BAR = 240;
const place = (name: string) => sprite(name, part(name), { use: [new CoverScreen()] });

export const levelPrefab: Prefab = () => {
  const level = new level_guhuazhaocha_ceMiaoShouHui2574();
  const spine = (name: string, options = {}) => figure(name, `${NAME}/spine/${name}`, { scale: 1.35, ...options });
  const patient = spine('patient', { scale: 1.15 });
  const man = spine('man', { x: -120, y: -330 });
  const cured = spine('home', { x: -120, y: -330, scale: 1.3, active: false });
  const wife = spine('wife', { x: 130, y: -330 });
  const young = spine('young', { x: 130, y: -330, active: false });
  const manSay = chatBubble('manSay', '', { wrap: 320 });
  const wifeSay = chatBubble('wifeSay', '', { wrap: 330 });
  const patientSay = chatBubble('patientSay', '', { wrap: 330 });
  const ghost = sprite('youLingLao', part('ghost'), { y: 220, active: false });
  const things = items(NAME, level, KINDS);
  const board = gateBoard(NAME, level);
  const qipao = narrator();

  level.spine_girl = patient.get(Skeleton);
  level.man = man.get(Skeleton);
  level.patient = cured.get(Skeleton);
  level.wife = wife.get(Skeleton);
  level.youngWife = young.get(Skeleton);
  level.speakers = {
    man: speaker(manSay, level.man),
    wife: speaker(wifeSay, level.wife),
    young: speaker(wifeSay, level.youngWife),
    patient: speaker(patientSay, patient),
    ghost: speaker(patientSay, ghost),
    doctor: { bubble: textOf(qipao) },
  };
  level.png = mask('png', { x: -BAR / 2, w: 0, h: 34, anchor: [0, 0.5] }, [
    sprite('fill', 'communal2/texture/progressFill/green', { x: BAR / 2, w: BAR, h: 28 }),
  ]);
  level.jinDuTiao = level.bar = sprite('jinDuTiao', 'communal2/texture/progressTrack', { y: 424, w: BAR + 14, h: 42 }, [
    level.png,
    sprite('goal', 'communal2/texture/heart', { x: BAR / 2 + 6, h: 50 }),
  ]);
  level.neiQuanSc = node('neiQuanSc', { y: 190, w: 220, h: 420 });
  level.bengDaiDrag = tool(level, 'bengDaiDrag', { x: -22, y: 52, w: 110, h: 110 }, [
    sprite('inHand', part('roll'), { active: false }),
  ]);
  level.waibengDai = tool(level, 'waibengDai', { x: 262, y: -536, w: 110, h: 110 }, [sprite('look', part('roll'))]);
  level.waiSc = node('waiSc', { w: 1500, h: 1800 });
  level.spine_yanWu = sprite('spine_yanWu', part('smoke'), { x: 130, y: -160, active: false });
  tween(level.spine_yanWu).to(0.3, { scale: 1.15 }).to(0.3, { scale: 0.95 }).forever().start();

  level.mainBg = node('mainBg', { active: false }, [
    level.waiSc,
    place('corridor'),
    roadLines(level, 0xa8c8d8),
    board,
    things,
    ...heroine(NAME, level, { y: -320, box: { w: 110, h: 430, y: 220 }, flash: { y: 190, scale: 1.35 } }, [
      patient,
      level.neiQuanSc,
      sprite('dp', part('drip'), { x: 118, y: 230, active: false }),
      sprite('dp2', part('tea'), { x: 118, y: 230, active: false }),
      ghost,
      sign('feng', part('wind'), { x: 90, y: 250 }),
      sign('chiYao', part('pill'), { y: 230 }),
      sign('chiRou', part('meat'), { y: 230 }),
      sign('ckTieOn', part('plaster'), { x: -20, y: 60 }),
      sign('bengDaiOn', part('roll'), { x: -20, y: 60 }),
      sign('shouShuDaoOn', part('scalpel'), { x: 40, y: 240 }),
      level.jinDuTiao,
      level.bengDaiDrag,
      patientSay,
    ]),
    sprite('tray', part('tray'), { x: 262, y: -560 }),
    level.waibengDai,
  ]);
  level.preBg = node('preBg', {}, [place('home'), man, cured, wife, young, level.spine_yanWu, manSay, wifeSay]);
  return levelRoot(NAME, level, [
    level.mainBg,
    level.preBg,
    blackOverlay(level),
    qipao,
    ...failCurtain(level, part('face')),
  ]);
};
