// What the picture names in the tables show. Read while the pictures are drawn, never by the game.
import type { CastName } from '#art/figures/cast';
import type { IconName } from '#art/icons';

/** Pictures that are called like their icon. */
const called = (...names: IconName[]): Record<string, IconName> =>
  Object.fromEntries(names.map((name) => [name, name]));

/** item.Icon; what the icon set doesn't have is drawn in communal2/art/items.ts. */
export const ITEM_ICONS: Record<string, IconName> = {
  // story and home
  ...called('sponge', 'love-letter', 'ribbon', 'toilet', 'couch-and-lamp', 'bed'),
  ...called('television', 'door', 'bathtub', 'mirror', 'window'),
  'water-pearl': 'droplet',
  // from the money tree
  wood: 'wood',
  'camphor-wood': 'wood',
  'golden-wood': 'wood',
  'gold-leaf': 'maple-leaf',
  // groceries
  ...called('teddy-bear', 'game-die', 'flashlight', 'microphone', 'soap', 'kite', 'toothbrush', 'roll-of-paper'),
  ...called('umbrella', 'candle', 'light-bulb', 'adhesive-bandage', 'lollipop', 'top-hat', 'necktie', 'plunger'),
  ...called('broom', 'scissors', 'thread', 'hot-pepper', 'popcorn', 'salt', 'soft-ice-cream'),
  // out of the water
  ...called('fish', 'crab', 'shrimp', 'blowfish', 'squid', 'octopus', 'spiral-shell', 'shark', 'tropical-fish'),
  ...called('dolphin', 'womans-boot', 'lobster', 'jellyfish', 'turtle', 'frog', 'duck', 'diving-mask', 'herb'),
  ...called('thong-sandal', 'dragon', 'ring', 'wheel', 'canned-food', 'watch', 'crown', 'prayer-beads'),
  ...called('carp-streamer', 'ring-buoy', 'socks', 'moai', 'nut-and-bolt', 'bone', 'coral', 'bucket', 'gem-stone'),
  ...called('postal-horn', 'anchor', 'world-map', 'telescope', 'amphora', 'spouting-whale', 'ice', 'key'),
  pearl: 'oyster',
  'sea-mushroom': 'brown-mushroom',
  'glow-pearl': 'crystal-ball',
  trident: 'trident-emblem',
  // gifts
  ...called('violin', 'wrapped-gift', 'bouquet', 'balloon'),
  'chocolate-box': 'heart-with-ribbon',
  // pills, manuals, treasures
  ...called('pill', 'candy', 'blue-book', 'green-book', 'orange-book', 'abacus', 'honey-pot', 'diya-lamp'),
  ...called('high-heeled-shoe', 'nazar-amulet', 'dagger', 'shield', 'trophy'),
  'regret-potion': 'test-tube',
  hourglass: 'hourglass-not-done',
  // money
  ...called('purse', 'red-envelope', 'yen-banknote', 'credit-card', 'money-bag', 'pig', 'ticket', 'scroll'),
  medal: '1st-place-medal',
  contract: 'memo',
  safe: 'locked-with-key',
};

/** Items that share an icon with another or need its colours turned, in degrees. */
export const ITEM_HUES: Record<string, number> = {
  'camphor-wood': -25,
  'golden-wood': 25,
  'gold-leaf': 65,
  'sea-mushroom': -90,
};

/** industry.png, invest.png, takeover.png */
export const TRADE_ICONS: Record<string, IconName> = {
  'milk-tea': 'bubble-tea',
  noodles: 'steaming-bowl',
  store: 'convenience-store',
  petrol: 'fuel-pump',
  cinema: 'clapper-board',
  hotel: 'hotel',
  funfair: 'ferris-wheel',
  mall: 'department-store',

  sponge: 'sponge',
  bubbles: 'bubbles',
  'spray-gun': 'water-pistol',
  shower: 'shower',
  blower: 'wind-face',
  'robot-arm': 'mechanical-arm',
  robot: 'robot',
  crane: 'building-construction',
  helicopter: 'helicopter',
  waves: 'water-wave',
  tornado: 'tornado',
  'rainbow-wax': 'rainbow',
  saucer: 'flying-saucer',
  rocket: 'rocket',

  airline: 'airplane',
  railway: 'bullet-train',
  cruise: 'passenger-ship',
  stadium: 'stadium',
  castle: 'castle',
  island: 'desert-island',
  volcano: 'volcano',
  moon: 'full-moon-face',
  saturn: 'ringed-planet',
  galaxy: 'milky-way',
};

const LADIES = Array.from({ length: 19 }, (_, i) => `lady${String(i + 1).padStart(2, '0')}` as CastName);

/** lady.head, lady.png, incidet.iconId */
export const HEADS: Record<string, CastName> = Object.fromEntries(
  [...LADIES, 'lry', 'xs', 'xm', 'wfg', 'daiyu', 'mqx', 'ssr', 'courier', 'grandma', 'bear', 'clown', 'police'].map(
    (name) => [name, name as CastName],
  ),
);

/** Pictures 0 to 54 of the rivals (top.png): what people take as their avatar. */
// biome-ignore format: ten in a row
export const RIVAL_ICONS: IconName[] = [
  'cat-face', 'sunflower', 'panda', 'bubble-tea', 'dog-face', 'rocket', 'strawberry', 'tiger-face', 'rainbow', 'guitar',
  'rabbit-face', 'doughnut', 'fox', 'racing-car', 'rose', 'penguin', 'basketball', 'frog', 'watermelon', 'crescent-moon',
  'pig-face', 'cactus', 'headphone', 'koala', 'dumpling', 'sailboat', 'owl', 'cherry-blossom', 'robot', 'avocado',
  'lion', 'soft-ice-cream', 'hamster', 'fire', 'tulip', 'hatching-chick', 'soccer-ball', 'peach', 'unicorn', 'mountain',
  'polar-bear', 'hamburger', 'snowman', 'four-leaf-clover', 'dragon-face', 'sushi', 'star', 'monkey-face', 'lemon', 'ghost',
  'teddy-bear', 'sun-with-face', 'rice-ball', 'crown', 'alien-monster',
];

/** chat: pictures sent alone or inside a line. */
export const EMOJI: Record<string, IconName> = {
  1: 'smiling-face-with-sunglasses',
  2: 'face-with-tears-of-joy',
  3: 'loudly-crying-face',
  4: 'smiling-face-with-heart-eyes',
  5: 'thumbs-up',
  6: 'flexed-biceps',
  7: 'red-heart',
  8: 'partying-face',
  9: 'pleading-face',
  10: 'angry-face',
  11: 'face-with-rolling-eyes',
  12: 'rose',
  13: 'saluting-face',
  14: 'face-savoring-food',
  15: 'clapping-hands',
  16: 'grinning-face-with-sweat',
};
