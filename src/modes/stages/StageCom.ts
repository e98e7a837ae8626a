import type { Cell } from '@/config/archive/cells';
import { LocalConfig } from '@/config/archive/LocalConfig';
import { App } from '@/core/App';
import type { UIList } from '@/engine/ui';
import { destroys, holding, opens } from '@/ui/loader/shortcuts/shortcut';
import { CommonItemList_restrict } from '@/ui/widgets/CommonItemList_restrict';

/** The classes of the windows. */
type Names = Record<'pass' | 'passOffer' | 'curses' | 'chapters' | 'curseTip', string>;

/** What the reward list of `gift_show` is bound with. */
export type GiftBinder = CommonItemList_restrict;

/** Written out, since the registry of classes can't infer a type that refers to it. */
export interface StageWindows {
  showZhanlingWin(): void;
  delZhanlingWin(): void;
  destoryAll(): void;
  showZhanlingBuyWin(): void;
  destroyZhanlingBuyWin(): void;
  show_buffSel(): void;
  close_buffSel(): void;
  show_nanduSel(selection: { nandu: number; lv: number }, offline: boolean): void;
  close_nanduSel(): void;
  show__buffTip(curses: readonly number[]): void;
  close__buffTip(): void;
  /** Shows what a gift grants. The binder that it returns is handed back with the next gift, and to `gift_close`. */
  gift_show(id: Cell, list: UIList, binder?: GiftBinder | null): GiftBinder;
  gift_close(binder: GiftBinder | null): void;
}

/** The secondary windows of a stage event, one of each. Only the pass goes with the map; the others close themselves. */
const windowsOf = ({ pass, passOffer, curses, chapters, curseTip }: Names): (new () => StageWindows) =>
  class extends holding({
    showZhanlingWin: opens({ window: pass, order: App.FUI_LAYER_TIPS }),
    delZhanlingWin: destroys(pass),
    destoryAll: destroys(pass),
    showZhanlingBuyWin: opens({
      window: passOffer,
      order: App.FUI_LAYER_ALERT,
      calls: ['initModule', 'initEvent', 'show'],
      args: () => [{ isVIP: false, cycle: 1 }],
    }),
    destroyZhanlingBuyWin: destroys(passOffer),
    show_buffSel: opens({ window: curses, order: App.FUI_LAYER_TIPS }),
    close_buffSel: destroys(curses),
    show_nanduSel: opens({
      window: chapters,
      order: App.FUI_LAYER_TIPS,
      calls: ['initEvent', 'show', 'initModule'],
      args: (selection: { nandu: number; lv: number }, offline: boolean) => [selection, offline],
    }),
    close_nanduSel: destroys(chapters),
    show__buffTip: opens({
      window: curseTip,
      order: App.FUI_LAYER_TIPS,
      calls: ['initEvent', 'show', 'initModule'],
      args: (curses: readonly number[]) => [curses],
    }),
    close__buffTip: destroys(curseTip),
  }) {
    gift_show(id: Cell, list: UIList, binder: GiftBinder | null = null): GiftBinder {
      const items = binder ?? new CommonItemList_restrict(list);
      items.setList(list);
      items.setArray(LocalConfig.mGift.getGift(id)?.items);
      return items;
    }

    gift_close(binder: GiftBinder | null): void {
      binder?.destroy();
    }
  };

export class FogIslandCom extends windowsOf({
  pass: 'MiWuZhanling',
  passOffer: 'MiWuZhanlingBuy',
  curses: 'FI_buffSel',
  chapters: 'FI_nanduSel',
  curseTip: 'BuffTip_kzxt',
}) {
  static readonly I = new FogIslandCom();
}

export class RuinedDomainCom extends windowsOf({
  pass: 'RDomainZhanling',
  passOffer: 'RDomainZhanlingBuy',
  curses: 'FI_buffSel_RDomain',
  chapters: 'FI_nanduSel_RDomain',
  curseTip: 'BuffTip_kzxt_RDomain',
}) {
  static readonly I = new RuinedDomainCom();
}
