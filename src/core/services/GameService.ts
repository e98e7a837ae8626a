import type { ByteArray } from '@/engine/ByteArray';
import { clock } from '@/engine/clock';
import { askForGood } from '../net/sentRequests';
import { type Registry, use } from '../registry';
import type { BaseService } from './BaseService';

/** The feature services by their getter. */
const SERVICES = {
  /** The player's own state, red points, chat and the small features around them. */
  myDetail: '_MyDetailService',
  /** The guild of players. */
  gonghui: '_FactionService',
  /** Sounds that the server asks for. */
  yuyin: '_YuYinService',
  scene: '_SceneService',
  battle: '_BattleService',
  role: '_RoleService',
  pet: '_PetService',
  bag: '_BagService',
  trade: '_TradeService',
  /** The potion privilege. */
  gongFang: '_GongFangService',
  wxGift: '_WxGiftService',
  /** The newcomer guide, not the player guild. */
  guild: '_NewerGuildService',
  /** The campaign. */
  zhanyi: '_ZhanYiService',
  /** The dungeon, the lightless abyss, bulletins, and the pause of every fight map. */
  copy: '_CopyService',
  trialTower: '_TrialTowerService',
  endless: '_EndlessService',
  /** The timed events: boards, boss summons, stages, the autumn festival. */
  party: '_PartyService',
  /** The home base. */
  smallGame: '_SmallGameService',
  /** The dispatch of characters from the home base. */
  paiQian: '_PaiQianService',
  /** What new players are offered, lasting passes and the classic festival box. */
  xshd: '_NeweActive',
  /** The activities that the server switches on. */
  BGA: '_BgActivityService',
  /** Achievements, main quests, the gold list and the carnival. */
  treasure: '_TreasureSerivce',
  /** Draws, the adventure handbook and the rotating pass. */
  activity: '_ActivityService',
  mail: '_MailService',
  /** Ratings and the customer-service pop-ups. */
  wenJuan: '_EvaluateService',
} as const satisfies Record<string, keyof Registry>;

type Getter = keyof typeof SERVICES;
type Services = { readonly [K in keyof typeof SERVICES]: InstanceType<Registry[(typeof SERVICES)[K]]> };

const WAVE_GAP = 1000;
/** Awakening share from which its state is asked for at the start, in per cent. */
const AWAKENED = 40;
const NEW_SERVER_DAYS = 7;

const made: Partial<Record<Getter, BaseService>> = {};

/** The requests that follow the first scene entry, in waves one second apart. */
class Operations {
  /** Makes the services whose first messages may come unasked. */
  static init(): void {
    for (const name of ['copy', 'zhanyi', 'wenJuan', 'party', 'BGA'] as const) void GameService[name];
  }

  static reqOther(): void {
    askForGood(Operations.firstRequests);
  }

  private static firstRequests(): void {
    startWave('reqOther', Operations.delayRequest);
    const { role, bag, myDetail, battle, gonghui, copy, zhanyi } = GameService;
    role.req12331();
    for (const page of [0, 1, 9, 10]) bag.reqBag(page);
    myDetail.reqVip();
    battle.req1940();
    myDetail.reqSet();
    gonghui.reqDengjiInfo();
    copy.req1419(0);
    zhanyi.req12390();
    role.req12470();
    role.req12471(0);
  }

  private static delayRequest(): void {
    startWave('delayRequest', Operations.delayRequest2);
    const { bag, myDetail, xshd, party, yuyin, activity, BGA, battle } = GameService;
    for (const kind of [4, 5]) bag.reqShopExchangeNum(kind);
    myDetail.reqOnlineGift(0);
    myDetail.reqYueka(0);
    myDetail.reqZhixianJiangli(0);
    if (use('huodongRule').I.isOpen_baoxiang()) {
      xshd.req12546();
      for (const type of [1, 2]) xshd.req12548(type);
    }
    party.req_12855(0);
    bag.req1727();
    yuyin.req1403();
    myDetail.reqNeigua();
    activity.req_12860();
    xshd.req13001(0);
    BGA.req2037();
    BGA.req12565(0);
    BGA.req12567(0);
    BGA.req12530();
    if (use('BgActivityData').I.check2037_2byid(1001)) {
      BGA.req13036();
      for (const type of [1, 2]) BGA.req13034(type);
    }
    battle.req12321(4);
  }

  private static delayRequest2(): void {
    startWave('delayRequest2', Operations.delayRequest3);
    const { copy, endless, treasure, bag, myDetail, mail, zhanyi, xshd } = GameService;
    copy.req12380(1, 1, 1);
    endless.reqLevelInfo();
    treasure.req3500();
    copy.autoZhengzhan(0);
    bag.reqStrengthNew(0);
    bag.reqStrengthInfo(0);
    bag.reqStrengthInfo(2);
    myDetail.reqScript(130, 0);
    treasure.reqAchieve(0);
    mail.reqAllMail();
    myDetail.reqFirstCharge(0);
    copy.req3000();
    copy.req1000(0);
    zhanyi.req12398();
    xshd.req12401(0);
    xshd.req12402(0);
    xshd.req12413(0);
  }

  private static delayRequest3(): void {
    startWave('delayRequest3 start');
    const { treasure, myDetail, activity, xshd, pet } = GameService;
    if (use('OtherUtil').calcOpenserverTime() < NEW_SERVER_DAYS) {
      treasure.req12205(0);
      treasure.req12201();
      treasure.req12257(0);
      treasure.req12258(0);
    }
    treasure.req3516(0);
    if (Math.trunc(myDetail.myDetail.violent_per / 100) >= AWAKENED) myDetail.reqJueXingInfo(0);
    myDetail.reqShenceInfo();
    myDetail.reqZLHuoyueInfo(0);
    activity.req12367(0);
    xshd.req12409(0);
    xshd.req12410();
    pet.req1910();
    logWave('delayRequest3 end');
  }

  /** Server time in milliseconds. */
  static getServerTime(): number {
    return GameService.myDetail.myDetail.server_time;
  }

  /** The lowest `n` bits of a value, 32 at most. */
  static uintToBooleanArray(value: number, n: number): boolean[] {
    return Array.from({ length: Math.min(n, 32) }, (_, i) => ((value >>> i) & 1) === 1);
  }

  /** A 64-bit number, its low half first. */
  static readNumber(bytes: ByteArray): number {
    const low = bytes.readUnsignedInt();
    return bytes.readUnsignedInt() * 2 ** 32 + low;
  }
}

function startWave(name: string, next?: () => void): void {
  logWave(name);
  if (next) clock.once(WAVE_GAP, () => askForGood(next));
}

function logWave(name: string): void {
  console.log('=== > 流程检验 [Main] ', name, clock.wall());
}

for (const getter of Object.keys(SERVICES) as Getter[]) {
  Object.defineProperty(Operations, getter, {
    get: () => (made[getter] ??= new (use(SERVICES[getter]))()),
    enumerable: true,
    configurable: true,
  });
}

/** The feature services, each made on first use and kept for the run, and what all of them need at the start. */
export const GameService = Operations as typeof Operations & Services;
