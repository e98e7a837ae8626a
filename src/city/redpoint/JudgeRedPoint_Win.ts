import { SkillManager } from '@/battle/SkillManager';
import { LocalConfig } from '@/config/archive/LocalConfig';
import { DungeonsRule } from '@/config/rules/DungeonsRule';
import { SYNTYPE } from '@/config/rules/SYNTYPE';
import { DefConst } from '@/core/const/DefConst';
import { PASS_POINTS } from '@/core/const/passPoints';
import { GEvent } from '@/core/events/GEvent';
import { type AnswerOf, Cmd } from '@/core/net/messages';
import { use } from '@/core/registry';
import { GameService } from '@/core/services/GameService';
import { clock } from '@/engine/clock';
import { localStore } from '@/engine/storage';
import * as activities from './activityRules';
import * as bagRules from './bagRules';
import * as passes from './passRules';
import * as pets from './petRules';
import { askEvents, requestWave } from './requestWave';
import * as roles from './roleRules';
import { checkActiveSkills, checkPassiveSkills } from './skillRules';
import { isInCity, light, player } from './store';

type Check = (entry: number) => unknown;

const WAVE_DELAY = 1000;
/** The bag works out its better pieces after the change. */
const EQUIPMENT_DELAY = 1000;
const ANNOUNCEMENT = { key: 'checkGongGao', level: 15 };
const PET_TYPES = [0, 1, 2, 3, 4];
const PET_SLOTS = [1, 2, 3];

const petFlags = (lit: readonly number[] = []): Record<number, number> =>
  Object.fromEntries(PET_TYPES.map((type) => [type, Number(lit.includes(type))]));

/** Works out the red points from the services' records. Windows call its checks to badge their own tabs and rows. */
export class JudgeRedPoint_Win {
  private static instance: JudgeRedPoint_Win | undefined;

  static getInstance(): JudgeRedPoint_Win {
    return (JudgeRedPoint_Win.instance ??= new JudgeRedPoint_Win());
  }

  /** By pet type: 1 when a pet of it can be activated, and when one in the line-up can be raised. */
  petRedDic = petFlags();
  petRedUpDic = petFlags();

  readonly isCommonEquip = bagRules.isCommonEquip;
  readonly checkRoleEquipUp = bagRules.checkRoleEquipUp;
  readonly checkForgeBaoshi = bagRules.checkForgeBaoshi;
  readonly checkOneRoleSkillUp = roles.checkOneRoleSkillUp;
  readonly checkOneRoleOneSkillUp = roles.checkOneRoleOneSkillUp;
  readonly checkOneRoleMingyunSkill = roles.checkOneRoleMingyunSkill;
  readonly checkOneRoleOneMingyunSkill = roles.checkOneRoleOneMingyunSkill;
  readonly checkOneRoleHanganGet = roles.checkOneRoleHanganGet;
  readonly checkOneRoleLevelUp = roles.checkOneRoleLevelUp;
  readonly judgeBattleByRoleId = roles.judgeBattleByRoleId;
  readonly checkAllRoleSkillUp = roles.checkAllRoleSkillUp;
  readonly get12350 = checkPassiveSkills;
  readonly get12355 = checkActiveSkills;
  readonly checkPetJhUp = pets.checkPetJhUp;
  readonly checkPetJxUp = pets.checkPetJxUp;
  readonly checkOnePetevelUp = pets.checkOnePetevelUp;
  readonly checkZhanLingUp = passes.checkZhanLingUp;
  readonly judgeZhanLingJiangli = passes.judgeZhanLingJiangli;
  readonly judgeZhanLingRenWu = passes.judgeZhanLingRenWu;
  readonly judgeZhanLingCicle = passes.judgeZhanLingCicle;
  readonly JudgeHomeLandRP = passes.JudgeHomeLandRP;
  readonly zhanliBGARed = passes.zhanliBGARed;
  readonly judgeTouzi = activities.judgeTouzi;
  readonly judgeSecret = activities.judgeSecret;
  readonly JudgeDLHD = activities.JudgeDLHD;
  readonly JudgeXHBX_CHOUKA = activities.JudgeXHBX_CHOUKA;
  readonly JudgeXHBX_LIBAO = activities.JudgeXHBX_LIBAO;

  /** A changed item runs the first matching row of each of these two lists. */
  private readonly bagChangeTypeArr: readonly (readonly [type: number, check: Check])[] = [
    [SYNTYPE.ForgeBaoshiType, () => this.checkForgeBaoshi()],
    [SYNTYPE.ChouKaRoleType, (entry) => this.checkCalNewRoleObj(entry)],
  ];
  private readonly bagChangeByFormArr: readonly (readonly [test: Check, check: () => void])[] = [
    [(entry) => LocalConfig.mRole.getRoleSkillUpItem(entry), () => this.checkAllRoleSkillUp()],
    [(entry) => LocalConfig.mRole.getRoleMingUpItem(entry), () => this.checkAllRoleSkillUp()],
    [roles.isExpItem, () => this.checkAllRoleSkillUp()],
    [(entry) => SkillManager.getInstance().getBdSkillUpNeedItem(entry), () => this.get12350()],
    [this.isCommonEquip, () => clock.once(EQUIPMENT_DELAY, this.checkRoleEquipUp)],
    [(entry) => LocalConfig.mPet.getPetJhUpItem(entry), () => this.checkPetUp()],
    [(entry) => LocalConfig.mPet.getPetJxUpItem(entry), () => this.checkPetUp()],
    [() => this.checkActivateNewPet(), () => this.checkPetUp()],
  ];
  /** Item ids of the cards that are marked new. */
  private readonly checkNewRoleObj = new Set<number>();
  private _gold = 0;
  private _level = 0;
  private isInit = false;
  private isCheck = false;
  /** The events that ran when their states were asked for. */
  private events = '';
  /** The first line-up; later ones are all compared with it. */
  private _configInfo: AnswerOf<1940> | undefined;

  /** The registrations last for the run. */
  initEvent(): void {
    const { myDetail, bag, activity, role, battle, pet, xshd, party, treasure, trialTower, copy, BGA } = GameService;
    GEvent.event.regist(GEvent.HUO_DONG_STATE, this.eventsChanged, this);
    myDetail.registCommand(Cmd.reqMyDetail, this.get1400, this);
    myDetail.registCommand(Cmd[1401], this.get1401, this);
    myDetail.registCommand(Cmd.reqShenceInfo, this.get2005, this, Cmd.reqZLHuoyueInfo);
    myDetail.registCommand(Cmd.reqShenceRenWu, this.get2007, this);
    myDetail.registCommand(Cmd.reqZhixianJiangli, activities.checkLessons, this);
    bag.registCommand(Cmd[1711], this.get1711, this);
    bag.registCommand(Cmd.reqBag, this.get1732, this);
    bag.registCommand(Cmd.reqShopExchangeNum, this.get1755, this);
    activity.registCommand(Cmd[11914], this.get11914, this);
    activity.registCommand(Cmd.req12367, this.get12367, this);
    role.registCommand(Cmd.req12331, this.checkAllRoleSkillUp, this, Cmd.req12332);
    battle.registCommand(Cmd.reqBeidongSkill, this.get12350, this);
    battle.registCommand(Cmd.req12355, this.get12355, this);
    battle.registCommand(Cmd.req1940, this.get1940, this);
    pet.registCommand(Cmd[1910], this.checkPetUp, this, Cmd[1913]);
    xshd.registCommand(Cmd.req12407, this.judgeTouzi, this);
    xshd.registCommand(Cmd.req12416, this.judgeSecret, this);
    xshd.registCommand(Cmd.req12533, this.JudgeDLHD, this);
    xshd.registCommand(Cmd.req12541, this.JudgeXHBX_CHOUKA, this);
    xshd.registCommand(Cmd.req12546, this.JudgeXHBX_LIBAO, this);
    xshd.registCommand(Cmd.req12548, this.get12548, this);
    xshd.registCommand(Cmd.req12544, activities.judgeBoxTasks, this);
    xshd.registCommand(Cmd.req13038, activities.judgeServerBoxTasks, this);
    treasure.registCommand(Cmd.req3516, activities.judgeWelfare, this);
    myDetail.registCommand(Cmd.reqOnlineGift, activities.judgeWelfare, this, Cmd.reqHistoryPayInfo);
    myDetail.registCommand(Cmd.reqDailyPayInfo, activities.judgeWelfare, this, Cmd.reqDailyPay30Info);
    myDetail.registCommand(Cmd.reqFirstCharge, activities.judgeWelfare, this, Cmd.reqVip);
    trialTower.registCommand(Cmd[12430], activities.judgeTower, this);
    const abyss = use('AbyssPoints');
    copy.registCommand(Cmd.req12380, abyss.judgeGifts, this);
    copy.registCommand(Cmd.req12382, abyss.get12382, this);
    BGA.registCommand(Cmd.req12362, abyss.get12362, this);
    party.registCommand(Cmd[12593], this.get12593, this);
    party.registCommand(Cmd.req_12595, this.get12595, this);
    party.registCommand(Cmd[13120], this.get13120, this);
    party.registCommand(Cmd.req_13122, this.get13122, this);
    party.registCommand(Cmd[13320], this.get13320, this);
    party.registCommand(Cmd.req_13322, this.get13322, this);
  }

  checkCalNewRoleObj(card: number | string): void {
    if (!roles.isCardOfNewRole(card)) return;
    this.checkNewRoleObj.add(Number(card));
    light(DefConst.RP_XQD_NEWROLE, true);
  }

  checkGetNewRoleObj(card: number | string): boolean {
    return this.checkNewRoleObj.has(Number(card));
  }

  checkDeleteNewRoleObj(card: number | string): void {
    this.checkNewRoleObj.delete(Number(card));
    if (this.checkNewRoleObj.size === 0) light(DefConst.RP_XQD_NEWROLE, false);
  }

  checkPetUp(): void {
    const { petBagInfo } = GameService.pet;
    if (!DungeonsRule.I.mapType_atCity() || !petBagInfo) return;
    const canActivate = this.checkActivateNewPet();
    const growing = pets.typesOfGrowingPets(petBagInfo);
    this.petRedUpDic = petFlags(growing);
    light(DefConst.RP_ZHS, canActivate || growing.length > 0);
  }

  checkActivateNewPet(): boolean {
    const owned = isInCity() ? GameService.pet.getContainer() : undefined;
    if (!owned) return false;
    const types = pets.typesOfNewPets(owned);
    this.petRedDic = petFlags(types);
    return types.length > 0;
  }

  /** Lights the announcement point once on each device. */
  checkGongGao(): void {
    if (this.isCheck || player().level < ANNOUNCEMENT.level || localStore.get(ANNOUNCEMENT.key) === '1') return;
    localStore.set(ANNOUNCEMENT.key, '1');
    this.isCheck = true;
    light(DefConst.RP_GONGGAO, true);
  }

  get12367(): void {
    activities.checkHandbook();
    this.get12350();
  }

  JudgeXHBX_PAY(): void {
    activities.judgeBoxCharge(activities.Charge.TOTAL);
  }

  JudgeXHBX_REPAY(): void {
    activities.judgeBoxCharge(activities.Charge.REPEATED);
  }

  /** On a slow line the server says only after the first requests what runs. */
  private eventsChanged(): void {
    const { I: rules } = use('huodongRule');
    const events = `${rules.isOpen_baoxiang()} ${rules.getCurrentId()}`;
    if (events !== this.events) askEvents();
    this.events = events;
  }

  private get1400(): void {
    clock.once(WAVE_DELAY, requestWave);
  }

  private get1401(): void {
    const { gold, level } = player();
    if (gold !== this._gold) {
      this._gold = gold;
      if (isInCity()) {
        this.get12350();
        this.checkAllRoleSkillUp();
      }
    }
    if (level === this._level) return;
    this._level = level;
    this.checkRoleEquipUp();
    this.checkAllRoleSkillUp();
    this.judgeTouzi();
    this.get12355();
  }

  private get1711(_page: number, _state: number, _index: unknown, record: { entry: number } | undefined): void {
    const row = record && LocalConfig.getItemLInfo(record.entry);
    if (!row) return;
    this.bagChangeTypeArr.find(([type]) => type === Number(row.type))?.[1](record.entry);
    this.bagChangeByFormArr.find(([test]) => test(record.entry))?.[1]();
  }

  private get1732(page: number): void {
    if (this.isInit && !isInCity()) return;
    this.isInit = true;
    if (page === bagRules.BAG) {
      this.checkRoleEquipUp();
      this.get12355();
    }
    this.checkAllRoleSkillUp();
    bagRules.checkWarehouse();
  }

  private get1755(): void {
    bagRules.checkShopRefresh();
    GameService.bag.removeRegistOf(Cmd.reqShopExchangeNum, this.get1755, this);
  }

  private get1940(): void {
    const { battleConfig } = GameService.battle;
    this.checkAllRoleSkillUp();
    const first = (this._configInfo ??= battleConfig);
    if (PET_SLOTS.some((slot) => battleConfig?.pet?.[slot] !== first?.pet?.[slot])) this.checkPetUp();
  }

  private get2005(): void {
    this.checkZhanLingUp();
    this.checkGongGao();
  }

  private get2007(): void {
    GameService.myDetail.reqZLHuoyueInfo(0);
    this.get2005();
  }

  private get11914(): void {
    if (GameService.activity.getTaskValue() === 1) light(DefConst.RP_MX, true);
  }

  private get12548(data: AnswerOf<12548>): void {
    if (Number(data?.type) === activities.Charge.TOTAL) this.JudgeXHBX_PAY();
    else this.JudgeXHBX_REPAY();
  }

  private get12593(data: AnswerOf<12593>): void {
    passes.judgeEventRewards(passes.passInPlay().rewards, data);
  }

  private get13120(data: AnswerOf<13120>): void {
    passes.judgeEventRewards(PASS_POINTS.FOGISLAND.rewards, data);
  }

  private get13320(data: AnswerOf<13320>): void {
    passes.judgeEventRewards(PASS_POINTS.RDOMAIN.rewards, data);
  }

  private get12595(data: AnswerOf<12595>): void {
    const { tasks, tables } = passes.passInPlay();
    passes.judgeEventTasks(tasks, data, tables, GameService.party.get_12593_data?.zl_active);
  }

  private get13122(data: AnswerOf<13122>): void {
    const pass = use('MiWuZhanlingData').I;
    passes.judgeEventTasks(PASS_POINTS.FOGISLAND.tasks, data, pass, pass.get_13120_data()?.mwzl_active);
  }

  private get13322(data: AnswerOf<13322>): void {
    const golden = use('RuinedDomainData').I.get_13320_data()?.mwzl_active;
    passes.judgeEventTasks(PASS_POINTS.RDOMAIN.tasks, data, use('RuinedDomainConfig').I, golden);
  }
}
