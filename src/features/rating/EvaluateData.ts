import type { Table } from '@/config/archive/store';
import { WebParamInfo } from '@/core/launch/WebParamInfo';
import { GameService } from '@/core/services/GameService';
import { L_plhd_01, type RatingRow } from './L_plhd_01';
import { L_plhd_02, type ServicePopUpRow } from './L_plhd_02';

/** When the rating prompt and the customer-service pop-ups may show, and what the player chose. */
export class EvaluateData {
  static readonly I = new EvaluateData();
  static DEBUG_LOG = false;
  readonly plhd01 = new L_plhd_01();
  plhd02 = new L_plhd_02();
  readonly xls_plhd02: Record<string, L_plhd_02> = {};
  /** 0 until the player has rated. */
  pjSts = 0;
  /** 1 when the server has unlocked that customer-service pop-up. */
  unlockPop1 = -1;
  unlockPop2 = -1;
  /** The highest star grade drawn since the client started. */
  roleXing = 0;
  /** The stars chosen in the rating window. */
  xingNum = 0;
  /** The claim of the rating reward is still unanswered. */
  getItem = false;
  private fun: (() => void) | null = null;
  private target: object | null = null;

  parsePlhd01(table: Table<RatingRow>): void {
    this.plhd01.parse(table[1]);
  }

  parsePlhd02(table: Table<ServicePopUpRow>): void {
    for (const [key, row] of Object.entries(table)) {
      if (!Number.isNaN(Number(key))) this.xls_plhd02[key] = new L_plhd_02().parse(row);
    }
    this.plhd02 = this.xls_plhd02[1] ?? this.plhd02;
  }

  get_xls_plhd02_byid(id = 1): L_plhd_02 | null {
    const row = this.xls_plhd02[id];
    if (!row) console.warn(`xls_plhd02 hasn't data--id:${id}`);
    return row ?? null;
  }

  /** The routine that opens the rating window. */
  setCallBack(open: () => void, owner: object): void {
    this.fun = open;
    this.target = owner;
  }

  /** Opens the rating window if it is due. */
  showXing(): void {
    const { open, weixin, hwkg, level, jsdays, xing } = this.plhd01;
    if (WebParamInfo.isIosTishen || !open) return;
    if ((WebParamInfo.isWx && !weixin) || (WebParamInfo.VER_HaiWai && !hwkg)) return;
    const player = GameService.myDetail.myDetail;
    const isDue = player.level >= level && player.day_reg <= jsdays && this.roleXing >= xing;
    // A new window would change the stars that are still to be sent.
    if (isDue && this.pjSts === 0 && !this.getItem) this.fun?.call(this.target);
  }

  getChatPopUpState(id: number): boolean {
    if (WebParamInfo.isIosTishen || (id === 1 ? this.unlockPop1 : this.unlockPop2) !== 1) return false;
    const row = this.get_xls_plhd02_byid(id);
    if (!row) return false;
    const refusals = [
      [!row.swtich, '= > [EvaluateData] 没有开启 '],
      [WebParamInfo.isWx && !row.wxswitch, '= > [EvaluateData] 在微信小程序中没有开启 '],
      [WebParamInfo.VER_HaiWai && !row.hwkg, '= > [EvaluateData] 在海外渠道没有开启 '],
      [WebParamInfo.getInfo().releaseType === 'ios' && !row.iswitch, '= > [EvaluateData] 在苹果平台没有开启 '],
      [WebParamInfo.isBiliBili && !row.Bswitch, '= > [EvaluateData] 在b站渠道没有开启 '],
    ] as const;
    const reason = refusals.find(([applies]) => applies)?.[1];
    if (reason && EvaluateData.DEBUG_LOG) console.log(reason);
    return !reason && Boolean(GameService.myDetail.myDetail);
  }
}
