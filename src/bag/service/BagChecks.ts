/*
 * Works out which red points of the bag are lit. The checks read the records and levels kept by
 * the parent classes, compare them with the config tables and with what the player holds, and pass
 * a yes or no to setRedPoint; several also keep a map by slot, type or part for finer badges.
 * Nothing here watches for changes, so a check has to be called after its data has changed.
 * BagUpdates does that for the equipment checks, at once after a full page and mostly with a delay
 * after single changes.
 */
import { LocalConfig } from '@/config/archive/LocalConfig';
import { DefConst, type RedPoint } from '@/core/const/DefConst';
import { GConst } from '@/core/const/GConst';
import { GEvent } from '@/core/events/GEvent';
import { GameService } from '@/core/services/GameService';
import { BagRecords } from './BagRecords';
import type { PartLevels } from './bagMessages';
import { canEvolvePet, canRaiseSkill, LEVEL_PILLS } from './growthChecks';
import { setRedPoint } from './itemRows';
import { Page } from './pages';
import * as upgrades from './upgrades';

/** By part: 1 when it can be raised now, else 0. */
type PartFlags = Record<string, number>;

/**
 * Shared by strengthening and forging: a part at this level is not offered, whatever the player
 * holds.
 */
const TOP_FORGE_LEVEL = 1000;
const TOP_PEAK_LEVEL = 100;
/** The tables know part n by the slot code 1000 + n. */
const SLOT_BASE = 1000;
/**
 * Index the levels of newStrength, and with SLOT_BASE added give the table codes 1001 and 1002.
 */
const WEAPON = 1;
const ARMOUR = 2;
/** The heirloom part that is never offered for an upgrade. */
const HIDDEN_HEIRLOOM = '11';
/** The flag of each artifact kind, by the hundreds of its item types. */
const ARTIFACT_FLAGS: Readonly<Record<number, RedPoint>> = {
  51: DefConst.RP_HUNDUN,
  52: DefConst.RP_HONGMENG,
  53: DefConst.RP_HONGHUANG,
  54: DefConst.RP_HANGGU,
  55: DefConst.RP_TAICHU,
  56: DefConst.RP_YUANSHI,
};
/**
 * A part without an entry here yields undefined, which holds() answers with false.
 */
const CASTING_CHIPS: Readonly<Record<string, number>> = {
  1: GConst.CASTING_CHIP1,
  2: GConst.CASTING_CHIP2,
  3: GConst.CASTING_CHIP3,
  4: GConst.CASTING_CHIP4,
};

/**
 * Covers just the parts named in the message: levels { 1: 4, 2: 9 } where part 2 alone can be
 * raised give { 1: 0, 2: 1 }.
 */
const flags = (levels: PartLevels, canRaise: (part: string) => boolean): PartFlags =>
  Object.fromEntries(Object.keys(levels).map((part) => [part, canRaise(part) ? 1 : 0]));
/**
 * Part flags keep their zeros, so the values must be looked at; counting keys would light the
 * point for every known part.
 */
const anySet = (parts: PartFlags): boolean => Object.values(parts).includes(1);
/**
 * For maps in which the presence of a key is the answer, even when its value is 0.
 */
const hasKeys = (map: object): boolean => Object.keys(map).length > 0;

/** The red points of the bag service: better equipment, and upgrades that the player can afford. */
export class BagChecks extends BagRecords {
  /** By worn-slot key or item type: the highest fight value among the bag's better pieces. */
  equipCanUp: upgrades.BestByKey = {};
  exequipCanUp: upgrades.BestByKey = {};
  mqequipCanUp: upgrades.BestByKey = {};
  tsequipCanUp: upgrades.BestByKey = {};
  zbequipCanUp: upgrades.BestByKey = {};
  /** 0 for each SS type that lies in the bag and is not worn. */
  ssequipCanUp: upgrades.BestByKey = {};
  /** By worn-slot key: 1 when the adventure bag holds a piece that should be worn. */
  copyEquipCanUp: upgrades.BestByKey = {};
  canStrength: PartFlags = {};
  canDF: PartFlags = {};
  canChuanshiup: PartFlags = {};
  canCasting: PartFlags = {};

  /**
   * One walk of the bag fills three maps, but the red point follows the common one alone.
   */
  checkBagEquip(): void {
    const { common, zhuzai, moqi } = upgrades.roleUpgrades(this.records(Page.BAG));
    this.equipCanUp = common;
    this.exequipCanUp = zhuzai;
    this.mqequipCanUp = moqi;
    setRedPoint(DefConst.RP_EQUIP, hasKeys(common));
  }

  checkBagSSEquip(): void {
    this.ssequipCanUp = upgrades.unwornSS(this.records(Page.BAG), this.getContainer(Page.WORN));
    // The values are 0 here, so anySet would never light this point.
    setRedPoint(DefConst.RP_SSEQUIP, hasKeys(this.ssequipCanUp));
  }

  checkZhenbaoEquip(): void {
    this.zbequipCanUp = upgrades.artifactUpgrades(this.records(Page.BAG));
    // Drops the last two digits of the item type: 5103 becomes kind "51", a key of ARTIFACT_FLAGS.
    const kinds = Object.keys(this.zbequipCanUp).map((type) => String(Math.floor(Number(type) / 100)));
    for (const [kind, key] of Object.entries(ARTIFACT_FLAGS)) {
      // Kinds without an upgrade are written as 0, which puts out a point lit by an earlier check.
      GameService.myDetail.redP.changeOld(key, kinds.includes(kind) ? 1 : 0);
    }
    setRedPoint(DefConst.RP_ZHENBAOGE_UP, kinds.length > 0);
  }

  checkTianshenEquip(): void {
    this.tsequipCanUp = upgrades.godUpgrades(this.records(Page.BAG));
    setRedPoint(DefConst.RP_TIANSHEN_UP, hasKeys(this.tsequipCanUp));
  }

  checkCopyEquip(): void {
    this.copyEquipCanUp = upgrades.adventureUpgrades(this.records(Page.ADVENTURE), this.getContainer(Page.WORN));
    this.checkCopyEquipUp();
  }

  /**
   * Sums up the stored flags without walking the adventure bag again, for when the flags
   * themselves are still right.
   */
  checkCopyEquipUp(): void {
    setRedPoint(DefConst.RP_FBZB_EQUIPUP, anySet(this.copyEquipCanUp));
  }

  isStrengthNextUp(): void {
    // Until the levels arrive, both the flags and the red point stay as they are.
    if (!this.strengthInfo) return;
    this.canStrength = flags(this.strengthInfo, (part) => {
      const level = this.getStrengthCurrentLevel(part);
      // The cost is on the row of the level to be reached: part "3" at level 7 reads code 1003,
      // level 8.
      const next = LocalConfig.mStove.getStrengthInfo(SLOT_BASE + Number(part), level + 1);
      return level < TOP_FORGE_LEVEL && this.holds(GConst.STRENGTH_STONE, next?.material);
    });
    setRedPoint(DefConst.RP_JL, anySet(this.canStrength));
  }

  isDuanzaoNextUp(): void {
    if (!this.duanzaoInfo) return;
    const can = Object.keys(this.duanzaoInfo).some((part) => {
      const level = this.getDuanzaoCurrentLevel(part);
      // This table takes the bare part number, without SLOT_BASE. No flags are kept by part, so
      // the search can stop at the first match.
      const next = LocalConfig.mStove.getDuanzao(Number(part), level + 1);
      return level < TOP_FORGE_LEVEL && this.holds(GConst.CUILIAN_STONE, next?.material);
    });
    setRedPoint(DefConst.RP_CUILIAN, can);
  }

  isDianfengNextUp(): void {
    if (!this.peakednessInfo) return;
    this.canDF = flags(this.peakednessInfo, (part) => {
      // Unlike the other upgrades, the cost is read at the current level: a part at level 4 uses
      // entry 4 of the list.
      const level = this.getDianfengCurrentLevel(part);
      return (
        level < TOP_PEAK_LEVEL && this.holds(GConst.DIANFENG_CHIP, LocalConfig.mGift.godEquipList[level]?.material)
      );
    });
    setRedPoint(DefConst.RP_DIANFENG, anySet(this.canDF));
  }

  /** The gold has to exceed the cost. */
  isStrength(): void {
    if (!this.newStrength) return;
    const { level } = this.newStrength;
    const [weapon, armour] = [WEAPON, ARMOUR].map((part) => {
      const row = LocalConfig.mStove.getListByTypeLevel(SLOT_BASE + part, level?.[part] ?? '');
      // A missing row makes the cost NaN, and the comparison is then false.
      return GameService.myDetail.myDetail.gold > Number(row?.tongqian);
    }) as [boolean, boolean];
    setRedPoint(DefConst.RP_STRENGTHWUQI, weapon);
    setRedPoint(DefConst.RP_STRENGTHKAIJIA, armour);
    setRedPoint(DefConst.RP_STRENGTH, weapon || armour);
  }

  isChuanshiUp(): void {
    // Without any levels this goes on with an empty map, so the flags are cleared and the point
    // goes out instead of being left alone.
    const { [HIDDEN_HEIRLOOM]: _, ...levels } = this.chuanshiInfo ?? {};
    this.canChuanshiup = flags(levels, (part) => {
      // The key joins part and next level: part 3 at level 12 gives 1000 * 103 + 12 + 1 = 103013.
      const next = LocalConfig.mStove.chuanshiData[1000 * (100 + Number(part)) + Number(levels[part]) + 1];
      return this.holds(next?.need_item, next?.num);
    });
    setRedPoint(DefConst.RP_CS, anySet(this.canChuanshiup));
  }

  isCastingNextUp(): void {
    if (!this.castingInfo) return;
    // Kept for the comparison below, where a part that had no flag before counts as 0.
    const before = this.canCasting;
    this.canCasting = flags(this.castingInfo, (part) => {
      const level = this.getCastingCurrentLevel(part);
      const next = LocalConfig.mStove.getCastingInfo(Number(part), level + 1);
      return level < GConst.MAX_ZHULING && this.holds(CASTING_CHIPS[part], next?.material);
    });
    const lit = anySet(this.canCasting);
    setRedPoint(DefConst.RP_ZL, lit);
    // The badges of single parts redraw on this event even when the sum has not changed.
    if (Object.entries(this.canCasting).some(([part, flag]) => flag !== (before[part] ?? 0))) {
      GEvent.event.notifyEvent(GEvent.RED_POINT_CHANGE, DefConst.RP_ZL, lit ? 1 : 0);
    }
  }

  isPetLevelUp(): void {
    setRedPoint(DefConst.RP_PET_UP, (GameService.pet.petArr ?? []).some(canEvolvePet));
  }

  isJinengLianqiNextUp(): void {
    setRedPoint(DefConst.RP_JNLQ_UP, Object.values(GameService.role.getAllRole() ?? {}).some(canRaiseSkill));
  }

  isPlayerLevelUp(): void {
    const next = LocalConfig.mRelife.getLevelInfo(GameService.myDetail.myDetail.level + 1);
    // Holding a pill is not enough at the top level, where the table has no next row.
    setRedPoint(DefConst.RP_LEVEL_UP, !!next && this.holdsLevelPill());
  }

  isPillLevelUp(): void {
    setRedPoint(DefConst.RP_PILL_UP, this.holdsLevelPill());
  }

  private holdsLevelPill(): boolean {
    // Both ends of the range count, and any one record of the bag will do.
    return this.records(Page.BAG).some(({ entry }) => entry >= LEVEL_PILLS.from && entry <= LEVEL_PILLS.to);
  }

  /** False when there is no next level to tell a cost. */
  private holds(entry: number | string | undefined, needed: number | string | undefined): boolean {
    // Holding exactly the needed amount is enough, unlike the gold in isStrength.
    return entry !== undefined && needed !== undefined && this.getItemcountByBaseid(entry) >= Number(needed);
  }
}
