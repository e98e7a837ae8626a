/*
 * Shows a fixed list of quality limits and sends the chosen one over the event bus. The rows are
 * set once in the constructor. The event is the one that the sort panel uses too, so a listener
 * tells them apart by the `resolve` key.
 */
import { GEvent } from '@/core/events/GEvent';
import { gettext } from '@/core/text/GetTextUtil';
import { view } from '@/engine/ui';
import { UrlManager } from '@/res/urls/UrlManager';
import { BoundList } from '@/ui/widgets';
import type { ShownBy } from '@/ui/windows';

const VIEW = view('cangku', 'ResolveTyView');
const ROW = view('cangku', 'resolve_row');

/** A panel that asks up to which quality equipment is decomposed. */
export class ResolveTyView {
  constructor(private readonly view: ShownBy<typeof VIEW>) {
    view.m_view_bg.url = UrlManager.getMView_Skin('cangku', 'bg3.png');
    new BoundList<{ quality: number; title: string }, ShownBy<typeof ROW>>(view.m_list_solveTy, ROW, this, {
      draw: ({ title }, row) => {
        row.m_title.text = title;
      },
      tap: ({ quality }) => {
        // Hidden before the event goes out, so listeners already find the panel closed.
        this.setVisible(false);
        GEvent.event.notifyEvent(GEvent.VIEW_RARE_EVENT, { resolve: quality });
      },
    }).show([
      { quality: 4, title: gettext('精良及以下装备') },
      { quality: 5, title: gettext('稀有及以下装备') },
      { quality: 6, title: gettext('史诗及以下装备') },
    ]);
  }

  setVisible(visible: boolean): void {
    this.view.visible = visible;
  }
}
