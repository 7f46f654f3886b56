import { beforeEach, expect, it } from 'vitest';
import type { HeadlessHost } from '../host/headless.ts';
import { drag, frames, openGame, tap } from '../input/testTouches.ts';
import { app } from '../scene/app.ts';
import { node } from '../scene/build.ts';
import { Label } from '../view/Label.ts';
import { BlockInput } from './BlockInput.ts';
import { button } from './Button.ts';
import { EditBox, editBox } from './EditBox.ts';
import { PageDots } from './PageDots.ts';
import { PageView, pageView } from './PageView.ts';
import { ProgressBar, progressBar } from './ProgressBar.ts';
import { ScrollView, scrollView } from './ScrollView.ts';
import { Slider, slider } from './Slider.ts';
import { Toggle, toggle } from './Toggle.ts';
import { ToggleGroup } from './ToggleGroup.ts';

let host: HeadlessHost;
let told: string[] = [];
beforeEach(async () => {
  told = [];
  host = await openGame();
});

it('in a toggle group only the one that the player ticks tells, and code stays silent', () => {
  const tabs = [0, 1].map((i) =>
    toggle(`tab${i}`, { x: i * 100, w: 90, h: 50, mark: node('mark'), changed: (e) => told.push(e.target.name) }),
  );
  const single = toggle('single', { x: 500, y: 100, w: 90, h: 50, changed: (e) => told.push(e.target.name) });
  app.scene.addChild(node('tabs', { x: 100, y: 100, use: [new ToggleGroup()] }, tabs));
  app.scene.addChild(single);
  const [first, second] = tabs.map((tab) => tab.get(Toggle));
  const state = () => [first.checked, first.mark!.active, second.checked, second.mark!.active].map(Number).join('');
  first.checked = true;
  expect(state()).toBe('1100');
  expect(told).toEqual([]);
  tap(200, 100);
  tap(200, 100);
  expect(state()).toBe('0011');
  expect(told).toEqual(['tab1']);
  first.checked = true;
  expect(state()).toBe('1100');
  tap(500, 100);
  tap(500, 100);
  expect(told).toEqual(['tab1', 'single', 'single']);
});

it('a slider follows the finger, also inside a list, and is silent when set', () => {
  const made = slider('slider', { w: 200, h: 40, knob: node('knob'), changed: () => told.push('slide') });
  const list = scrollView('list', { x: 200, y: 200, w: 400, h: 100 }, [made, node('long', { h: 500 })]);
  app.scene.addChild(list);
  frames();
  const part = made.get(Slider);
  part.value = 1;
  expect(part.knob!.x).toBe(100);
  expect(told).toEqual([]);
  drag({ x: 200, y: 230 }, { x: 150, y: 290 }, { steps: 2 });
  expect(part.value).toBe(0.25);
  expect(part.knob!.x).toBe(-50);
  expect(told).toHaveLength(3);
  expect(list.get(ScrollView).moving).toBe(false);
  drag({ x: 200, y: 230 }, { x: 900, y: 230 });
  expect(part.value).toBe(1);
});

it('a progress bar grows from its left end', () => {
  const made = progressBar('bar', { bar: node('fill', { w: 200, x: 10 }), progress: 0.5 });
  const part = made.get(ProgressBar);
  const ends = () => [part.bar!.x - part.bar!.width / 2, part.bar!.width];
  expect(ends()).toEqual([-90, 100]);
  part.progress = 7;
  expect(ends()).toEqual([-90, 200]);
  part.progress = Number.NaN;
  expect(ends()).toEqual([-90, 0]);
});

it('an edit box takes what the player types', () => {
  const made = editBox('name', { x: 200, y: 200, w: 300, h: 60, placeholder: '名字', maxLength: 3 });
  const part = made.get(EditBox);
  for (const name of ['edit-began', 'edit-changed', 'edit-ended'])
    made.on(name, () => told.push(`${name} ${part.text}`));
  app.scene.addChild(made);
  const shown = () => part.label!.get(Label).text;
  expect(shown()).toBe('名字');
  part.text = '王';
  expect(told).toEqual([]);
  tap(200, 200);
  host.typeText('老板娘子');
  expect(part.text).toBe('老板娘');
  expect(shown()).toBe('老板娘');
  expect(told).toEqual(['edit-began 王', 'edit-changed 老板娘', 'edit-ended 老板娘']);
  tap(200, 200);
  made.active = false; // the phone's keyboard goes with it
  expect(host.typeText('再')).toBe(false);
});

it('page dots follow the pages', () => {
  const book = pageView('book', { w: 100, h: 100 }, [node('a'), node('b'), node('c')]);
  const dots = new PageDots();
  dots.pages = book;
  const line = node('dots', { use: [dots] }, [node('dot')]);
  app.scene.addChild(book);
  app.scene.addChild(line);
  book.get(PageView).turnTo(1, 0);
  frames();
  expect(line.children.map((dot) => dot.opacity)).toEqual([110, 255, 110]);
});

it('a blocker keeps touches from what lies under it and from the nodes above it', () => {
  const place = { x: 200, y: 200, w: 100, h: 100 };
  const shade = node('shade', { w: 500, h: 500, use: [new BlockInput()] });
  app.scene.addChild(button('under', { ...place, click: () => told.push('under') }));
  app.scene.addChild(button('screen', { ...place, click: () => told.push('screen') }, [shade]));
  tap(200, 200);
  shade.get(BlockInput).enabled = false;
  frames(24);
  tap(200, 200);
  expect(told).toEqual(['screen']);
});
