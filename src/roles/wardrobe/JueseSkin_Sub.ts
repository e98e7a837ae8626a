/*
 * Lets the player look through a character's skins, buy or wear them and pick one for the main
 * screen. Starting the tab sends req12470, and its answer fills the strip through get12470. From
 * then on the strip reports each newly selected skin to updateSkinInfo, which draws the texts, the
 * buttons and the stage. The selection lives in the strip and ownership in the role service; both
 * are read afresh for each drawing or tap.
 */
import { LocalConfig } from '@/config/archive/LocalConfig';
import { Cmd } from '@/core/net/messages';
import { OtherUtil } from '@/core/OtherUtil';
import { PayUtil } from '@/core/pay/PayUtil';
import { GameService } from '@/core/services/GameService';
import { gettext } from '@/core/text/GetTextUtil';
import { view } from '@/engine/ui';
import { ask } from '@/ui/dialogs/ask';
import { SystemAlert } from '@/ui/dialogs/SystemAlert';
import type { ShownBy } from '@/ui/windows/createView';
import type { SkinState } from '../roleMessages';
import { CharacterPage } from '../window/CharacterPage';
import { SkinStage } from './SkinStage';
import { SkinStrip } from './SkinStrip';
import { isFree, isPaid, skinOffer } from './skinOffer';

const PAGE = view('juese', '8_shizhuang');
type Page = ShownBy<typeof PAGE>;

/**
 * An answer with state 0 moves the strip to the selected card; any other state leaves its scroll
 * position alone.
 */
const ALL_SKINS = 0;
/**
 * Sent in place of a skin id when the main skin is switched off.
 */
const NO_MAIN_SKIN = -1;

/** The skins tab: looks at, buys and wears the skins of a character. */
export class JueseSkin_Sub extends CharacterPage<Page> {
  /**
   * Both parts are built in initComp, which has to run before initEvent starts them.
   */
  private strip!: SkinStrip;
  private stage!: SkinStage;

  constructor() {
    super(PAGE);
  }

  override initEvent(): void {
    super.initEvent();
    const { m_n1: cityToggle, m_n5: buyButton, m_n19: wearButton } = this.view;
    const { role } = GameService;
    // The strip and the stage have listeners of their own, which must start and stop together with
    // the tab.
    for (const part of [this.strip, this.stage]) {
      part.initEvent();
      this.eL.atStop(() => part.stopEvent());
    }
    this.eL.addClick(cityToggle, this.toggleMainSkin);
    this.eL.addClick(buyButton, this.buy);
    this.eL.addClick(wearButton, this.wear);
    // The listeners go in before the request below, so that its answer finds them.
    this.eL.addServicCommand(Cmd.req12470, this.get12470, role);
    this.eL.addServicCommand(Cmd.req12471, this.drawButtons, role);
    role.req12470();
  }

  get12470(data: { state: number } | undefined): void {
    const skins = LocalConfig.mSkin.getRoleAllSkin(this.row.roleid).filter(({ pfID }) => pfID);
    if (!data || skins.length === 0) return;
    // Lowest `pfxingji` first, equal ones by id. The filter above made a new array, so the sorting
    // leaves the configuration's own list as it was.
    skins.sort((a, b) => a.pfxingji - b.pfxingji || a.id - b.id);
    this.strip.show(skins, Number(data.state) === ALL_SKINS);
    // Showing the strip does not report a selection, so the details are drawn from here. Side 0
    // means no slide, and a skin already on the stage is not loaded again.
    this.updateSkinInfo(0);
  }

  protected initComp(page: Page): void {
    this.dress(page.m_comtx, page.m_gpj1);
    this.stage = new SkinStage({
      background: page.m_n27,
      portrait: page.m_n11,
      foreground: page.m_n28,
      model: page.m_n20,
    });
    this.strip = new SkinStrip(
      page.m_n7,
      (file) => this.skin('jueseentry', file),
      (side) => this.updateSkinInfo(side),
    );
  }

  /** The state of the selected skin; one that the server does not list is not owned. */
  private get state(): SkinState {
    return GameService.role.roleSkinInfo[this.strip.selected?.pfID ?? 0] ?? { possess: 0, wear: 0 };
  }

  private updateSkinInfo(side: number): void {
    const skin = this.strip.selected;
    if (!skin) return;
    const { m_n3: description, m_n16: name } = this.view;
    description.text = skin.miaoshu ?? '';
    name.text = skin.pfname ?? '';
    this.drawButtons();
    this.stage.show(skin, side);
  }

  private drawButtons(): void {
    const skin = this.strip.selected;
    if (!skin) return;
    const { m_n1: cityToggle, m_n5: buyButton, m_n19: wearButton, m_n25: hintPlate, m_n26: hintText } = this.view;
    const [isOwned, isWorn] = [this.state.possess === 1, this.state.wear === 1];
    const now = GameService.getServerTime();
    const { buy, hint } = skinOffer(skin, { isOwned, now, hidesPay: OtherUtil.isHidePay() });
    buyButton.visible = buy !== null;
    buyButton.text = buy ?? '';
    hintPlate.visible = hintText.visible = Boolean(hint);
    hintText.text = hint ?? '';
    wearButton.visible = cityToggle.visible = isOwned;
    wearButton.text = isWorn ? gettext('已穿戴') : gettext('穿戴');
    wearButton.grayed = isWorn;
    // Compared as numbers, so an id held as text still matches.
    cityToggle.selected = Number(skin.pfID) === GameService.role.mainSkinId;
  }

  /** The tap has flipped the toggle already. */
  private toggleMainSkin(): void {
    const { m_n1: toggle } = this.view;
    const { role } = GameService;
    // Read before the question is asked, so the answer concerns this skin even if the selection
    // has changed by then.
    const id = Number(this.strip.selected?.pfID);
    // The player has just switched it off; only the skin that is the main one has anything to
    // clear.
    if (!toggle.selected) {
      if (id === role.mainSkinId) role.req12471(NO_MAIN_SKIN);
      return;
    }
    // Taken back while the question is open, so that declining leaves the toggle off.
    toggle.selected = false;
    const confirm = () => {
      role.req12471(id);
      toggle.selected = true;
    };
    const question = gettext('设置看板娘后,主界面的立绘将显示为当前选中的角色,请确认是否继续？');
    ask({ dialog: 'PortalTip', text: question, onYes: confirm });
  }

  private buy(): void {
    const skin = this.strip.selected;
    if (!skin || this.state.possess === 1) return;
    // Paid and free kinds exclude each other, so one tap starts a payment or a free request, not
    // both. A paid skin without `payid` starts nothing.
    if (isPaid(skin) && skin.payid) PayUtil.callPay(skin.payid);
    if (isFree(skin)) GameService.role.req12473(skin.pfID);
  }

  private wear(): void {
    const skin = this.strip.selected;
    if (!skin || this.state.possess !== 1) return;
    // A worn skin gets a tip in place of a request; the button is greyed but its tap is still
    // handled here.
    if (this.state.wear === 1) SystemAlert.showTip(gettext('当前已穿戴!'));
    else GameService.role.req12472(skin.pfID);
  }
}
