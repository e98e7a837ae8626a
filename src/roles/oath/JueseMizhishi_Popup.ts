/*
 * Shows one oath step in detail: its level, text, bonus and cost, and the button that swears it.
 * The page passes a fresh `OathStep` to `setData` on every record and every selection, and `swear`
 * works from the last one kept. The step's level is compared with the character's to tell three
 * states apart: sworn, next in line, or locked behind an earlier oath. The button's request names
 * only the character, not the step.
 */
import { LocalConfig } from '@/config/archive/LocalConfig';
import type { OathRow } from '@/config/tables/roleRows';
import { GameService } from '@/core/services/GameService';
import { ColorConst } from '@/core/text/ColorConst';
import { gettext } from '@/core/text/GetTextUtil';
import { projUtils } from '@/core/util/projUtils';
import { ItemCells } from '@/core/widgets/ItemCells';
import { view } from '@/engine/ui';
import { SystemAlert } from '@/ui/dialogs/SystemAlert';
import { CostList } from '@/ui/widgets/CostList';
import type { ShownBy } from '@/ui/windows/createView';
import { ScreenPart } from '@/ui/windows/ScreenPart';
import { redPoints } from '../window/characterViews';

const PANEL = view('juese', '3_mingzhishi_tanchaung');
export const SWORN_RING_EFFECT = 7013;
export const OPEN_RING_EFFECT = 7020;
const LEVEL_COLOR = '#005e62';
/** Where an attribute's name ends in its template: before "increases" in Chinese, before "up" in English. */
const AFTER_NAME = /\u589e\u52a0|up X/;

export interface OathStep {
  js_id: number;
  oath: OathRow;
  /** The character's oath level. */
  ming: number;
  isOwned: boolean;
}

/** The attribute's name and the percent that an oath gives. */
function bonusOf({ shiyue }: OathRow): [name: string, percent: string] {
  // `shiyue` holds "attribute;value", with the value in hundredths of a percent: "5;200" gives
  // attribute 5 and "2".
  const [attribute = '', value] = String(shiyue).split(';');
  const template = LocalConfig.mStove.getAttrIdDataByid(attribute)?.name ?? '';
  // Keeps the text before the marker, so "Attack up X%" leaves "Attack ". A template without a
  // marker is used whole.
  return [template.split(AFTER_NAME)[0]!, String(Number(value) / 100)];
}

/** The details of the selected oath. Its page redraws it with every record. */
export class JueseMizhishi_Popup extends ScreenPart {
  private step: OathStep | null = null;
  private readonly cost: CostList;

  constructor(
    private readonly view: ShownBy<typeof PANEL>,
    private readonly picture: (file: string) => string,
  ) {
    super();
    this.cost = new CostList(view.m_list_cost);
    view.m_img_17.url = picture('img_17.png');
    view.m_yjhImage.url = picture('img12.png');
    view.m_n14.url = picture('img_21.png');
    view.m_n32.url = picture('shuxing.png');
  }

  override initEvent(): void {
    super.initEvent();
    const { m_btn_ok, m_n32: bonusSign, m_n30: bonus, m_n29: help, m_n31: note, m_t0 } = this.view;
    this.eL.addClick(m_btn_ok, this.swear);
    // The hint appears only while the bonus text is gray, which `setData` makes it for an oath not
    // yet sworn.
    this.eL.addClick(bonusSign, () => bonus.grayed && projUtils.showTip(gettext('激活誓约后生效!')));
    this.eL.addClick(help, () => {
      note.visible = !note.visible;
    });
    this.eL.atStop(() => m_t0.stop(true));
  }

  setData(step: OathStep): void {
    this.step = step;
    const { view } = this;
    const { m_n30: bonus, m_ming_icon: icon } = view;
    const { js_id, oath, ming, isOwned } = step;
    const level = Number(oath.level);
    const isSworn = ming >= level;
    // With `ming` at 2, level 2 is sworn, level 3 is next and can be sworn, and level 4 is locked.
    const isLocked = ming + 1 < level;
    view.visible = true;
    icon.url = this.picture(`${isSworn ? 'x' : 'y'}${level}.png`);
    // Both rings share the key "selEff", so whichever was drawn last is removed before the new one
    // starts.
    this.eL.removeEffect('selEff');
    if (isSworn) this.eL.loopEffect(icon, SWORN_RING_EFFECT, -8, -5, 'selEff', 1000, 18_000);
    else this.eL.loopEffect(icon, OPEN_RING_EFFECT, -10, -10, 'selEff', 1000, 18_000);
    view.m_txt_level.text = gettext('誓约·{0}级', ColorConst.addUBBColor(level, LEVEL_COLOR));
    view.m_txt_name.text = oath.name;
    view.m_txt_content.m_txt_content.text = oath.txt;
    bonus.text = isSworn
      ? gettext('已永久解锁：{0}+{1}%', bonusOf(oath))
      : gettext('激活后永久解锁：{0}+{1}%', bonusOf(oath));
    bonus.grayed = !isSworn;

    view.m_needGroup.visible = isOwned;
    this.cost.show(isSworn ? '' : oath.need);
    view.m_btn_ok.visible = !isSworn && !isLocked;
    view.m_suoImage.visible = view.m_txt_tip.visible = isLocked;
    // Names the step just before this one, not the next to swear: for level 4 it says 3, even when
    // `ming` is 1.
    view.m_txt_tip.text = gettext('请前往激活誓约·{0}星', level - 1);
    view.m_yjhImage.visible = view.m_txt_yjh.visible = isSworn;
    if (isSworn) view.m_t0.play();
    // The red point needs an owned character, so a preview never shows one here.
    ItemCells.addredPoint(view.m_btn_ok, isOwned && redPoints().checkOneRoleMingyunSkill(js_id));
  }

  /**
   * Checks the order again before sending, since the request carries no step. For any step but the
   * next one it names the oath one level below instead.
   */
  private swear(): void {
    if (!this.step) return;
    const { js_id, oath, ming } = this.step;
    if (ming + 1 === Number(oath.level)) GameService.role.req12334(js_id);
    else {
      const earlier = LocalConfig.mRole.getRoleMingByTypeLevel(oath.type, oath.level - 1);
      SystemAlert.showTip(gettext('需要先激活{0}', earlier?.name ?? ''));
    }
  }
}
