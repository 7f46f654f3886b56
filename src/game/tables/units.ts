// Amounts of money as texts: digits and units, each unit ten thousand times the one before.

const NAMES = [...'万亿兆京垓秭穰沟涧正擦亮冠军由不量数古极恒沙壤载那橑衍宇宙浪子顺'];
const UNITS = NAMES.map((name, i) => ({ name, value: Number(`1e${4 * (i + 1)}`) }));
const VALUES = new Map(UNITS.map(({ name, value }) => [name, value]));

/** 123456789 is "1亿2345万": the largest units, as many groups as asked for. */
export function unitConversion(value: number, maxUnits = 2): string {
  if (typeof value !== 'number' || Number.isNaN(value)) {
    console.error('金币输入值不是数值类型！！！');
    return '';
  }
  let rest = Math.floor(value);
  if (rest < UNITS[0].value) return plain(rest);
  let text = '';
  let groups = 0;
  for (let i = UNITS.length - 1; i >= 0 && groups < maxUnits; i--) {
    const unit = UNITS[i];
    if (unit.value > rest) continue;
    text += plain(Math.floor(rest / unit.value)) + unit.name;
    rest %= unit.value;
    groups++;
  }
  return rest > 0 && groups < maxUnits ? text + plain(rest) : text;
}
/** Never with an exponent. */
const plain = (value: number) => (Math.abs(value) < 1e21 ? String(value) : BigInt(value).toString());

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
