/*
 * Turns a layout into rows of bonuses and shows them in a list whose rows have four shapes.
 * setData gathers the pieces and opens the first page; changePage picks how they are summed up and
 * fills the list again. For each row the provider names the view and draw fills it, both going by
 * the row's kind.
 */
import { gettext } from '@/core/text/GetTextUtil';
import { type UIComponent, view } from '@/engine/ui';
import { BoundList } from '@/ui/widgets/BoundList';
import { GameWindowE, type ShownBy } from '@/ui/windows';
import { HouseCom } from '../HouseCom';
import { HouseData } from '../HouseData';
import type { Furniture } from '../HouseRecords';
import type { Layout } from '../homeMessages';
import { type BonusRow, bonusesByKind, totalBonuses } from './bonuses';
import { homePicture } from './homePictures';

const VIEW = view('jiayuanxitong2', 'qtank_xiaog1');
const HEADING = view('jiayuanxitong2', 'bonusHeading');
const TRAIT = view('jiayuanxitong2', 'bonusTrait');
const LINE = view('jiayuanxitong2', 'bonusLine');
const PIECE = view('jiayuanxitong2', 'bonusPiece');
const VIEWS = { heading: 'bonusHeading', trait: 'bonusTrait', line: 'bonusLine', piece: 'bonusPiece' } as const;

/** All of it together, and piece by piece. */
const PAGES = [0, 1] as const;
/** Below the text of a row. */
const BOTTOM = 14;
const PIECE_HEIGHT = 130;

/** What the furniture of a layout gives: all of it together, or piece by piece. */
export class HouseWin_BuildBuff extends GameWindowE<ShownBy<typeof VIEW>> {
  private buildArr: readonly Furniture[] = [];
  private typeCur = 0;
  private readonly rows: BoundList<BonusRow, UIComponent>;

  constructor() {
    super(VIEW);
    const comp = this.viewComp();
    comp.m_paper.url = homePicture('dk1');
    comp.m_emptyPicture.url = homePicture('dk10');
    comp.m_emptyText.text = gettext('当前无建筑效果加成');
    this.rows = new BoundList<BonusRow, UIComponent>(comp.m_rows, LINE, this, { draw: this.draw });
    comp.m_rows.setProvider((index) => `ui://jiayuanxitong2/${VIEWS[this.rows.items[index]!.kind]}`);
  }

  override initEvent(): void {
    super.initEvent();
    const { eL, _viewComp: comp } = this;
    eL.addClick(comp.m_btn_close, this.onBtnClose);
    eL.addClick(comp.m_bg, this.onBtnClose);
    for (const page of PAGES) eL.addClick(comp.getChild(`tab${page}`)!, () => this.changePage(page));
  }

  setData(layout: Layout): void {
    // Ids that aren't in the bag drop out: of 4, 7 and 9 with 7 missing, two pieces remain.
    this.buildArr = Object.keys(layout).flatMap((id) => HouseData.I.getBulidingInBag(id) ?? []);
    this.changePage(0);
  }

  changePage(page = 0): void {
    this.typeCur = page;
    const { m_empty, m_rows } = this._viewComp;
    this._viewComp.getController('page')!.selectedIndex = page;
    m_empty.visible = !this.buildArr.length;
    const list = this.typeCur === 0 ? totalBonuses : bonusesByKind;
    // Without pieces the list is emptied and the picture for "nothing here" takes its place.
    this.rows.show(this.buildArr.length ? list(this.buildArr, HouseData.I.get12480_level()) : []);
    // Another page starts at its top, not where the last one was scrolled to.
    m_rows.scrollPane?.scrollTop();
  }

  private onBtnClose(): void {
    HouseCom.I.close_houseWin_BuildBuff();
  }

  private draw(bonus: BonusRow, row: UIComponent): void {
    if (bonus.kind === 'heading') (row as ShownBy<typeof HEADING>).m_title.text = bonus.title;
    else if (bonus.kind === 'trait') {
      const { m_element, m_text } = row as ShownBy<typeof TRAIT>;
      m_element.url = homePicture(`sx${bonus.element}`);
      m_text.text = bonus.text;
    } else if (bonus.kind === 'line') {
      const { m_name, m_text } = row as ShownBy<typeof LINE>;
      m_name.text = bonus.name;
      m_text.text = bonus.text;
      // The height is taken after the text is set, since it depends on it: a text at 20 that is 60
      // high makes a row of 94.
      row.height = m_text.y + m_text.height + BOTTOM;
    } else {
      const { m_icon, m_name, m_text } = row as ShownBy<typeof PIECE>;
      m_icon.url = bonus.row.getIconUrl_300();
      m_name.text = bonus.row.name;
      m_text.text = bonus.text;
      // A short text doesn't shrink the row: at 50 and 40 high it would need 104, so the row stays
      // at 130.
      row.height = Math.max(PIECE_HEIGHT, m_text.y + m_text.height + BOTTOM);
    }
  }
}
