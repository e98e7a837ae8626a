/*
 * Fills one treasure's card from `LingJianData` and keeps track of which treasure it shows.
 * `setData` looks up the treasure and its table row, draws them and shows the card; a failed
 * lookup hides it instead. The owner supplies the card, the picture lookup and, if wanted, a mask
 * that is shown and hidden along with the card.
 */
import { gettext } from '@/core/text/GetTextUtil';
import { type UIObject, view } from '@/engine/ui';
import { cacheCDN } from '@/res/loaders/cacheCDN';
import type { ShownBy } from '@/ui/windows/createView';
import { ScreenPart } from '@/ui/windows/ScreenPart';
import { LingJianData } from '../data/LingJianData';

const VIEW = view('lingjian', 'treasureCard');
const NONE = -1;
/**
 * A function, so the words are looked up at each use and not once when the module loads.
 */
const QUALITIES = () => [gettext('普通'), gettext('优秀'), gettext('稀有'), gettext('史诗'), gettext('传说')];

/** The card of one treasure, inside a window. */
export class ReplaceItemDetail extends ScreenPart {
  /**
   * -1 whenever the card is hidden, so owners can compare it with a key without asking about
   * visibility first.
   */
  private _cur_view_id = NONE;

  constructor(
    private readonly card: ShownBy<typeof VIEW>,
    private readonly picture: (file: string) => string,
    private readonly mask: UIObject | null = null,
  ) {
    super();
    this.evt_hide_tips();
  }

  override initEvent(): void {
    super.initEvent();
    this.eL.addClick(this.card.m_tcbg, this.evt_hide_tips);
    if (this.mask) this.eL.addClick(this.mask, this.evt_hide_tips);
  }

  /** 0 or -1 hides it. */
  setData(id: number): void {
    if (id <= 0) {
      this.evt_hide_tips();
      return;
    }
    const data = LingJianData.I;
    const treasure = data._12777_ljzc_baoqi_byID(id);
    const row = treasure && data.xls_hd_ljzc_baoqi_parse(treasure.id);
    // Both the treasure and its table row are needed. The log names the table id if the row is
    // missing, and the key if the treasure itself is.
    if (!row) {
      console.error(treasure ? '缺少表格资料 : ' : '缺少资料 : ', treasure?.id ?? id);
      this.evt_hide_tips();
      return;
    }
    const { card } = this;
    const isOpen = Number(treasure.open) === 1;
    const unknown = gettext('未知');
    card.m_tcbg.url = this.picture(`kv${isOpen ? treasure.quality : 1}`);
    // `open` serves as the index into the row's texts and pictures: 0 for the unappraised look, 1
    // for the appraised one.
    card.m_icon.url = cacheCDN.icon_Group_110_mark(row.icon[treasure.open] ?? '');
    card.m_name.text = row.name[treasure.open] ?? '';
    // Qualities count from 1 and the array from 0, so quality 3 reads index 2, 稀有. A quality
    // outside the array leaves the text empty.
    card.m_quality.text = isOpen ? (QUALITIES()[treasure.quality - 1] ?? '') : unknown;
    card.m_count.text = isOpen ? `${treasure.damage}%` : unknown;
    card.m_des1.text = row.text1[treasure.open] ?? '';
    card.m_des2.text = isOpen ? data.xls_hd_ljzc_baoqi_des2(treasure.id, treasure.quality) : (row.text2[0] ?? '');
    this._cur_view_id = id;
    this.evt_show_tips();
  }

  evt_show_tips(): void {
    this.card.visible = true;
    if (this.mask) this.mask.visible = true;
  }

  evt_hide_tips(): void {
    this.card.visible = false;
    if (this.mask) this.mask.visible = false;
    this._cur_view_id = NONE;
  }

  is_show_tips(): boolean {
    return this.card.visible;
  }

  cur_view_id(): number {
    return this._cur_view_id;
  }
}
