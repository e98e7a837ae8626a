/*
 * Lets the player choose the pet for a slot. setData lists the pets in the bag, sorted with regard
 * to the current slots, and drawCell draws each one with its frame, its slot tag and a mark if a
 * team of the mode holds it. Choosing and confirming are left to RosterPicker.
 */
import { LocalConfig } from '@/config/archive/LocalConfig';
import { BasicRule } from '@/config/rules/BasicRule';
import { use } from '@/core/registry';
import { GameService } from '@/core/services/GameService';
import { gettext } from '@/core/text/GetTextUtil';
import { projUtils } from '@/core/util/projUtils';
import { petOrder } from '@/ui/roster/orders';
import { type Candidate, type RosterCell, RosterPicker } from '@/ui/roster/RosterPicker';
import { FREE, type Slots, slotOf } from '@/ui/roster/slots';
import { PET_GRADES } from '@/ui/widgets/RosterFilter';
import { petFrame } from '../looks';

/**
 * `id` is the uid of the single pet, while `entry` is its kind and selects configuration and
 * pictures.
 */
type Pet = Candidate & { entry: number };

/** Whether one of the mode's teams holds the pet. The ordinary line-up opens the picker with the second mode's code. */
const IN_TEAM: Readonly<Record<number, ((uid: number) => boolean) | undefined>> = {
  [BasicRule.kzzb_8_mwqd]: (uid) => use('FogIslandData').I.checkTeams_hasPet(uid),
  [BasicRule.kzzb_9_RDomain]: (uid) => use('RuinedDomainData').I.checkTeams_hasPet(uid),
};

/**
 * Pets whose kind has no configuration row are left out; an absent bag gives an empty list.
 */
function ownedPets(): Pet[] {
  return Object.values(GameService.pet.petBagInfo ?? {}).flatMap(({ uid, entry, level, quality, mark }) => {
    const row = LocalConfig.mPet.getPetConfigById(entry);
    return row ? { id: uid, entry, level, name: row.name, element: row.element, grade: quality, favourite: mark } : [];
  });
}

/** Chooses the pet of a slot. */
export class SelectPetTc extends RosterPicker<Pet> {
  private playmode = 0;

  constructor() {
    super({ kind: 'pet', title: gettext('选择召唤兽'), grades: PET_GRADES, emptyPicture: 'ko_2' });
  }

  setData(slot: number, slots: Slots | null, preset = 0, mode = 0): void {
    this.begin(slot, slots, preset);
    // Kept for drawCell, which looks up the team check by it; a code without a check shows no
    // mark.
    this.playmode = mode;
    this.list(ownedPets().sort(petOrder(this.xuanzeObj)));
  }

  protected pictureOf({ entry }: Pet): string {
    return `s${entry}`;
  }

  protected drawCell(pet: Pet, cell: RosterCell): void {
    const { m_renwut1: head, m_zt: slotTag, m_n27: teamMark } = cell;
    // The bag may have changed since the list was made, so a pet that can't be found hides its
    // cell and shows a tip with its position.
    cell.visible = Boolean(GameService.pet.getPetInfoByEntry(pet.id));
    if (!cell.visible) {
      projUtils.showTip(gettext('找不到宠物资料 , 序列号 ') + this.cells.items.indexOf(pet));
      return;
    }
    head.url = this.getUIPng(`zhst${pet.entry}`);
    cell.m_zhiping.url = this.getUIPng(petFrame(pet.grade));
    // One tag serves all slots, unlike the characters' tags, which differ by slot.
    slotTag.url = slotOf(this.xuanzeObj, pet.id) === FREE ? '' : this.getUIPng('zt4');
    teamMark.visible = IN_TEAM[this.playmode]?.(pet.id) ?? false;
  }
}
