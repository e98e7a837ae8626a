import { DungeonsRule } from '@/config/rules/DungeonsRule';
import { moduleLoader, openTarget } from '@/core/openModule';
import { clock } from '@/engine/clock';
import { UIGraph, UIObject, UIRoot } from '@/engine/ui';
import type { ModuleWindow } from '../windows/ModuleWindow';
import { StillPicture } from '../windows/StillPicture';

/** What comes up by itself as the city shows: who has followed it isn't led back. */
const PASSING = ['offline', 'tanchuang', 'firstChargeAdvert', 'petAdvert'];
/** How long the window that is left stays in view at most, until the next one opens. */
const NEXT_WINDOW = 500;
/** The buttons that leave a window. */
const WAYS_OUT = ['btn_close', 'btn_back'];

interface Step {
  key: string;
  params: unknown;
  tab: number | undefined;
}

/**
 * The windows that led to the current one. Who leaves a window in the city comes back to the one in which he has opened it,
 * unless the window itself leads elsewhere.
 */
export class Trail {
  private steps: Step[] = [];
  /** What the latest request comes from: a tap that leaves a window, one within a window, or none. */
  private cause: 'leaving' | 'tap' | null = null;
  /** The timer of a return that no other request has forestalled yet. */
  private due = 0;
  /** The window that comes back. Who asks for it by another tap says which tab he wants. */
  private target: Step | undefined;

  /** Somebody asks for a module. */
  requested(): void {
    this.forestall();
    this.cause = isLeaving() ? 'leaving' : UIRoot.inst.tappedWindow && 'tap';
  }

  /** That module opens in place of the current window. */
  opens(key: string, former: ModuleWindow | null): void {
    const known = this.steps.findIndex((step) => step.key === key);
    this.target = this.cause === 'tap' ? undefined : this.steps[known];
    if (known >= 0) this.steps.length = known;
    else if (this.cause === null || !former || PASSING.includes(former.windowName)) this.steps = [];
    else if (this.cause === 'tap') {
      this.steps.push({ key: former.windowName, params: former.params, tab: former.openTab });
    }
  }

  /** It is there: one that has come back shows the tab that it was left on. */
  opened(window: ModuleWindow): void {
    const { tab = -1 } = this.target ?? {};
    if (tab >= 0 && tab !== window.openTab) window.turnToTab?.(tab);
  }

  /** The current window closes, and none takes its place. True when it leads back. */
  closes(): boolean {
    const last = this.steps.at(-1);
    if (!last || !isLeaving() || !DungeonsRule.I.mapType_atCity() || moduleLoader().isGuideing()) {
      this.steps = [];
      return false;
    }
    StillPicture.take();
    this.due = clock.once(0, () => openTarget(last.key, last.params));
    StillPicture.await(() => !this.due, NEXT_WINDOW);
    return true;
  }

  /** All windows close: the player goes elsewhere. */
  forget(): void {
    this.forestall();
    this.steps = [];
  }

  private forestall(): void {
    clock.clear(this.due);
    this.due = 0;
  }
}

/** A tap on such a button, or beside a pop-up. */
function isLeaving(): boolean {
  const { tappedObject } = UIRoot.inst;
  if (tappedObject instanceof UIGraph) return tappedObject.width >= UIRoot.inst.width;
  for (let node: unknown = tappedObject; node instanceof UIObject; node = node.parent) {
    if (WAYS_OUT.includes(node.resourceURL.split('/').pop()!)) return true;
  }
  return false;
}
