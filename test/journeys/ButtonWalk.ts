import type { Container } from 'pixi.js';
import { Ev } from '@/engine/events';
import { stage } from '@/engine/stage';
import { UIButton, UIComponent, UIInput, UIList, UIObject, UIRoot, UISlider } from '@/engine/ui';
import { pass } from '../kit/scenes';
import { inView } from '../kit/screen';
import { checkTexts } from './finger';
import { isRow, isWayOut, listeners, nameOf, type Spot, spotOf, tappables } from './spots';

const FRAME = 33;
/** What a tap has caused shows by then, and has come to rest. */
const SETTLING = 14 * FRAME;
/** What changes within that time without a tap is an animation. */
const WATCHING = 2 * FRAME;
/** A window that plays something, or limits the rate of taps, takes them again after that long. */
const BUSY = 4000;
/** Of longer lists only the first rows are tapped, and still fewer of those that are full of buttons. */
const ROWS = { ofShortList: 8, ofLongList: 3, fullOfButtons: 2 };
const FULL = 4;
/** Running clocks change without a tap. */
const TIMES = /\d+(:\d+)+|\d+ ?(秒|分|s\b|m\b)/g;

type Looks = Map<Container, string>;

function looks(window: Container): Looks {
  const lookOf = (object: UIObject) => {
    const { x, y, width, height, alpha, grayed, icon, text, scale } = object;
    const state = object instanceof UIButton ? object.selected : object instanceof UIInput && object.isFocused;
    const pane = object instanceof UIComponent ? object.scrollPane : null;
    return [
      pane?.posX,
      pane?.posY,
      x,
      y,
      width,
      height,
      alpha,
      scale.x,
      grayed,
      icon,
      text?.replace(TIMES, ''),
      state,
    ].join();
  };
  const own = [...inView(window)].filter((object) => object instanceof UIObject);
  const others = UIRoot.inst.children.filter((one) => one.visible);
  return new Map([
    ...others.map((one) => [one, ''] as const),
    ...own.filter((one) => one !== window).map((one) => [one, lookOf(one)] as const),
  ]);
}

const changes = (before: Looks, after: Looks): Container[] =>
  [...before.keys(), ...after.keys()].filter((object) => before.get(object) !== after.get(object));

function windowOf(object: UIObject): UIObject {
  return object.parentUI && object.parentUI !== UIRoot.inst ? windowOf(object.parentUI) : object;
}

/** Plain rows that nobody listens to are only for reading. */
function isButton(object: UIObject): boolean {
  const isChoice = isRow(object) && object.parentUI!.listenerCount(Ev.CLICK_ITEM) > 0;
  if (object.parentUI instanceof UISlider) return false;
  return object.enabled && (object instanceof UIButton || isChoice || listeners(object) > 0);
}

function isAmongFirstRows(object: UIObject): boolean {
  const list = object.parentUI;
  if (!list) return true;
  if (list instanceof UIList) {
    const isFull = [...inView(object)].filter((one) => one instanceof UIObject && isButton(one)).length > FULL;
    const ofList = list.numItems > ROWS.ofShortList ? ROWS.ofLongList : ROWS.ofShortList;
    const most = isFull ? ROWS.fullOfButtons : ofList;
    if (!Array.from({ length: most }, (_, i) => list.itemView(i)).includes(object)) return false;
  }
  return isAmongFirstRows(list);
}

/** Scrolls the panes around an object until a finger can reach it. */
export function bringIntoView(object: UIObject): void {
  for (let outer = object.parentUI; outer && !spotOf(object); outer = outer.parentUI) {
    const pane = outer.scrollPane;
    if (!pane?.canScroll) continue;
    const { x, y } = outer.toLocal(object.toGlobal({ x: object.width / 2, y: object.height / 2 }));
    pane.setPosX(pane.posX + x - outer.width / 2);
    pane.setPosY(pane.posY + y - outer.height / 2);
  }
}

/** Taps every button that it can get to once, depth first, and notes those that do nothing. */
export class ButtonWalk {
  readonly dead: string[] = [];
  /** The taps that have brought a button into view, for those that are still to be tapped. */
  private readonly ways = new Map<string, string[]>();
  /** Buttons that were gone when the walk came back for them. */
  readonly missed = new Set<string>();
  /** How often the walk has come back by a way in vain. */
  private readonly inVain = new Map<string[], number>();

  /**
   * `signs` counts what doesn't show in a window: requests, tips and voices. `check` hears of each tap and what it threw.
   * `tapped` has the buttons that need no tap.
   */
  constructor(
    private readonly signs: () => number,
    private readonly check: (name: string, error?: unknown) => void,
    readonly tapped = new Set<string>(),
  ) {}

  /** `begin` leads from anywhere to the screen where the walk starts. Yields after each button. */
  async *from(begin: () => Promise<unknown>, goesOn: (name: string) => boolean = () => true): AsyncGenerator<void> {
    let way: string[] = [];
    this.ways.clear();
    this.missed.clear();
    this.inVain.clear();
    await begin();
    for (;;) {
      yield;
      const spot = this.next(way, goesOn);
      if (spot) {
        way = [...this.ways.get(spot.name)!, spot.name];
        await this.try(spot);
        continue;
      }
      const left = [...this.ways].at(-1);
      if (!left) return;
      const [name] = left;
      way = left[1];
      let found: Spot | null = null;
      // Try the first buttons twice: a window may take no taps for a moment, and much lies behind them.
      for (let tries = way.length === 1 ? 2 : 1; tries && !found; tries--) {
        await begin();
        for (const step of way) await this.retrace(step);
        found = this.find(name);
        if (!found) this.inVain.set(way, (this.inVain.get(way) ?? 0) + 1);
      }
      if (found) {
        way = [...way, name];
        await this.try(found);
      } else this.miss(name, way);
    }
  }

  /** Gives a button up; after a second failure on the same way, also all others that only this way leads to. */
  private miss(name: string, way: string[]): void {
    const isOver = this.inVain.get(way)! > 1;
    for (const [other, by] of [...this.ways]) {
      if (other !== name && !(isOver && by === way && !this.find(other))) continue;
      this.ways.delete(other);
      this.missed.add(other);
    }
  }

  /** Notes what is new in the windows that take taps, and answers the newest; ways out come last. */
  private next(way: string[], goesOn: (name: string) => boolean): Spot | null {
    const buttons = tappables().filter(isButton);
    const open = new Map<UIObject, boolean>();
    /** Whether a finger gets to anything in the window; looking for places takes longer than all else here. */
    const isOpen = (window: UIObject): boolean => {
      const found = open.get(window) ?? buttons.some((one) => windowOf(one) === window && spotOf(one));
      open.set(window, found);
      return found;
    };
    const fresh = buttons
      .map((object) => ({ object, name: nameOf(object) }))
      .filter(({ name }) => !this.tapped.has(name) && goesOn(name))
      .filter(({ object }) => isOpen(windowOf(object)) && isAmongFirstRows(object));
    for (const { name } of fresh.toReversed())
      if (!this.ways.has(name) && !this.missed.has(name)) this.ways.set(name, way);
    const order = [...this.ways.keys()];
    const rank = (one: (typeof fresh)[number]) => (isWayOut(one) ? -1 : order.indexOf(one.name));
    for (const { object, name } of fresh.sort((a, b) => rank(b) - rank(a))) {
      bringIntoView(object);
      const spot = spotOf(object);
      if (!spot) continue;
      if (!this.ways.has(name)) this.ways.set(name, way);
      return spot;
    }
    return null;
  }

  private find(name: string): Spot | null {
    const object = tappables().find((one) => nameOf(one) === name);
    if (object) bringIntoView(object);
    return object ? spotOf(object) : null;
  }

  private async retrace(name: string): Promise<void> {
    const spot = this.find(name);
    if (spot) await this.tap(spot);
  }

  private async try(spot: Spot): Promise<void> {
    const { name } = spot;
    this.ways.delete(name);
    this.missed.delete(name);
    this.tapped.add(name);
    if (await this.answers(spot)) return;
    await pass(BUSY);
    const again = this.find(name);
    if (again && !(await this.answers(again))) this.dead.push(name);
  }

  /** Whether the tap has an effect. Backdrops, and what is chosen already, need none. */
  private async answers(spot: Spot): Promise<boolean> {
    const { object } = spot;
    const window = windowOf(object);
    const earlier = looks(window);
    await pass(WATCHING);
    const before = looks(window);
    const animated = new Set(changes(earlier, before));
    const signs = this.signs();
    const isChosen = [...inView(object)].some((one) => one instanceof UIButton && one.selected);
    const isExcused = isChosen || object.width >= stage.stageWidth;
    await this.tap(spot);
    return isExcused || this.signs() > signs || changes(before, looks(window)).some((one) => !animated.has(one));
  }

  private async tap({ name, x, y }: Spot): Promise<void> {
    let thrown: unknown;
    try {
      stage.touch('begin', 1, x, y);
      await pass(FRAME);
      stage.touch('end', 1, x, y);
      await pass(SETTLING);
      checkTexts();
    } catch (error) {
      thrown = error;
    }
    this.check(name, thrown);
  }
}
