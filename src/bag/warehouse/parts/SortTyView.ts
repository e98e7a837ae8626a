import { GEvent } from '@/core/events/GEvent';
import { view } from '@/engine/ui';
import { UrlManager } from '@/res/urls/UrlManager';
import type { ShownBy } from '@/ui/windows';

const VIEW = view('cangku', 'SortTyView');
const BY_TYPE = 1;
const BY_QUALITY = 2;

declare module '@/core/events/GEvent' {
  interface BusEvents {
    /** A quality to decompose, or a sort order. */
    VIEW_RARE_EVENT: [choice: { sort: number } | { resolve: number }];
  }
}

/** A panel that asks for the order of a list. */
export class SortTyView {
  constructor(private readonly view: ShownBy<typeof VIEW>) {
    const choose = (sort: number) => () => GEvent.event.notifyEvent(GEvent.VIEW_RARE_EVENT, { sort });
    view.m_view_bg.url = UrlManager.getMView_Skin('cangku', 'bg1.png');
    view.m_btn_ty.onClick(choose(BY_TYPE), this);
    view.m_btn_qy.onClick(choose(BY_QUALITY), this);
  }

  setVisible(visible: boolean): void {
    this.view.visible = visible;
  }
}
