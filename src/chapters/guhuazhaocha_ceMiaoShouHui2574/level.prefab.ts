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
  narrator,
  sign,
  slidingItems,
  textOf,
  tool,
  toolOnTray,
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
  const [things, items] = slidingItems(NAME, KINDS);
  const [board, movePaiZi] = gateBoard(NAME);
  const qipao = narrator();

  level.speakers = {
    man: speaker(manSay, man.get(Skeleton)),
    wife: speaker(wifeSay, wife.get(Skeleton)),
    young: speaker(wifeSay, young.get(Skeleton)),
    patient: speaker(patientSay, patient),
    ghost: speaker(patientSay, ghost),
    doctor: { bubble: textOf(qipao) },
  };
  const png = mask('png', { x: -BAR / 2, w: 0, h: 34, anchor: [0, 0.5] }, [
    sprite('fill', 'communal2/texture/progressFill/green', { x: BAR / 2, w: BAR, h: 28 }),
  ]);
  const jinDuTiao = sprite('jinDuTiao', 'communal2/texture/progressTrack', { y: 424, w: BAR + 14, h: 42 }, [
    png,
    sprite('goal', 'communal2/texture/heart', { x: BAR / 2 + 6, h: 50 }),
  ]);
  const neiQuanSc = node('neiQuanSc', { y: 190, w: 220, h: 420 });
  const bengDaiDrag = tool(level, 'bengDaiDrag', { x: -22, y: 52, w: 110, h: 110 }, [
    sprite('inHand', part('roll'), { active: false }),
  ]);
  const [tray, waibengDai] = toolOnTray(level, 'waibengDai', part('tray'), part('roll'));
  const waiSc = node('waiSc', { w: 1500, h: 1800 });
  const spine_yanWu = sprite('spine_yanWu', part('smoke'), { x: 130, y: -160, active: false });
  tween(spine_yanWu).to(0.3, { scale: 1.15 }).to(0.3, { scale: 0.95 }).forever().start();

  const [her, herParts] = heroine(
    NAME,
    level,
    { y: -320, box: { w: 110, h: 430, y: 220 }, flash: { y: 190, scale: 1.35 } },
    [
      patient,
      neiQuanSc,
      sprite('dp', part('drip'), { x: 118, y: 230, active: false }),
      sprite('dp2', part('tea'), { x: 118, y: 230, active: false }),
      ghost,
      sign('feng', part('wind'), { x: 90, y: 250 }),
      sign('chiYao', part('pill'), { y: 230 }),
      sign('chiRou', part('meat'), { y: 230 }),
      sign('ckTieOn', part('plaster'), { x: -20, y: 60 }),
      sign('bengDaiOn', part('roll'), { x: -20, y: 60 }),
      sign('shouShuDaoOn', part('scalpel'), { x: 40, y: 240 }),
      jinDuTiao,
      bengDaiDrag,
      patientSay,
    ],
  );
  const mainBg = node('mainBg', { active: false }, [
    waiSc,
    place('corridor'),
    roadLines(level, 0xa8c8d8),
    board,
    things,
    ...her,
    tray,
    waibengDai,
  ]);
  const preBg = node('preBg', {}, [place('home'), man, cured, wife, young, spine_yanWu, manSay, wifeSay]);
  const heiTu = blackOverlay();
  const [curtain, curtainParts] = failCurtain(part('face'));
  level.fillWith({
    spine_girl: patient.get(Skeleton),
    man: man.get(Skeleton),
    patient: cured.get(Skeleton),
    wife: wife.get(Skeleton),
    items,
    movePaiZi,
    youngWife: young.get(Skeleton),
    png,
    jinDuTiao,
    bar: jinDuTiao,
    neiQuanSc,
    bengDaiDrag,
    waibengDai,
    waiSc,
    spine_yanWu,
    ...herParts,
    mainBg,
    preBg,
    heiTu,
    ...curtainParts,
  });
  return levelRoot(NAME, level, [mainBg, preBg, heiTu, qipao, ...curtain]);
};
