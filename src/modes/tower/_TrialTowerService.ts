import { GConst } from '@/core/const/GConst';
import { GEvent } from '@/core/events/GEvent';
import { type AnswerOf, Cmd, type Command, type Incoming, type RequestOf } from '@/core/net/messages';
import { moduleLoader } from '@/core/openModule';
import { GameService } from '@/core/services/GameService';
import { send, serviceWith } from '@/core/services/requests';
import { PauseType } from '../pauses';
import { withWounds } from '../withWounds';
import {
  Difficulty,
  type DifficultyReply,
  NO_SAVED_FLOOR,
  Topic,
  type TowerReply,
  towerMessages,
} from './towerMessages';

type Num = number | string;

export interface TrialTowerItem {
  itemId: number;
  itemNum: number;
}

declare module '@/core/events/GEvent' {
  interface BusEvents {
    SHILIANTA_INIT: [reply: TowerReply];
  }
}

/** What `getYueka` answers without the super month card. */
export const NO_PRIVILEGE = -1;

const whole = (value: unknown): number => Math.trunc(Number(value)) || 0;

/** The trial tower: its progress, the party's wounds, carried items, blessings and the season's difficulty. */
export class _TrialTowerService extends withWounds(serviceWith(towerMessages)) {
  DEBUG_LOG = false;
  private _overviewData: Partial<TowerReply> = {};
  private _yueka = 0;
  private buffData: TowerReply | null = null;
  private readonly carryData: TrialTowerItem[] = [];
  private fhyArray: readonly Num[] = [];
  private nandu: number = Difficulty.unknown;
  private no_tips = -1;

  /** Asks for a part of the tower's state, see `Topic`, or for a floor. */
  req12430(id: number): void {
    const { myDetail } = GameService;
    if ((id === Topic.overview || id === Topic.privilegeReset) && !myDetail.yueKaInfo) myDetail.reqYueka(0);
    this.request(12430, { id }, `--id:${id}`);
  }

  /** Claims the gift of a floor, or of all that are due (0). */
  req12431(id: number): void {
    this.request(12431, { id }, `--id:${id}`);
  }

  /** Enters the next floor. */
  req12432(): void {
    this.request(12432, null as never, '');
  }

  /** Opens a door of the floor, or goes through it. */
  req12433(type: number, sjid: Num): void {
    this.request(12433, { type, sjid }, `--type:${type}--id:${sjid}`);
  }

  /** Takes a blessing; 0 asks for the offer. */
  req12434(id: Num): void {
    this.request(12434, { id }, `--id:${id}`);
  }

  /** Accepts the task of a routine room. */
  req12435(sjid: Num): void {
    this.request(12435, { sjid }, `--id:${sjid}`);
  }

  /** Buys a revive potion, or uses one. */
  req12436(type: number, entry: number, num: number): void {
    this.request(12436, { type, entry, num }, `--type:${type}--entry:${entry}--num:${num}`);
  }

  /** Saves the floor to show next time, or asks for it (`NO_SAVED_FLOOR`). */
  req12438(id: number): void {
    this.request(12438, { id }, `--id:${id}`);
  }

  /** Asks for the season's difficulty. */
  req12439_0(): void {
    this.request(12439, { type: 0 }, '--查询');
  }

  /** Chooses the season's difficulty; `no_tips` 1 doesn't ask again. */
  req12439_1(nandu: number, no_tips: number): void {
    this.request(12439, { type: 1, nandu, no_tips }, `--nandu:${nandu}--no_tips:${no_tips}`);
  }

  getOverviewData(): Partial<TowerReply> {
    return this._overviewData;
  }

  /** Privilege resets left today. */
  getYueka(): number {
    return Number(GameService.myDetail.yueKaInfo?.chaoji) ? this._yueka : NO_PRIVILEGE;
  }

  getBuffData(): TowerReply | null {
    return this.buffData;
  }

  getCarryData(index: number): TrialTowerItem | null {
    return this.carryData[index] ?? null;
  }

  getCarryArray(): readonly TrialTowerItem[] {
    return this.carryData;
  }

  getCarryLength(): number {
    return this.carryData.length;
  }

  getFhyLength(): number {
    return this.fhyArray.length;
  }

  getNandu(): number {
    return this.nandu;
  }

  getNoTips(): number {
    return this.no_tips;
  }

  override parseData(...[cmd, , data]: Incoming<12430 | 12433 | 12434 | 12438 | 12439>): void {
    if (!data) return;
    switch (cmd) {
      case 12430:
        if (Number(data.id) === Topic.opening) this.takeOpening(data);
        else this.takeState(data);
        break;
      case 12433:
        this.announce(cmd, data);
        break;
      case 12434:
        this.takeOffer(data);
        break;
      case 12438:
        this.takeSavedFloor(data);
        break;
      case 12439:
        this.takeDifficulty(data);
        break;
    }
  }

  private request<C extends Command>(cmd: C, data: RequestOf<C>, details: string): void {
    if (this.DEBUG_LOG) console.log(`发送${cmd}${details}`);
    send(cmd, data);
  }

  private takeOpening(reply: TowerReply): void {
    const { all } = reply;
    GEvent.event.notifyEvent(GEvent.SHILIANTA_INIT, reply);
    for (const part of [all?.[12430]?.[Topic.overview], all?.[12430]?.[Topic.bars]]) if (part) this.takeState(part);
    const [difficulty, savedFloor] = [all?.[12439]?.[0], all?.[12438]?.[NO_SAVED_FLOOR]];
    if (difficulty) this.takeDifficulty(difficulty);
    if (savedFloor) this.takeSavedFloor(savedFloor);
  }

  private takeState(reply: TowerReply): void {
    const id = Number(reply.id);
    const claims = this._overviewData.gift_list;
    if (id === Topic.overview) this._overviewData = reply;
    if (id === Topic.overview || id === Topic.monthCard) this._yueka = whole(reply.yueka);
    if (id === Topic.blessings) this.buffData = reply;
    if (id === Topic.bars) this.takeBars(reply);
    if (id > 0 && claims && typeof claims === 'object') claims[id] = whole(reply.gift);
    this.announce(Cmd[12430], reply);
  }

  /** Positions that the reply leaves out keep their records, as characters do. */
  private takeBars({ js, carry, fhy_buff }: TowerReply): void {
    this.takeWounds(js ?? {}, whole);
    for (const [position, [entry, num]] of Object.entries(carry ?? {}).entries()) {
      this.carryData[position] = { itemId: whole(entry), itemNum: whole(num) };
    }
    this.fhyArray = fhy_buff ?? [];
  }

  private takeOffer({ ret, num }: AnswerOf<12434>): void {
    if (GConst.BATTLE_TIMEOUT) return;
    moduleLoader().hideDxcJitanTip();
    if (ret && Object.keys(ret).length) {
      moduleLoader().showDxcJitanTip(ret, 0, whole(num));
      return;
    }
    this.req12430(Topic.blessings);
    GameService.copy.req1423(PauseType.resume, 'jitan0');
  }

  private takeSavedFloor({ ret }: AnswerOf<12438>): void {
    this.announce(Cmd[12438], { ret: whole(ret) });
  }

  private takeDifficulty({ nandu, no_tips }: DifficultyReply): void {
    this.nandu = whole(nandu);
    this.no_tips = whole(no_tips);
    this.announce(Cmd[12439], { nandu: this.nandu, no_tips: this.no_tips });
  }
}
