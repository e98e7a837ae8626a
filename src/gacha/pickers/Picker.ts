import { Ev } from '@/engine/events';
import { view } from '@/engine/ui';
import { BoundList } from '@/ui/widgets/BoundList';
import { elementTitles } from '@/ui/widgets/RosterFilter';
import type { ShownBy, ViewSource } from '@/ui/windows/createView';
import { PopUpWin } from '@/ui/windows/PopUpWin';
import { lineUpSkin, skin } from '../lookups';

type PickerView = ShownBy<ReturnType<typeof view<'chouka', 'js_xq_ty'>>>;

export interface Candidate {
  /** What the choice sends. */
  id: number;
  name: string;
  element: number;
  head: string;
  /** Opens its details. */
  look(): void;
}

export interface PickerOptions {
  layout: ViewSource<PickerView>;
  background: string;
  /** The candidates and the standing choice (0 for none); null before the pool's record has come. */
  read(): { candidates: Candidate[]; current: number } | null;
  /** Without a standing choice the first cell is selected. */
  selectsFirst: boolean;
  /** `selected` is 0 when nothing is; `done` hides the picker. */
  confirm(selected: number, done: () => void): void;
}

const CELL = view('chouka', 'candidate');
const ALL_ELEMENTS = 0;

/** Lists the characters or pets that a pool can be bound to, with an element filter. */
export class Picker extends PopUpWin<PickerView> {
  private readonly cells: BoundList<Candidate, ShownBy<typeof CELL>>;
  private _petArr: Candidate[] = [];
  private currAssignId = 0;
  private _selectId = 0;

  constructor(private readonly options: PickerOptions) {
    super(options.layout);
    const { m_bg, m_filter, m_list, m_mask, m_btn_close } = this._viewComp;
    const titles = elementTitles();
    m_bg.url = skin(options.background);
    m_filter.icons = titles.map((_, element) => lineUpSkin(`x_${element}`));
    m_filter.items = titles;
    this.cells = new BoundList(m_list, CELL, this, {
      draw: this.rendererItem,
      tap: this.selectItem,
      taps: { m_btn_look: (candidate) => candidate.look() },
    });
    this.closeBy(m_mask, m_btn_close);
  }

  setData(): void {
    const offer = this.options.read();
    if (!offer) return;
    this._petArr = offer.candidates;
    this.currAssignId = this._selectId = offer.current;
    this._viewComp.m_filter.selectedIndex = ALL_ELEMENTS;
    this.screenPet();
  }

  override initEvent(): void {
    super.initEvent();
    this.eL.addEvent(this._viewComp.m_filter, Ev.CHANGE, this.screenPet);
    this.eL.addClick(this._viewComp.m_btn_ok, () => this.options.confirm(this._selectId, () => this.close()));
  }

  override hide(): void {
    this.stopEvent();
    super.hide();
  }

  /** Selects the standing choice or the first cell again. What was tapped survives only where neither is shown. */
  private screenPet(): void {
    const wanted = this._viewComp.m_filter.selectedIndex;
    const shown = this._petArr.filter(({ element }) => wanted === ALL_ELEMENTS || element === wanted);
    const startsAtFirst = this.currAssignId === 0 && this.options.selectsFirst;
    const preselected = startsAtFirst ? shown[0] : shown.find(({ id }) => id === this.currAssignId);
    this._selectId = preselected?.id ?? this._selectId;
    this.cells.show(shown);
  }

  private rendererItem({ id, name, element, head }: Candidate, cell: ShownBy<typeof CELL>): void {
    cell.m_head.url = lineUpSkin(head);
    cell.m_element.url = lineUpSkin(`j${element}`);
    cell.m_caption.text = name;
    cell.m_mark.url = skin('btn_xz');
    cell.m_mark.visible = id === this._selectId;
  }

  private selectItem({ id }: Candidate): void {
    this._selectId = id === this._selectId ? 0 : id;
    this.cells.show();
  }
}
