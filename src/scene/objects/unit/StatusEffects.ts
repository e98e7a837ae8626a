/*
 * Turns what the server reports into sprites on the unit's `mBuffLayer` and a colour filter on its
 * body. Packed flag words come in through `updateFlags` and buff maps through `updateBuffs`. Both
 * write the shared `mMyFlts` before applying it, so the later call decides the tint. Sprites are
 * looked up by name in the layer rather than held in fields, which is why a repeated call reuses
 * one. Petrification can start from a flag or a buff, and within this class its execution lock is
 * released on a flag update.
 */
import type { Filter } from 'pixi.js';
import { LocalConfig } from '@/config/archive/LocalConfig';
import { GConst } from '@/core/const/GConst';
import { GEvent } from '@/core/events/GEvent';
import { AvatarCons } from '@/core/geometry/AvatarCons';
import { GameService } from '@/core/services/GameService';
import { engineUtils } from '@/core/util/engineUtils';
import { PoolManager } from '@/res/pools/PoolManager';
import type { SceneMonster } from '../SceneMonster';
import type { SceneMovie } from '../SceneMovie';

/** Buff data by buff id. */
export type BuffMap = Readonly<Record<string, unknown>>;

/** Effect ids of states. */
const STATE_EFFECTS = {
  SHIELD_RESID: '250037',
  FIGHT_AWAKE: '250010',
  GOD_COMING: '250014',
  GUANZHU: '250007',
  SPEEDUP: '250030',
  JIANQIANG: '250013',
  WANJIE: '250006',
  JINGJI: '250014',
  WEIXIE: '250024',
  BIHU: '250022',
} as const;

const FLAGS_A_WORD = 32;
/**
 * Flag numbers index the joined words, 32 to each. The flags named in this file are below 32, so
 * they come from the first word.
 */
const PETRIFIED_FLAG = 13;
const SHIELD_FLAG = 14;
const FLAG_EFFECTS = [
  [SHIELD_FLAG, STATE_EFFECTS.SHIELD_RESID],
  [15, STATE_EFFECTS.SPEEDUP],
  [16, STATE_EFFECTS.JIANQIANG],
  [17, STATE_EFFECTS.WANJIE],
  [18, STATE_EFFECTS.JINGJI],
  [19, STATE_EFFECTS.WEIXIE],
  [20, STATE_EFFECTS.BIHU],
] as const;
/** The first one that is set wins. */
const FLAG_TINTS = [
  [21, 'FILTER_PURPLE'],
  [2, 'FILTER_BLUE'],
  [1, 'FILTER_RED'],
] as const;
const PETRIFYING_BUFF = '3006';
/**
 * `endPetrified` compares the unit's current lock with this text, so taking and releasing must use
 * the same constant.
 */
const PETRIFIED_LOCK = 'SceneMonster_showMabi';
const FRENZY_EFFECT = 250006;
/**
 * `none` is also the starting value of `fangjuBuff`, so asking for no armour on a fresh unit
 * returns at once.
 */
const ARMOUR = { name: 'fangjuBuff', scale: 1.5, none: -1 };
const PORTAL_GLOW = { name: 'EffectPortal_7133', effect: 7133, x: -90, y: -115, time: 3800 };

type GlowEffect = SceneMovie & { playEffectOnce(id: number, time: number, once: boolean, folder: number): void };

/** Shows what the server reports of a unit: tints, petrification, buffs and fixed marks. */
export class StatusEffects {
  isMabi = false;
  /** The flags of the packed words. */
  mBuffList: readonly boolean[] = [];
  /** Ids of the buffs that are shown, in the order in which they came. */
  oldBuffList: string[] = [];
  oldAllBuff: BuffMap | null = null;
  /**
   * Flag states as of the last `showFlag` call with `once`. Calls without it neither read nor
   * write this list.
   */
  private mPreBuffList: boolean[] = [];
  /**
   * Holds one filter at most. Changing it has no effect on screen until `applyFilters` runs.
   */
  private mMyFlts: Filter[] = [];
  private fangjuBuff = ARMOUR.none;

  constructor(private readonly unit: SceneMonster) {}

  updateFlags(buff: number, buff2: number, buff3: number, buff4: number): void {
    const record = this.unit.mInfo;
    // The record keeps the words as received. The masking for a mounted player below affects what
    // is shown, not what is stored.
    if (record) Object.assign(record, { buff, buff2, buff3, buff4 });
    const mounted = record?.isPlayer && (record.HorseId ?? 0) > 0;
    const words = mounted ? [0, 0, buff3, buff4] : [buff, buff2, buff3, buff4];
    const flags = words.flatMap((word) => GameService.uintToBooleanArray(word, FLAGS_A_WORD));
    this.mBuffList = flags;
    // With flags 1 and 2 both set the result is FILTER_BLUE, because 2 stands before 1 in the
    // table.
    const tint = FLAG_TINTS.find(([flag]) => flags[flag]);
    this.mMyFlts = tint ? GConst[tint[1]].slice(0, 1) : [];
    // Must follow the choice of tint: `petrify` overwrites `mMyFlts`, so a petrified unit loses
    // the purple, blue or red one.
    if (flags[PETRIFIED_FLAG]) this.petrify();
    else this.endPetrified();
    for (const [flag, effect] of FLAG_EFFECTS) this.showFlag(flag, effect);
    this.applyFilters();
  }

  /** The caller puts the filters on the body. */
  petrify(): void {
    const { unit } = this;
    this.mMyFlts = GConst.FILTER_MABI.slice(0, 1);
    this.isMabi = true;
    // Lock last: idle may end an action whose callback releases the lock or takes the next of the queue.
    unit.actionLists.length = 0;
    unit.playAction(AvatarCons.ACTION_IDLE);
    unit.setExecuting(true, PETRIFIED_LOCK);
    console.log('石化', unit.mInfo?.Name ?? '---');
  }

  /** With `once`, a flag that stays set is shown only the first time. */
  showFlag(flag: number, effectId: number | string, once = false): void {
    const name = `${flag}_${effectId}`;
    const isSet = this.mBuffList[flag] ?? false;
    if (once) {
      // For a flag that reads set, set, clear, set, the second call stops here and the fourth
      // shows the effect again, since the clear state was recorded in between.
      if (isSet && this.mPreBuffList[flag]) return;
      this.mPreBuffList[flag] = isSet;
    }
    // The sprite may lie in the bottom layer instead. If it is still wanted, `put` moves it into
    // `mBuffLayer`.
    const sprite = this.find(name) ?? this.unit.getEffectBottomLayer(name);
    // The shield's sprite is made for every unit that has the flag but stays invisible unless
    // `isLeadRole2` holds.
    if (isSet) this.put(name, Number(effectId), sprite).visible = flag !== SHIELD_FLAG || this.unit.isLeadRole2();
    else PoolManager.getInstance().recycle(sprite);
  }

  updateBuffs(map: BuffMap | null): void {
    const buffs = map ?? {};
    this.oldAllBuff = buffs;
    // Buffs that are gone come off first, newest first. With a, b, c shown and only b reported, c
    // goes, then a, and the filter below leaves b.
    for (const id of this.oldBuffList.toReversed()) {
      if (Object.hasOwn(buffs, id)) continue;
      if (id === PETRIFYING_BUFF) {
        this.mMyFlts = [];
        // The lock stays taken here. The next `updateFlags` without the petrified flag finds it by
        // name and releases it.
        this.isMabi = false;
      }
      this.showBuff(id, false);
    }
    this.oldBuffList = this.oldBuffList.filter((id) => Object.hasOwn(buffs, id));
    // Integer-like keys are listed in ascending order, so 12 and 3006 arriving together are added
    // as 12, then 3006, whatever their order in the message.
    for (const id of Object.keys(buffs)) {
      if (this.oldBuffList.includes(id)) continue;
      // Remembered even if the table has no such id, so an unknown buff is logged when it comes
      // and when it goes, not on each update between.
      this.oldBuffList.push(id);
      this.showBuff(id, true);
    }
    this.applyFilters();
  }

  showBuff(id: string, on: boolean): void {
    const row = LocalConfig.buff[id];
    if (!row) console.log('buff没有这个id  ==== >', id);
    else if (!on) PoolManager.getInstance().recycle(this.find(id));
    else {
      if (Number(row.texiao) > 0) this.put(id, Number(row.texiao));
      // Independent of the sprite: the buff petrifies even when its row names no effect.
      if (id === PETRIFYING_BUFF) this.petrify();
    }
  }

  removeBuffs(): void {
    // `splice(0)` empties the list and hands its old content to the loop in one step.
    for (const id of this.oldBuffList.splice(0)) this.showBuff(id, false);
    this.oldAllBuff = null;
  }

  /** A mark stays until the unit is recycled. */
  showMark(prefix: 'jy_' | 'yys_' | 'kb_', effectId: number): void {
    // The prefix is part of the sprite's name, so the same effect id under two prefixes gives two
    // sprites, while a repeat under one prefix reuses the first.
    if (effectId > 0) this.put(prefix + effectId, effectId);
  }

  showFrenzy(level: number): void {
    // The level decides whether the mark appears, not which effect it has.
    if (level > 0) this.showMark('kb_', FRENZY_EFFECT);
  }

  showArmour(style: number): void {
    if (style === this.fangjuBuff) return;
    this.fangjuBuff = style;
    if (style === ARMOUR.none) {
      PoolManager.getInstance().recycle(this.find(ARMOUR.name));
      return;
    }
    const sprite = this.put(ARMOUR.name, style);
    // `put` sets a style on new sprites only, so a change from one armour to another needs this
    // call.
    sprite.setStyle(style);
    sprite.scale.set(ARMOUR.scale);
  }

  showPortalGlow(): void {
    const { name, effect, x, y, time } = PORTAL_GLOW;
    const glow = this.find<GlowEffect>(name) ?? PoolManager.getInstance().create<GlowEffect>(PoolManager.CSceneEffect)!;
    glow.name = name;
    glow.position.set(x, y);
    glow.mIsRecycle = true;
    glow.playEffectOnce(effect, time, true, 0);
    this.unit.mBuffLayer.addChild(glow);
  }

  closePortalGlow(): void {
    PoolManager.getInstance().recycle(this.find(PORTAL_GLOW.name));
  }

  /** The sprites go with the unit's layers. */
  reset(): void {
    this.isMabi = false;
    this.mBuffList = [];
    this.mPreBuffList = [];
    this.oldBuffList = [];
    this.oldAllBuff = null;
    // Without this, a reused unit given the same armour style as before would return early from
    // `showArmour` and show nothing.
    this.fangjuBuff = ARMOUR.none;
    this.mMyFlts = [];
    this.applyFilters();
  }

  /** Checks the lock as well: the buff may have gone before the flag. */
  private endPetrified(): void {
    const { unit } = this;
    if (!this.isMabi && !(unit.getExecuting() && unit.getWhatExcute() === PETRIFIED_LOCK)) return;
    unit.setExecuting(false, 'SceneMonster_updateBuffer');
    this.isMabi = false;
    if (unit.misMy) GEvent.event.notifyEvent(GEvent.EVENT_ATTACK_DONE);
  }

  private applyFilters(): void {
    const { mBody } = this.unit;
    // An empty list is still passed on while the body carries filters, so that an old tint can be
    // replaced. A body with none and nothing to show is left alone.
    if (this.mMyFlts.length || mBody.filters?.length) engineUtils.selColor(mBody, this.mMyFlts);
  }

  private find<T extends SceneMovie = SceneMovie>(name: string): T | null {
    return this.unit.mBuffLayer.getChildByLabel(name) as T | null;
  }

  /** Puts the looping sprite of that name on top, making it when there is none. */
  private put(name: string, style: number, sprite = this.find(name)): SceneMovie {
    // Adding a child again moves it to the end of the layer, hence on top. Its style and scale
    // stay as they were.
    if (sprite) return this.unit.mBuffLayer.addChild(sprite);
    const made = PoolManager.getInstance().create<SceneMovie>(PoolManager.CSceneSkill)!;
    made.name = name;
    made.setStyle(style);
    return this.unit.mBuffLayer.addChild(made);
  }
}
