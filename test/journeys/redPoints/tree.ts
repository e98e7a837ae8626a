import type { Container } from 'pixi.js';
import { BOTTOM_BAR, type Entrance, follow, LEFT_BAR, SPOTS, type Spot } from '@/city/hub/entrances/entrances';
import { townOf } from '@/city/hub/hubView';
import type { NewMainCity } from '@/city/hub/NewMainCity';
import { use } from '@/core/registry';
import { stage } from '@/engine/stage';
import { UIButton, UIComponent, UIInput, UILoader, type UIObject, UIRoot, UIText, UIWindow } from '@/engine/ui';
import { eachPage } from '../../audit/tabs';
import { clear } from '../../audit/visit';
import { loader, OPENING, pass, touch, until } from '../../kit/scenes';
import { inView } from '../../kit/screen';
import { spotOf } from '../spots';

/** The points of `addredPoint`, and those that tabs and equipment slots have from the start. */
const POINTS = ['red_p', 'rp', 'icon_red'];
/** Marks of another kind on what can be claimed or raised, by the component that has them. */
const MARKS: Readonly<Record<string, string>> = { passiveCard: 'n5', part: 'due', n10: 'badge', n11: 'badge' };
/** What a button says that hands out a reward. */
const CLAIM = /^(领取|领取奖励|一键领取|全部领取|可领取)$/;
/** Some rewards lie in chests. */
const CHEST = /\/bx_1\.png$/;
/** Doors beside the tabs of a window, which belong to none of them. */
const BESIDE_TABS = /^btn_(first|vip|tracks)$/;
/** The days of a sign-in glow in place of a button. */
const CLAIMABLE = 'claimable';
/** A page asks the server for its state when it shows. */
export const ANSWERS = 500;
const MOST_CLAIMS = 8;

/** Shortcuts to windows that have a door of their own, and what leads to no reward: the point of notices means news. */
const NO_DOORS = ['notice', 'leftBarToggle', 'head', 'hostGift', 'chat', 'settings', 'stamina', 'recharge', 'coins'];

/** At every opening a ranking points to what its places bring. */
const RANK_PRIZES = 'btn_tip';

export const isLit = (object: UIObject): boolean =>
  object instanceof UIComponent &&
  object.name !== RANK_PRIZES &&
  [...POINTS, MARKS[object.name]].some((name) => name && object.getChild(name)?.visible);

/** A gift code is claimed by who has one: the button beside its field is always on. */
export function isClaim(object: Container): boolean {
  if (!(object instanceof UIComponent) || object.parent?.children.some((one) => one instanceof UIInput)) return false;
  if (object.getController('state')?.selectedPage === CLAIMABLE) return true;
  if (!(object instanceof UIButton) || !object.enabled || object.grayed) return false;
  return [...inView(object)].some((one) => one instanceof UIText && CLAIM.test(one.text));
}

function isIn(object: Container, outer: readonly Container[]): boolean {
  return outer.includes(object) || (object.parent !== null && isIn(object.parent, outer));
}

export interface Door {
  name: string;
  target: UIObject | null;
  entrance: Entrance;
}

const hubOf = () => UIRoot.inst.children.find((one) => one instanceof use('NewMainCity')) as NewMainCity;

export function doorsOf(): Door[] {
  const hub = hubOf();
  return [
    ...BOTTOM_BAR.map((one) => ({ name: one.name, target: hub.buttons.bottomItem(one.name), entrance: one })),
    ...LEFT_BAR.map((one) => ({ name: one.name, target: hub.leftBar.item(one.id), entrance: one })),
    ...Object.entries<Spot>(SPOTS).map(([name, one]) => ({
      ...{ name, entrance: one },
      target: one.target(hub.view, townOf(hub.view)),
    })),
  ].filter(({ name, target }) => target?.visible && !NO_DOORS.includes(name));
}

/** Opens what lies behind a door: its window, if it has one, and all that is new on the root. */
export async function enter({ name, entrance }: Door): Promise<{ window?: UIWindow; added: () => UIObject[] }> {
  const before = [...UIRoot.inst.children];
  const added = () => (UIRoot.inst.children as UIObject[]).filter((one) => !before.includes(one));
  follow(entrance, hubOf());
  await until(() => loader().curLoading() === '', `"${name}" is loaded`);
  await pass(OPENING + ANSWERS);
  const window = added().findLast((one) => one instanceof UIWindow);
  return window ? { window, added } : { added };
}

const isChest = (one: Container): boolean => one instanceof UILoader && CHEST.test(one.url);

/** The red points and claims of a page, without its tabs. */
export function signsOf(window: Container, tabs: readonly Container[]): string[] {
  return [...inView(window)]
    .filter((one) => !isIn(one, tabs) && ((one instanceof UIComponent && isLit(one)) || isClaim(one) || isChest(one)))
    .map((one) => (one as UIObject).name || (one as UIObject).parentUI?.name || one.constructor.name);
}

interface Page {
  /** The outermost tab. */
  tab: number;
  wasLit: boolean;
  signs: string[];
}

/** Takes what the page in view hands out, as far as a finger gets to it, and closes what shows the reward. */
async function claimAll(window: Container): Promise<void> {
  for (let taps = 0; taps < MOST_CLAIMS; taps++) {
    const claims = [...inView(window)].filter(isClaim) as UIObject[];
    const spot = claims.map(spotOf).find((one) => one !== null);
    if (!claims.length) return;
    await touch(spot ?? { x: stage.stageWidth / 2, y: stage.stageHeight - 5 });
  }
}

async function pagesOf(window: Container, claims: boolean): Promise<Page[]> {
  const pages: Page[] = [];
  for await (const way of eachPage(window)) {
    await pass(ANSWERS);
    if (claims) await claimAll(window);
    const [{ index, tab }] = way as [(typeof way)[number]];
    pages.push({
      tab: index,
      wasLit: isLit(tab),
      signs: signsOf(
        window,
        way.flatMap((one) => siblings(one.tab)),
      ),
    });
  }
  return pages;
}

/** The tabs of a strip, which are a list or numbered children. */
function siblings({ name, parentUI }: UIObject): UIObject[] {
  const beginning = name.match(/^(.*\D)\d+$/)?.[1];
  const all = parentUI!.children as UIObject[];
  return beginning ? all.filter((one) => one.name?.startsWith(beginning)) : all;
}

/**
 * Goes through every door of the hub and all tabs behind it, and names each point that shines for nothing, and each
 * door or tab that is dark though something is due behind it. With `claims` it takes what is due on a page first, and
 * looks at the tabs alone.
 */
export async function faultyPoints(claims = false): Promise<string[]> {
  const faults: string[] = [];
  let signs = 0;
  const judge = (name: string, wasLit: boolean, due: readonly string[]) => {
    if (wasLit && !due.length) faults.push(`${name} shines for nothing`);
    if (!wasLit && due.length) faults.push(`${name} is dark over ${[...new Set(due)].join(', ')}`);
  };
  for (const door of doorsOf()) {
    const { name, target } = door;
    const wasLit = isLit(target!);
    const { window, added } = await enter(door);
    const pages = window ? await pagesOf(window, claims) : [];
    const due = pages.length || !window ? pages.flatMap(({ signs }) => signs) : signsOf(window, []);
    signs += due.length;
    if (!claims) judge(name, wasLit, due);
    for (const tab of new Set(pages.map((page) => page.tab))) {
      const own = pages.filter((page) => page.tab === tab);
      judge(
        `${name}, tab ${tab}`,
        own.at(-1)!.wasLit,
        own.flatMap(({ signs }) => signs.filter((sign) => !BESIDE_TABS.test(sign))),
      );
    }
    await clear(added);
  }
  if (!signs) faults.push('nothing is due anywhere');
  return faults;
}
