// The covers of the levels: two of a level's own figures and the thing that it is about, seen from near.
import { attach } from '#art/figures/attach';
import { CAST } from '#art/figures/cast';
import { CLIPS, type Clip, type ClipName } from '#art/figures/clips';
import { bust, draw, type Figure, figure, type Person, wear } from '#art/figures/figure';
import { type IconName, icon } from '#art/icons';
import {
  type Art,
  at,
  both,
  box,
  clipped,
  dark,
  fade,
  flat,
  line,
  outline,
  oval,
  type Placing,
  polygon,
  rect,
  ring,
  shape,
  soft,
  times,
} from '#art/paint';
import { joy } from '#art/signs';
import type { PictureList } from '#pictures/list';

export const COVER = { w: 290, h: 168 };
const FOOT = COVER.h / 2 + 2;

interface Look extends Placing {
  clip?: ClipName | Clip;
  t?: number;
  /** Height above the waist. */
  size?: number;
  y?: number;
}
/** Somebody from the waist up, who stands on the cover's lower edge. */
const half = (who: Figure | Person, x: number, { clip, t = 0.2, size = 162, y = FOOT, ...placing }: Look = {}) =>
  at(x, y, bust('bones' in who ? who : figure(who), size, { clip, t }), placing);

/** The figures of a level. */
class Level {
  constructor(private readonly list: PictureList) {}

  figure(name: string): Figure {
    return this.list.skeletons[`spine/${name}`].figure();
  }
  /** One of its figures, by default as it stands there in the level; a clip is the level's own or a shared one. */
  who(name: string, x: number, { clip, ...look }: Omit<Look, 'clip'> & { clip?: string } = {}): Art {
    const { animations, idle } = this.list.skeletons[`spine/${name}`];
    const move = animations[clip ?? idle ?? ''] ?? CLIPS[clip as ClipName];
    return half(this.figure(name), x, { ...look, clip: move });
  }
  whole(name: string, x: number, y: number, scale: number, clip?: string): Art {
    const { animations, idle } = this.list.skeletons[`spine/${name}`];
    return at(x, y, draw(this.figure(name), { clip: animations[clip ?? idle ?? ''], t: 0.1 }), { scale });
  }
  /** A thing of the level. */
  thing(name: string, x: number, y: number, placing: Placing = {}): Art {
    const svg = this.list.pictures[`texture/${name}`].svg();
    return at(x, y, svg.slice(svg.lastIndexOf('</defs>') + 7, -6), placing);
  }
}
const sign = (name: IconName, x: number, y: number, size: number, placing: Placing = {}) =>
  at(x, y, icon(name, size), placing);

/** A heap with a person in it up to the chin. */
const heap = (things: Art[]) =>
  [-112, -72, 72, 112, -132, -88, -44, 0, 44, 88, 132].map((x, i) =>
    at(x, i < 4 ? 34 : 70 + (i % 2) * 6, things[i % things.length], { rotate: ((i * 47) % 60) - 30 }),
  );
const ball = (color: string) => shape(oval(0, 0, 25), color, { depth: 9, shine: 0.9 });

const window_ = (x: number, w: number) => [
  box(x - w / 2, -78, w, 152, '#ffffff', { r: 8 }),
  flat(rect(x - w / 2 + 10, -68, w - 20, 132, 4), '#9fe0ff'),
];
const onHead = (who: Figure, art: Art, y = -46) => attach(who, 'extra', art, { on: 'head', y, alpha: 1 });
/** Only a person's hair, as a wig for another. */
const wigOf = (who: Person, x: number, y: number, scale: number) =>
  at(x, y, draw(figure(who), { only: ({ name }) => name === 'hair' }), { scale });

type Scene = (level: Level) => Art;
/** By hanzi_levelconfig.icon: the colour behind, and the scene. */
export const COVERS: Record<string, [level: string, color: string, scene: Scene]> = {
  770: [
    'guhuazhaocha_font_zhenjiuminglan_2',
    '#ff9ec4',
    (l) => [
      l.who('her', 0, { clip: 'fear', size: 164, y: 110 }),
      heap(['#ff6b5e', '#ffd23d', '#4cb8f8', '#6cd06a', '#b78bff'].map(ball)),
      sign('gem-stone', -112, -34, 44, { rotate: -14 }),
      sign('gem-stone', 112, -40, 52, { rotate: 12 }),
    ],
  ],
  768: [
    'guhuazhaocha_font_zhenjiuminglan',
    '#8fd8b8',
    (l) => [
      l.who('her', 0, { clip: 'cry', size: 164, y: 110 }),
      heap(
        (['closed-book', 'scroll', 'green-book', 'books', 'blue-book', 'scroll'] as const).map((name) =>
          icon(name, 66),
        ),
      ),
    ],
  ],
  569: [
    'guhuazhaocha_font_taolifangjian',
    '#7f8fe0',
    (l) => [
      l.whole('monster', 66, 128, 0.66, 'idle'),
      l.who('girl', -78, { clip: 'shiver' }),
      sign('crescent-moon', -6, -56, 40),
    ],
  ],
  705: [
    'guhuazhaocha_ceCYuJiaJiu2588',
    '#8fe0d0',
    (l) => [
      l.who('coach', 80, { clip: 'win' }),
      l.who('woman', -72, { clip: 'cry' }),
      l.thing('splint', 2, 50, { rotate: 24, scale: 0.8 }),
    ],
  ],
  699: [
    'guhuazhaocha_weizhuangqiusheng',
    '#ffd07a',
    (l) => [
      l.who('killer', -66, { clip: 'angry', size: 166 }),
      at(74, 6, [
        line('M0 40V110', '#3f9a45', 14),
        icon('sunflower', 148),
        both(at(22, -14, [flat(oval(0, 0, 15, 18), '#ffffff'), flat(oval(-6, 3, 7, 9), '#3b2730')])),
      ]),
      sign('duck', 4, 62, 48),
    ],
  ],
  690: [
    'guhuazhaocha_chiyuebing',
    '#7a6ae0',
    (l) => [
      sign('full-moon', 0, -36, 110),
      l.who('man', -92, { clip: 'win' }),
      l.who('wife', 92, { clip: 'win' }),
      sign('moon-cake', 0, 48, 128),
    ],
  ],
  686: [
    'guhuazhaocha_gyczc',
    '#8a9ac8',
    (l) => [
      l.who('killer', -74, { clip: 'angry', size: 166 }),
      l.who('girl', 76, { clip: 'shiver' }),
      sign('potato', 2, 56, 62, { rotate: -20 }),
    ],
  ],
  683: [
    'guhuazhaocha_xiaoxijinghun',
    '#6cd0f0',
    (l) => [
      l.who('captain', -76, { clip: 'point', size: 132 }),
      half(onHead(l.figure('girl1'), icon('diving-mask', 92), -40), 74, { clip: 'idle', size: 164 }),
      flat('M-150 60Q-120 44 -90 60T-30 60T30 60T90 60T150 60V90H-150Z', '#2f8fe0', 0.75),
    ],
  ],
  724: [
    'guhuazhaocha_guandaotaosheng',
    '#ffc56b',
    (l) => [
      l.who('boss', -72, { clip: 'angry', size: 146 }),
      box(28, 34, 120, 70, '#3fae8a', { r: 6 }),
      box(16, 14, 144, 30, '#5fd0a8', { r: 8 }),
      sign('umbrella', 84, -30, 130),
      l.who('girl', 82, { clip: 'shiver', size: 112, y: 28 }),
    ],
  ],
  687: [
    'guhuazhaocha_ceMiaoShouHui2574',
    '#a8e06a',
    (l) => [
      l.who('man', -52, { clip: 'win', y: 66 }),
      l.who('wife', 52, { clip: 'win', y: 66 }),
      sign('racing-car', 0, 56, 210),
    ],
  ],
  677: [
    'guhuazhaocha_ceRZhaoHuiQingChun2561',
    '#ffb0d0',
    (l) => [
      l.who('look2', -74, { clip: 'idle' }),
      l.who('look13', 76, { clip: 'win', size: 196 }),
      sign('baby-bottle', 2, 50, 62, { rotate: 14 }),
    ],
  ],
  658: [
    'guhuazhaocha_font_bKJingXianWuDao2543',
    '#c8a0f0',
    (l) => [
      l.whole('teacher', -66, 122, 0.62),
      half(onHead(l.figure('girl'), flat(rect(-66, -13, 132, 30, 10), '#e8453c')), 78, { clip: 'idle' }),
      sign('musical-notes', 8, -48, 46),
    ],
  ],
  604: [
    'guhuazhaocha_b_hTaoLiWanJu2487',
    '#ffd84a',
    (l) => [
      half(CAST.clown, -70, { clip: 'win', size: 160 }),
      l.who('toy3', 78, { clip: 'shiver', size: 176 }),
      l.thing('balloon', 8, -20, { scale: 0.5 }),
    ],
  ],
  549: [
    'guhuazhaocha_b_hCuoZaoFeng24341',
    '#8fe0ff',
    (l) => [l.whole('back', 76, 84, 0.3), l.who('wife', -80, { clip: 'win' }), sign('water-pistol', -6, 26, 84)],
  ],
  471: [
    'guhuazhaocha_b_zhangyunvyou',
    '#7fd0c8',
    (l) => [
      l.who('boy', -78, { clip: 'kissed' }),
      sign('octopus', 72, 26, 138),
      at(72, 22, [
        both(at(20, 0, [flat(oval(0, 0, 11, 13), '#ffffff'), flat(oval(-2, 2, 6, 8), '#3b2730')])),
        flat('M-10 26Q0 16 10 26Q0 36 -10 26Z', '#d8203f'),
      ]),
      wigOf({ wear: { hair: { style: 'wavy', color: '#f2bd54' } } }, 72, 180, 0.84),
    ],
  ],
  463: [
    'guhuazhaocha_b_zhuzhubiansheng',
    '#ff9a6b',
    (l) => [
      half({ build: 'big', beast: 'pig', holds: 'dagger', wear: { fur: { color: '#ff9fb4' }, armour: {} } }, -72, {
        clip: 'angry',
      }),
      l.who('fairy', 78, { clip: 'cry' }),
      times(3, (i) => line(`M46 ${42 + i * 14}Q78 ${52 + i * 14} 112 ${42 + i * 14}`, '#b8743a', 8)),
    ],
  ],
  459: [
    'guhuazhaocha_mangnvqiuyi',
    '#9fe0b0',
    (l) => [
      l.who('boy', -74, { clip: 'win', size: 166 }),
      l.who('girl', 72, { clip: 'idle' }),
      sign('dog-face', 6, 50, 68),
    ],
  ],
  460: [
    'guhuazhaocha_font_shuitun',
    '#f0b070',
    (l) => [
      l.who('suitor', 84, { clip: 'shiver' }),
      half(wear(l.figure('girl'), 'dress3'), -64, { clip: 'kissed', size: 158 }),
      sign('tangerine', 18, 56, 52),
    ],
  ],
  462: [
    'guhuazhaocha_b_hBiXiJing2368',
    '#ffc0a0',
    (l) => [
      l.whole('spirit', -70, 104, 0.62),
      [-88, -52].map((x) => at(x, 44, shape(outline('-17,-4! 17,-4! 16,20 3,56! -13,20'), '#ffe9f2', { depth: 7 }))),
      l.who('owner', 74, { clip: 'shiver' }),
    ],
  ],
  455: [
    'guhuazhaocha_b_heixiongjing',
    '#ff8fa8',
    (l) => [
      window_(84, 112),
      clipped(rect(36, -70, 96, 134), l.who('wife', 84, { clip: 'angry', size: 122, y: 70 })),
      l.who('bear', -70, { clip: 'kissed', size: 164 }),
      sign('bouquet', 2, 46, 78),
    ],
  ],
  178: [
    'guhuazhaocha_2085SiLangZaoQiao',
    '#8fd0ff',
    (l) => [
      box(-10, 22, 118, 22, '#8a90a8', { r: 4 }),
      [0, 1].map((i) => box(8 + i * 60, 40, 16, 60, '#a8aec4', { r: 4 })),
      flat(polygon(104, 22, 116, 30, 106, 36, 118, 44, 100, 44), '#6a7088'),
      l.whole('car', 74, -6, 0.62),
      l.who('emperor', -80, { clip: 'shiver' }),
    ],
  ],
  362: [
    'pingtu_jia',
    '#ff7a6b',
    (l) => [
      at(0, -26, joy(92, '#ffe27a')),
      l.who('groom2', -84, { clip: 'win' }),
      l.who('bride2', 84, { clip: 'win', size: 140 }),
    ],
  ],
  99: [
    'Funny_OfficeWear2179',
    '#ffe07a',
    (l) => [
      box(-138, -76, 170, 112, '#a8693f', { r: 8 }),
      flat(rect(-128, -66, 150, 92, 4), '#2f7a5a'),
      line('M-112 -40H-60M-112 -20H-76M-112 0H-66', '#ffffff', 6, 0.7),
      l.who('pupil', -72, { clip: 'win', size: 130 }),
      half(
        { ...CAST.lady12, stance: 'stand', wear: { ...CAST.lady12.wear, hair: CAST.clown.wear!.hair, clownface: {} } },
        72,
        {
          clip: 'talk',
        },
      ),
    ],
  ],
  84: [
    'guhuazhaocha_font_xinghundumen',
    '#ff9a9a',
    (l) => [
      l.who('groom', 96, { clip: 'angry' }),
      box(-6, -90, 64, 190, '#b8643c', { r: 4 }),
      l.who('brideEnd', -66, { clip: 'shiver' }),
      at(8, 52, durian()),
    ],
  ],
  404: [
    'guhuazhaocha_xiyucuozao2',
    '#9fe0f0',
    (l) => [l.whole('dama', -4, 96, 0.68), sign('hammer', -116, -24, 84, { flip: true })],
  ],
  400: [
    'guhuazhaocha_font_bJiZhiJiuYuan2314',
    '#b0b8ff',
    (l) => [
      l.who('siji', -76, { clip: 'angry', size: 166 }),
      l.who('girl', 74, { clip: 'cry' }),
      sign('mobile-phone', 4, 42, 62, { rotate: 12 }),
    ],
  ],
  420: [
    'guhuazhaocha_b_lanhantaohuanxin',
    '#a0d8ff',
    (l) => [
      [-112, -54, 4].map((x, i) => l.who('man', x, { clip: 'sleep', size: 112, y: 90 + (i % 2) * 8, rotate: 12 })),
      l.who('girl', 90, { clip: 'angry', size: 158 }),
    ],
  ],
  417: [
    'guhuazhaocha_font_bFanXiangXuYuan2330',
    '#ffd23d',
    (l) => [l.who('boy', -72, { clip: 'win' }), l.thing('shaoJi', 70, 14, { scale: 1 }), sign('sparkles', 4, -50, 46)],
  ],
  419: [
    'guhuazhaocha_font_nannvxiangqing',
    '#c0f0a0',
    (l) => [
      l.who('woman', 78, { clip: 'angry', size: 164 }),
      l.who('girl', -72, { clip: 'idle' }),
      sign('lobster', -18, 48, 84, { rotate: 18 }),
    ],
  ],
  435: [
    'guhuazhaocha_shitangdage',
    '#ff9ae0',
    (l) => [l.who('0', -72, { clip: 'win' }), l.who('5', 70, { clip: 'win' }), sign('musical-notes', 2, -52, 52)],
  ],
  447: [
    'guhuazhaocha_b_huLiJing2352',
    '#a0e8d8',
    (l) => [
      l.who('boy', 82, { clip: 'wave' }),
      half({ ...CAST.fortuneCat, beast: 'fox', wear: { fur: { color: '#ff7f3f', inner: '#fff3e4' } } }, -64, {
        clip: 'kissed',
        size: 150,
      }),
      sign('mobile-phone', -4, 44, 62, { rotate: 14 }),
    ],
  ],
  445: [
    'level_QuanJiaJianFei',
    '#ffb86b',
    (l) => [
      l.thing('fat/bing', 76, 82, { scale: 0.5 }),
      l.who('fat/bb', -72, { clip: 'cry', size: 150 }),
      at(4, 60, dumbbell(), { rotate: -8 }),
    ],
  ],
  52: [
    'guhuazhaocha_b_morebaby',
    '#ffe08a',
    (l) => [
      l.who('boy', 0, { clip: 'cry', size: 166 }),
      l.thing('baby/1', -98, 30, { scale: 0.9 }),
      l.thing('baby/2', 98, 30, { scale: 0.9 }),
      l.thing('baby/3', 4, 62, { scale: 0.7 }),
    ],
  ],
  755: [
    'guhuazhaocha_huaijiushazhu',
    '#b8e88a',
    (l) => [
      l.who('butcher', -70, { clip: 'talk', size: 166 }),
      half(
        onHead(
          figure({ build: 'child', beast: 'panda', wear: { fur: { color: '#fbf7ff', inner: '#ffffff' } } }),
          icon('pig-nose', 54),
          -26,
        ),
        78,
        { clip: 'idle', size: 180 },
      ),
      line('M14 -84Q24 0 12 90', '#5faa4a', 12),
      times(3, (i) => at(18, -50 + i * 40, flat('M0 0Q20 -14 34 0Q20 6 0 0Z', '#5faa4a'))),
    ],
  ],
  751: [
    'guhuazhaocha_huaijiuchuanyue',
    '#d8c090',
    () => [
      half({ ...CAST.police, stance: 'stand' }, -76, { clip: 'talk' }),
      sign('robot', 74, 18, 136),
      soft(flat(outline('4,-66! 74,-84 146,-66! 152,6! 122,-8 98,8 74,-8 50,8 26,-8 -4,6!'), '#f0f0ff'), { depth: 10 }),
    ],
  ],
  742: [
    'guhuazhaocha_ceRAiLaoShanQiu2619',
    '#7fd89a',
    (l) => [
      l.whole('girl', -66, 76, 0.6),
      flat('M-150 62Q-120 48 -90 62T-30 62T30 62T90 62T150 62V90H-150Z', '#3f9fe0'),
      sign('crocodile', 78, 16, 136, { rotate: 180 }),
    ],
  ],
  62: [
    'guhuazhaocha_font_meihaoweilai',
    '#ffc8e0',
    (l) => [
      l.who('nver', -74, { clip: 'idle', size: 172 }),
      l.who('shu', 76, { clip: 'kissed', size: 190 }),
      sign('yen-banknote', 2, 52, 84, { rotate: -10 }),
    ],
  ],
  91: [
    'guhuazhaocha_kanjia_xZNaiFang2196',
    '#a8c8ff',
    (l) => [
      l.who('girl', 0, { clip: 'shiver', size: 148, y: 60 }),
      times(6, (i) =>
        box(
          -104 - i * 6,
          18 + i * 13,
          208 + i * 12,
          26,
          ['#ff7d8b', '#ffd23d', '#6cc4ff', '#8fd86a', '#c89af0', '#ff9a5c'][i],
          { r: 13 },
        ),
      ),
      sign('snowflake', -112, -40, 46),
      sign('snowflake', 112, -48, 38),
    ],
  ],
  723: [
    'guhuazhaocha_ceRTianShengLi2606',
    '#ffa8b8',
    (l) => [l.who('boy', 78, { clip: 'laugh' }), l.who('look1', -72, { clip: 'cry' }), sign('mirror', 2, 46, 72)],
  ],
  718: [
    'guhuazhaocha_kBPuBuQiuSheng2592',
    '#8fe0c0',
    (l) => [
      times(9, (i) => flat(rect(-150 + i * 22, -90, 14, 190, 7), i % 2 ? '#bfeeff' : '#5cc3ff')),
      l.who('lady', -70, { clip: 'shiver' }),
      flat('M-150 64Q-120 50 -90 64T-30 64T30 64T90 64T150 64V90H-150Z', '#2f8fe0'),
      sign('shark', 78, 22, 136),
    ],
  ],
  769: [
    'guhuazhaocha_ceJiuYuanBF2633',
    '#ffb04a',
    (l) => [
      l.who('guai1', 64, { clip: 'hit' }),
      l.who('look4', -80, { clip: 'angry' }),
      sign('boxing-glove', 4, 20, 82, { rotate: 70 }),
    ],
  ],
  788: [
    'guhuazhaocha_kBZChaoShiShouYin2657',
    '#8fd0f0',
    (l) => [
      l.who('grandma', 80, { clip: 'angry' }),
      l.who('lady', -78, { clip: 'idle' }),
      l.thing('register', 0, 60, { scale: 0.36 }),
    ],
  ],
  732: [
    'guhuazhaocha_zhongjiucuofu',
    '#e08aa0',
    (l) => [
      half(
        {
          ...CAST.fortuneCat,
          wear: { fur: CAST.fortuneCat.wear!.fur, robe: { color: '#ffc21f', trim: '#e8453c' }, mian: {} },
        },
        76,
        {
          clip: 'cry',
          size: 180,
        },
      ),
      l.who('poor', -74, { clip: 'cry' }),
      sign('broken-heart', 2, 44, 56),
    ],
  ],
};

const durian = () => [
  ring(14, flat(polygon(-9, -34, 9, -34, 0, -54), '#8aa83a')),
  shape(oval(0, 0, 42), '#a8c84a', { depth: 10 }),
  times(9, (i) =>
    flat(
      polygon(
        -26 + (i % 3) * 22,
        -14 + Math.floor(i / 3) * 18,
        -14 + (i % 3) * 22,
        -14 + Math.floor(i / 3) * 18,
        -20 + (i % 3) * 22,
        -28 + Math.floor(i / 3) * 18,
      ),
      '#7a9a2a',
    ),
  ),
];
const dumbbell = () => [
  line('M-46 0H46', '#8a90a8', 12),
  both([box(34, -26, 18, 52, '#4a5070', { r: 6, depth: 6 }), box(52, -18, 14, 36, '#5a6288', { r: 6, depth: 6 })]),
];

export const levelsShown = (): string[] => Object.values(COVERS).map(([level]) => level);
export const covers = (lists: Record<string, PictureList>): Record<string, () => Art> =>
  Object.fromEntries(
    Object.entries(COVERS).map(([name, [level, color, scene]]) => {
      const path = rect(-COVER.w / 2, -COVER.h / 2, COVER.w, COVER.h, 24);
      return [
        name,
        () => [
          clipped(path, [
            flat(path, fade('glow', '#ffffff', color, dark(color, 0.05))),
            ring(12, flat(polygon(0, 0, -24, -220, 24, -220), '#ffffff', 0.14)),
            scene(new Level(lists[level])),
          ]),
        ],
      ];
    }),
  );
