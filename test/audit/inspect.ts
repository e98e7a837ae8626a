/*
 * Turns the display tree of a window into a list of sentences about its visual faults, which is
 * empty if none is found. Visible objects first become boxes in stage pixels with a depth; texts,
 * buttons, pictures and panels are then picked from that one list, and each group of checks adds
 * to the same array of faults. Checks of a text's own wording and fit need no geometry and stand
 * apart from those that compare boxes. The results also depend on the current stage size, the
 * language suffix and the launch parameters, so these must be settled before the call.
 */
import { type Container, Rectangle } from 'pixi.js';
import { GConst } from '@/core/const/GConst';
import { WebParamInfo } from '@/core/launch/WebParamInfo';
import { GetTextUtil } from '@/core/text/GetTextUtil';
import { DESIGN_HEIGHT, DESIGN_WIDTH, stage } from '@/engine/stage';
import { UIButton, UIComponent, UIGraph, UIImage, UIInput, UILoader, UIObject, UIPackage, UIText } from '@/engine/ui';
import { PLACE } from '@/engine/ui/align';
import { inView } from '../kit/screen';
import { isJoined } from './joined';
import { isSimplified } from './simplified';

/** What is wrong with the look of a window, read from its display tree. */

const SMALLEST = 16;
/** Pixels by which two things may touch. */
const TOUCH = 4;
/** Share of a line's height that is leading above and below the glyphs, each. */
const AIR = 0.18;
/** A picture of this many square pixels is a panel, which hides what lies under it; a button is a backdrop. */
const PANEL = 50_000;
/** Pixels above the end of the design's screen on which a list still ends with that screen. */
const EDGE = 14;
/** Share of a button that may lie off the stage or under another button. */
const BLEED = 0.25;

const BROKEN_VALUE = /undefined|NaN|\[object|\{\d+\}|\bnull\b/;
const RAW_MARKUP = /\[\/?(?:color|size)\b/;
const CHINESE = /\p{Script=Han}/u;

interface Placed<T extends UIObject = UIObject> {
  object: T;
  /** What shows of it, in stage pixels. */
  box: Rectangle;
  /** Front objects have lower numbers. */
  depth: number;
}

const area = ({ width, height }: Rectangle): number => Math.max(0, width) * Math.max(0, height);
/**
 * The clone matters because fit() changes the rectangle it is called on, and the boxes are
 * compared many times.
 */
const common = (a: Rectangle, b: Rectangle): Rectangle => a.clone().fit(b);
const meets = (shared: Rectangle): boolean => shared.width > TOUCH && shared.height > TOUCH;
/**
 * The missing twentieth allows for rounding and slight overhang. An empty inner box counts as
 * held, so callers that care must drop empty boxes first.
 */
const holds = (outer: Rectangle, inner: Rectangle): boolean => area(common(outer, inner)) >= 0.95 * area(inner);

/**
 * Two opposite corners are enough while nothing is turned at an angle; the minimum and absolute
 * values keep the size positive when a parent is mirrored.
 */
function onStage(object: Container, { left, top, right, bottom }: Rectangle): Rectangle {
  const a = object.toGlobal({ x: left, y: top });
  const b = object.toGlobal({ x: right, y: bottom });
  return new Rectangle(Math.min(a.x, b.x), Math.min(a.y, b.y), Math.abs(a.x - b.x), Math.abs(a.y - b.y));
}

const frameOf = (object: UIObject): Rectangle => onStage(object, new Rectangle(0, 0, object.width, object.height));

/**
 * The box of the glyphs, not of the text field, so that a wide field with a short word doesn't
 * clash with its neighbours. At size 20 the air is 3.6 pixels, so a text 24 high counts as 16.8.
 */
function lettersOf(text: UIText): Rectangle {
  const { textWidth, textHeight } = text;
  const air = AIR * text.outcome.size;
  const x = (text.width - textWidth) * PLACE[text.align];
  const y = (text.height - textHeight) * PLACE[text.verticalAlign];
  return onStage(text, new Rectangle(x, y + air, textWidth, textHeight - 2 * air));
}

function* ancestors(object: Container): Generator<Container> {
  for (let at = object.parent; at; at = at.parent) yield at;
}

function place(object: UIObject, depth: number): Placed {
  const box = object instanceof UIText ? lettersOf(object) : frameOf(object);
  // Every clipping or scrolling ancestor cuts the box further, in place. A row that is scrolled
  // out of its list ends with next to no box, and inspect drops it.
  for (const outer of ancestors(object)) {
    if (outer instanceof UIComponent && (outer.clip || outer.scrollPane)) box.fit(frameOf(outer));
  }
  return { object, box, depth };
}

const isWithin = (inner: Container, outer: Container): boolean => [...ancestors(inner)].includes(outer);

const scrollsAcross = (object: Container): boolean =>
  [...ancestors(object)].some((one) => {
    const pane = one instanceof UIComponent ? one.scrollPane : null;
    return !!pane && pane.contentWidth > pane.viewWidth;
  });

/** The child names that lead to an object, and what it says. */
function nameOf(object: UIObject): string {
  // The path runs from the object outwards; the slice drops the outermost named one, and the four
  // names nearest to the object are kept.
  const path = [object, ...ancestors(object)].filter((one) => one instanceof UIObject && one.name).slice(0, -1);
  const text = object.text ? ` ${JSON.stringify(object.text.slice(0, 60))}` : '';
  return `${path
    .slice(0, 4)
    .map((one) => (one as UIObject).name)
    .reverse()
    .join('/')}${text}`;
}

export function textFaults(text: UIText): string[] {
  if (text instanceof UIInput) return [];
  const { size, overflows, splitsWord } = text.outcome;
  // The limit for shrinking is the smaller of 16 and the designed size: a text of 24 may shrink to
  // 16, but one designed at 14 is at fault only below 14. Markup is looked for in plain UIText
  // alone, not in its subclasses.
  const rules: [boolean, string][] = [
    [overflows, `overflows its box of ${text.width}×${text.height}`],
    [size < Math.min(SMALLEST, text.fontSize), `shrinks to ${size} pixels in its box of ${text.width}×${text.height}`],
    [splitsWord, 'breaks inside a word'],
    [BROKEN_VALUE.test(text.text), 'shows a missing value'],
    [text.constructor === UIText && RAW_MARKUP.test(text.text), 'shows its markup'],
    [GetTextUtil.suffix === '_en' && CHINESE.test(text.text), 'is Chinese on an English screen'],
    [GetTextUtil.suffix === '_en' && isJoined(text.text, text.constructor !== UIText), 'is joined without a blank'],
    [GetTextUtil.suffix === '_cht' && isSimplified(text.text), 'is in simplified Chinese'],
  ];
  return rules.filter(([broken]) => broken).map(([, fault]) => `the text ${nameOf(text)} ${fault}`);
}

function isMissingItem(address: string): boolean {
  const [, pack, item] = /^ui:\/\/([^/]+)\/(.+)$/.exec(address) ?? [];
  return address.startsWith('ui://') && !UIPackage.getItemURL(pack ?? '', item ?? '');
}

/**
 * Yields each pair once, the earlier element first. That one is the front one only as long as the
 * list keeps its front-to-back order.
 */
function* pairs<T>(all: readonly T[]): Generator<[front: T, back: T]> {
  for (const [i, front] of all.entries()) for (const back of all.slice(i + 1)) yield [front, back];
}

export function inspect(window: Container): string[] {
  // The index that map passes to place becomes the depth, so inView must yield front objects
  // first. Depths are given before small boxes are dropped and may have gaps, but their order
  // holds.
  const all = [...inView(window)]
    .filter((object) => object instanceof UIObject)
    .map(place)
    .filter(({ box }) => meets(box));
  const texts = all.filter((one): one is Placed<UIText> => one.object instanceof UIText && !!one.object.text.trim());
  const buttons = all.filter(({ object, box }) => object instanceof UIButton && object.touchable && area(box) < PANEL);
  const pictures = all.filter(({ object }) => object instanceof UIImage || object instanceof UILoader);
  const panels = [
    ...pictures.filter(({ object }) => object.icon),
    ...all.filter(({ object }) => object instanceof UIGraph),
  ].filter(({ box }) => area(box) >= PANEL);
  /** Where two things overlap in plain sight, with no panel between them. */
  const clash = (front: Placed, back: Placed): Rectangle | null => {
    const shared = common(front.box, back.box);
    if (!meets(shared)) return null;
    // A panel hides the clash only if it lies strictly between the two and covers nearly all of
    // the shared area.
    const isBetween = ({ depth, box }: Placed) => depth > front.depth && depth < back.depth && holds(box, shared);
    return panels.some(isBetween) ? null : shared;
  };

  const faults = texts.flatMap(({ object }) => textFaults(object));
  for (const { object } of pictures) {
    if (isMissingItem(object.icon)) faults.push(`the picture ${object.icon} of ${nameOf(object)} doesn't exist`);
  }
  const screen = new Rectangle(0, 0, stage.stageWidth, stage.stageHeight);
  for (const { object, box } of texts) {
    if (!holds(screen, box)) faults.push(`the text ${nameOf(object)} is off the stage`);
  }
  for (const { object, box } of buttons) {
    // A button of 100×40 may lose up to 1000 of its 4000 square pixels before it is reported.
    if (area(common(screen, box)) < (1 - BLEED) * area(box))
      faults.push(`the button ${nameOf(object)} is off the stage`);
  }
  const { screenTop } = WebParamInfo.getInfo();
  // A screen that is no wider than the design has no room to give.
  const notch = GConst.iconOffset() && stage.stageWidth >= 1280 + 2 * screenTop ? screenTop : 0;
  // Both sides are kept free. With a stage 1400 wide and a screenTop of 44, the limit of 1368 is
  // met and the free strip runs from 44 to 1356.
  const beside = new Rectangle(notch, 0, stage.stageWidth - 2 * notch, stage.stageHeight);
  for (const { object, box } of notch ? [...texts, ...buttons] : []) {
    // What scrolls sideways is excused, since the player can move it out from under the notch.
    if (common(beside, box).width < box.width - TOUCH && !scrollsAcross(object)) {
      faults.push(`${object instanceof UIText ? 'the text' : 'the button'} ${nameOf(object)} lies under the notch`);
    }
  }
  const left = (stage.stageWidth - DESIGN_WIDTH) / 2;
  const top = (stage.stageHeight - DESIGN_HEIGHT) / 2;
  for (const { object, box } of left + top > 0 ? pictures : []) {
    // All four differences must be near zero: the picture covers just the design's area, centred
    // on a larger stage, and leaves a bare margin.
    const off = [box.left - left, box.top - top, box.width - DESIGN_WIDTH, box.height - DESIGN_HEIGHT];
    if (off.every((by) => Math.abs(by) <= TOUCH))
      faults.push(`the ground ${nameOf(object)} ends before the screen does`);
  }
  const designEnd = (stage.stageHeight + DESIGN_HEIGHT) / 2;
  for (const { object, box } of stage.stageHeight > DESIGN_HEIGHT ? all : []) {
    const pane = object instanceof UIComponent ? object.scrollPane : null;
    if (pane && pane.contentHeight > pane.viewHeight && Math.abs(box.bottom - designEnd) <= EDGE)
      faults.push(`the list ${nameOf(object)} ends above the end of the screen`);
  }
  for (const [front, back] of pairs(texts)) {
    // The same words at nearly the same x are taken for a text and its shadow.
    const isShadow = front.object.text === back.object.text && Math.abs(front.box.x - back.box.x) <= TOUCH;
    if (!isShadow && clash(front, back))
      faults.push(`the texts ${nameOf(back.object)} and ${nameOf(front.object)} overlap`);
  }
  for (const [front, back] of pairs(buttons)) {
    const shared = clash(front, back);
    // A button inside another one overlaps it by design.
    if (!shared || isWithin(front.object, back.object)) continue;
    // A small button may sit on a large one, as a lock does on a card.
    const sitsOn = holds(back.box, front.box) && area(front.box) < area(back.box) / 2;
    // The overlap is measured against the smaller button: for 100×40 beside 200×40, more than 1000
    // square pixels is a fault.
    if (!sitsOn && area(shared) > BLEED * Math.min(area(front.box), area(back.box))) {
      faults.push(`the buttons ${nameOf(back.object)} and ${nameOf(front.object)} overlap`);
    }
  }
  for (const button of buttons) {
    for (const text of texts) {
      // A button that covers a whole text is its touch area.
      if (text.depth > button.depth && clash(button, text) && !holds(button.box, text.box)) {
        faults.push(`the text ${nameOf(text.object)} runs under the button ${nameOf(button.object)}`);
      }
    }
  }
  return faults;
}

/** Whether a picture of the window fills the whole stage. */
export function fillsStage(window: Container): boolean {
  const screen = new Rectangle(0, 0, stage.stageWidth, stage.stageHeight);
  // Uses the whole frame, without the cuts of clipping ancestors; pictures without an icon don't
  // count.
  return [...inView(window)].some(
    (one) => (one instanceof UIImage || one instanceof UILoader) && one.icon && holds(frameOf(one), screen),
  );
}
