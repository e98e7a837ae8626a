import type { Container } from 'pixi.js';
import { stage } from '@/engine/stage';
import { UIButton, UIList, UIObject } from '@/engine/ui';
import { touch } from '../kit/scenes';
import { inView } from '../kit/screen';

/** Tabs are the title tabs and tab lists of the window bases, children named "tab0", "tab1", … and lists named "tabs…". */
const TAB = /^(?:lanmu|tab_?)\d+$/;
const TAB_LIST = /^tabs/;
const BASE_LISTS = ['_titleList', '_pageList'];
/** A list at rest hides less than this of the next row. */
const STRIP = 24;
/** The player's currencies, and the effects that the hero bears: they tell nothing about what the window is for. */
const ORNAMENTS = ['huobi_list', 'bufflist'];

const isTabList = (window: Container, list: UIList): boolean =>
  TAB_LIST.test(list.name) || BASE_LISTS.some((field) => Reflect.get(window, field) === list);

interface Strip {
  /** The list, or the parent of the tabs. */
  owner: Container;
  count: number;
  /** -1 when none is marked. */
  selected: number;
  tab(index: number): UIObject | null;
}

const listStrip = (list: UIList): Strip => ({
  owner: list,
  count: list.numItems,
  selected: list.selectedIndex,
  tab(index) {
    if (list.disposed || index >= list.numItems) return null;
    list.scrollToView(index);
    return list.itemView(index);
  },
});

/** The strips in view, the outermost first. */
function stripsOf(window: Container): Strip[] {
  const shown = [...inView(window)].filter((object) => object instanceof UIObject).reverse();
  const tabs = shown.filter(({ name, enabled }) => TAB.test(name) && enabled);
  const named = [...new Set(tabs.map(({ parent }) => parent!))].map((owner): Strip => {
    const own = tabs.filter(({ parent }) => parent === owner);
    const selected = own.findIndex((tab) => tab instanceof UIButton && tab.selected);
    return { owner, count: own.length, selected, tab: (index) => own[index]! };
  });
  const ofBase = BASE_LISTS.map((field) => Reflect.get(window, field));
  const lists = shown.filter((one) => one instanceof UIList).filter((one) => isTabList(window, one));
  const rank = ({ owner }: Strip) => (owner === ofBase[0] ? 0 : owner.label === 'bg' ? 1 : owner === ofBase[1] ? 2 : 3);
  return [...named, ...lists.map(listStrip)].filter(({ count }) => count > 1).sort((a, b) => rank(a) - rank(b));
}

const centre = (tab: UIObject) => tab.toGlobal({ x: tab.width / 2, y: tab.height / 2 });

/** What a finger on the middle of the tab touches, and all around it. */
function touched(tab: UIObject): Container[] {
  const { x, y } = centre(tab);
  const path: Container[] = [];
  for (let hit = stage.hitTest(x, y); hit; hit = hit.parent) path.push(hit);
  return path;
}

/** False for a tab that is locked or covered. */
async function choose(tab: UIObject | null): Promise<boolean> {
  if (!tab || tab.disposed || tab.grayed || !touched(tab).includes(tab)) return false;
  await touch(centre(tab));
  return true;
}

/** What dims the whole stage behind a pop-up. */
function isShade(cover: Container): boolean {
  const { left, top, right, bottom } = cover.getBounds();
  return left <= 0 && top <= 0 && right >= stage.stageWidth && bottom >= stage.stageHeight;
}

/** The tabs that the page on show keeps from being tapped. */
export function coveredTabs(window: Container): string[] {
  const tabs = [...inView(window)].filter((object) => object instanceof UIButton && TAB.test(object.name));
  return (tabs as UIButton[]).flatMap((tab) => {
    const path = touched(tab);
    const isCovered = tab.enabled && !tab.grayed && path.includes(window) && !path.includes(tab) && !isShade(path[0]!);
    return isCovered ? `its ${tab.name} is covered by ${path[0]!.label}` : [];
  });
}

/** Lists that end with a whole tab though more follow: nobody would look for those. */
export function unseenTabs(window: Container): string[] {
  const lists = [...inView(window)].filter((one) => one instanceof UIList).filter((one) => isTabList(window, one));
  return lists.flatMap((list) => {
    const pane = list.scrollPane;
    if (!pane?.canScroll || pane.posY > 0 || pane.atBottom) return [];
    const end = pane.viewHeight;
    const views = Array.from({ length: list.numItems }, (_, i) => list.itemView(i));
    const goesOn = views.some((tab) => tab && tab.y < end - STRIP && tab.y + tab.height > end + 1);
    return goesOn ? [] : [`its ${list.name} end as if no more followed`];
  });
}

/** The tab that shows, as `eachTab` names it; "" without tabs. */
export function openTab(window: Container, outer: readonly Container[] = []): string {
  const strip = stripsOf(window).find(({ owner }) => !outer.includes(owner));
  if (!strip) return '';
  const inner = openTab(window, [...outer, strip.owner]);
  return `${strip.selected}${inner && `.${inner}`}`;
}

/** The names of the lists beside the tabs when nothing is in any of them, else "". */
export function emptyLists(window: Container | undefined): string {
  if (!window) return '';
  const isOwn = (list: UIList) => !isTabList(window, list) && !ORNAMENTS.includes(list.name);
  const lists = [...inView(window)].filter((one) => one instanceof UIList).filter(isOwn);
  return lists.some(({ numItems }) => numItems > 0) ? '' : lists.map(({ name }) => name).join(' and ');
}

/** Taps every tab of a window, and every sub-tab under each; yields the tabs that lead to a page while it shows. */
export async function* eachPage(
  window: Container,
  outer: readonly Container[] = [],
): AsyncGenerator<{ index: number; tab: UIObject }[]> {
  const strip = stripsOf(window).find(({ owner }) => !outer.includes(owner));
  for (let index = 0; strip && index < strip.count; index++) {
    const tab = strip.tab(index);
    if (!(await choose(tab))) continue;
    let hasInner = false;
    for await (const inner of eachPage(window, [...outer, strip.owner])) {
      hasInner = true;
      yield [{ index, tab: tab! }, ...inner];
    }
    if (!hasInner) yield [{ index, tab: tab! }];
  }
}

/** The numbers of the tabs, as "2" or "2.0". */
export async function* eachTab(window: Container): AsyncGenerator<string> {
  for await (const way of eachPage(window)) yield way.map(({ index }) => index).join('.');
}
