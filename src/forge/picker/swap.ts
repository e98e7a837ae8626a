import { BasicRule } from '@/config/rules/BasicRule';
import { slotOfKey } from '@/config/rules/equipment';
import { planGems } from '@/config/rules/gems';
import { DefConst } from '@/core/const/DefConst';
import { use } from '@/core/registry';
import { GameService } from '@/core/services/GameService';
import { gettext } from '@/core/text/GetTextUtil';
import { ask } from '@/ui/dialogs/ask';
import { ReplaceEquipment_mowang } from './ReplaceEquipment_mowang';
import { Kind, type Piece, type Target, wornAt } from './target';

interface Outcomes {
  /** The requests are out and nothing remains to be shown. */
  done(): void;
  /** The gems are on their way to the chosen piece. */
  transferring(): void;
}

/** Puts a piece into the target's slot, and asks first whether the gems of the piece that is there shall move along. */
export function swapInto({ kind, key }: Target, chosen: Piece, { done, transferring }: Outcomes): void {
  const { bag } = GameService;
  const transfer = use('GemTransfer').I;
  if (transfer.isRunning) return;
  // The records may have changed while the tip was open.
  const incoming = bag.getEquipByUid(chosen.id) ?? chosen;
  const worn = wornAt(key);
  if (incoming.page === BasicRule.equip_bag_wear) {
    ReplaceEquipment_mowang.I.reqReplace(incoming.index!, key, incoming, worn);
    done();
    return;
  }
  const equip = () => bag.reqUse(incoming.id, 1, incoming.page, 0, 1, slotOfKey(key));
  const withoutGems = () => {
    equip();
    done();
  };
  const plan = worn && kind === Kind.WORN && BasicRule.INDEX_WEAR_NORMAL(key) && planGems(worn, incoming);
  if (!plan) {
    withoutGems();
    return;
  }
  const withGems = () => {
    if (transfer.start({ worn, incoming, plan, equip })) transferring();
  };
  const text = gettext('本次替换将会把当前镶嵌宝石继承到新装备!');
  ask({ kind: DefConst.EQUIP_REPLACE_GEM, text, onYes: withGems, onNo: withoutGems });
}
