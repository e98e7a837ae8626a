/*
 * Lists the owned characters for one place of a board's party and reports the resulting places on
 * the event bus. setData builds and sorts the candidates, and the inherited picker calls back for
 * pictures, cells and the answer. The shared state is xuanzeObj, the places being edited, which
 * sorting, drawing and the answer read.
 */
import { LocalConfig } from '@/config/archive/LocalConfig';
import { GEvent } from '@/core/events/GEvent';
import { use } from '@/core/registry';
import { GameService } from '@/core/services/GameService';
import { gettext } from '@/core/text/GetTextUtil';
import { type Candidate, type RosterCell, RosterPicker } from '@/ui/roster/RosterPicker';
import { type Slots, slotOf } from '@/ui/roster/slots';
import { STAR_GRADES } from '@/ui/widgets/RosterFilter';

declare module '@/core/events/GEvent' {
  interface BusEvents {
    /** The party of a board after one of its places was filled or emptied; an emptied place holds 0. */
    FUWENG_SELECTED_CHARACTER: [slots: Slots];
  }
}

/** The main character and the followers; the places after them are reserves. */
const FIGHTING = 3;
/**
 * Grades without an entry take the frame zhiping_2.
 */
const FRAMES: Readonly<Record<number, string | undefined>> = { 5: 'zhiping_1', 6: 'zhiping_3' };
/** The kind of voice line by place. Reserves have none. */
const VOICES: Readonly<Record<number, number | undefined>> = { 1: 4, 2: 6, 3: 5 };

const isFighting = (slots: Slots, { id }: Candidate): boolean => slotOf(slots, id) <= FIGHTING;

/**
 * Fighting characters come first, then favourites, then higher grades. With equal grades, a
 * favourite of 1 precedes one of 0, unless the other alone fights. The id settles ties, so the
 * order doesn't depend on that of the source.
 */
export const inPickerOrder =
  (slots: Slots) =>
  (a: Candidate, b: Candidate): number =>
    Number(isFighting(slots, b)) - Number(isFighting(slots, a)) ||
    b.favourite - a.favourite ||
    b.grade - a.grade ||
    a.id - b.id;

/** Chooses the character for a place of a board's party. */
export class CharacterPicker extends RosterPicker<Candidate> {
  constructor() {
    super({ kind: 'character', title: gettext('选择角色'), grades: STAR_GRADES, emptyPicture: 'ko_1' });
  }

  setData(slot: number, slots: Slots | null): void {
    // Comes before the sort, which reads the places from xuanzeObj.
    this.begin(slot, slots, 0);
    const owned = GameService.role.jhRoleArr.flatMap(({ key: id }): Candidate[] => {
      const row = LocalConfig.mRole.getRoleById(id);
      const record = GameService.role.getRoleById(id);
      // A character needs both its table row and the player's record; without either it is left
      // out.
      if (!row || !record) return [];
      const { level, bansheng } = record;
      return [{ id, name: row.name, element: row.att, grade: row.star, level, favourite: bansheng }];
    });
    this.list(owned.sort(inPickerOrder(this.xuanzeObj)));
  }

  protected pictureOf({ id }: Candidate): string {
    return `role_${this.skinOf(id, 'CXTX')}`;
  }

  protected drawCell({ id, grade }: Candidate, cell: RosterCell): void {
    const slot = slotOf(this.xuanzeObj, id);
    cell.m_renwut1.url = this.getUIPng(`renwut${this.skinOf(id, 'FXTX')}`);
    cell.m_zhiping.url = this.getUIPng(FRAMES[grade] ?? 'zhiping_2');
    cell.m_stars.url = this.getUIPng(`stars_${grade}`);
    cell.m_zt.url = slot <= FIGHTING ? this.getUIPng(`zt${slot}`) : '';
    cell.m_n22.visible = cell.m_n23.visible = cell.m_n27.visible = false;
    cell.m_zw_1.url = '';
  }

  protected override answer(): void {
    GEvent.event.notifyEvent(GEvent.FUWENG_SELECTED_CHARACTER, this.xuanzeObj);
  }

  protected override confirm(): void {
    // Read before the base class confirms, so the voice follows the choice as it stood at the
    // click.
    const { chosen, choice } = this;
    super.confirm();
    if (chosen && choice !== 'takeOff') this.speak(chosen.id);
  }

  private speak(character: number): void {
    const sounds = use('GameSoundManager');
    sounds.I.cleanNpcSound();
    // Place 2 gives kind 6; place 4 gives undefined, so no music is looked up. The previous voice
    // has been cut off by then in either case.
    const kind = VOICES[this._selectIndex];
    const music = kind && use('JueseManager').getJueseMusic(character, kind).music;
    if (music) sounds.I.playSND(music, sounds.SOUND_TYPE_RENWU);
  }

  private skinOf(id: number, kind: 'CXTX' | 'FXTX') {
    const skins = use('RoleSkin');
    // Without a skin picture the id itself completes the picture name.
    return skins.JudgeRoleSkinUrl(LocalConfig.mRole.getRoleById(id), skins[kind]) ?? id;
  }
}
