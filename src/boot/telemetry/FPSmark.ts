/*
 * Turns the gaps between frames into rates while a count runs, and posts one summary of them when
 * it ends. `startCount` hooks `onUpdate` to the clock; `stopCount` unhooks it, called from outside
 * or by `onUpdate` itself once enough frames are in. The statics work on one shared instance, so a
 * new start throws away what a running count has gathered.
 */
import { GConst } from '@/core/const/GConst';
import { WebParamInfo } from '@/core/launch/WebParamInfo';
import { CSHttpMsg } from '@/core/net/CSHttpMsg';
import { type Provided, provide } from '@/core/registry';
import { serviceUrl, settings } from '@/core/settings';
import { clock } from '@/engine/clock';
import { MobileInfo } from './device';

const FRAME_MAX = 300;
/**
 * 15 frames: a count with fewer sends nothing.
 */
const LEAST_SAMPLES = FRAME_MAX / 20;
/** A longer gap is no frame: the game lay in the background. */
const LONGEST_FRAME = 1000;
/** A rate counts as lowest or highest when it was seen more often than this. */
const RARE = 2;

/** Samples the frame rate over a stretch of play and reports it to the operator. */
export class FPSmark {
  static DEBUG_LOG = false;
  private static made: FPSmark | null = null;

  static get I(): FPSmark {
    return (FPSmark.made ??= new FPSmark());
  }

  static create(): FPSmark {
    FPSmark.I.reset();
    return FPSmark.I;
  }

  static autoStart(reportType = 0): void {
    FPSmark.create().startCount(reportType);
  }

  static autoStop(): void {
    FPSmark.I.stopCount(true);
  }

  private isCounting = false;
  private time_start = 0;
  private time_last = 0;
  private timeLength = 0;
  private reportType = 0;
  /** Frames a second, at most 300 of them; later ones are blended in from `frameAre` on. */
  private frameVec: number[] = [];
  /**
   * Index of the sample that the next frame is blended into; it moves only once the list is full.
   */
  private frameAre = 0;
  private request: CSHttpMsg | null = null;

  /** No count runs. */
  get notable(): boolean {
    return !this.isCounting;
  }

  startCount(reportType: number): void {
    this.reset();
    this.reportType = reportType;
    this.isCounting = true;
    this.time_start = this.time_last = clock.now;
    clock.onFrame(this.onUpdate, this);
  }

  /**
   * Without `send` the samples and the length stay, so `stepData` can still be read; the next call
   * finds no count running and clears them. With `send` they are cleared once the report is on its
   * way.
   */
  stopCount(send = false): void {
    if (this.isCounting) {
      clock.offFrame(this.onUpdate, this);
      this.isCounting = false;
      // Time on the clock from start to end, in place of the sum that `onUpdate` keeps, so gaps
      // that were no frames are included.
      this.timeLength = clock.now - this.time_start;
      if (send) this.send();
      else return;
    }
    this.reset();
  }

  send(): void {
    if (this.frameVec.length < LEAST_SAMPLES) return;
    const record = this.stepData();
    // Devices that are neither iOS nor Android aren't reported.
    if (record.phoneType === 0) return;
    this.request ??= CSHttpMsg.create(logAnswer);
    this.request.send(`${serviceUrl(settings.business)}apiFrameRate/report`, record);
  }

  stepData() {
    const { os, model } = MobileInfo();
    const { low, high, common } = frequentRates(this.frameVec);
    const { APP_VER_BIG, APP_VER_PACKDATA, APP_VER_HEX } = WebParamInfo;
    const { uid, isHTTPS } = WebParamInfo.getInfo();
    return {
      productId: Number(settings.productId),
      uid: String(uid),
      phoneType: os,
      reportType: this.reportType,
      device: model,
      timeLength: `${Math.round(this.timeLength)}ms_FPS${GConst.SETUP_FRAME ? 60 : 30}`,
      lowFrameRate: String(low),
      highFrameRate: String(high),
      middleFrameRate: String(mean(this.frameVec)),
      commFrameRate: String(common),
      version: `${APP_VER_BIG}.${APP_VER_PACKDATA}.${APP_VER_HEX}`,
      platform: isHTTPS,
    };
  }

  reset(): void {
    clock.offFrame(this.onUpdate, this);
    this.isCounting = false;
    this.frameVec = [];
    this.frameAre = this.timeLength = this.time_start = 0;
  }

  destroy(): void {
    this.request?.destroy();
    this.request = null;
  }

  private onUpdate(): void {
    const gap = clock.now - this.time_last;
    // Moved on before the gap is judged, so that after a long pause the next frame is measured
    // from the end of the pause.
    this.time_last = clock.now;
    if (gap > LONGEST_FRAME || gap <= 1) {
      if (FPSmark.DEBUG_LOG) console.warn('= > [FPSmark] ', gap);
      return;
    }
    this.timeLength += gap;
    // Cut to three decimals: a gap of 33 ms gives 30303 / 1000 = 30.303. The check above keeps out
    // a gap of 0, which would give an infinite rate.
    const rate = Math.trunc(1_000_000 / gap) / 1000;
    if (this.frameVec.length < FRAME_MAX) {
      this.frameVec.push(rate);
      return;
    }
    // The new rate weighs as much as all that the slot held before: 30 followed by 60 becomes 45.
    this.frameVec[this.frameAre] = (this.frameVec[this.frameAre]! + rate) / 2;
    this.frameAre = (this.frameAre + 1) % FRAME_MAX;
    // Back at slot 0, every sample has been blended once. That is 300 frames pushed and 300
    // blended, so a count ends by itself after 600 valid frames.
    if (this.frameAre === 0) this.stopCount(true);
  }
}

/** To three decimals. */
const mean = (rates: readonly number[]): number =>
  Math.round((1000 * rates.reduce((sum, rate) => sum + rate, 0)) / (rates.length || 1)) / 1000;

/** The lowest and the highest whole rate that wasn't a rare one, and the most frequent. */
function frequentRates(rates: readonly number[]): { low: number; high: number; common: number } {
  // Frames by whole rate: 30.303 and 30.9 both count as 30.
  const counts: Record<number, number> = {};
  for (const rate of rates) counts[Math.trunc(rate)] = (counts[Math.trunc(rate)] ?? 0) + 1;
  // Whole-number keys come in ascending order.
  const runs = Object.entries(counts).map(([rate, count]) => [Number(rate), count] as const);
  const often = runs.filter(([, count]) => count > RARE).map(([rate]) => rate);
  const longest = Math.max(0, ...runs.map(([, count]) => count));
  // On a tie the lowest rate wins, since the search goes upwards. Without samples it is -1.
  const common = runs.find(([, count]) => count === longest)?.[0] ?? -1;
  // 999 and 0 are what remains when no rate was seen at least three times.
  return { low: Math.min(999, ...often), high: Math.max(0, ...often), common };
}

function logAnswer(answer: string, ok: boolean): void {
  if (FPSmark.DEBUG_LOG) console.log('= > [FPSmark] ', ok, answer);
}

const classes = provide({ FPSmark });
declare module '@/core/registry' {
  interface Registry extends Provided<typeof classes> {}
}
