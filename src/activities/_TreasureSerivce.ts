import { toNumber, toParts } from '@/config/archive/cells';
import { LocalConfig } from '@/config/archive/LocalConfig';
import { DefConst } from '@/core/const/DefConst';
import { GEvent } from '@/core/events/GEvent';
import { type AnswerOf, Cmd, type Keeper } from '@/core/net/messages';
import { moduleLoader } from '@/core/openModule';
import { type Provided, provide } from '@/core/registry';
import { GameService } from '@/core/services/GameService';
import { serviceWith } from '@/core/services/requests';
import { clock } from '@/engine/clock';
import { MainLayer } from '@/ui/loader/MainLayer';
import { treasureMessages } from './treasureMessages';

export type PointsState = AnswerOf<12218>;

/** The counts without which a page can't be drawn. */
const COUNTS = { 2018: 'cishu_list', 2019: 'status', 2032: 'status', 2033: 'list', 2035: 'cishu_list', 2036: 'status' };

/** The drop rate that has a pop-up of its own. */
const HIGHEST = 2;

/** The flags of a points state in the order of its rewards. */
export const takenFlags = ({ db_score: _, ...flags }: PointsState): number[] => Object.values(flags);

/** An answer without its counts isn't kept, so that a page opened later asks again. */
function isReadable(cmd: number, data: unknown): boolean {
  const counts = COUNTS[cmd as keyof typeof COUNTS];
  if (!counts || (data as Record<string, unknown> | null)?.[counts]) return true;
  console.warn(`= > [_TreasureSerivce] data${cmd} has no ${counts}`);
  return false;
}

/** Shows the pop-up of a raised drop rate only while the city is in view, never over a fight or a window. */
class LuckNews {
  private isDue = false;

  constructor() {
    // Deferred, so that the hub handles the same event first.
    GEvent.event.regist(GEvent.CITY_VIEW, () => this.isDue && clock.once(0, this.show, this), this);
  }

  follow({ type }: AnswerOf<3512>): void {
    if (Number(type) !== HIGHEST) return;
    this.isDue = true;
    this.show();
  }

  /** Drops the pop-up that still waits when the event ends. */
  forget(): void {
    this.isDue = false;
  }

  private show(): void {
    if (!this.isDue || !MainLayer.getInstance().getMainUI()?.isInView) return;
    this.isDue = false;
    const loader = moduleLoader();
    if (!loader.held.isShowing('CJXYBaoLvWindow')) loader.showCJXYBaoLvPanel();
  }
}

/** Treasure events, achievements and camps. */
export class _TreasureSerivce extends serviceWith(treasureMessages) implements Keeper<typeof treasureMessages> {
  /** Dates of the opening event, in milliseconds of server time. */
  threedayTimeInfo: { start_time: number; end_time: number; seven_end: number } | null = null;
  secondFlagInfo: AnswerOf<2711>['list'] = {};
  activityOpenInfo: AnswerOf<3500> = {};
  dailySighInfo: AnswerOf<3516> | null = null;
  /** The current main quest. */
  taskInfo: AnswerOf<1801> | null = null;
  zhiXianTask: AnswerOf<1811> | null = null;
  dailyTaskInfo: AnswerOf<3507> | null = null;
  /** Achievement progress by counter key. */
  achievePorInfo: Record<string, number> | null = null;
  /** By achievement id: 1 when its reward is taken, 0 when not. */
  achieveRewards: Record<string, number> | null = null;
  /** By achievement category: 1 when it has a reward to claim. */
  achieveCanUp: Record<string, number> | null = null;

  jinbangdtInfo: AnswerOf<2031> | null = null;
  jinbangLoginInfo: AnswerOf<2032> | null = null;
  jinbangYBGift: AnswerOf<2033> | null = null;
  jinbangExchange: AnswerOf<2035> | null = null;
  jinbangCzGift: AnswerOf<2036> | null = null;
  jieriExchangeInfo: AnswerOf<2018> | null = null;
  jieriGiftInfo: AnswerOf<2019> | null = null;
  luckyBaoLvTypeInfo: AnswerOf<3512> | null = null;
  private readonly luck = new LuckNews();

  override parseData(cmd: number, _type: number, data: unknown): void {
    if (isReadable(cmd, data)) this.keepAnswer(cmd, data);
    if (cmd === 2711) this.secondFlagInfo = (data as AnswerOf<2711>).list ?? {};
    if (cmd === 3500) {
      const wasOn = Number(this.activityOpenInfo['14_end']) > 0;
      this.activityOpenInfo = (data as AnswerOf<3500>) ?? {};
      if (wasOn && !(Number(this.activityOpenInfo['14_end']) > 0)) this.luck.forget();
    }
    if (cmd === 3512) this.luck.follow(data as AnswerOf<3512>);
    if (cmd === 2707 || cmd === 2710) this.announce(cmd, data as never);
    else if (cmd === 12218) {
      this.judgePoints(data as PointsState);
      this.announce(cmd, data as PointsState);
    } else if (cmd === 3714) {
      const { start, end } = data as AnswerOf<3714>;
      this.announce(cmd, Number(start) || 0, Number(end) || 0);
    } else if (cmd === 3550) this.storeAchievements(data as AnswerOf<3550>);
    else if (cmd === 3552) this.announce(cmd, Object.values((data as AnswerOf<3552>).list ?? []));
    else this.notify(`get${cmd}`, cmd, data);
  }

  /** Whether a main quest is done: a later one is current, or its own count is reached. */
  isCompleteTask(id: number): boolean {
    const current = Number(this.taskInfo?.task_id);
    const task = id >= 1 && current === id && LocalConfig.mTask.getTask(id);
    return current > id || (!!task && Number(this.taskInfo?.task_value) >= task.count);
  }

  /** Works out which categories of achievements have a reward to claim, and sets the red point. */
  isChengjiuCanget(): void {
    const canUp = (this.achieveCanUp ??= {});
    for (const category in canUp) canUp[category] = 0;
    for (const [category, rows] of Object.entries(LocalConfig.mTask.getAllCj())) {
      const isDue = rows?.some(({ id, canshu }) => {
        const [key = '', target] = toParts(canshu);
        return toNumber(this.achievePorInfo?.[key]) >= toNumber(target) && toNumber(this.achieveRewards?.[id]) === 0;
      });
      if (isDue) canUp[category] = 1;
    }
    GameService.myDetail.redP.redPChange(DefConst.RP_ACHIEVE, Number(Object.values(canUp).includes(1)));
  }

  /** The red point of the points treasure. */
  private judgePoints(state: PointsState): void {
    const flags = takenFlags(state);
    const isDue = LocalConfig.mGift
      .getJiFenJiangLiArr()
      .some(({ jf }, i) => Number(flags[i]) !== 1 && Number(state.db_score) >= Number(jf));
    GameService.myDetail.redP.redPChange(DefConst.JFDB_BTN, Number(isDue));
  }

  /** The whole set replaces the records; one category is merged into them. */
  private storeAchievements({ type, jindu, list }: AnswerOf<3550>): void {
    const category = Number(type) || 0;
    if (jindu) this.achievePorInfo = { ...(category ? this.achievePorInfo : null), ...jindu };
    if (list) this.achieveRewards = { ...(category ? this.achieveRewards : null), ...list };
    if (this.achievePorInfo && this.achieveRewards) this.isChengjiuCanget();
    this.announce(Cmd.reqAchieve, category);
  }
}

const classes = provide({ _TreasureSerivce });
declare module '@/core/registry' {
  interface Registry extends Provided<typeof classes> {}
}
