import type { Preset } from '@/battle/service/battleMessages';
import { BasicRule } from '@/config/rules/BasicRule';
import { use } from '@/core/registry';
import { GameService } from '@/core/services/GameService';
import { gettext } from '@/core/text/GetTextUtil';
import { projUtils } from '@/core/util/projUtils';
import { defaultName, hasSpace, MOST_PRESETS } from '@/ui/roster/presetNames';
import { filled, holder, MAIN_SLOT, SlotKind, type Slots, type Team } from '@/ui/roster/slots';
import { PresetApplier } from './PresetApplier';
import { mayExist, wornPieces } from './pieces';
import { FIRST_PLAN, getYsID, keepPieces, LONGEST_NAME, type PresetRecord, readPresets } from './presetRecords';

const LOG = '= > [PresetTeamTc] ';
/** The `type` of 1942. */
const Order = { list: -1, save: 1, remove: 2, up: 3, down: 4 } as const;
const FIRST_CHARACTER = 1;
const MAPS: Readonly<Record<number, keyof Team | undefined>> = {
  [SlotKind.character]: 'js',
  [SlotKind.pet]: 'pet',
  [SlotKind.skill]: 'skill',
};

/** A piece that is being put on is for a moment neither in the bag nor worn. */
const stillExists = (uid: number): boolean => PresetApplier.I.isRunning || mayExist(uid);

/** The presets of the server's last reply, and all changes to them. Each change is one request. */
export class PresetBook {
  ys_data: PresetRecord[] = [];
  /** Whether the presets are known. Before that, a new one could overwrite a stored one. */
  private isLoaded = false;
  /** The ids of new presets that the server hasn't told yet. A second tap on the same button means the same preset. */
  private created: { copy?: number; blank?: number } = {};

  request(): void {
    this.isLoaded = false;
    GameService.battle.req1942(Order.list, 0);
  }

  load(table: Readonly<Record<number, Preset>>): void {
    this.isLoaded = true;
    this.ys_data = readPresets(table, (uid, slot) => {
      const exists = stillExists(uid);
      if (!exists) console.log(`${LOG}一个预设装备已经消失了`, BasicRule.equip_name(slot));
      return exists;
    });
    const { copy = 0, blank = 0 } = this.created;
    if (this.find(copy)) delete this.created.copy;
    if (this.find(blank)) delete this.created.blank;
  }

  copyLineup(team: Team): void {
    this.create('copy', team, wornPieces());
  }

  newLineup(): void {
    const leader = holder(GameService.battle.battleConfig?.js ?? {}, MAIN_SLOT) || FIRST_CHARACTER;
    this.create('blank', { js: { [MAIN_SLOT]: leader }, pet: {}, skill: {} }, {});
  }

  moveUp(preset: PresetRecord): void {
    if (preset === this.ys_data[0]) projUtils.showTip(gettext('阵容已在第一位'));
    else GameService.battle.req1942(Order.up, preset.id);
  }

  moveDown({ id, index }: PresetRecord): void {
    if (index === this.ys_data.length - 1) projUtils.showTip(gettext('阵容已在最后一位'));
    else GameService.battle.req1942(Order.down, id);
  }

  remove({ id }: PresetRecord): void {
    GameService.battle.req1942(Order.remove, id);
  }

  setPlan(preset: PresetRecord, plan: number): void {
    preset.jiayuan_jz_id = plan;
    this.saveData(preset);
  }

  /** False when the name is refused with a tip. */
  rename(preset: PresetRecord, name: string): boolean {
    if (hasSpace(name) || name === '' || name === preset.name) return true;
    if (use('ConfigUtil').mFilterWord.isFilter(name)) projUtils.showTip(gettext('该名字带有敏感内容！请重新输入'));
    else if (name.length > LONGEST_NAME) projUtils.showTip(gettext('阵容名字数最多为6个'));
    else this.saveData(Object.assign(preset, { name }));
    return preset.name === name;
  }

  /** Stores what a picker has chosen. */
  selectBz(slots: Slots | null, id: number, kind: number): void {
    const map = MAPS[kind];
    if (!slots || !(id > 0) || !map) return;
    const preset = this.find(id);
    if (preset) this.saveData(Object.assign(preset, { [map]: filled(slots) }));
    else console.log(`${LOG}阵容保存数据出错`);
  }

  /** Stores the piece that the equipment picker has chosen. */
  selectEquip([item, slotCode, id]: readonly [item: { id?: number } | null, slot: number | string, id: number]): void {
    const slot = Number(slotCode);
    if (!item || !(id > 0) || !(slot >= BasicRule.item_p1001_weapon)) return;
    const preset = this.find(id);
    const uid = Number(item.id);
    if (!preset?.equip) console.log(`${LOG}装备保存数据出错 `);
    else if (!uid) projUtils.showTip(gettext('没有这个装备'));
    else if (Object.entries(preset.equip).some(([other, held]) => held === uid && Number(other) !== slot)) {
      projUtils.showTip(gettext('更改失败 , 需要先卸载在其他位置的这个款装备'));
    } else {
      preset.equip[slot] = uid;
      this.saveData(preset);
    }
  }

  /** Takes a piece out of a preset, unless it is the last one. */
  unloadItem(id: number, slot: number): void {
    const preset = this.find(id);
    if (!preset?.equip?.[slot] || Object.keys(preset.equip).length < 2) {
      console.log(`${LOG}卸下装备数据出错 `);
      return;
    }
    delete preset.equip[slot];
    this.saveData(preset);
  }

  private find(id: number): PresetRecord | undefined {
    return this.ys_data.find((preset) => preset.id === Number(id));
  }

  private create(way: 'copy' | 'blank', team: Team, equip: Record<number, number>): void {
    if (!this.isLoaded) return;
    const { [way]: made, ...others }: Record<string, number | undefined> = this.created;
    const taken = [...this.ys_data.map(({ id }) => id), ...Object.values(others).map(Number)];
    if (taken.length >= MOST_PRESETS) {
      projUtils.showTip(gettext('预设阵容已达上限'));
      return;
    }
    const id = made ?? getYsID(taken);
    this.created[way] = id;
    this.saveData({ ...team, id, name: defaultName(id), equip, jiayuan_jz_id: FIRST_PLAN, index: undefined });
  }

  private saveData({ id, name, js, pet, skill, equip, jiayuan_jz_id }: PresetRecord): void {
    GameService.battle.req1942(Order.save, id, name, js, pet, skill, keepPieces(equip, stillExists), {}, jiayuan_jz_id);
  }
}
