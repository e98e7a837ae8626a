import { eventTime } from '@/activities/shared/eventTime';
import { GEvent } from '@/core/events/GEvent';
import type { Command } from '@/core/net/messages';
import { GameService } from '@/core/services/GameService';
import { ActivityTimes } from '@/core/time/ActivityTimes';
import type { UIComponent } from '@/engine/ui';
import { GameWin, LazyPage } from '@/ui/windows';
import type { ShownBy, ViewSource } from '@/ui/windows/createView';

/** What one of the three treasure events consists of. */
export interface TreasureProfile<S extends ViewSource> {
  name: string;
  view: S & { packageName: string };
  /** A picture of the package's skin folder, and so for each page; "icon.png" stands beside the name. */
  ground: string;
  titles: readonly string[];
  pages: readonly (new () => LazyPage<UIComponent, number>)[];
  /** The tabs with a red point while something waits there: the state that tells it, and how to ask for that. */
  due?: readonly { tab: number; state: Command; ask(): void; isDue(): boolean }[];
}

/** A treasure event: a tab for each of its pages. Its parameter is the page that shows first. */
export abstract class TreasureWindow<S extends ViewSource> extends GameWin<ShownBy<S>, number> {
  private readonly due: NonNullable<TreasureProfile<S>['due']>;

  constructor({ name, view, ground, titles, pages, due = [] }: TreasureProfile<S>) {
    super(view as never);
    this.titleCls = [...pages];
    this.setTitle(titles);
    this.setViewIcon(this.loadUI(view.packageName, 'icon.png'), name);
    this.setBackgroundImage(view.packageName, ground);
    this.due = due;
    for (const { tab, isDue } of due) this.setRedDic(String(tab), tab, { fun: isDue });
  }

  override initEvent(): void {
    super.initEvent();
    this.selectTab(this.params || 0);
    this.changeT(this._currRightP);
    for (const { tab, state, ask } of this.due) {
      this.eL.addServicCommand(state, this.updateRedDic, GameService.treasure);
      // The page that shows has asked.
      if (tab !== this._currRightP) ask();
    }
  }
}

/** A page of such an event over its picture. */
export abstract class TreasurePage<V extends UIComponent & { readonly m_bg: { url: string } }> extends LazyPage<
  V,
  number
> {
  constructor(
    private readonly source: ViewSource<V> & { packageName: string },
    private readonly ground: string,
  ) {
    super(source);
  }

  protected initComp(panel: V): void {
    panel.m_bg.url = this.picture(this.ground);
  }

  /** Shows with each change what the player holds; currencies come apart from other goods. */
  protected followGoods(show: () => void): void {
    for (const cmd of [1711, 1732] as const) this.eL.addServicCommand(cmd, show, GameService.bag);
    this.eL.addNotifyEvent(GEvent.UPDATE_GOLD_CHANGE, show);
  }

  protected picture(file: string): string {
    return this.skin(this.source.packageName, file);
  }
}

/** "2026年1月15日 - 1月22日", the last day on which it runs; an empty text without dates. */
export function eventDates(from: string, to: string): string {
  const [start, end] = [eventTime(from), eventTime(to)];
  return start && end ? `${ActivityTimes.getTimeName(start, 1)} - ${ActivityTimes.getTimeName(end - 1, 3)}` : '';
}
