import {
  type Abilities,
  AWAKENED,
  type Effect,
  exclusiveEffect,
  LESSONS,
  SUIT_PIECES,
  SUITS,
} from '#content/tables/kit/abilities';
import { AFFIXES } from '#content/tables/kit/attributes';
import { QUALITY_FACTOR } from '@/config/rules/qualities';
import { perPlayer } from '../api';
import { gemsOf, goodsRow, typeOf, WORN } from '../bag/goods';
import { onDeed } from '../deeds';
import type { Good, Player } from '../Player';
import { type Pet, petAttributeRows, pets } from '../pets/pets';
import { rows } from '../tables';
import { heroOf, ownedRole, ownedRoles, type Role, roles } from './roles';

/** What a character or a pet fights with. Shares are in ten-thousandths. */
export interface Attributes {
  level: number;
  element: number;
  maxhp: number;
  maxdc: number;
  maxdef: number;
  /** Milliseconds between two attacks. */
  attack_speed: number;
  crit: number;
  /** 15000: a critical hit does one and a half times the damage. */
  crit_hurt: number;
  /** Combat power. */
  fight: number;
  /** All summed bonuses by their field of the player record, such as `skill_per` or `catch_per`. */
  extra: Readonly<Bonus>;
  abilities?: Readonly<Abilities>;
}

/** Values by field of the player record. */
export type Bonus = Record<string, number | undefined>;

const WHOLE = 10_000;
const BASE_ATTACK_SPEED = 800;
const BASE: Bonus = { violent_per: 500, crit_hurt: 15_000 };
/** Gem types that raise no plain stat, and what the lowest cut gives; each further cut doubles it. */
const GEM_FIELDS: Readonly<Record<number, string>> = { 404: 'violent_per', 405: 'skill_per' };
const LOWEST_GEM = 12;
const WEAPON = 1001;
/** The only cards: their further attributes are twice as high. */
const CARD = 1015;
/** In ten-thousandths: what the element of a weapon or an armour adds. */
const ELEMENT_SHARE = 800;

type Stats = { maxdc?: number; maxdef?: number; maxhp?: number };

/** Who fights in place of the ordinary line-up, and the plan of the home that strengthens them. */
export interface Detachment {
  readonly js: Readonly<Record<number, number>>;
  readonly plan: number;
}

type Source = (player: Player, team?: Detachment) => Bonus;
const sources: Source[] = [];
const lead = perPlayer(() => ({ id: 0 }));

/** Lets a feature add to the attributes of all characters; it calls `refreshAttributes` when its share changes. */
export function addBonus(source: Source): void {
  sources.push(source);
}

function sum(bonuses: readonly Bonus[]): Bonus {
  const total: Bonus = {};
  for (const bonus of bonuses) {
    for (const [field, value = 0] of Object.entries(bonus)) total[field] = (total[field] ?? 0) + value;
  }
  return total;
}

const stats = ({ maxdc = 0, maxdef = 0, maxhp = 0 }: Stats = {}, factor = 1): Bonus => ({
  maxdc: Math.trunc(maxdc * factor),
  maxdef: Math.trunc(maxdef * factor),
  maxhp: Math.trunc(maxhp * factor),
});

/** From a text "attribute id;value|…". */
export function listedBonus(text = ''): Bonus {
  return sum(
    text.split('|').map((pair) => {
      const [id, value] = pair.split(';').map(Number);
      const field = rows('mStove.parseAttrId').find((row) => row.id === id)?.shuxing_type;
      return field ? { [field]: value } : {};
    }),
  );
}

/** From a row of the table of attribute sets. */
export function setBonus(id: number | undefined): Bonus {
  const set = rows('mStove.parseAttr').find((row) => row.id === id);
  return sum([stats(set), listedBonus(set?.shuxing_type)]);
}

function gemBonus(entry: number): Bonus {
  const row = goodsRow(entry);
  const field = GEM_FIELDS[typeOf(entry)];
  return field ? { [field]: LOWEST_GEM * 2 ** (Number(row?.jieshu) - 1) } : stats(row);
}

function pieceBonus(piece: Good): Bonus {
  const row = goodsRow(piece.entry);
  const affixes = String(piece.att3 ?? '').split(';');
  return sum([
    stats(row, QUALITY_FACTOR[piece.quality || Number(row?.quality)]),
    { violent_per: row?.crit },
    ...gemsOf(piece).map(gemBonus),
    ...AFFIXES.filter(({ id }) => affixes.includes(String(id))).map(({ field, values }) => ({
      [field]: 100 * values[row?.type === CARD ? 1 : 0],
    })),
  ]);
}

/** A weapon strengthens its elements, and an armour protects from them. */
function elementEffects({ entry, att2 }: Good): Effect[] {
  const { type, att2: canHave } = goodsRow(entry) ?? {};
  const elements = Number(canHave)
    ? String(att2 ?? '')
        .split(';')
        .map(Number)
        .filter(isElement)
    : [];
  return elements.map((element) =>
    type === WEAPON
      ? { attributes: { [`ys${element}_per`]: ELEMENT_SHARE } }
      : { abilities: { [`resist${element}`]: ELEMENT_SHARE / WHOLE } },
  );
}

const isElement = (id: number): boolean => id >= 1 && id <= 8;

/** What worn pieces do as suits and by their exclusive effects. */
function equipmentEffects(worn: readonly Good[]): Effect[] {
  const suits = worn.map(({ att1 }) => String(att1 ?? '').split(';'));
  const exclusive = worn.flatMap(({ entry }) => {
    const { type, des2, quality = 0 } = goodsRow(entry) ?? {};
    return des2 ? [exclusiveEffect(type === WEAPON, quality)] : [];
  });
  const complete = SUITS.flatMap(([, ...effects], i) => {
    const count = suits.filter((ids) => ids.includes(String(i + 1))).length;
    return effects.filter((_, step) => count >= SUIT_PIECES[step]!);
  });
  return [...complete, ...exclusive, ...worn.flatMap(elementEffects)];
}

const attributesOf = (effects: readonly Effect[]): Bonus => sum(effects.map(({ attributes }) => ({ ...attributes })));

/** Abilities add up like attributes. */
const abilitiesOf = (effects: readonly Effect[]): Abilities =>
  sum(effects.map(({ abilities }) => ({ ...abilities }))) as Abilities;

/** What a pet has learned from its books; the ids are those of the table of lessons. */
const lessonsOf = ({ book_sk }: Pick<Pet, 'book_sk'>): Effect[] =>
  book_sk.split(';').flatMap((id) => LESSONS[Math.floor(Number(id) / 10) - 1]?.[Number(id) % 10] ?? []);

/** Abilities of pets that protect the leader instead, since nobody attacks pets. */
const PROTECTION = ['guard', 'thorns', 'regeneration'] as const;

export function protectedBy(player: Player, uids: readonly number[], leader: Attributes): Attributes {
  // One may have been released since the party was formed.
  const present = uids.flatMap((uid) => pets(player)[uid] ?? []);
  const learned = abilitiesOf(present.flatMap(lessonsOf));
  const given = Object.fromEntries(PROTECTION.map((one) => [one, learned[one]]));
  return { ...leader, abilities: sum([{ ...leader.abilities }, given]) as Abilities };
}

/** Demon-king pieces that belong together give their effects from so many different ones on. */
function combinationBonuses(worn: readonly Good[]): Bonus[] {
  const entries = new Set(worn.map(({ entry }) => String(entry)));
  return rows('mZuhe').flatMap(({ need_goods = '', num_1, num_2, Effect1, Effect2 }) => {
    const count = need_goods.split(';').filter((entry) => entries.has(entry)).length;
    return [count >= Number(num_1) && Effect1, count >= Number(num_2) && Effect2].map((effect) =>
      listedBonus(effect || ''),
    );
  });
}

function oathBonuses(player: Player): Bonus[] {
  const levels = new Map(ownedRoles(player).map(({ js_id, ming }) => [js_id, ming]));
  const sworn = rows('mRole.parseRoleMing').filter(({ type, level }) => level! <= (levels.get(type!) ?? 0));
  return sworn.map(({ shiyue }) => listedBonus(shiyue));
}

/** What all characters share: the player's level, equipment, every oath and every pet. */
function accountBonus(player: Player, worn: readonly Good[], team?: Detachment): Bonus {
  const petParts = Object.values(pets(player)).flatMap((pet) => petAttributeRows(pet).parts);
  return sum([
    BASE,
    setBonus(rows('mRelife.parseLevel').find(({ level }) => level === player.detail.level)?.attribute),
    ...worn.map(pieceBonus),
    ...combinationBonuses(worn),
    ...oathBonuses(player),
    ...petParts.map(({ shuxing_type }) => listedBonus(shuxing_type)),
    ...sources.map((source) => source(player, team)),
  ]);
}

function ownBonus({ js_id, level, jx_num }: Role, talent: number | undefined): Bonus {
  return sum([
    setBonus(talent),
    setBonus(rows('mRole.parseRoleLevel').find((row) => row.type === js_id && row.level === level)?.attribute1),
    setBonus(rows('mRole.parseRoleTp').find((row) => row.type === js_id && row.num === jx_num)?.attribute),
  ]);
}

const raised = (base = 0, share = 0): number => Math.floor(base * (1 + share / WHOLE));

/** `worn` is what the character wears in place of the player's equipment. */
export function roleAttributes(
  player: Player,
  id: number,
  worn: readonly Good[] = Object.values(player.page(WORN)),
  team?: Detachment,
): Attributes {
  const role = roles(player)[id];
  const row = rows('mRole.parseRole').find((one) => one.id === id);
  if (!role || !row) throw new Error(`No character has the id ${id}`);
  const effects = [...equipmentEffects(worn), ...AWAKENED.slice(0, role.jx_num)];
  const extra = sum([accountBonus(player, worn, team), ownBonus(role, row.tianfu), attributesOf(effects)]);
  const maxhp = raised(extra.maxhp, extra.hp_per);
  const maxdc = raised(extra.maxdc, extra.attack_per);
  const maxdef = raised(extra.maxdef, extra.def_per);
  const { violent_per: crit = 0, crit_hurt = 0, attack_speed_per = 0 } = extra;
  const skillLevels = Object.values(role.skill).reduce((total, { level }) => total + level, 0);
  const critFactor = 1 + ((crit / WHOLE) * (crit_hurt - WHOLE)) / WHOLE;
  return {
    ...{ level: role.level, element: Number(row.att), maxhp, maxdc, maxdef, crit, crit_hurt, extra },
    abilities: abilitiesOf(effects),
    attack_speed: Math.round(BASE_ATTACK_SPEED / (1 + attack_speed_per / WHOLE)),
    fight: Math.ceil(0.05 * maxhp + 5 * maxdc * critFactor + 5 * maxdef + 20 * skillLevels),
  };
}

/** A pet's own values, and with each level a larger share of its master's. */
export function petAttributes(player: Player, uid: number): Attributes {
  const pet = pets(player)[uid];
  if (!pet) throw new Error(`No pet has the uid ${uid}`);
  const { kind, parts } = petAttributeRows(pet);
  const own = sum(parts.map(({ maxdc, attack_speed, crit, crit_hurt }) => ({ maxdc, attack_speed, crit, crit_hurt })));
  const master = roleAttributes(player, leadOf(player));
  const share = (Number(kind.add_per) * pet.level) / WHOLE;
  const lessons = lessonsOf(pet);
  const { attack_speed_per = 0, suck_per = 0 } = attributesOf(lessons);
  return {
    level: pet.level,
    element: Number(kind.element),
    maxhp: raised(master.maxhp * (0.5 + share), 100 * pet.hp_att),
    maxdc: raised(own.maxdc! + master.maxdc * share, 100 * pet.att_att + (master.extra.pethurt_per ?? 0)),
    maxdef: raised(master.maxdef * (0.5 + share), 100 * pet.def_att),
    attack_speed: Math.round(own.attack_speed! / (1 + attack_speed_per / WHOLE)),
    crit: own.crit!,
    crit_hurt: own.crit_hurt!,
    fight: pet.fight,
    extra: { suck_per },
    abilities: abilitiesOf(lessons),
  };
}

const leadOf = (player: Player): number => ownedRole(player, lead(player).id)?.js_id ?? heroOf(player);

export const elementOfLead = (player: Player, lead = leadOf(player)): number =>
  Number(rows('mRole.parseRole').find(({ id }) => id === lead)?.att);

/** Makes a character the one whose attributes the player record shows. */
export function leadWith(player: Player, id: number): void {
  lead(player).id = id;
  refreshAttributes(player);
}

/** The fields of the player record that follow from the lead character. */
export function attributeFields(player: Player): Record<string, number> {
  const { extra, maxhp, maxdc, maxdef, attack_speed, fight } = roleAttributes(player, leadOf(player));
  const companions = ownedRoles(player).reduce((total, role) => total + 10 * role.level + 100 * role.jx_num, 0);
  const petPower = Object.values(pets(player)).reduce((total, pet) => total + pet.fight * (pet.useing ? 1 : 0.2), 0);
  const { hp, maxhp: formerMaxHp } = player.detail;
  return {
    // A bonus that is gone has to be sent as 0.
    ...Object.fromEntries(rows('mStove.parseAttrId').map(({ shuxing_type }) => [shuxing_type, 0])),
    ...extra,
    ...{ maxhp_base: extra.maxhp, maxdc_base: extra.maxdc, maxdef_base: extra.maxdef },
    ...{ maxhp, maxdc, maxdef, attack_speed },
    hp: hp === formerMaxHp ? maxhp : Math.min(Number(hp), maxhp),
    fight: Math.round(fight + companions + petPower),
  };
}

/** Sends what has changed of the player's attributes and combat power. */
export function refreshAttributes(player: Player): void {
  const changed = Object.entries(attributeFields(player)).filter(([field, value]) => player.detail[field] !== value);
  if (changed.length) player.set(Object.fromEntries(changed));
}

onDeed('grown', refreshAttributes);
