// Amounts of money as texts: digits and units, each unit ten thousand times the one before.

const UNITS = [...'万亿兆京垓秭穰沟涧正擦亮冠军由不量数古极恒沙壤载那橑衍宇宙浪子顺'];
const VALUES = new Map(UNITS.map((unit, i) => [unit, Number(`1e${4 * (i + 1)}`)]));

/** 123456789 is "1亿2345万": the largest units, as many groups as asked for. */
export function unitConversion(value: number, maxUnits = 2): string {
  if (typeof value !== 'number' || Number.isNaN(value)) {
    console.error('金币输入值不是数值类型！！！');
    return '';
  }
  let rest = digitsOf(Math.floor(value));
  if (value < 10000) return rest;
  let text = '';
  let groups = 0;
  for (let i = UNITS.length - 1; i >= 0 && groups < maxUnits; i--) {
    const cut = rest.length - 4 * (i + 1);
    if (cut <= 0) continue;
    text += rest.slice(0, cut) + UNITS[i];
    rest = rest.slice(cut).replace(/^0+/, '');
    groups++;
  }
  return groups < maxUnits ? text + rest : text;
}
/** All digits, never with an exponent. Cutting these is exact where dividing so large numbers is not. */
export function digitsOf(value: number): string {
  const [mantissa, exponent] = String(value).split('e+');
  return exponent ? mantissa.replace('.', '').padEnd(Number(exponent) + 1, '0') : mantissa;
}

/** "10亿" is 1000000000. An empty text is no amount. */
export function unitConversionReverse(text: string): number;
export function unitConversionReverse(text: string | null | undefined): number | undefined;
export function unitConversionReverse(text: string | null | undefined): number | undefined {
  if (!text) return undefined;
  let total = 0;
  let pending = '';
  let last = 1;
  for (const character of text) {
    const unit = VALUES.get(character);
    if (!unit) {
      pending += character;
      continue;
    }
    total += (pending ? Number(pending) : 1) * unit;
    pending = '';
    last = unit;
  }
  if (pending) total += Number(pending) * last;
  return Math.floor(total);
}
