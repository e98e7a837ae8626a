/*
 * Turns chosen experience items into requests and plays what each answer has brought. The picker
 * holds the item and the amount, and `confirm` sends them with 1917. The new record comes back
 * through 1913, where `get1913` compares it with the kept one to choose between the level-up
 * effect and the floating gain. A reset comes back the same way, but closes both this pop-up and
 * the reset pop-up that it opened.
 */
import { LocalConfig } from '@/config/archive/LocalConfig';
import { Cmd } from '@/core/net/messages';
import { use } from '@/core/registry';
import { GameService } from '@/core/services/GameService';
import { awaits } from '@/core/services/requests';
import { gettext } from '@/core/text/GetTextUtil';
import { view } from '@/engine/ui';
import { FeedPicker } from '@/ui/growth/FeedPicker';
import { TOP_LEVEL } from '@/ui/growth/feedingRules';
import { tipBase_blurMsg } from '@/ui/widgets/tipBase_blurMsg';
import { playUISound } from '@/ui/widgets/uiSound';
import type { ShownBy } from '@/ui/windows/createView';
import type { PetRecord } from '../petMessages';
import { PetModel } from '../window/PetModel';
import { PetPopUp } from '../window/PetPopUp';
import { curveOf, kindOf } from '../window/petRules';
import { PACKAGE, playSound } from '../window/petViews';
import { PetReset } from './PetReset';

const VIEW = view(PACKAGE, 'tanchuang22');
const LEVEL_UP_EFFECT = 7035;

/**
 * `reset` tells a pet that was taken back from one that was never raised: both can stand at level
 * 1 with no experience.
 */
const isJustReset = ({ reset, level, exp }: PetRecord): boolean => reset > 0 && level === 1 && exp === 0;

/** Feeds a pet experience items. */
export class PetLevel extends PetPopUp<ShownBy<typeof VIEW>> {
  private _currInfo: PetRecord | null = null;
  private resetPopUp: PetReset | null = null;
  /**
   * Field initialisers run right after `super(VIEW)` returns, so `_viewComp` is there when the
   * model and the picker take it.
   */
  private readonly model = new PetModel(this._viewComp.m_n50, { boss: 1, other: 1.3 });
  private readonly picker = new FeedPicker(this._viewComp, this._viewComp, {
    items: LocalConfig.mPet.getPetExpArr(),
    effectKey: 'pet_select_eff',
    atTop: gettext('召唤兽已达最大等级'),
    atCap: gettext('召唤兽已达最大等级，请提升玩家等级解锁上限'),
    overshoot: 0,
  });

  constructor() {
    super(VIEW);
    const { m_mengban: mask, m_n0: backdrop, m_frame: frame, m_btn_close: cancel } = this._viewComp;
    mask.url = this.picture('mengban');
    this.closeBy(mask, backdrop, frame.m_btn_close, cancel);
  }

  setData(pet: PetRecord): void {
    this._currInfo = pet;
    // The choice goes back to the first item only here; `get1913` calls `updateInfo` alone and so
    // leaves it as it is between feedings.
    this.picker.selectFirst();
    this.updateInfo(pet);
    playUISound('POPUP_WIN_EFFECT');
  }

  override initEvent(): void {
    super.initEvent();
    const { m_btn_ok: confirm, m_n51: reset } = this._viewComp;
    this.eL.addClick(confirm, this.confirm);
    this.eL.addClick(reset, this.openReset);
    this.eL.addServicCommand(Cmd[1913], this.get1913, GameService.pet);
    this.eL.include(this.picker);
    this.eL.atStop(() => tipBase_blurMsg.I.viewMain());
    this.showBlur(true);
  }

  get1913(pet: PetRecord): void {
    const former = this._currInfo;
    if (former?.uid !== pet.uid) return;
    // Has to come before the comparison: a pet reset from level 5 with 300 experience would
    // otherwise be shown a gain of '+-300'.
    if (isJustReset(pet)) {
      this.resetPopUp?.close();
      this.close();
      GameService.pet.req1910();
      return;
    }
    this._currInfo = pet;
    const { m_n46: gain, m_t1: floatGain, m_t2: floatLevel, m_n50: anchor } = this._viewComp;
    if (pet.level > former.level) {
      this.model.celebrate();
      floatLevel.play();
      use('EffectManager').playOneUIEffect(anchor, LEVEL_UP_EFFECT, anchor.width / 2, anchor.height, 1000, 15_000);
      playSound('PET_LEVEL_UP_EFFECT');
    } else {
      // `exp` starts again at each level, so the difference is the gain only while the level stays
      // the same.
      gain.text = `+${pet.exp - former.exp}`;
      floatGain.play();
    }
    this.updateInfo(pet);
  }

  override destroy(): void {
    this.resetPopUp?.destroy();
    this.model.release();
    super.destroy();
  }

  private updateInfo(pet: PetRecord): void {
    const kind = kindOf(pet);
    if (!kind) return;
    const { m_n3: name, m_n4: levelText, m_n25: shareText, m_portrait: portrait } = this._viewComp;
    const { level, exp } = pet;
    portrait.url = this.picture(`icon_${kind.id}`);
    name.text = kind.name;
    levelText.text = gettext('等级:{0}', level);
    // `add_per` counts hundredths of a percent: 250 at level 4 reads 2.5% for each level and 10%
    // so far.
    shareText.text = gettext('每提升一级获得主人{0}%的基础属性、进阶属性、元素属性（当前已获得{1}%）', [
      kind.add_per / 100,
      (level * kind.add_per) / 100,
    ]);
    const cap = Math.min(TOP_LEVEL, GameService.myDetail.myDetail.level);
    this.picker.show({ level, exp, cap, curve: curveOf(kind) });
    this.model.show(kind);
  }

  private confirm(): void {
    // A second tap before the answer would send the order again.
    if (awaits(Cmd.req1917)) return;
    const order = this.picker.order();
    if (order && this._currInfo) GameService.pet.req1917(this._currInfo.uid, order.entry, order.num);
  }

  private openReset(): void {
    // Made once and kept until `destroy`; each opening gets the current pet.
    this.resetPopUp ??= new PetReset();
    this.resetPopUp.setData(this._currInfo);
    this.resetPopUp.open();
  }
}
