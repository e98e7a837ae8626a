import { BasicRule } from '@/config/rules/BasicRule';
import { GConst } from '@/core/const/GConst';
import type { AnswerOf } from '@/core/net/messages';
import { Purse } from '@/core/player/Purse';
import { use } from '@/core/registry';
import { GameService } from '@/core/services/GameService';
import type { Layout } from './homeMessages';
import type { S_JiaY_12480 } from './S_JiaY_12480';

/** A piece in the bag, with what was rolled for it. */
export type Furniture = ReturnType<typeof GameService.bag.records>[number];

/** The server's last answers about the home, and the plans of its street. */
export class HouseRecords {
  /** The layout plan in use, the one that is shown, and the one that the player is about to see, 1 to 3. */
  UsingPlan = 1;
  PreviewPlan = 1;
  PreviewPlanLog = 1;
  /** The server knows no plan in use yet; the editor registers the street's layout as the first one. */
  data12480_sendback = false;
  data12480: S_JiaY_12480 | null = null;
  data12482_success: AnswerOf<12482> | null = null;
  data12641: AnswerOf<12641> | null = null;
  data12642: AnswerOf<12642> | null = null;
  data_12488: AnswerOf<12488> | null = null;
  data_12494: AnswerOf<12494> | null = null;
  data_12495: AnswerOf<12495> | null = null;
  data_12496: AnswerOf<12496> | null = null;

  SetUsingViewPlan(plan: number): void {
    this.UsingPlan = this.PreviewPlan = plan;
  }

  SetUsingPlan(plan: number): void {
    this.UsingPlan = plan;
  }

  SetViewPlan(plan: number): void {
    this.PreviewPlan = plan;
  }

  SetViewPlanLog(plan: number): void {
    this.PreviewPlanLog = plan;
  }

  Set12480_sendback(isMissing: boolean): void {
    this.data12480_sendback = isMissing;
  }

  /** Null until the server has sent the home. */
  get12480(): S_JiaY_12480 | null {
    return this.data12480;
  }

  get12480_jz(): Layout {
    const layout: Record<string, readonly [number, number]> = {};
    for (const [id, [squX, squY]] of Object.entries(this.data12480?.jz ?? {})) {
      layout[id] = [Number(squX), Number(squY)];
    }
    return layout;
  }

  get12480_level(): number {
    return Number(this.data12480?.level ?? 0);
  }

  /** The characters on the street by slot. */
  _12480_js(): number[] {
    return Object.values(this.data12480?.js ?? {}).map(Number);
  }

  /** The answer to the last save; null until it has come. */
  get12482_success(): AnswerOf<12482> | null {
    return this.data12482_success;
  }

  parse_12488(reply: AnswerOf<12488>): void {
    this.data_12488 = reply;
  }

  get12488(): AnswerOf<12488> | null {
    return this.data_12488;
  }

  /** The server's second at which idling began; NaN before the first answer. */
  _12488_time(): number {
    return Number(this.data_12488?.time);
  }

  _12488_rewards(): Readonly<Record<string, number>> {
    return this.data_12488?.rewards ?? {};
  }

  /** The pile has reached its last stage; nothing follows from it. */
  _12488_full(): void {}

  parse_12494(reply: AnswerOf<12494>): void {
    this.data_12494 = reply;
  }

  get12494(): AnswerOf<12494> | null {
    return this.data_12494;
  }

  /** How many boxes wait on the street. */
  get12494_bx_diaoluo(): number {
    return Number(this.data_12494?.diaoluo ?? 0);
  }

  parse_12495(reply: AnswerOf<12495>): void {
    this.data_12495 = reply;
  }

  get12495(): AnswerOf<12495> | null {
    return this.data_12495;
  }

  /** Above 0 when the permission card is owned. */
  get12495_openquanxian(): number {
    return Number(this.data_12495?.quanxian ?? 0);
  }

  parse_12496(reply: AnswerOf<12496>): void {
    this.data_12496 = reply;
  }

  _12496_level(): number {
    return Number(this.data_12496?.level ?? 0);
  }

  parse_data_12641(reply: AnswerOf<12641>): void {
    this.data12641 = reply;
  }

  parse_data_12642(reply: AnswerOf<12642>): void {
    this.data12642 = reply;
  }

  get12642(): AnswerOf<12642> | null {
    return this.data12642;
  }

  /** What the player holds of the workshop's currency. */
  numT_XINGBI(): number {
    return Purse.getCoin(this.GetCurrencyId());
  }

  GetCurrencyId(): number {
    return GConst.COIN_STAR;
  }

  /** What one draw (1) or ten (2) cost. */
  getNumCHOUKA(type: number): number {
    return use('HouseConfig').I.get_jiayuanxt_jzchouka_02_ConsumeByType(type);
  }

  /** The furniture in the bag has arrived. */
  hasBagData(): boolean {
    return GameService.bag.getContainer(BasicRule.equip_bag_jiaju) !== undefined;
  }

  getBulidingInBag(id: number | string): Furniture | undefined {
    return GameService.bag.records(BasicRule.equip_bag_jiaju).find((record) => record.id === Number(id));
  }

  /** The item of a building; -1 when the bag doesn't hold it. */
  entry_byBulidID(id: number | string): number {
    return this.getBulidingInBag(id)?.entry ?? -1;
  }
}
