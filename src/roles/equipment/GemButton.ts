/*
 * Turns one tap into a gem plan for all worn equipment and, once the player confirms, into the
 * requests that carry it out. The decision itself is left to planGems; this class gathers the
 * input, asks the question that fits the plan, or shows a tip when there is nothing to do.
 */
import { LocalConfig } from '@/config/archive/LocalConfig';
import { DefConst } from '@/core/const/DefConst';
import { GameService } from '@/core/services/GameService';
import { gettext } from '@/core/text/GetTextUtil';
import type { UIObject } from '@/engine/ui';
import { SystemAlert } from '@/ui/dialogs';
import { ask } from '@/ui/dialogs/ask';
import { ScreenPart } from '@/ui/windows';
import { planGems } from './gemPlan';
import { BAG_PAGE, WORN_PAGE } from './possessions';

const COOL_DOWN = 2000;

/** Inlays or removes the gems of all worn equipment with one tap. */
export class GemButton extends ScreenPart {
  private isCooling = false;

  constructor(private readonly button: UIObject) {
    super();
  }

  override initEvent(): void {
    super.initEvent();
    // A cool-down left from an earlier showing must not block the button.
    this.isCooling = false;
    this.eL.addClick(this.button, this.judgeGem);
  }

  private judgeGem(): void {
    if (this.isCooling) return;
    // Taps within the next two seconds are ignored, whatever the plan turns out to be.
    this.isCooling = true;
    this.eL.after(COOL_DOWN, () => (this.isCooling = false));
    const { bag } = GameService;
    // The container is keyed by worn key, which the plan needs for order and slot rules, so it is
    // copied into each piece as a number. Empty places drop out.
    const worn = Object.entries(bag.getContainer(WORN_PAGE) ?? {}).flatMap(([key, piece]) =>
      piece ? { ...piece, index: Number(key) } : [],
    );
    const plan = planGems(worn, bag.records(BAG_PAGE), (entry) => LocalConfig.getItemLInfo(entry));
    if (plan.kind === 'none') SystemAlert.showTip(gettext('当前没有装备可以镶嵌或者卸下宝石！'));
    else if (plan.kind === 'remove') {
      const text = gettext('是否要[color=#17ec58]一键卸下[/color]全部宝石?');
      if (plan.list.length) ask({ kind: DefConst.GEM_AUTO_UNLOAD, text, onYes: () => bag.req12292(plan.list) });
    } else if (plan.lists.length) {
      const onYes = () => {
        // Each piece has its own list and gets its own request.
        for (const list of plan.lists) bag.req12291(list);
      };
      ask({ kind: DefConst.GEM_AUTO_INLAY, text: gettext('是否要[color=#17ec58]一键镶嵌[/color]全部宝石?'), onYes });
    } else SystemAlert.showTip(gettext('当前没有可镶嵌的宝石！'));
  }
}
