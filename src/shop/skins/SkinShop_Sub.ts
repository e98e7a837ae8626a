/*
 * Builds the shop page from the skins the role service knows about: the list is matched with the
 * config table and narrowed to what is on sale. The first drawing waits for the answer to the
 * request sent in initEvent, and the same handler serves the filter button. The offers and the
 * selected id are the shared state, and card taps and arrows lead to updateSkinInfo, which fills
 * the texts, the buy button and the animated stage. The panel parts must be set up before the
 * events are wired, since the wiring uses them.
 */
import { LocalConfig } from '@/config/archive/LocalConfig';
import type { SkinRow } from '@/config/tables/SkinConfig';
import { WebParamInfo } from '@/core/launch/WebParamInfo';
import { Cmd } from '@/core/net/messages';
import { PayUtil } from '@/core/pay/PayUtil';
import { GameService } from '@/core/services/GameService';
import { gettext } from '@/core/text/GetTextUtil';
import { view } from '@/engine/ui';
import { UrlManager } from '@/res/urls/UrlManager';
import { BoundList } from '@/ui/widgets/BoundList';
import type { ShownBy } from '@/ui/windows/createView';
import { HeldPictures } from '@/ui/windows/HeldPictures';
import { LazyPage } from '@/ui/windows/LazyPage';
import { PACK_SKINS } from '../packs/packRules';
import { stretchToSides } from '../wideScreen';
import { SkinStage } from './SkinStage';
import { CostType, isInShop, isPaid, timeLeftText } from './skinRules';

const PAGE = view('libaotoufang', 'lanmu1');
const CARD = view('libaotoufang', 'skinCard');
const SORT_ROW = view('libaotoufang', 'skinSortRow');
const CARDS_IN_VIEW = 8;
const ARROW_GAP = 5;

interface Offer {
  id: number;
  skin: SkinRow;
  isOwned: boolean;
}

interface SortEntry {
  title: string;
  arrow?: string;
}

/**
 * Five rows result: the plain default first, then each of the two titles twice, once with either
 * arrow picture. It is a function so that the texts are looked up when the page is wired, not when
 * the module loads.
 */
const sortEntries = (): SortEntry[] => [
  { title: gettext('默认排序') },
  ...[gettext('价格'), gettext('上架时间')].flatMap((title) => [
    { title, arrow: 'z1.png' },
    { title, arrow: 'z2.png' },
  ]),
];

const priceOf = ({ cstype, payid }: SkinRow): string =>
  isPaid(cstype) ? PayUtil.getGoodsMoney(payid) : gettext('免费');

/** The skins on sale, by ascending id. */
function offersOnSale(): Offer[] {
  // Integer-like keys of an object are enumerated in ascending order, which gives the order by id
  // without a sort. Ids without a config row, or outside their sale window, map to an empty array
  // and vanish in flatMap.
  return Object.entries(GameService.role.roleSkinInfo ?? {}).flatMap(([id, { possess }]) => {
    const skin = LocalConfig.mSkin.getSkinByPfid(id);
    return skin && isInShop(skin, GameService.getServerTime())
      ? { id: Number(id), skin, isOwned: Number(possess) === 1 }
      : [];
  });
}

/** The skin shop: a row of cards, and the selected skin in full. */
export class SkinShop_Sub extends LazyPage<ShownBy<typeof PAGE>, null> {
  /**
   * Pictures requested through picture() are held here until the page stops.
   */
  private readonly shownPictures = new HeldPictures();
  /** All that is on sale, whatever the filter. */
  private offers: Offer[] = [];
  /**
   * An id and not an offer, because filterPossess replaces the offer objects; the id still finds
   * its successor in the new array.
   */
  private select_id: number | null = null;
  private sortSelectIndex = 0;
  private cards!: BoundList<Offer, ShownBy<typeof CARD>>;
  private sortRows!: BoundList<SortEntry, ShownBy<typeof SORT_ROW>>;
  private stage!: SkinStage;

  constructor() {
    super(PAGE);
  }

  /**
   * Undefined before the first choice and also once the chosen skin is no longer on sale, so
   * callers need to handle both.
   */
  private get selected(): Offer | undefined {
    return this.offers.find(({ id }) => id === this.select_id);
  }

  override initEvent(): void {
    super.initEvent();
    const { eL } = this;
    const { m_n1: filter, m_n9: buy, m_n10: next, m_n11: previous, m_n24: sort, m_n23: sortBox } = this.view;
    eL.include(this.stage);
    eL.atStop(() => this.shownPictures.letGo());
    eL.addClick(filter, this.filterPossess);
    eL.addClick(buy, this.buy);
    eL.addClick(next, () => this.cardSwitch(1));
    eL.addClick(previous, () => this.cardSwitch(-1));
    eL.addClick(sort, () => (sortBox.visible = !sortBox.visible));
    // The listener is in place before req12470 goes out at the end of this method; its answer is
    // what first fills the cards.
    eL.addServicCommand(Cmd.req12470, this.filterPossess, GameService.role);
    this.sortRows.show(sortEntries());
    GameService.role.req12470();
  }

  protected initComp(panel: ShownBy<typeof PAGE>): void {
    const { m_n12: cards, m_n23: sortBox, m_n24: sort, m_n29: ornament, m_n2: caption } = panel;
    this.stage = new SkinStage({ background: panel.m_n30, portrait: panel.m_n15, figure: panel.m_com_role });
    this.cards = new BoundList(cards, CARD, this, { draw: this.renderListItem, tap: this.clickItemCard });
    this.sortRows = new BoundList(sortBox.m_list, SORT_ROW, this, {
      draw: this.renderComboListItem,
      tap: this.clickComboItem,
    });
    sort.m_title.text = gettext('默认排序');
    sortBox.visible = false;
    // The strip of light stays below the figure on a longer screen, too.
    stretchToSides(ornament);
    caption.text = WebParamInfo.VER_HaiWai ? gettext('常驻造型') : gettext('常驻皮肤');
  }

  /**
   * Callers pass a condition joined to a file name by &&, so a false condition or a missing name
   * gives an empty url, which also replaces the picture a reused row showed before.
   */
  private picture(file: string | false | undefined): string {
    return file ? this.shownPictures.hold(UrlManager.getMView_Skin(PACK_SKINS, file)) : '';
  }

  private filterPossess(): void {
    // The new offers must be stored first, because the selected getter on the next line searches
    // them. A selection that is still on sale survives; otherwise the first offer takes its place.
    const offers = (this.offers = offersOnSale());
    this.select_id = (this.selected ?? offers[0])?.id ?? null;
    if (offers.length === 0) return;
    const unowned = offers.filter(({ isOwned }) => !isOwned);
    // With the filter on, owned skins drop out, unless that would leave nothing: a player who owns
    // all offers still sees the full row.
    const shown = this.view.m_n1.selected && unowned.length > 0 ? unowned : offers;
    this.cards.show(shown);
    // Eight cards fit, so touch scrolling starts with the ninth.
    this.cards.list.scrollPane!.touchEffect = shown.length > CARDS_IN_VIEW;
    this.updateSkinInfo(this.select_id);
  }

  private updateSkinInfo(id: number | null): void {
    const offer = this.offers.find((one) => one.id === id);
    if (!offer) return;
    const { skin, isOwned } = offer;
    const {
      m_n4: plate,
      m_name,
      m_n5: character,
      m_n6: story,
      m_n9: buy,
      m_n7: timeLeft,
      m_n20: timeGround,
    } = this.view;
    this.select_id = id;
    // The lookup is by object identity, which works because the filtered row shares its objects
    // with offers. When the selected skin is owned and filtered out, the index is -1, and the next
    // arrow then leads to card 0.
    this.cards.list.selectedIndex = this.cards.items.indexOf(offer);
    plate.url = this.picture(Boolean(skin.sdmz) && `n${skin.sdmz}.png`);
    m_name.text = skin.pfname;
    character.text = skin.jsname;
    story.text = skin.miaoshu;
    buy.visible = true;
    // An owned skin keeps its button in place, but untouchable, with a picture and the owned mark
    // instead of a price.
    buy.touchable = !isOwned;
    buy.text = isOwned ? '' : priceOf(skin);
    buy.m_n3.url = this.picture(isOwned && 'hann_2.png');
    buy.m_owned.visible = isOwned;
    timeLeft.text = timeLeftText(skin.time, GameService.getServerTime());
    // The ground behind the text follows the text, so a skin without a running sale window shows
    // neither.
    timeLeft.visible = timeGround.visible = timeLeft.text !== '';
    this.stage.show(skin);
  }

  private buy(): void {
    const offer = this.selected;
    if (!offer) return;
    const { cstype, payid } = offer.skin;
    // A paid skin goes to the payment service if it has a pay id; a free one is requested from the
    // server by its own id. Other cost types do nothing here.
    if (isPaid(cstype) && payid) PayUtil.callPay(payid);
    else if (Number(cstype) === CostType.FREE) GameService.role.req12473(offer.id);
  }

  private cardSwitch(step: 1 | -1): void {
    const index = this.cards.list.selectedIndex + step;
    // The step counts within the cards shown, not within all offers. Past either end there is no
    // item and the selection stays.
    const offer = this.cards.items[index];
    if (!offer) return;
    this.updateSkinInfo(offer.id);
    this.cards.list.scrollToView(index, true);
  }

  private clickItemCard({ id }: Offer): void {
    // Tapping the current card again would only start the same drawing over.
    if (id !== this.select_id) this.updateSkinInfo(id);
  }

  /** The entry is a title only: it doesn't reorder the cards. */
  private clickComboItem({ title, arrow }: SortEntry, _row: unknown, index: number): void {
    const { m_n24: sort, m_n23: sortBox } = this.view;
    this.sortSelectIndex = index;
    sort.m_title.text = title;
    sort.m_z4.url = this.picture(arrow);
    sortBox.visible = false;
  }

  private renderListItem({ skin, isOwned }: Offer, card: ShownBy<typeof CARD>): void {
    const { m_k0, m_k1, m_x1: mark, m_n9: price, m_n10: owned } = card;
    m_k0.url = m_k1.url = this.picture(`k${skin.pfsdkm}.png`);
    mark.url = this.picture(Number(skin.cstype) === CostType.MARKED && 'x1.png');
    price.text = priceOf(skin);
    price.visible = !isOwned;
    owned.visible = isOwned;
  }

  private renderComboListItem({ title, arrow }: SortEntry, row: ShownBy<typeof SORT_ROW>, index: number): void {
    row.m_title.text = title;
    row.m_z.url = this.picture(arrow);
    // The arrow sits right behind the title, so the text has to be set before its width is read.
    row.m_z.x = row.m_title.x + row.m_title.textWidth + ARROW_GAP;
    row.m_z1.url = this.picture('z3.png');
    row.selected = index === this.sortSelectIndex;
  }
}
