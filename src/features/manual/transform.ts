/*
 * Asks the player about applying, replacing or cancelling an item's look and sends the change once
 * confirmed. `transform` compares the entry with `appliedLook` to choose the case; applying and
 * replacing take their cost from `priceOf` and share one callback. Each question goes through
 * `ask`, so no request leaves before the player confirms.
 */
import { toParts } from '@/config/archive/cells';
import { LocalConfig } from '@/config/archive/LocalConfig';
import { DefConst } from '@/core/const/DefConst';
import { moduleLoader } from '@/core/openModule';
import { GameService } from '@/core/services/GameService';
import { gettext } from '@/core/text/GetTextUtil';
import { SystemAlert } from '@/ui/dialogs/SystemAlert';
import type { Entry } from './entries';

const BAG = 1;
const Look = { CANCEL: 0, APPLY: 1 } as const;

/** The id of the item whose look the weapon has; 0 for none. */
export const appliedLook = (): number => Number(GameService.myDetail.myDetail.swordid_f) || 0;

export function priceOf({ huanhua }: Entry) {
  // A missing part counts as 0. With 3 held and 5 needed, `text` becomes "3/5".
  const [id = 0, needed = 0] = toParts(huanhua).map(Number);
  const held = GameService.bag.getItemcountByGoodsBaseid(BAG, id);
  return { material: LocalConfig.getItemLInfo(id), needed, held, text: `${held}/${needed}` };
}

/** Applies an item's look, cancels it, or puts it in place of another, after a question. */
export function transform(entry: Entry): void {
  if (!entry.jihuo) {
    SystemAlert.showTip(gettext('尚未激活道具图鉴！'));
    return;
  }
  const { bag } = GameService;
  const look = appliedLook();
  // The look is already on, so the entry can only be cancelled, which needs no price.
  if (look === entry.id) {
    const question = gettext('是否取消{0}幻化效果？', entry.name);
    ask(DefConst.TUJIANXITONG_HUANHUA_CANCEL, question, gettext('取消幻化'), () => bag.req12299(Look.CANCEL, look));
    return;
  }
  const price = priceOf(entry);
  const apply = () => {
    if (price.held < price.needed) return SystemAlert.showTip(gettext('道具不足！'));
    // The former look is cancelled before the new one is applied; with none on, only the apply
    // request goes out.
    if (look) bag.req12299(Look.CANCEL, look);
    bag.req12299(Look.APPLY, entry.id);
  };
  if (look) {
    const former = LocalConfig.getItemLInfo(look)?.name ?? '';
    const question = gettext('是否取消{0}幻化效果，并将{1}装备进行幻化？', [former, entry.name]);
    ask(DefConst.TUJIANXITONG_HUANHUA_REPLACE, question, gettext('替换幻化'), apply, price);
  } else {
    const question = gettext('是否消耗{0}个{1}进行幻化？', [price.needed, price.material?.name ?? '']);
    ask(DefConst.TUJIANXITONG_HUANHUA, question, gettext('确认幻化'), apply, price);
  }
}

function ask(kind: number, text: string, title: string, confirm: () => void, price?: ReturnType<typeof priceOf>): void {
  const buttons = [gettext('确定'), gettext('取消')] as const;
  // Cancelling passes no price, which leaves both cost values undefined.
  const cost = [price?.material?.displayid, price?.text] as const;
  moduleLoader().showTujianTip(kind, text, title, ...buttons, confirm, null, null, null, ...cost);
}
