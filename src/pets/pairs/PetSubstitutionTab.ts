/*
 * Shows the three bonuses of two pets next to each other and asks the server to swap them. The
 * cost cell is filled once at setup, while `drawSlot` runs for each slot with a pet or null. The
 * swap button sends `req1919` if there is a pair.
 */
import { LocalConfig } from '@/config/archive/LocalConfig';
import { GameService } from '@/core/services/GameService';
import { ItemCells } from '@/core/widgets/ItemCells';
import { view } from '@/engine/ui';
import { explain } from '@/ui/widgets/explain';
import type { ShownBy } from '@/ui/windows/createView';
import type { PetRecord } from '../petMessages';
import { LIST_PACKAGE } from '../window/petViews';
import { PairPage } from './PairPage';
import { type PairSlot, PetSelected } from './PetPicker';

const VIEW = view(LIST_PACKAGE, 'buchong2');
type View = ShownBy<typeof VIEW>;

const COST = { entry: 10300011, num: 50 } as const;

/** Swaps the life, attack and defence bonuses of two pets. */
export class PetSubstitutionTab extends PairPage<View> {
  constructor() {
    super(VIEW, PetSelected);
  }

  override initEvent(): void {
    super.initEvent();
    const { m_n27: costCell, m_n28: swap } = this.view;
    // `COST` is read-only, so `explain` gets a fresh copy.
    this.eL.addClick(costCell, () => explain({ ...COST }));
    this.eL.addClick(swap, this.swap);
  }

  protected initComp(panel: View): void {
    ItemCells.SetCommonItem(panel.m_n27, LocalConfig.getItemLInfo(COST.entry), String(COST.num));
  }

  protected drawSlot(slot: PairSlot, pet: PetRecord | null): void {
    const { view } = this;
    const fields = slot === 1 ? [view.m_n7, view.m_n9, view.m_n11] : [view.m_n18, view.m_n20, view.m_n22];
    const values = [pet?.hp_att, pet?.att_att, pet?.def_att];
    // Fields and values share one order: life, attack, defence. A bonus of 0 is shown as "0"; "-"
    // appears when the value is missing or there is no pet.
    for (const [i, field] of fields.entries()) field.text = String(values[i] ?? '-');
    if (slot === 1) view.m_n28.subject = String(values);
  }

  private swap(): void {
    const pair = this.pair();
    // Without a pair the tap sends nothing.
    if (pair) GameService.pet.req1919(...pair);
  }
}
