/*
 * Shows a festival's featured character beside the gifts it drops, with a button to the shop. The
 * abstract class fills the page from one table row and leaves two things to its subclasses: how
 * the figure is drawn and which shop opens. The spring version always shows one fixed model, while
 * the other picks its portrait by the row's skin. Whatever a page creates in initComp it keeps in
 * a field, and destroy gives it back before the base class cleans up.
 */
import { BgActivityData } from '@/activities/shared/BgActivityData';
import type { PortraitRow } from '@/activities/shared/backendRows';
import { toParts } from '@/config/archive/cells';
import { LocalConfig } from '@/config/archive/LocalConfig';
import { use } from '@/core/registry';
import type { UIButton, UIComponent, UIHolder, UIList, UILoader, UIText } from '@/engine/ui';
import { view } from '@/engine/ui/view';
import type { cacheCDN } from '@/res/loaders/cacheCDN';
import { CommonNewItemList } from '@/ui/widgets/CommonNewItemList';
import { LihuiItem } from '@/ui/widgets/LihuiItem';
import { ModelHolder } from '@/ui/widgets/ModelHolder';
import type { ViewSource } from '@/ui/windows/createView';
import { BoxPanel } from './BoxPanel';

/** See `portraitPage` in `content/ui/kit/activities/festivalPortrait`. */
type PortraitView = UIComponent & {
  m_stage: UILoader;
  m_board: UILoader;
  m_ribbon: UILoader;
  m_stall: UILoader;
  m_caption: UIText;
  m_gifts: UIList;
  m_figure: UIHolder;
  m_btn_shop: UIButton;
};

/** The featured character of a festival, and what the festival drops. */
abstract class PortraitPanel extends BoxPanel<PortraitView> {
  private gifts: CommonNewItemList | null = null;

  /**
   * The row comes as a function, so the table is read when the page is filled, not when the panel
   * is made. Since rowOf and the null fields are set only after super returns, initComp must not
   * run from a base constructor.
   */
  constructor(
    look: ViewSource<PortraitView>,
    private readonly rowOf: () => PortraitRow | undefined,
    art: cacheCDN,
  ) {
    super(look, art);
  }

  protected override initComp(page: PortraitView): void {
    page.m_stage.url = this.art.markUrl('m1.png');
    page.m_board.url = this.art.markUrl('m2.png');
    page.m_ribbon.url = this.art.markUrl('m3.png');
    page.m_stall.url = this.art.markUrl('m4.png');
    const row = this.rowOf();
    page.m_caption.text = row?.text ?? '';
    this.gifts = new CommonNewItemList(page.m_gifts);
    // The gifts are split at '|', so a cell 'a|b' is handed on as two entries.
    this.gifts.setArray(toParts(row?.gifts, '|'));
    this.showFigure(page.m_figure, row);
  }

  override initEvent(): void {
    super.initEvent();
    this.eL.addClick(this.view.m_btn_shop, this.openShop);
  }

  /**
   * The optional call lets this run on a page that was never filled, and clearing the field keeps
   * a second call from destroying the list twice.
   */
  override destroy(): void {
    this.gifts?.destroy();
    this.gifts = null;
    super.destroy();
  }

  /**
   * Called as the last step of initComp. The row is undefined when the table has none, and
   * implementations have to cope with that.
   */
  protected abstract showFigure(place: UIHolder, row: PortraitRow | undefined): void;
  protected abstract openShop(): void;
}

const PAGE = 1;
/**
 * The style names the model; the rest is passed on whole as its position and scale.
 */
const SPRING_FIGURE = { style: '40126', x: 260, y: 540, scale: 3.2 };
const PORTRAIT = { x: 270, y: 548, scale: 0.42 };

export class ChunJieBoxRuiXue_Sub extends PortraitPanel {
  private figure: ModelHolder | null = null;

  constructor(art: cacheCDN) {
    super(view('chunjiehuodong', 'lanmu10'), () => use('ChunJieBoxData').I.get_ht_cjhd_diaoluo01_ById(PAGE), art);
  }

  override destroy(): void {
    this.figure?.release();
    this.figure = null;
    super.destroy();
  }

  /**
   * Leaves out the row parameter, since the figure is the same whatever the table says.
   */
  protected override showFigure(place: UIHolder): void {
    const { style, ...where } = SPRING_FIGURE;
    this.figure = new ModelHolder(place);
    this.figure.show(style, where);
  }

  protected override openShop(): void {
    use('ChunJieCom').I.show_chunJieBoxShop_BGA();
  }
}

export class HuoDongBoxRuiXue_Sub_BGA extends PortraitPanel {
  private figure: LihuiItem | null = null;

  constructor(art: cacheCDN) {
    super(view('yuandanhuodong', 'lanmu10'), () => BgActivityData.I.get_ht_ydht_rxcl_ById(PAGE), art);
  }

  override destroy(): void {
    this.figure?.recly();
    this.figure = null;
    super.destroy();
  }

  protected override showFigure(place: UIHolder, row: PortraitRow | undefined): void {
    const skin = LocalConfig.mSkin.getSkinByPfid(row?.skinId);
    // Without a skin the field stays null and the place stays empty; the caption, gifts and shop
    // button don't depend on it.
    if (!skin) return;
    this.figure = new LihuiItem(place);
    this.figure.preload(skin.lihui, skin.lgnum, PORTRAIT.x, PORTRAIT.y, PORTRAIT.scale);
  }

  protected override openShop(): void {
    use('BgActivityCom').I.show_huoDongBoxShop_BGA();
  }
}
