import type { Command, NoticeCallback } from '@/core/net/messages';
import type { BaseService } from '@/core/services/BaseService';
import type { UIComponent } from '@/engine/ui';
import type { cacheCDN } from '@/res/loaders/cacheCDN';
import type { ViewSource } from '@/ui/windows/createView';
import { LazyPage } from '@/ui/windows/LazyPage';

/** The page of a tab: a `BoxPanel`, or another one that marks its pictures in the window's group. */
export type BoxPageClass = new (art: cacheCDN) => LazyPage;

/**
 * A page of a festival box. Its window makes it on the first visit of its tab, starts it each time that the tab is shown
 * and destroys it with itself.
 */
export abstract class BoxPanel<V extends UIComponent = UIComponent> extends LazyPage<V> {
  /** `art` is the window's group of the festival: the window frees what was marked there. */
  constructor(
    look: ViewSource<V>,
    protected readonly art: cacheCDN,
  ) {
    super(look);
  }

  /** Redraws with every new state, and asks for it now and after a lost connection. */
  protected follow<C extends Command>(
    service: BaseService,
    state: C,
    redraw: NoticeCallback<C>,
    ask: () => void,
  ): void {
    this.eL.addServicCommand(state, redraw, service);
    ask();
  }
}
