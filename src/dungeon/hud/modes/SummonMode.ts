/*
 * Runs the fight against a summoned boss for two events that differ only in the SummonEvent row
 * handed in. The state message decides whether the challenge stands in the task panel. The fight
 * message feeds the clock and, once its type is above 0, opens the end banner. After a reconnect
 * the banner is closed and the fight asked for again, so the answer restores what should show.
 */
import { requestsOf } from '@/core/net/sentRequests';
import { use } from '@/core/registry';
import { GameService } from '@/core/services/GameService';
import { gettext } from '@/core/text/GetTextUtil';
import { projUtils } from '@/core/util/projUtils';
import type { BattleMainUI } from '../BattleMainUI';
import { countLine, urgent } from '../tasks/taskLines';
import { EventFightMode } from './EventFightMode';
import { FightClock, type FightTime } from './FightClock';

/** What tells the two boss-summon events apart. */
export interface SummonEvent {
  stateMessage: 12570 | 12770;
  fightMessage: 12574 | 12774;
  /** The member of the state that is 0 until the boss was sealed once. */
  firstSeal: 'gwhd_boss_frist' | 'ljzc_boss_frist';
  data: 'XingHongData' | 'LingJianData';
  windows: 'XingHongCom' | 'LingJianCom';
  challenge(): { title2: string; text: string } | null;
  /**
   * Passed on as a bare function by setUp, so an implementation must not rely on `this`.
   */
  askFight(): void;
  noWayOut(): string;
}

export const XING_HONG: SummonEvent = {
  stateMessage: 12570,
  fightMessage: 12574,
  firstSeal: 'gwhd_boss_frist',
  data: 'XingHongData',
  windows: 'XingHongCom',
  // The registry lookup waits until the call, so loading this module does not need the data class.
  challenge: () => use('XingHongData').I.tiaozhan(),
  askFight: () => GameService.party.req_12574(),
  noWayOut: () => gettext('无法退出战斗，请努力封印{0}吧~', use('XingHongConst').MONSTER_NAME),
};

export const LING_JIAN: SummonEvent = {
  stateMessage: 12770,
  fightMessage: 12774,
  firstSeal: 'ljzc_boss_frist',
  data: 'LingJianData',
  windows: 'LingJianCom',
  challenge: () => use('LingJianData').I.tiaozhan(),
  askFight: () => GameService.party.req_12774(),
  noWayOut: () => gettext('无法退出战斗，请努力封印{0}吧~~', use('LingJianData').I.name_monster_lunhuan()),
};

/** The fight against a summoned boss, which can be neither fled nor left. */
export class SummonMode extends EventFightMode {
  /**
   * Field initializers run after super(hud), so this.hud is already set here.
   */
  private readonly clock = new FightClock(this.hud.view.m_map.m_fightTime);

  constructor(
    hud: BattleMainUI,
    private readonly event: SummonEvent,
  ) {
    super(hud);
  }

  override initEvent(): void {
    super.initEvent();
    this.eL.include(this.clock);
  }

  /**
   * Leaves out super.setUp, so the dungeon's door message does not control the portal skill here.
   * The listeners are added before the first requests, so that no answer is missed.
   */
  override setUp(): void {
    const { event } = this;
    this.hud.retreat.withdraw();
    this.eL.addServicCommand(event.stateMessage, this.showChallenge, GameService.party);
    this.eL.addServicCommand(event.fightMessage, this.followFight, GameService.party);
    use(event.data).I.flashMsg();
    // After a lost connection only `reenter` asks again.
    requestsOf(event.askFight, true);
  }

  override reenter(): void {
    this.EndUI_close_xhmt();
    if (!use(this.event.windows).I.settleIsShow()) this.event.askFight();
    super.reenter();
  }

  override backToTown(): void {
    projUtils.showTip(this.event.noWayOut());
  }

  private showChallenge(state: Partial<Record<SummonEvent['firstSeal'], number | string>>): void {
    const { tasks } = this.hud;
    // Only a parsed 0, as number or text, shows the challenge. A missing member parses to NaN and
    // clears the tasks like a sealed boss does.
    if (Number.parseInt(String(state[this.event.firstSeal]), 10) !== 0) {
      tasks.show([]);
      return;
    }
    const row = this.event.challenge();
    tasks.show([row ? { title: urgent(row.title2), text: row.text, ...countLine(0, 1) } : {}]);
    tasks.task_panel_show();
  }

  /**
   * A message without `left` does not touch the clock, and one without a type opens no banner.
   */
  private followFight({ type, ...time }: { type?: number | string } & FightTime): void {
    this.clock.follow(time);
    // Skipped while the result shows: after a lost connection it may come before this answer.
    if (Number(type) > 0 && !use(this.event.windows).I.settleIsShow()) this.EndUI_open_xhmt();
  }
}
