// Objects that come from pools.
import { ClipPlayer, clip, type Node, node, type Prefab, ProgressBar, sprite } from '#engine';
import { CircleCollider, RigidBody, Trigger, type TriggerShape } from '#engine/physics';
import { progressBar } from '#game/kit/panelParts';
import { art, eBulletType_MonsterAttack, GROUP } from '../kinds.ts';
import { boomEffect_MonsterAttack } from './boomEffect_MonsterAttack.ts';
import { bullet_MonsterAttack } from './bullet_MonsterAttack.ts';
import { jiabot_Skill_MonsterAttack } from './jiabot_Skill_MonsterAttack.ts';
import { monsterCollider_MonsterAttack } from './monsterCollider_MonsterAttack.ts';
import { TUBES } from './tubes.ts';
import { WaterCollider_MonsterAttack } from './WaterCollider_MonsterAttack.ts';

const DROP = 9;

export const trigger = (shape: TriggerShape | null, group: string, detects: string[] = []) =>
  new Trigger().set({ shape, group, detects });

export const water: Prefab = () =>
  sprite('water', art('drop'), {
    use: [
      new RigidBody(),
      new CircleCollider().set({ radius: DROP, bounce: 0.35, friction: 0.02 }),
      trigger({ radius: DROP }, GROUP.drop),
      new WaterCollider_MonsterAttack(),
    ],
  });

// ------------------------------------------------------------ monsters

/** Feet below the middle of the body. */
const LOOKS = [
  { feet: -32, hop: 9, strike: 1 },
  { feet: -44, hop: 6, strike: 1.2 },
];
const bodies = LOOKS.map(({ feet, hop, strike }, kind) => {
  const calm = art(`monster/${kind + 1}`);
  const biting = art(`monster/${kind + 1}bite`);
  const bite = strike * 0.4;
  const back = strike * 0.62;
  return {
    [`monster_${kind}_move`]: clip({
      loop: true,
      tracks: {
        body: {
          picture: [0, calm],
          opacity: [0, 255],
          x: [0, 0],
          y: [0, feet, 0.1, feet, 0.26, feet + hop, 0.44, feet],
          scaleX: [0, 1.08, 0.14, 0.95, 0.3, 0.97, 0.44, 1.08],
          scaleY: [0, 0.92, 0.14, 1.06, 0.3, 1.02, 0.44, 0.92],
          angle: [0, 0, 0.22, 5, 0.44, 0],
        },
        shadow: { opacity: [0, 255] },
        burst: { opacity: [0, 0] },
      },
    }),
    [`monster_${kind}_attack`]: clip({
      length: strike,
      tracks: {
        body: {
          picture: [0, calm, bite * 0.6, biting, back, calm],
          x: [0, 0, bite * 0.7, 9, bite, -22, back, 0],
          y: [0, feet],
          scaleX: [0, 1, bite * 0.7, 1.1, bite, 0.94, back, 1],
          scaleY: [0, 1, bite * 0.7, 0.9, bite, 1.08, back, 1],
          angle: [0, 0, bite * 0.7, -8, bite, 14, back, 0],
        },
      },
    }),
    [`monster_${kind}_death`]: clip({
      tracks: {
        body: {
          picture: [0, biting],
          scaleX: [0, 1, 0.08, 1.25, 0.24, 0.5],
          scaleY: [0, 1, 0.08, 0.7, 0.24, 0.3],
          opacity: [0, 255, 0.1, 255, 0.24, 0],
        },
        shadow: { opacity: [0, 255, 0.3, 0] },
        burst: { opacity: [0, 255, 0.16, 240, 0.34, 0], scale: [0, 0.35, 0.14, 0.95, 0.34, 1.15] },
      },
    }),
  };
});

function body(kind: number): ClipPlayer {
  const player = new ClipPlayer().set({ clips: bodies[kind] });
  const { feet } = LOOKS[kind];
  node(`monster${kind + 1}`, { use: [player] }, [
    sprite('shadow', 'communal2/texture/floorShadow', { y: feet + 2, w: kind ? 128 : 92, h: kind ? 34 : 26 }),
    sprite('body', art(`monster/${kind + 1}`), { y: feet }),
    sprite('burst', art('burst'), { opacity: 0 }),
  ]);
  return player;
}
export const monster: Prefab = () => {
  const monsterList = [body(0), body(1)];
  const bar = progressBar('hp', { y: 108, w: 84, h: 18, tone: 'coral' });
  bar.child('text').destroy();
  const hpProgress = bar.get(ProgressBar);
  return node(
    'monster',
    {
      use: [
        trigger({ w: 58, h: 58 }, GROUP.monster),
        new monsterCollider_MonsterAttack().fillWith({ monsterList, hpProgress }),
      ],
    },
    [...monsterList.map((player) => player.node), bar],
  );
};

// ------------------------------------------------------------ what is shot

const shot = (name: string, picture: string, type: eBulletType_MonsterAttack) => () =>
  sprite(name, art(picture), {
    use: [trigger({ radius: 10 }, GROUP.bullet, [GROUP.monster]), new bullet_MonsterAttack().set({ type })],
  });
export const bullet: Prefab = shot('bullet', 'jet', eBulletType_MonsterAttack.default);
export const bullet_jiabot: Prefab = shot('bullet_jiabot', 'missile', eBulletType_MonsterAttack.daodan);

const blast = clip({
  tracks: {
    ring: { scale: [0, 0.3, 0.3, 1.5], opacity: [0, 255, 0.3, 0] },
    burst: { scale: [0, 0.5, 0.12, 1.25, 0.34, 1.4], opacity: [0, 255, 0.16, 255, 0.34, 0], angle: [0, 0, 0.34, 24] },
    flash: { scale: [0, 0.6, 0.08, 1.3, 0.2, 0.8], opacity: [0, 255, 0.2, 0] },
  },
});
export const boomEffect: Prefab = () =>
  node(
    'boomEffect',
    {
      use: [
        new ClipPlayer().set({ clips: { boom: blast } }),
        trigger({ radius: 50 }, GROUP.bullet, [GROUP.monster]),
        new boomEffect_MonsterAttack(),
      ],
    },
    [
      sprite('ring', 'communal2/texture/light/ring', { w: 130, h: 130 }),
      sprite('burst', art('burst')),
      sprite('flash', art('muzzleLight'), { w: 130, h: 130 }),
    ],
  );

// ------------------------------------------------------------ the mecha

const landing = clip({
  tracks: {
    body: {
      y: [0, 900, 0.45, 0],
      scaleY: [0, 1.12, 0.45, 1.12, 0.53, 0.8, 0.68, 1.06, 0.82, 1, 1.1, 1],
      scaleX: [0, 0.92, 0.45, 0.92, 0.53, 1.16, 0.68, 0.96, 0.82, 1],
    },
    dust: { scale: [0.45, 0.2, 0.85, 2.2], opacity: [0, 0, 0.44, 0, 0.46, 255, 0.85, 0] },
  },
});
const recoil = clip({ tracks: { body: { x: [0, 0, 0.05, -6, 0.16, 0], angle: [0, 0, 0.05, 2, 0.16, 0] } } });
/** Ends before the mecha has fired all other tubes and uses this one again. */
const light = clip({ tracks: { '': { scale: [0, 0.3, 0.14, 1.1, 0.2, 1.3], opacity: [0, 120, 0.14, 255, 0.2, 60] } } });

export const jiabot_skill: Prefab = () => {
  const robot = (name: string, clips: ClipPlayer['clips'], more: Node[] = []) => {
    const player = new ClipPlayer().set({ clips });
    node(name, { active: false, use: [player] }, [...more, sprite('body', art('mecha'))]);
    return player;
  };
  const dust = sprite('dust', 'communal2/texture/light/ring', { w: 200, h: 70, opacity: 0 });
  const showAni = robot('show', { landing }, [dust]);
  const attackAni = robot('attack', { recoil });
  const attackAniLsit = TUBES.map(({ x, y }, i) => {
    const player = new ClipPlayer().set({ clips: { jiabot_light: light } });
    sprite(`light${i + 1}`, art('muzzleLight'), { x, y, active: false, use: [player] });
    return player;
  });
  const skill = new jiabot_Skill_MonsterAttack().fillWith({ showAni, attackAni, attackAniLsit });
  return node(
    'jiabot_skill',
    { use: [skill] },
    [showAni, attackAni, ...attackAniLsit].map((player) => player.node),
  );
};
