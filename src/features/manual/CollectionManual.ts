/*
 * Drives the collection window, in which the player picks a category, looks through its items and
 * puts an item's look on or takes it off. A tap on an open category just sends a request;
 * `get12297` takes the answer, rebuilds `entries`, chooses `current` and calls `updateData`, which
 * redraws the cells, the count and the detail. Answer 1401 reorders the entries by the applied
 * look. `entries`, `current` and `shownAt` describe what is shown and `wanted` what was asked for,
 * so they may differ until the answer arrives.
 */
import { toParts } from '@/config/archive/cells';
import { LocalConfig } from '@/config/archive/LocalConfig';
import type { CollectionRow } from '@/config/tables/CollectionConfig';
import { type AnswerOf, Cmd } from '@/core/net/messages';
import { openModule } from '@/core/openModule';
import { GameService } from '@/core/services/GameService';
import { gettext } from '@/core/text/GetTextUtil';
import { type UIComponent, view } from '@/engine/ui';
import { UrlManager } from '@/res/urls/UrlManager';
import { SystemAlert } from '@/ui/dialogs/SystemAlert';
import { BoundList } from '@/ui/widgets';
import { NewUIWin, type ShownBy } from '@/ui/windows';
import { detailTexts, type Entry, entriesOf, hasLook, inOrder } from './entries';
import { appliedLook, priceOf, transform } from './transform';

const VIEW = view('tujian', 'tujian');
const CATEGORY = view('tujian', 'category');
const CELL = view('tujian', 'entry');
const FIRST_CATEGORY = 1;
/**
 * As a tint, white leaves the picture's colours alone, and near-black reduces it to its outline.
 */
const TINT = { own: 0xffffff, silhouette: 0x000001 };

/**
 * An effect that sits on one cell at a time. `removeEffect` finds it by `key`, so the markers need
 * different keys.
 */
interface Marker {
  key: string;
  id: number;
  at: readonly [x: number, y: number];
  cycle?: number;
  scale?: number;
}
const CURRENT: Marker = { key: 'CMWXZ', id: 7142, at: [-55, -55], cycle: 1000, scale: 17_000 };
const APPLIED: Marker = { key: 'CMWHH', id: 7146, at: [-40, -60] };

/** The collection: which items the player has found, and whose look the weapon has. */
export class CollectionManual extends NewUIWin<ShownBy<typeof VIEW>> {
  /**
   * In display order. `current` is one of these objects, or undefined when there are none.
   */
  private entries: Entry[] = [];
  private current: Entry | undefined;
  /** The category that was asked for last. After a lost connection the first one is asked for as well. */
  private wanted = FIRST_CATEGORY;
  /** The list position of the shown category. */
  private shownAt = 0;
  /** The cell that carries each marker. */
  private readonly marked = new Map<Marker, UIComponent>();
  private readonly categories = new BoundList(this._viewComp.m_n23, CATEGORY, this, {
    draw: this.rendererItem,
    tap: this.clickListLeft,
  });
  private readonly cells = new BoundList(this._viewComp.m_n20, CELL, this, {
    draw: this.rendererItem1,
    tap: this.clickListRight,
  });

  constructor() {
    super(VIEW);
    const { m_n25: background, m_n37: frame, m_n31: page, m_img_z: spine } = this._viewComp;
    this.packageName = 'tujian';
    background.url = this.getUIPng('bq_2');
    frame.url = this.getUIPng('bb_17');
    page.url = this.getUIPng('bb_13');
    spine.url = this.loadUIPng('common', 'img_z');
    this.cells.list.setVirtual();
  }

  override initEvent(): void {
    super.initEvent();
    const { m_n5: giftButton, m_n28: transformButton, m_n1: closeButton } = this._viewComp;
    this.eL.addClick(giftButton, () => SystemAlert.showTip(gettext('专属武器、专属皮肤等大量重磅奖励实装中……')));
    this.eL.addClick(transformButton, () => this.current && transform(this.current));
    this.eL.addClick(closeButton, () => {
      this.closeWindow();
      openModule('fukongcheng', 0);
    });
    this.eL.addServicCommand(Cmd.req12297, this.get12297, GameService.bag);
    this.eL.addServicCommand(Cmd[1401], this.get1401, GameService.myDetail);
    // Each start begins with the first category again, whatever was asked for before.
    this.wanted = FIRST_CATEGORY;
    GameService.bag.req12297(FIRST_CATEGORY);
  }

  private get12297({ type = FIRST_CATEGORY, list }: AnswerOf<12297>): void {
    // After quick taps on categories 2 and 3, `wanted` is 3 and the answer for 2 is dropped.
    if (Number(type) !== this.wanted) return;
    // With the keys 1 to 5, `rows` gets the entries 1 to 4: `slice(1)` takes one off the count,
    // not the first entry. Missing numbers are skipped.
    const table = LocalConfig.mCollection.getTujianData() ?? {};
    // The last entry of the table is no category.
    const rows = Object.keys(table)
      .slice(1)
      .flatMap((_, i) => table[i + 1] ?? []);
    // A category outside `rows` is still taken from the table but has no place in the list, so
    // `shownAt` becomes -1. An unknown one yields no items.
    const category = rows.find(({ id }) => Number(id) === Number(type)) ?? table[type];
    this.entries = inOrder(
      entriesOf(category ? LocalConfig.getItemArrayByTujian(category.id) : [], list),
      appliedLook(),
    );
    // Keeps the selected item by its id when the same category arrives again; if the id isn't
    // among the new entries, the first one takes over.
    this.current = this.entries.find(({ id }) => id === this.current?.id) ?? this.entries[0];
    this.shownAt = category ? rows.indexOf(category) : -1;
    this.categories.show(rows);
    this.categories.list.selectedIndex = this.shownAt;
    this.updateData();
    if (this.current) this.cells.list.scrollToView(this.entries.indexOf(this.current));
    else SystemAlert.showTip(gettext('data为空！'));
  }

  private get1401(): void {
    // `current` isn't looked up again here, so `inOrder` has to return the same entry objects for
    // the selection to hold.
    this.entries = inOrder(this.entries, appliedLook());
    this.updateData();
  }

  private rendererItem({ png, name, open }: CollectionRow, row: ShownBy<typeof CATEGORY>): void {
    // The parts 1 and 0 give a visible but grey row, and a first part of 0 hides it. A missing
    // second part counts as unlocked. Hidden rows stay in the list, so positions still match
    // `shownAt`.
    const [shown, unlocked] = toParts(open).map(Number);
    row.m_n2.url = png ? this.getUIPng(png) : '';
    row.m_n2.grayed = unlocked === 0;
    row.m_n3.text = name ?? '';
    row.visible = shown !== 0;
    row.cacheAsBitmap = true;
  }

  private clickListLeft({ id, open, txt }: CollectionRow): void {
    // Restores the selection, which moves only with the answer.
    this.categories.list.selectedIndex = this.shownAt;
    if (Number(toParts(open)[1]) === 0) SystemAlert.showTip(txt);
    else this.setData(Number(id));
  }

  /** Asks for a category, which shows with the answer. */
  setData(category: number): void {
    // Set before sending, since `get12297` drops an answer for another category.
    this.wanted = category;
    GameService.bag.req12297(category);
  }

  private rendererItem1(entry: Entry, cell: ShownBy<typeof CELL>): void {
    const { jihuo, quality, icon: iconId, jieshu } = entry;
    const { m_pz: frame, m_icon: icon } = cell.m_n0;
    const isApplied = entry.id === appliedLook();
    // A found item of quality 4 gets `pz_4`; one that isn't found, or has quality 0, gets `pz_1`.
    frame.url = this.loadUIPng('common', `pz_${jihuo && quality > 0 ? quality : 1}`);
    icon.url = jihuo ? this.loadMiddleIcon(iconId) : this.loadSmallIcon(iconId);
    icon.color = jihuo ? TINT.own : TINT.silhouette;
    cell.m_n0.cacheAsBitmap = true;
    cell.m_n4.visible = cell.m_n7.visible = jihuo === 1 && isApplied;
    cell.m_n5.text = `LV.${jihuo ? jieshu : '??'}`;
    this.mark(cell, APPLIED, isApplied);
    this.mark(cell, CURRENT, entry === this.current);
  }

  /** Cells are reused, so a marker leaves its cell when that is drawn for another item. */
  private mark(cell: UIComponent, marker: Marker, isOn: boolean): void {
    const isHere = this.marked.get(marker) === cell;
    // Keeps a running effect from being restarted, and leaves a marker on another cell alone when
    // this cell isn't to have it.
    if (isOn === isHere) return;
    // If the new cell is drawn before the old one, this takes the marker off the old cell, which
    // then has nothing left to remove.
    this.unmark(marker);
    if (!isOn) return;
    this.marked.set(marker, cell);
    this.eL.loopEffect(cell, marker.id, ...marker.at, marker.key, marker.cycle, marker.scale);
  }

  private unmark(marker: Marker): void {
    this.eL.removeEffect(marker.key);
    this.marked.delete(marker);
  }

  private clickListRight(entry: Entry): void {
    this.current = entry;
    this.updateData();
  }

  private updateData(): void {
    const { entries, current } = this;
    const activated = entries.filter(({ jihuo }) => jihuo).length;
    this.cells.show(entries);
    this._viewComp.m_n22.text = gettext('图鉴数量{0}/{1}', [activated, entries.length]);
    this._viewComp.m_detail.visible = current !== undefined;
    if (!current) return;
    this.drawDetail(current);
    this.drawTransform(current);
    // A changed look is a new subject, so that a second quick tap doesn't take it off again: its cost isn't returned.
    this._viewComp.m_n28.subject = appliedLook();
  }

  private drawDetail(entry: Entry): void {
    const { m_n7: name, m_n8: picture, m_n18: level, m_n26: source, m_n10: skillName } = this._viewComp;
    const { m_n49: description, m_n50: skill } = this._viewComp;
    const texts = detailTexts(entry);
    name.text = texts.name;
    level.text = texts.level;
    source.text = entry.des3 ?? '';
    description.m_n49.text = texts.description;
    skillName.text = texts.skillName;
    skill.m_n50.text = texts.skill;
    picture.color = entry.jihuo ? TINT.own : TINT.silhouette;
    if (!entry.icon2) picture.url = '';
    else if (entry.jihuo) picture.url = this.addUrl(UrlManager.getItemIconUrl(entry.icon2));
    else picture.url = this.loadMiddleIcon(entry.icon2);
  }

  private drawTransform(entry: Entry): void {
    const {
      m_n16: ribbon,
      m_n53: ribbonText,
      m_n28: button,
      m_n45: caption,
      m_n48: icon,
      m_n47: count,
    } = this._viewComp;
    const isApplied = entry.id === appliedLook();
    ribbon.visible = ribbonText.visible = isApplied;
    button.visible = caption.visible = hasLook(entry);
    // The price shows just for a look that can be put on. An applied look has the ribbon and the
    // caption for taking it off instead, and an item without a look has neither button nor price.
    icon.visible = count.visible = hasLook(entry) && !isApplied;
    caption.text = isApplied ? gettext('取消幻化') : gettext('幻化');
    if (!icon.visible) return;
    const { material, text } = priceOf(entry);
    icon.url = material ? this.loadSmallIcon(material.displayid) : '';
    count.text = text;
  }
}
