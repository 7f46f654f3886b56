export interface Step {
  tool: number;
  seconds: number;
  sound: string;
}
const step = (tool: number, seconds: number, sound: string): Step => ({ tool, seconds, sound });

export const GUN = 0;
/** Captions and tiles. */
export const TOOLS: [text: string, tile: string][] = [
  ['水枪', '1'],
  ['毛巾', '2'],
  ['牛奶', '3'],
  ['搓澡巾', '4'],
  ['硫磺皂', '6'],
  ['刷子', '7'],
  ['针', '9'],
  ['药膏', '10'],
  ['棉棒', '11'],
  ['火罐', '12'],
  ['美白膏', '13'],
  ['巴掌', '14'],
];
/** The only right order. */
export const STEPS: Step[] = [
  step(GUN, 3.6667, '冲水'),
  step(1, 1.3333, '毛巾擦'),
  step(2, 2.5, '倒奶'),
  step(3, 5.3333, '搓澡'),
  step(GUN, 3.6667, '冲水'),
  step(4, 2.8333, '肥皂'),
  step(5, 2.5, '刷子'),
  step(GUN, 3.6667, '冲水'),
  step(6, 3.6667, '针扎'),
  step(7, 3, '抹药'),
  step(8, 3.1667, '抹药'),
  step(9, 7.1667, '火罐'),
  step(10, 2.8333, '涂抹'),
  step(11, 2, '连环掌'),
];
export const SECOND_RINSE = 4;
export const CUPPING = 11;
