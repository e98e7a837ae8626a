/*
 * Guards the way to the rank behind a countdown and shows a badge while milestone rewards can be
 * claimed. On start it registers its listeners, asks for the opening time and the rewards, and
 * ticks every second against the server's clock until the entrance opens.
 */
import { type AnswerOf, Cmd } from '@/core/net/messages';
import { openModule } from '@/core/openModule';
import { GameService } from '@/core/services/GameService';
import { gettext } from '@/core/text/GetTextUtil';
import { StringUtil } from '@/core/text/StringUtil';
import { ItemCells } from '@/core/widgets/ItemCells';
import { ScreenPart } from '@/ui/windows/ScreenPart';
import { askMilestoneRewards } from '../abyssData';
import { REWARDS } from '../abyssRules';
import { Reward } from '../milestones';
import type { AbyssView } from './abyssView';

const SECOND = 1000;
/** Seconds until the rank opens when the server doesn't tell. */
const DEFAULT_COUNT = 10;

/** The button of the milestone rank, with its badge and the countdown until it opens. */
export class RankEntrance extends ScreenPart {
  private b_canEnterRank = false;
  /** The server time at which the count falls below 0. */
  private opensAt = GameService.getServerTime() + (DEFAULT_COUNT + 1) * SECOND - 1;
  /**
   * Kept by level, because each answer covers one level and the badge must stay while another
   * level still has an open reward.
   */
  private readonly hasOpenReward: Record<string, boolean> = {};

  constructor(private readonly view: AbyssView) {
    super();
  }

  override initEvent(): void {
    super.initEvent();
    const { eL } = this;
    const { BGA } = GameService;
    eL.addClick(this.view.m_n46, () => this.b_canEnterRank && openModule('zhengfuzhilu', 0));
    eL.addServicCommand(Cmd.req12361, this.get12361, BGA);
    eL.addServicCommand(Cmd.req12362, this.get12362, BGA);
    eL.every(SECOND, this.tick);
    BGA.req12361();
    askMilestoneRewards();
  }

  private get12361({ startTime }: AnswerOf<12361>): void {
    // Seconds become milliseconds. An unreadable time becomes 0, which lies in the past, so the
    // next tick opens the entrance.
    this.opensAt = SECOND * Number(startTime) || 0;
  }

  private get12362({ level, status }: AnswerOf<12362>): void {
    // A reward without a status counts as locked.
    this.hasOpenReward[level] = REWARDS.some((reward) => Number(status?.[reward] ?? Reward.locked) === Reward.open);
    ItemCells.addredPoint(this.view.m_n46, Object.values(this.hasOpenReward).includes(true));
  }

  private tick(): void {
    // With the default, 10999 ms at creation floor to 10. At 0 the text is already blank, but the
    // entrance opens only once the value is below 0.
    const left = Math.floor((this.opensAt - GameService.getServerTime()) / SECOND);
    if (left < 0) {
      this.eL.cancel(this.tick);
      this.b_canEnterRank = true;
    }
    this.view.m_n107.text = left > 0 ? gettext('倒计时：{0}', StringUtil.SecondToTime(left)) : '';
  }
}
