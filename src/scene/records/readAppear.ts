/*
 * Converts a loosely typed appear message into a typed scene record. The common fields are read
 * first, because the type among them decides whether a player, a monster or the plain base record
 * is returned. `take` then walks field lists, and the reader passed with each list settles what a
 * missing or odd value means: zero, or the default that the record class sets. Names, affixes and
 * difficulty are filled in separately, partly from config tables.
 */
import { LocalConfig } from '@/config/archive/LocalConfig';
import { GConst } from '@/core/const/GConst';
import { use } from '@/core/registry';
import { Info_SceneBase } from './Info_SceneBase';
import { Info_SceneMonster } from './Info_SceneMonster';
import { Info_ScenePlayer } from './Info_ScenePlayer';

type Message = Readonly<Record<string, unknown>>;
/**
 * Keeps just the keys whose values are numbers, optional ones included, so a list that names a
 * text field fails to compile.
 */
type NumberField<R> = { [K in keyof R]-?: R[K] extends number ? K : never }[keyof R] & string;
/** A field of the record, or that and the message's name for it. */
type Fields<R> = readonly (NumberField<R> | readonly [field: NumberField<R>, key: string])[];

// biome-ignore format: one list
const PLAYER_INTEGERS: Fields<Info_ScenePlayer> = [
  'state', 'buff', 'hp', 'maxhp', ['Level', 'level'], ['Sex', 'sex'], ['Job', 'job'], 'clothtid', 'swordid', 'wingid',
  'csid', ['r_title', 'titleid'], 'color', 'gonghui_id', 'owner_id', 'horseid', 'team', 'zhenying', 'wf_zhiye', 'mp', 'maxmp',
];
// biome-ignore format: one list
const MONSTER_INTEGERS: Fields<Info_SceneMonster> = [
  'clothtid', 'wingid', ['monsterType', 'm'], ['Level', 'level'], 'color', 'petkb', 'yys_drop', 'baseid', 'zhenying',
  'paralysis', 'size', 'dc_element', 'def_element',
];
// biome-ignore format: one list
const MONSTER_NUMBERS: Fields<Info_SceneMonster> = [
  'owner_id', 'state', 'buff', 'hp', 'maxhp', 'camp', 'yys_citiao_buff', 'bxg_henshin', 'type3_action',
];
const AFFIXES = [
  ['jingying_1', 'buff_1', 'buffAddId1'],
  ['jingying_2', 'buff_2', 'buffAddId2'],
  ['wj_jingying_1', 'wj_buff_1', 'wjBuffAddId1'],
  ['wj_jingying_2', 'wj_buff_2', 'wjBuffAddId2'],
] as const;

// Each reader answers undefined where the record keeps its default.
const integer = (value: unknown): number =>
  (typeof value === 'number' ? Math.trunc(value) : Number.parseInt(String(value), 10)) || 0;
/**
 * Null is tested by itself because `Number(null)` is 0 and would overwrite a default. A missing
 * field gives NaN and is skipped, while a sent 0 counts: camp 0 replaces the default 2.
 */
const present = (value: unknown) => (value === null || Number.isNaN(Number(value)) ? undefined : Number(value));
/**
 * For fields where 0 or less means not given: speed -5 leaves the record at 20.
 */
const positive = (value: unknown) => (Number(value) > 0 ? Number(value) : undefined);
const text = (value: unknown): string => String(value ?? '');

/** Reads the object-appear message 1501 into the record of its kind. */
export function readAppear(data: Message): Info_SceneBase {
  const base = new Info_SceneBase();
  take(base, data, ['id', 'x', 'y', 'dir', 'type'], integer);
  if (base.type === GConst.AVATAR_TYPE_PLAYER) return readPlayer(base, data);
  return base.type === GConst.AVATAR_TYPE_MONSTER ? readMonster(base, data) : base;
}

function take<R>(record: R, data: Message, fields: Fields<R>, read: (value: unknown) => number | undefined): void {
  for (const entry of fields) {
    // A plain name serves as both field and message key. A pair such as Level and level reads one
    // and writes the other.
    const [field, key] = typeof entry === 'string' ? [entry, entry] : entry;
    const value = read(data[key]);
    if (value !== undefined) (record as Record<string, number>)[field] = value;
  }
}

function readPlayer(base: Info_SceneBase, data: Message): Info_ScenePlayer {
  const player = new Info_ScenePlayer();
  // Has to run before `take`: it also copies state, clothtid and other fields that are still at
  // their defaults in `base`, and would wipe values read earlier.
  player.copyBasePro(base);
  take(player, data, PLAYER_INTEGERS, integer);
  take(player, data, ['speed', 'js_id', 'js_pos'], positive);
  player.Name = text(data.name);
  player.gonghui_name = text(data.gonghui_name);
  return player;
}

function readMonster(base: Info_SceneBase, data: Message): Info_SceneMonster {
  const monster = new Info_SceneMonster();
  monster.copyBasePro(base);
  take(monster, data, MONSTER_INTEGERS, integer);
  take(monster, data, MONSTER_NUMBERS, present);
  take(monster, data, ['attackrange', 'speed', 'pet_entry', 'pet_pos', 'owner_id2'], positive);
  // The message calls this field `weapon`. A negative value, such as -1, becomes 0.
  monster.swordid = Math.max(0, integer(data.weapon));
  monster.Name = text(data.name);
  monster.bl = text(data.bl);
  monster.type2 = text(data.type2);
  // The `||` turns a numeric 0 into an empty text, where `text` alone would give "0".
  monster.yys_citiao = text(data.yys_citiao || '');
  monster.nandu = difficultyLevel(Number(data.nandu));
  monster.xh_buff = affixBuffs(data.gw_citiao_arr);
  monster.dxc_buff = affixBuffs(data.dxc_citiao_arr);
  for (const [name, effect, buff] of AFFIXES) {
    // An id that is absent, 0 or not a number skips the lookup. Like an id without a row, it
    // leaves an empty name and two zeros.
    const id = Number(data[name]);
    const row = id ? LocalConfig.jingying[id] : undefined;
    monster[name] = text(row?.name);
    monster[effect] = Number(row?.eff) || 0;
    monster[buff] = Number(row?.buff) || 0;
  }
  return monster;
}

function affixBuffs(ids: unknown): number[] | null {
  if (!ids || typeof ids !== 'object') return null;
  // Accepts an array or a keyed object. Ids without a row or with buff 0 drop out, but duplicates
  // stay: if row 1 has buff 2 and row 2 has buff 0, the ids 1, 2, 1 give 2, 2.
  const buffs = Object.values(ids)
    .map((id) => Number(LocalConfig.jingying[Number(id)]?.buff))
    .filter(Boolean);
  return buffs.length ? buffs : null;
}

function difficultyLevel(id: number): string {
  if (!id) return '';
  // The data object is fetched from the registry at call time, and only for a difficulty that
  // isn't 0.
  return text(use('XingHongData').I.zd(id)?.level);
}
