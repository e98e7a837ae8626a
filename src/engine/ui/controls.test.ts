/*
 * Checks the controls, text layout and markup through a small package built with the authoring
 * words, on a headless stage. Before each test a fresh `view` goes onto the shared root and a
 * clock moved by hand is set. The tests then send touches in stage coordinates, which match the
 * rects in `view`, and compare values, sizes and raised events. Moving a rect in the package
 * therefore means moving the touches that aim at it.
 */
import { beforeEach, expect, test } from 'vitest';
import { ManualClock, setClock } from '../clock';
import { Ev } from '../events';
import { stage } from '../stage';
import { component, definePackage, graph, input, list, nest, rich, text } from './author';
import { escapeMarkup, parseMarkup } from './markup';
import { layout, measure } from './textLayout';
import type { UICombo } from './UICombo';
import type { UIComponent } from './UIComponent';
import type { UIInput } from './UIInput';
import type { UIList } from './UIList';
import { UIPackage } from './UIPackage';
import type { UIProgress } from './UIProgress';
import type { UIRichText } from './UIRichText';
import { UIRoot } from './UIRoot';
import type { UISlider } from './UISlider';
import { UIText } from './UIText';

/**
 * The bar is 200 wide for a maximum of 10, so one whole step is 20 of finger movement.
 */
const slider = component(
  [240, 40],
  { bar: graph([20, 10, 200, 20], { shape: 'rect' }), grip: graph([0, 0, 40, 40], { shape: 'ellipse' }) },
  { extension: 'slider', slider: { max: 10, whole: true }, progress: { title: 'none' } },
);
const combo = component(
  [200, 40],
  { title: text([0, 0, 200, 40]) },
  { extension: 'combo', combo: { items: ['红', '绿', '蓝'], values: ['r', 'g', 'b'] } },
);
const radio = component([60, 60], {}, { extension: 'button', button: { mode: 'radio' } });
const pack = definePackage('controls', {
  slider,
  combo,
  radio,
  bar: component(
    [210, 20],
    { bar: graph([5, 0, 200, 20], { shape: 'rect' }), title: text([0, 0, 210, 20]) },
    { extension: 'progress', progress: { title: 'valueMax' } },
  ),
  row: component([300, 60], { slider: nest([0, 0, 240, 40], 'slider', slider) }),
  view: component(
    [1280, 720],
    {
      bar: nest([0, 0, 210, 20], 'bar'),
      slider: nest([0, 100, 240, 40], 'slider', slider),
      combo: nest([400, 100, 200, 40], 'combo', combo),
      rows: list([700, 0, 300, 100], { item: 'row' }),
      one: nest([0, 300, 60, 60], 'radio', radio, { selects: ['tab', 0] }),
      two: nest([100, 300, 60, 60], 'radio', radio, { selects: ['tab', 1] }),
      label: text([0, 400, 200, 30], '确认', { size: 20 }),
      rich: rich([300, 400, 400, 40], '', { size: 20 }),
      name: input([0, 500, 200, 40], { prompt: '请输入', restrict: '0-9a-z', maxLength: 5 }),
    },
    { controllers: { tab: ['a', 'b'] } },
  ),
});

let clock: ManualClock;
let view: UIComponent;

beforeEach(async () => {
  clock = setClock(new ManualClock());
  await stage.init({ headless: true });
  UIPackage.add(pack, () => null);
  // The root outlives a test, so the former view must go before the new one takes the touches.
  UIRoot.inst.clearChildren(0, -1, true);
  view = UIPackage.createObject('controls', 'view') as UIComponent;
  UIRoot.inst.addChild(view);
});

function tap(x: number, y: number): void {
  clock.advance(400);
  stage.touch('begin', 1, x, y);
  stage.touch('end', 1, x, y);
}

test('a progress bar shows its value', () => {
  const bar = view.getChild<UIProgress>('bar')!;
  bar.max = 50;
  bar.value = 20;
  // 20 of 50 is 0.4 of the authored 200, so 80. Widening the whole control by 100 widens the full
  // bar to 300, and the same share gives 120.
  expect([bar.getChild('bar')!.width, bar.text]).toEqual([80, '20/50']);
  bar.width = 310;
  expect(bar.getChild('bar')!.width).toBe(120);
  bar.tweenValue(40, 100);
  clock.advance(200);
  expect(bar.value).toBe(40);
  // With a maximum of 0 there is no share to compute; the bar must come out empty rather than with
  // a width of NaN or Infinity.
  bar.max = 0;
  expect(bar.getChild('bar')!.width).toBe(0);
});

test('only the player raises changes of a slider; its grip moves with the finger, also in a list', () => {
  const bar = view.getChild<UISlider>('slider')!;
  const seen: number[] = [];
  bar.on(Ev.CHANGE, () => seen.push(bar.value));
  bar.value = 5;
  // Half of 200 from the bar's start at 20 is 120, and the grip, 40 wide, is centred there: x is
  // 100. Setting the value in code has raised nothing.
  expect([seen, bar.getChild('grip')!.x]).toEqual([[], 100]);
  // The finger lands on the grip 10 right of its middle, which changes nothing yet. Moving by 41
  // adds 2.05 steps to 5, rounded to 7; 500 is far beyond the end and stops at 10. The later tap
  // at 20 hits the start of the bar, so 0.
  stage.touch('begin', 1, 130, 120);
  stage.touch('move', 1, 171, 125);
  stage.touch('move', 1, 500, 125);
  stage.touch('end', 1, 500, 125);
  tap(20, 120);
  expect(seen).toEqual([7, 10, 0]);
  bar.draggable = false;
  tap(120, 120);
  expect(bar.value).toBe(0);
  const rows = view.getChild<UIList>('rows')!;
  rows.numItems = 10;
  // Begins on the grip of the first row and moves 80 right and 80 up. The slider keeps the
  // gesture: 80 of 200 makes 4, and the list must not scroll though its ten rows are higher than
  // its box.
  stage.touch('begin', 1, 720, 20);
  for (let i = 1; i < 9; i++) stage.touch('move', 1, 720 + i * 10, 20 - i * 10);
  stage.touch('end', 1, 800, 0);
  expect(rows.scrollPane!.posY).toBe(0);
  expect(rows.childAt<UIComponent>(0)!.getChild<UISlider>('slider')!.value).toBe(4);
});

test('a combo box opens, takes the choice, and closes by a touch outside or on itself, or with the shape of the screen', () => {
  const box = view.getChild<UICombo>('combo')!;
  const seen: string[] = [];
  box.on(Ev.CHANGE, () => seen.push(box.value));
  expect([box.title, box.selectedIndex]).toEqual(['红', 0]);
  tap(450, 120);
  expect(UIRoot.inst.hasPopup).toBe(true);
  tap(450, 120);
  expect(UIRoot.inst.hasPopup).toBe(false);
  tap(450, 120);
  // The box ends at 140, so this touch is below it, on the second choice of the open list.
  tap(450, 144 + 50 + 20);
  expect([seen, box.title, UIRoot.inst.hasPopup]).toEqual([['g'], '绿', false]);
  // A value set in code selects its item, the third, without another change event.
  box.value = 'b';
  expect([seen.length, box.selectedIndex]).toEqual([1, 2]);
  tap(450, 120);
  tap(10, 700);
  expect(UIRoot.inst.hasPopup).toBe(false);
  tap(450, 120);
  stage.resize(1600, 720);
  expect(UIRoot.inst.hasPopup).toBe(false);
});

test('radio buttons and a controller follow each other', () => {
  const [one, two] = [view.getChild('one')!, view.getChild('two')!] as unknown as { selected: boolean }[];
  const tab = view.getController('tab')!;
  expect([one!.selected, two!.selected]).toEqual([true, false]);
  tap(130, 330);
  expect([one!.selected, two!.selected, tab.selectedIndex]).toEqual([false, true, 1]);
  tab.selectedIndex = 0;
  expect([one!.selected, two!.selected]).toEqual([true, false]);
});

test('authored texts are translated when they are built', () => {
  UIPackage.translate = (source) => (source === '确认' ? 'Confirm' : source);
  const built = UIPackage.createObject('controls', 'view') as UIComponent;
  // `translate` is static and no setup step resets it, so it is cleared here before later tests
  // build their views.
  UIPackage.translate = null;
  expect(built.getChild('label')!.text).toBe('Confirm');
});

test('lines break between words, anywhere in Chinese, and never before a closing sign', () => {
  const font = '20px sans-serif';
  const lines = (text: string, width: number, keepsCompany = false) =>
    layout([{ text, font, letterSpacing: 0 }], width, keepsCompany).map((line) =>
      line.pieces.map((piece) => piece.text).join(''),
    );
  const wide = measure('攻', font);
  // Four characters would fit, but the comma may not begin the next line, so it takes the
  // character before it along.
  expect(lines('攻击提升，防御提升', wide * 4.5)).toEqual(['攻击提', '升，防御', '提升']);
  expect(lines('获得百枚徽章解锁', wide * 7.5)).toEqual(['获得百枚徽章解', '锁']);
  // With `keepsCompany` the last character doesn't stand alone: one more moves down to it, so 7
  // and 1 become 6 and 2.
  expect(lines('获得百枚徽章解锁', wide * 7.5, true)).toEqual(['获得百枚徽章', '解锁']);
  expect(lines('the quick brown fox', measure('the quick b', font))).toEqual(['the quick', 'brown fox']);
  // The no-break space ties the number to its word, so both move down though the word alone would
  // fit.
  expect(lines('Blade Lv\u00a06', measure('Blade Lv ', font))).toEqual(['Blade', 'Lv\u00a06']);
  // A line break at the end opens an empty last line.
  expect(lines('一\n二\n', 100)).toEqual(['一', '二', '']);
  expect(lines('wwwwwwwwww', measure('wwww', font) + 1)).toEqual(['wwww', 'wwww', 'ww']);
});

test('a count stays on the line of its word as long as both fit, also in another colour', () => {
  const font = '20px sans-serif';
  const lines = (texts: string[], width: number) =>
    layout(
      texts.map((text) => ({ text, font, letterSpacing: 0 })),
      width,
    ).map((line) => line.pieces.map((piece) => piece.text).join(''));
  // Just too narrow for the count, so the break falls before its word. The second width holds
  // neither word with its count; only then does the no-break space give way, and it isn't drawn at
  // the start of the line.
  const tight = measure('Prayer Ticket', font) + 1;
  for (const texts of [['Prayer Ticket\u00a0×10'], ['Prayer Ticket', '\u00a0×10']]) {
    expect(lines(texts, tight)).toEqual(['Prayer', 'Ticket\u00a0×10']);
    expect(lines(texts, measure('Prayer', font) + 1)).toEqual(['Prayer', 'Ticket', '×10']);
  }
});

test('texts stay in their boxes: smaller letters, more lines, or a larger box', () => {
  const label = view.getChild<UIText>('label')!;
  label.text = 'A title too long for its box';
  // The box is 200 wide, and a text counts as fitting up to 1 beyond it. `fontSize` remains the
  // wanted 20; only the drawn size shrinks.
  expect(label.textWidth).toBeLessThanOrEqual(201);
  expect([label.width, label.fontSize]).toEqual([200, 20]);
  label.text = '短';
  label.autoSize = 'size';
  expect(label.width).toBe(Math.ceil(label.textWidth));
  label.width = 200;
  label.autoSize = 'height';
  label.text = '很长的说明文字'.repeat(10);
  // Lines at size 20 are 25 high, so more than 100 means at least five of them.
  expect(label.height).toBeGreaterThan(100);
});

test('a centred Chinese title takes one line, a little smaller, rather than break in the middle of a word', () => {
  const label = new UIText();
  // Two lines of size 30 take 76, so a height of 78 lets the text wrap, without which `keepsLine`
  // has nothing to prevent.
  label.setSize(288, 78);
  label.keepsLine = true;
  label.fontSize = 30;
  label.align = 'center';
  const linesOf = (text: string) => {
    label.text = text;
    // A line is about 1.25 times the font size high, so 1.5 separates one line from two at
    // whatever size was drawn.
    return [label.textHeight > 1.5 * label.outcome.size ? 2 : 1, label.outcome.size < 30];
  };
  expect(linesOf('进入第五层守夜石像')).toEqual([1, false]);
  expect(linesOf('进入第五层·守夜石像')).toEqual([1, true]);
  // Thirteen characters of about 30 would need size 22 to fit 288, below the least share of 0.8 ×
  // 30 = 24, so the title keeps its size and both lines.
  expect(linesOf('进入第五层，唤醒守夜的石像')).toEqual([2, false]);
});

test('markup: nested tags, broken ones as they stand, and other players’ text never', () => {
  const shown = (source: string) => parseMarkup(source).map(({ text, style, image }) => [text, style, image]);
  expect(shown('a[color=#ff0000]b[b]c[/b][/color]')).toEqual([
    ['a', {}, undefined],
    ['b', { color: '#ff0000' }, undefined],
    ['c', { color: '#ff0000', bold: true }, undefined],
  ]);
  // Each of these must come back as one unstyled piece with its brackets, not lose a part or style
  // the rest.
  for (const broken of ['[b]x', 'x[/b]', '[color=]x[/color]', '[size=a]x[/size]', '[', '[color=#fff', '[foo]x[/foo]']) {
    expect(shown(broken)).toEqual([[broken, {}, undefined]]);
  }
  // Holds a backslash before a bracket too, so escaping must keep a backslash that was already in
  // the text from undoing it.
  const name = '[color=#f00]x[/color]\\[b]';
  expect(shown(`[i]${escapeMarkup(name)}[/i]`)).toEqual([[name, { italic: true }, undefined]]);
});

test('a link in a rich text is tapped where it stands', () => {
  const text = view.getChild<UIRichText>('rich')!;
  const links: string[] = [];
  text.on(Ev.LINK, (link) => links.push(link));
  text.text = '去[url=map3]地图[/url]看看';
  // At size 20 the characters are about 20 wide from x = 300 on, so the three taps hit the one
  // before the link, the link's second, and one after it.
  tap(310, 412);
  tap(350, 412);
  tap(390, 412);
  expect(links).toEqual(['map3']);
});

test('an input takes only what it allows, and tells of focus and changes', () => {
  const field = view.getChild<UIInput>('name')!;
  const seen: string[] = [];
  field.on(Ev.FOCUS_IN, () => seen.push('in'));
  field.on(Ev.FOCUS_OUT, () => seen.push('out'));
  field.on(Ev.CHANGE, () => seen.push(field.text));
  tap(50, 520);
  // The capital and the hyphen aren't allowed and drop out, then the limit of 5 cuts `1b2c3d4` to
  // `1b2c3`. The text set in code next raises no change.
  field.enter('A1b-2c3d4');
  field.text = 'set';
  tap(600, 600);
  expect(seen).toEqual(['in', '1b2c3', 'out']);
  expect(field.text).toBe('set');
});

test('a long text that was typed stays in its field', () => {
  const field = view.getChild<UIInput>('name')!;
  // 0 means no limit here: all 400 digits are kept, while what is drawn must not grow beyond the
  // field.
  field.maxLength = 0;
  field.enter('1234'.repeat(100));
  const { width } = field.children[0]!;
  expect(field.text).toHaveLength(400);
  expect(width).toBeLessThanOrEqual(field.width + 2);
});
