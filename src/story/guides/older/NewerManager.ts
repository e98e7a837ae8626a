/*
 * Runs the older guide as a cycle between the server's records and the stage. openStep picks the
 * step from the records and shows it; a timer, a tap or the step's own lack of duration leads to
 * endStep, which works out the step after it. That one is reported at once or when the player
 * arrives, and a new 1420 answer brings control back to openStep. Entering a map clears the state
 * and starts over.
 */
import { LocalConfig } from '@/config/archive/LocalConfig';
import { GConst } from '@/core/const/GConst';
import { GEvent } from '@/core/events/GEvent';
import { type AnswerOf, Cmd } from '@/core/net/messages';
import { GameService } from '@/core/services/GameService';
import { clock } from '@/engine/clock';
import type { UIObject, UIWindow } from '@/engine/ui';
import { entriesOf, textOf } from '../../plot/lineText';
import { Line } from '../guideLines';
import { NEvent } from '../NEvent';
import type { HighlightRow } from '../page/highlightRules';
import { NGManager } from '../page/NGManager';
import { OlderStage } from './OlderStage';
import { S_NewerGuild } from './S_NewerGuild';

const Trigger = { atOnce: [1, 9], arrival: 2 };
const RECORDED = 1;
const ON_THE_MAP = 0;
const LINE_UP_PAUSE = 555;

/** The last recorded step that has an open one after it, else the step before the first; null when none is open. */
function currentStep(guides: AnswerOf<1420> | undefined): S_NewerGuild | null {
  // Flattens the records so that neighbours can be compared across guides too. With the flags
  // recorded, recorded, open, the second record is the one found.
  const records = Object.entries(guides ?? {}).flatMap(([guide, steps]) =>
    Object.values(steps).map(({ id, xinshou_yd_type }) => ({
      guide: Number(guide),
      id: Number(id),
      isRecorded: Number(xinshou_yd_type) === RECORDED,
    })),
  );
  const [first] = records;
  if (!first || records.every(({ isRecorded }) => isRecorded)) return null;
  const last = records.find(({ isRecorded }, i) => isRecorded && records[i + 1]?.isRecorded === false);
  const step = new S_NewerGuild();
  return last ? step.setBoostep(last.guide, last.id, RECORDED) : step.getLastBoostep(first.guide, first.id);
}

/**
 * The older guide of the newcomer map, with a slower twin of the page guide. The game never calls its `initEvent`, so it
 * stays idle and `isInNewerState` false.
 */
export class NewerManager extends NGManager {
  private static made: NewerManager | null = null;
  isInNewerState = false;
  readonly stage = new OlderStage(this);
  protected override readonly retryDelay = 1000;
  private current: S_NewerGuild | null = null;
  /** The step after a completed one, until the server has recorded it. */
  private next: S_NewerGuild | null = null;
  private timer: number | undefined;

  static override getInstance(): NewerManager {
    // Has its own instance, separate from that of NGManager.
    return (NewerManager.made ??= new NewerManager());
  }

  override initEvent(): void {
    GameService.guild.registCommand(Cmd[1420], this.openStep, this);
    GameService.scene.registCommand(Cmd[1500], this.enterMap, this);
    GEvent.event.regist(NEvent.XINSHOU_OPENSTEP, this.openStep, this);
    GEvent.event.regist(NEvent.XINSHOU_NEXTSTEP, this.endStep, this);
  }

  destroy(): void {
    GameService.guild.removeRegistOf(Cmd[1420], this.openStep, this);
    GameService.scene.removeRegistOf(Cmd[1500], this.enterMap, this);
    GEvent.event.remove(NEvent.XINSHOU_OPENSTEP, this.openStep, this);
    GEvent.event.remove(NEvent.XINSHOU_NEXTSTEP, this.endStep, this);
    this.leaveMap();
  }

  override showComRegion1(window: UIWindow, target: UIObject, row: HighlightRow, fingerTarget: UIObject | null): void {
    const show = () => this.stage.overlay.setData2(window, target, row, fingerTarget);
    if (this.newerType === Line.city) show();
    else this.retry = clock.once(LINE_UP_PAUSE, show);
  }

  private enterMap(): void {
    this.leaveMap();
    this.openStep();
  }

  private leaveMap(): void {
    clock.clear(this.timer);
    clock.clear(this.retry);
    this.stopWaiting();
    this.stage.destroy();
    // Forgetting the current step matters: openStep returns early for a step it already shows, and
    // after a map change the same step must be shown again.
    this.current = this.next = null;
    this.isInNewerState = false;
  }

  private openStep(): void {
    // Without an open record, as at the very last step, take the step after the completed one.
    const step = currentStep(GameService.guild.guildInfo) ?? this.next;
    if (!step || step.step === this.current?.step) return;
    // A step without a row of its own can't name its guide's map, so the guide of the following
    // step is used. The step opens only on that map.
    const { guide } = step.exists ? step : new S_NewerGuild().getNextBoostep(step);
    const map = LocalConfig.mNewcomerGuild.getXinshouOne(guide)?.mapid;
    if (Number(map) !== Number(GameService.scene.mySceneInfo?.sceneid)) return;
    GameService.guild.req1422(ON_THE_MAP);
    clock.clear(this.timer);
    this.stopWaiting();
    this.isInNewerState = true;
    this.current = step;
    this.next = null;
    this.stage.endStep();
    this.stage.show(step);
    // A region step has no timer; it ends with the tap that sends XINSHOU_NEXTSTEP. Any other step
    // runs for its time, or ends at once without one.
    if (step.cells.region) return;
    if (Number(step.cells.time) > 0) this.timer = clock.once(Number(step.cells.time), this.endStep, this);
    else this.endStep();
  }

  private endStep(): void {
    const { current } = this;
    // A tap and the timer can both ask for the end; the complete mark lets just the first through.
    if (!current || current.complete) return;
    clock.clear(this.timer);
    current.complete = 1;
    this.stage.endStep();
    const next = new S_NewerGuild().getNextBoostep(current);
    const story = textOf(LocalConfig.mNewcomerGuild.getXinshouOne(current.guide)?.gushi);
    // The story belongs between two guides, so it is told when the next step has another guide
    // number.
    if (story && next.guide !== current.guide) this.stage.showStory(story);
    this.isInNewerState = next.exists;
    if (!next.exists) return;
    this.next = next;
    const trigger = Number(next.cells.trigger);
    // Triggers other than these three are not reported from here.
    if (Trigger.atOnce.includes(trigger)) this.report(next);
    else if (trigger === Trigger.arrival) GameService.scene.registCommand(Cmd[1503], this.onMove, this);
  }

  private onMove(id: number, x: number, y: number): void {
    if (!this.next || id !== GConst.myId) return;
    // With "30;40;5" the goal is cell (30, 40) and the radius 5. A player at (33, 44) is exactly 5
    // away and counts as arrived.
    const [goalX = 0, goalY = 0, radius = 0] = entriesOf(this.next.cells.coordinates).flat().map(Number);
    if (Math.hypot(x - goalX, y - goalY) > radius) return;
    // Stops listening before the report, so that further moves inside the radius don't report the
    // step again.
    this.stopWaiting();
    this.report(this.next);
  }

  private stopWaiting(): void {
    GameService.scene.removeRegistOf(Cmd[1503], this.onMove, this);
  }

  private report({ guide, cells }: S_NewerGuild): void {
    GameService.guild.req1421(guide, Number(cells.trigger));
  }
}
