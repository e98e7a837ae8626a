/*
 * Follows a board fight through the answers to 12912 and draws it as one or two task lines. Each
 * answer is kept in fight; for a timed fight it also sets the challenge's state and seconds, which
 * countDown then lowers locally between answers. Both paths end in draw, which rebuilds the lines
 * from these fields. Reaching the needed number opens the end window, and leaving shows the
 * progress that the board holds.
 */
import { GConst } from '@/core/const/GConst';
import { type AnswerOf, Cmd } from '@/core/net/messages';
import { moduleLoader } from '@/core/openModule';
import { use } from '@/core/registry';
import { GameService } from '@/core/services/GameService';
import { gettext } from '@/core/text/GetTextUtil';
import { isBattlePaused } from '../BattlePause';
import { type TaskLine, urgent } from '../tasks/taskLines';
import { EventFightMode } from './EventFightMode';
import { minutesOf } from './FightClock';

/** Types of fights: for a number of monsters, and for the final boss. */
const KILLS = 3;
const TIMED_FIGHT = 5;
/**
 * The order matters: get12912 takes any state above running as final.
 */
const Challenge = { waiting: 0, running: 1, won: 2, lost: 3 } as const;
/** The challenge's state for each `status` of the server, while time is left. */
const BY_STATUS: Readonly<Record<number, number>> = { 0: Challenge.running, 1: Challenge.lost, 2: Challenge.won };

const board = () => use('boardInPlay')().data();

/** A fight of the board that runs: a number of kills, and in the final fight a challenge against the clock. */
export class DiceMode extends EventFightMode {
  private fight: AnswerOf<12912> | null = null;
  private fwMissionState: number = Challenge.waiting;
  private fwMissonTime = 0;

  override setUp(): void {
    this.eL.addServicCommand(Cmd.req12912, this.get12912, GameService.party);
    GameService.party.req12912();
  }

  /**
   * Closes the end window before asking again; the answer reopens it if the task is done. Nothing
   * is asked while the board shows its settlement.
   */
  override reenter(): void {
    this.EndUI_close_xhmt();
    moduleLoader().hideGoBackFuWeng();
    if (!use('boardInPlay')().com().settleIsShow()) GameService.party.req12912();
    super.reenter();
  }

  protected override leave(): void {
    const fight = board().get12912();
    const row = fight && board().get_hd_hhyss_zhandourenwu_ById(fight.taskid);
    if (!row) {
      // Without a fight or its row there are no numbers to show, so the window gets none.
      moduleLoader().showGoBackFuWeng({});
      return;
    }
    const text = Number(fight.type) === KILLS ? '' : row.text;
    moduleLoader().showGoBackFuWeng({ nowNum: Number(fight.taskvalue), needNum: Number(row.renwu_num), text });
  }

  private get12912(fight: AnswerOf<12912>): void {
    this.fight = fight;
    // Once won or lost, the challenge ignores later answers, including a loss that countDown found
    // by itself.
    if (Number(fight.type) === TIMED_FIGHT && this.fwMissionState <= Challenge.running) this.followChallenge(fight);
    this.draw();
    const row = board().get_hd_hhyss_zhandourenwu_ById(fight.taskid);
    if (row && Number(fight.taskvalue) >= Number(row.renwu_num)) this.EndUI_open_xhmt(true);
  }

  private followChallenge({ time, status }: AnswerOf<12912>): void {
    const limit = Number(board().get_hd_hhyss_tiaozhan_ById()?.time ?? 0);
    // Rounds against the player: a limit of 180000 with 30500 used leaves 180 - 31 = 149 seconds.
    // Without a row the limit is 0, which counts as lost.
    this.fwMissonTime = Math.floor(limit / 1000) - Math.ceil(Number(time) / 1000);
    this.fwMissionState = this.fwMissonTime > 0 ? (BY_STATUS[Number(status)] ?? Challenge.running) : Challenge.lost;
    if (this.fwMissionState === Challenge.running) this.eL.every(1000, this.countDown);
    else this.eL.cancel(this.countDown);
  }

  private countDown(): void {
    // A paused battle costs no seconds.
    if (isBattlePaused()) return;
    if (--this.fwMissonTime <= 0) {
      this.fwMissionState = Challenge.lost;
      this.eL.cancel(this.countDown);
    }
    this.draw();
  }

  private draw(): void {
    const { fight } = this;
    // Nothing can be drawn before the first answer.
    if (!fight) return;
    this.hud.tasks.show([
      mission1Render(fight),
      ...(Number(fight.type) === TIMED_FIGHT ? [this.mission2Render()] : []),
    ]);
  }

  private mission2Render(): TaskLine {
    const row = board().get_hd_hhyss_tiaozhan_ById();
    if (row) return { title: urgent(row.title), text: row.text, progress: this.challengeText() };
    GConst.warnTip('no find tiaozhan config');
    return {};
  }

  private challengeText(): string {
    if (this.fwMissionState === Challenge.won) return gettext('[color=#13c62a](成功)[/color]');
    if (this.fwMissionState === Challenge.lost) return gettext('[color=#FF5b5b](未达成)[/color]');
    return `(${minutesOf(this.fwMissonTime)})`;
  }
}

function mission1Render({ taskid, taskvalue }: AnswerOf<12912>): TaskLine {
  const row = board().get_hd_hhyss_zhandourenwu_ById(taskid);
  if (!row) {
    GConst.warnTip(`no find mission id -- ${taskid}`);
    return {};
  }
  // A value above the need is done as well; 3 of 10 shows as (3/10).
  const isDone = Number(taskvalue) >= Number(row.renwu_num);
  return {
    title: urgent(gettext('通关任务')),
    text: row.text,
    progress: isDone ? gettext('（[color=#13c62a]已完成[/color]）') : `(${taskvalue}/${row.renwu_num})`,
  };
}
