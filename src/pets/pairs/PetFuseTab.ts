/*
 * Shows two pets side by side and asks the server to fuse them. Setup builds one skill list for
 * each slot; `drawSlot` then fills that slot's labels, experience bar and skill cells, or blanks
 * them when it has no pet. The button passes the chosen pair on to `req1922`.
 */
import { LocalConfig } from '@/config/archive/LocalConfig';
import { GameService } from '@/core/services/GameService';
import { gettext } from '@/core/text/GetTextUtil';
import { view } from '@/engine/ui';
import { BoundList } from '@/ui/widgets/BoundList';
import type { ShownBy } from '@/ui/windows/createView';
import type { PetRecord } from '../petMessages';
import { expOfLevel, generalSkillsOf, kindOf, skillIconOf } from '../window/petRules';
import { PACKAGE } from '../window/petViews';
import { PairPage } from './PairPage';
import { type PairSlot, PetSelected2 } from './PetPicker';

const VIEW = view(PACKAGE, 'lanmu5');
const SKILL = view(PACKAGE, 'smallSkillTile');
type View = ShownBy<typeof VIEW>;

const SKILL_CELLS = 6;

const partsOf = (view: View, slot: PairSlot) =>
  slot === 1
    ? { name: view.m_n4, level: view.m_n5, bar: view.m_n6, caption: view.m_n7 }
    : { name: view.m_n8, level: view.m_n9, bar: view.m_n10, caption: view.m_n11 };

/** Fuses two pets. */
export class PetFuseTab extends PairPage<View> {
  private skills: BoundList<number, ShownBy<typeof SKILL>>[] = [];

  constructor() {
    super(VIEW, PetSelected2);
  }

  override initEvent(): void {
    super.initEvent();
    this.eL.addClick(this.view.m_n3, this.fuse);
  }

  protected initComp(panel: View): void {
    // Array order ties the lists to the slots, and `drawSlot` indexes this array, so it must be
    // filled before the first draw.
    this.skills = [panel.m_list1, panel.m_list2].map(
      (list) => new BoundList(list, SKILL, this, { draw: this.drawSkill }),
    );
  }

  protected drawSlot(slot: PairSlot, pet: PetRecord | null): void {
    const { name, level, bar, caption } = partsOf(this.view, slot);
    const kind = pet && kindOf(pet);
    const skills = pet ? generalSkillsOf(pet).filter((id) => id > 0) : [];
    // Ids of 0 are already dropped, and the row is padded back to six cells: 501, 0, 502 becomes
    // 501, 502, 0, 0, 0, 0. Slots count from 1, the lists from 0.
    this.skills[slot - 1]!.show(Array.from({ length: SKILL_CELLS }, (_, i) => skills[i] ?? 0));
    name.text = kind?.name ?? gettext('未选择');
    level.visible = bar.visible = caption.visible = Boolean(kind);
    // The old level and bar values may stay, because those parts have just been hidden.
    if (!pet || !kind) return;
    level.text = gettext('等级:{0}', pet.level);
    bar.max = expOfLevel(kind, pet.level);
    bar.value = pet.exp;
  }

  private drawSkill(id: number, tile: ShownBy<typeof SKILL>): void {
    tile.m_jn.url = this.picture(skillIconOf(LocalConfig.mPet.getSkillById(id)));
  }

  private fuse(): void {
    // Order matters: the request uses up the second pet and gives its general skills to the first.
    const pair = this.pair();
    if (pair) GameService.pet.req1922(...pair);
  }
}
