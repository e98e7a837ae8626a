import { objComPool } from '@/core/util/objComPool';

/** One running stage of a portal transition. Its times are seconds. */
export interface PortalStep {
  /** 0 once it has ended. */
  envetType: number;
  durTime: number;
  outTime: number;
  /** The party index that it is about; -1 is the own character. */
  parm: number;
  /** 1 once it has had its first frame. */
  ord: number;
}

/** What a step does on its first frame, on every frame, and when its time is up. */
export interface StepHandler {
  open?(step: PortalStep): void;
  run?(step: PortalStep): void;
  close?(step: PortalStep): void;
}

const USUAL_LIMIT = 2;

/** Runs the timed steps of a portal transition, frame by frame. */
export class stepPortal {
  static readonly setp_undefine = 0;
  static readonly out_begin = 1;
  static readonly out_light = 2;
  static readonly out_role = 3;
  static readonly out_doorClose = 4;
  static readonly out_msg = 5;
  static readonly in_begin = 11;
  static readonly in_doorOpen = 12;
  static readonly in_light = 13;
  static readonly in_role = 14;
  static readonly in_doorClose = 15;
  static readonly in_Done = 16;

  static DEBUG_STEP_PORTAL = false;

  private static readonly LIMITS: Readonly<Record<number, number>> = {
    [stepPortal.out_begin]: 1,
    [stepPortal.out_role]: 0.2,
    [stepPortal.out_doorClose]: 5,
    [stepPortal.out_msg]: 12,
    [stepPortal.in_begin]: 0.05,
    [stepPortal.in_doorOpen]: 5,
    [stepPortal.in_role]: 0.2,
    [stepPortal.in_doorClose]: 5,
  };

  /** Seconds since a step was last queued. */
  stalled = 0;
  private readonly portalStepQue: PortalStep[] = [];
  /** Queued since the last frame. */
  private readonly portalStepQueWait: PortalStep[] = [];
  private readonly pool = new objComPool<PortalStep, number>((spare, type) =>
    Object.assign(spare ?? {}, {
      envetType: type!,
      durTime: 0,
      outTime: stepPortal.LIMITS[type!] ?? USUAL_LIMIT,
      parm: 0,
      ord: 0,
    }),
  );

  constructor(private readonly handlers: Readonly<Record<number, StepHandler>>) {}

  /** The step starts on the next frame. */
  pushPortalEvt(type: number, parm = 0): void {
    if (stepPortal.DEBUG_STEP_PORTAL) console.log('= > [stepPortal] ', type, parm);
    const step = this.pool.create(type)!;
    step.parm = parm;
    this.stalled = 0;
    this.portalStepQueWait.push(step);
  }

  /** The step's time is up on its next frame. */
  evtSet_toTimeout(step: PortalStep): void {
    step.durTime = step.outTime;
  }

  /** Ends the step of that type and party index without its closing work. */
  evtSet_delID_parm(type: number, parm: number): void {
    for (const step of this.portalStepQue) {
      if (step.envetType === type && step.parm === parm) step.envetType = stepPortal.setp_undefine;
    }
  }

  /** Ends all steps without their closing work. */
  clean(): void {
    for (const step of this.portalStepQue) step.envetType = stepPortal.setp_undefine;
    for (const step of this.portalStepQueWait.splice(0)) this.pool.recycle(step);
  }

  runFrame(seconds: number): void {
    const running = this.portalStepQue;
    for (let i = running.length - 1; i >= 0; i--) {
      if (!running[i]!.envetType) this.pool.recycle(running.splice(i, 1)[0]!);
    }
    while (this.portalStepQueWait.length) running.push(this.portalStepQueWait.shift()!);
    this.stalled += seconds;
    for (let i = running.length - 1; i >= 0; i--) this.runPortalCall(running[i]!);
    for (const step of running) step.durTime += seconds;
  }

  private runPortalCall(step: PortalStep): void {
    const handler = this.handlers[step.envetType];
    if (!handler) return;
    const opening = !step.ord;
    step.ord = 1;
    if (opening) handler.open?.(step);
    if (step.envetType) handler.run?.(step);
    if (opening || !step.envetType || step.durTime < step.outTime) return;
    step.envetType = stepPortal.setp_undefine;
    handler.close?.(step);
  }
}
