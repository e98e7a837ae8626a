import type { Container } from 'pixi.js';
import { Ev } from '@/engine/events';
import { stage } from '@/engine/stage';
import { UIButton, UIList, UIObject, UIRoot } from '@/engine/ui';
import { UIRichText } from '@/engine/ui/UIRichText';
import { inView } from '../kit/screen';

/** A place where a tap is meant to do something. */
export interface Spot {
  object: UIObject;
  /** The class of its window and the names of the children down to it; "#2" is a list's third row. */
  name: string;
  x: number;
  y: number;
}

const WAY_OUT = /close|back|cancel|quit|exit/i;
/** Shares of width and height: the middle, and where a backdrop shows beside its pop-up. */
const PLACES = [
  [0.5, 0.5],
  [0.5, 0.02],
  [0.02, 0.5],
  [0.9, 0.9],
] as const;

export const isRow = (object: Container): boolean => object instanceof UIObject && object.parentUI instanceof UIList;

/** Buttons, rows and rich texts listen for taps themselves; `listeners` counts those of the game. */
export const listeners = (object: Container): number =>
  object.listenerCount(Ev.TAP) -
  [object instanceof UIButton, object instanceof UIRichText, isRow(object)].filter(Boolean).length;

const isTappable = (object: Container): boolean => object instanceof UIButton || isRow(object) || listeners(object) > 0;

export function nameOf(object: UIObject): string {
  const parent = object.parentUI;
  if (!parent || parent === UIRoot.inst) return object.constructor.name;
  const own = parent instanceof UIList ? `#${rowIndex(parent, object)}` : object.name;
  return own ? `${nameOf(parent)}/${own}` : nameOf(parent);
}

function rowIndex(list: UIList, row: UIObject): number {
  for (let index = 0; index < list.numItems; index++) if (list.itemView(index) === row) return index;
  return -1;
}

/** Null when it is covered, or when something inside of it takes the taps. */
export function spotOf(object: UIObject): Spot | null {
  for (const [across, down] of PLACES) {
    const { x, y } = object.toGlobal({ x: object.width * across, y: object.height * down });
    if (x < 0 || y < 0 || x > stage.stageWidth || y > stage.stageHeight) continue;
    let hit = stage.hitTest(x, y);
    while (hit && hit !== object && !isTappable(hit)) hit = hit.parent;
    if (hit === object) return { object, name: nameOf(object), x, y };
  }
  return null;
}

/** What listens for taps, whether or not a finger can reach it; front objects first. */
export const tappables = (): UIObject[] =>
  [...inView(stage.root)].filter((object) => object instanceof UIObject).filter(isTappable);

export const spots = (): Spot[] => tappables().flatMap((object) => spotOf(object) ?? []);

/** A cross, a back button or a backdrop. */
export const isWayOut = ({ object }: { object: UIObject }): boolean =>
  WAY_OUT.test(`${object.name} ${object.resourceURL?.split('/').pop()}`) || object.width >= stage.stageWidth;
