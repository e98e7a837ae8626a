/*
 * Shows traits in two windows, each with a list for attributes, races and camps. One window shows
 * what a single mission asks for and is filled by `setData` with the id of a stronghold. The other
 * shows all traits in the configuration and fills its lists in the constructor, as they depend on
 * no mission. In both, `BoundList` draws the configuration rows into cells.
 */
import { toParts } from '@/config/archive/cells';
import { LocalConfig } from '@/config/archive/LocalConfig';
import type { TraitRow } from '@/config/tables/PaiQianConfig';
import { use } from '@/core/registry';
import { view } from '@/engine/ui';
import { BoundList } from '@/ui/widgets/BoundList';
import { GameWindowC, type ShownBy } from '@/ui/windows';
import { Trait } from './chanceRules';
import { PaiQianData } from './PaiQianData';
import { traitGround, traitIcon } from './parts';

const NEEDS = view('jiayuanxitong', 'kpqtk3');
const TRAIT = view('jiayuanxitong', 'trait');
const CATALOGUE = view('jiayuanxitong', 'kpqtk7');
const WORD = view('jiayuanxitong', 'word');

/** The traits that a mission asks for, by kind. */
export class jiayuan_pq_hsrx extends GameWindowC<ShownBy<typeof NEEDS>> {
  /**
   * Initialised as soon as `super(NEEDS)` returns, which is why `_viewComp` can be used here. The
   * kinds turn into text as object keys, so they are converted back to numbers below.
   */
  private readonly lists = Object.entries({
    [Trait.ATTRIBUTE]: this._viewComp.m_attributes,
    [Trait.RACE]: this._viewComp.m_races,
    [Trait.CAMP]: this._viewComp.m_camps,
  }).map(([kind, list]) => {
    const cells = new BoundList<TraitRow | undefined, ShownBy<typeof TRAIT>>(list, TRAIT, this, {
      // A wanted trait without a configuration row still gets a cell, with the ground of its kind
      // but no name. A tap on it does nothing.
      draw: (row, cell) => {
        cell.m_bg.url = traitGround(Number(kind));
        cell.m_icon.url = traitIcon(String(row?.icon ?? ''));
        cell.m_name.text = row?.name ?? '';
      },
      tap: (row) => {
        if (row?.name) use('SystemAlert').showTip(row.name);
      },
    });
    return [Number(kind), cells] as const;
  });

  constructor() {
    super(NEEDS);
    this.packageName = NEEDS.packageName;
    this._isUseOpenEffect = false;
    this._viewComp.m_bg.url = this.getUIPng('bcs_4');
  }

  setData(id: string): void {
    const mission = LocalConfig.mPaiQian.getRenWuById(PaiQianData.Ins.info.point[id]?.rw_id ?? '');
    // The column holds pairs of kind and value: `1;2|2;3` asks for attribute 2 and race 3.
    const wanted = toParts(mission?.factor, '|').map((piece) => toParts(piece));
    for (const [kind, cells] of this.lists) {
      // Repeated traits stay in the list, because each of them needs a character of its own:
      // `1;2|1;2` shows attribute 2 twice. A kind that isn't asked for gets an empty list.
      const values = wanted.filter(([type]) => Number(type) === kind).map(([, value]) => value!);
      cells.show(values.map((value) => LocalConfig.mPaiQian.getZiLiaoByType(kind, value)));
    }
  }

  override initEvent(): void {
    super.initEvent();
    this.markEvent(this._viewComp.m_btn_close, () => {
      this.stopEvent();
      this.hide();
    });
  }
}

/** All traits that there are. */
export class jiayuan_pq_qbrx extends GameWindowC<ShownBy<typeof CATALOGUE>> {
  constructor() {
    super(CATALOGUE);
    this.packageName = CATALOGUE.packageName;
    this._isUseOpenEffect = false;
    const { m_bg, m_attributes, m_races, m_camps } = this._viewComp;
    m_bg.url = this.getUIPng('bfc_8');
    for (const [i, list] of [m_attributes, m_races, m_camps].entries()) {
      const words = new BoundList<TraitRow, ShownBy<typeof WORD>>(list, WORD, this, {
        draw: ({ name }, cell) => (cell.m_title.text = name),
      });
      // `i + 1` is the kind, so the order of the three lists above has to follow the numbers in
      // `Trait`.
      words.show(Object.values(LocalConfig.mPaiQian.getAllZiLiaoByType(i + 1) ?? {}));
    }
  }

  override initEvent(): void {
    super.initEvent();
    for (const closer of [this._viewComp.m_btn_close, this._viewComp.m_btn_sure]) this.markEvent(closer, this.close);
  }

  private close(): void {
    this.stopEvent();
    this.hide();
  }
}
