import { GConst } from '@/core/const/GConst';
import { type AnswerOf, Cmd, type Incoming } from '@/core/net/messages';
import { use } from '@/core/registry';
import { GameService } from '@/core/services/GameService';
import { send, serviceWith } from '@/core/services/requests';
import { cityStepCount, Line, reportedAs, stepRow } from './guideLines';
import { guideMessages } from './guideMessages';

const NO_STEP = 9999;

/** The newcomer guide's messages, and the flags by which other screens know that a step is showing. */
export class _NewerGuildService extends serviceWith(guideMessages) {
  /** The last answer named a step. */
  isMainXinshou = true;
  /** False while a step of the city's line runs. */
  MainXinShouState = true;
  /** The step of the city's line. */
  jiemian_index = cityStepCount();
  /** The stage of the one-time line-up guide. */
  once_guild_status = 1;
  guildInfo: AnswerOf<1420> | undefined;
  /** The line of the last 1001 request; null once an answer has come. */
  unansweredLine: number | null = null;

  /** Reports a step of a guide line as done; `id` 0 asks where the line stands. */
  req1001(id: number, type: number): void {
    this.unansweredLine = type;
    send(Cmd[1001], { id: reportedAs(id, type), type });
  }

  /** Reports that the player is on the map of the older guide's step. */
  req1422(type: number, arg = 0): void {
    send(Cmd[1422], arg === 0 ? { type } : { type, arg_1: arg });
  }

  /** Delivers a step to the listeners without the server; the flags stay. */
  repair1001(id: number, type: number): void {
    this.announce(Cmd[1001], id, type);
  }

  override parseData(...[cmd, , data]: Incoming<1001 | 1002 | 1420 | 1421 | 1422>): void {
    switch (cmd) {
      case 1001:
        this.takeStep(Number(data.id ?? NO_STEP), data.type);
        break;
      case 1002:
        this.once_guild_status = Number(data.status);
        this.announce(cmd, data);
        break;
      case 1420:
        this.guildInfo = data;
    }
  }

  private takeStep(id: number, line: number): void {
    const isRunning = !!stepRow(id, line);
    const queueWaits = GConst.XINSHOU_FIRST_REQ;
    this.unansweredLine = null;
    GConst.XINSHOU_FIRST_REQ = false;
    GConst.IS_XINSHOU_2 = this.isMainXinshou = isRunning;
    this.MainXinShouState = !isRunning || line !== Line.city;
    this.jiemian_index = line === Line.city ? id : cityStepCount();
    if (isRunning) {
      this.announce(Cmd[1001], id, line);
      return;
    }
    if (queueWaits) use('MainPopUpMgr').I.nextPopUp();
    if (line === Line.city) GameService.activity.req12367(0);
    else if (line === Line.lineUp) this.req1002(0);
  }
}
