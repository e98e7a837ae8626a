/*
 * Shows the time gone in the mist as a shrinking bar and puts smoke over the view while the mist
 * hurts. Answers to 12309 go into BlackFog_data; get12309 then copies the times that came and
 * switches smoke and countdown. Between answers a TimeBattle update moves fogCurTime on locally. A
 * successful 1423 answer either freezes that clock or asks for the state afresh. BLACK_FOG_CLEAR
 * and removeEvent both lead to stopFog, which ends the countdown and takes the smoke away.
 */
import { LocalConfig } from '@/config/archive/LocalConfig';
import { GEvent } from '@/core/events/GEvent';
import { type AnswerOf, Cmd } from '@/core/net/messages';
import { moduleLoader } from '@/core/openModule';
import { use } from '@/core/registry';
import { GameService } from '@/core/services/GameService';
import { TimeBattle } from '@/core/time/TimeBattle';
import { Ev } from '@/engine/events';
import type { UILoader, UIProgress } from '@/engine/ui';
import { ScreenPart } from '@/ui/windows/ScreenPart';
import { Pause } from '../BattlePause';
import { battlePicture, currentMap, playSound } from '../hudView';
import { BlackFog_data, type MistMessage } from './BlackFog_data';

const FULL_BAR = 1000;
const SMOKE = { effect: 7044, cycle: 1000, scale: 30_000 };
/** As shares of the overlay, clockwise from the top left. */
const CORNERS = [
  [0, 0],
  [1, 0],
  [1, 1],
  [0, 1],
] as const;
const GUIDE = { id: 40, activation: 9 };

const smokeKey = (corner: number): string => `blackFogEff${corner + 1}`;

/** The black mist: the time left as a bar, counted down between messages, and the smoke while it hurts. */
export class BlackFog_230804 extends ScreenPart {
  static readonly TIME_STEP = 250;
  private readonly fogData = new BlackFog_data();
  private fogMaxTime = 1;
  /**
   * Time gone so far; it runs ahead of the value in fogData between messages.
   */
  private fogCurTime = 0;
  /**
   * Whether the smoke is up now; get12309 compares it with the told hurt state to find a change.
   */
  private _moxiBuff = false;
  private isInitGuid = false;

  constructor(
    private readonly _comp: UIProgress,
    private readonly _mask: UILoader,
  ) {
    super();
  }

  initView(): void {
    this.initEvent();
    this._mask.url = battlePicture('meng1');
  }

  override initEvent(): void {
    super.initEvent();
    this.flashBarValue();
    this.eL.addServicCommand(Cmd[12309], this.get12309, GameService.battle);
    this.eL.addServicCommand(Cmd.req1423, this.get1423, GameService.copy);
    this.eL.addNotifyEvent(GEvent.BLACK_FOG_CLEAR, this.stopFog);
    this.eL.addEvent(this._mask, Ev.SIZE_CHANGED, this.spreadSmoke);
    GameService.battle.req12309();
  }

  removeEvent(): void {
    this.stopFog();
    this.stopEvent();
  }

  destroy(): void {
    this.removeEvent();
  }

  private stopFog(): void {
    this.stopCountDown();
    if (this._moxiBuff) this.clearMoxiRes();
  }

  private get12309(message: MistMessage): void {
    const { fogData } = this;
    fogData.update(message);
    if (message.max_time !== undefined) this.fogMaxTime = fogData.getMaxTime();
    // Copied only when told, or a message about something else would turn the local clock back:
    // told 10000, it stands at 12000 after eight steps of 250.
    if (message.time !== undefined) this.fogCurTime = fogData.getTime();
    this.flashBarValue();
    // Only a change gets through, so a repeated hurt state does not start the music and smoke
    // again.
    if (message.hurt_state !== undefined && fogData.getHurtState() !== this._moxiBuff) {
      if (this._moxiBuff) this.clearMoxiRes();
      else this.makeMoxiRes();
    }
    if (message.time_state === undefined) return;
    if (fogData.getTimeState()) this.PlayCountDown();
    else this.stopCountDown();
  }

  private get1423({ type, success }: AnswerOf<1423>): void {
    if (!Number(success)) return;
    if (Number(type) === Pause.resume || Number(type) === Pause.timeStopEnd) GameService.battle.req12309();
    else this.fogData.stopTime();
  }

  /** Floors without mist have no bar. */
  private flashBarValue(): void {
    this._comp.visible = this.fogData.getMaxTime() > 0;
    // A told maximum of 0 would make the division below fail.
    const limit = this.fogMaxTime || 1;
    this._comp.max = FULL_BAR;
    // With a limit of 60000 and 15000 gone this is 1000 * 45000 / 60000 = 750; time beyond the
    // limit gives 0.
    this._comp.value = Math.trunc(Math.min(FULL_BAR, Math.max(0, (FULL_BAR * (limit - this.fogCurTime)) / limit)));
  }

  private PlayCountDown(): void {
    if (TimeBattle.I.haveLogic(TimeBattle.BLACK_FOG_COUNT)) return;
    TimeBattle.I.markUpdate(this.cycCall_sec, this, TimeBattle.BLACK_FOG_COUNT, '', BlackFog_230804.TIME_STEP);
  }

  private stopCountDown(): void {
    TimeBattle.I.removeUpdate(TimeBattle.BLACK_FOG_COUNT);
  }

  private cycCall_sec(): void {
    // get1423 freezes the mist by this flag alone, so the update can still be registered and has
    // to idle here.
    if (!this.fogData.getTimeState()) return;
    this.fogCurTime += BlackFog_230804.TIME_STEP;
    this.flashBarValue();
  }

  private makeMoxiRes(): void {
    // Set first, because spreadSmoke returns at once without it.
    this._moxiBuff = true;
    playSound('heiwu', 'BG');
    this.spreadSmoke();
    this.fogGuid();
    playSound('11', 'BG');
  }

  /**
   * Also runs when the overlay changes size, as the corners follow from its width and height. On
   * an overlay of 800 by 600, corner 2 lies at (800, 600) and gets 180 as its last argument.
   */
  private spreadSmoke(): void {
    const { _mask: overlay } = this;
    if (!this._moxiBuff) return;
    this.removeSmoke();
    CORNERS.forEach(([across, down], i) => {
      const [x, y] = [across * overlay.width, down * overlay.height];
      this.eL.loopEffect(overlay, SMOKE.effect, x, y, smokeKey(i), SMOKE.cycle, SMOKE.scale, 0, 90 * i);
    });
  }

  private removeSmoke(): void {
    for (const corner of CORNERS.keys()) this.eL.removeEffect(smokeKey(corner));
  }

  private clearMoxiRes(): void {
    this._moxiBuff = false;
    this.removeSmoke();
    // Prefers the map's own track: the one that played before may be the mist's.
    const music = currentMap()?.bgm;
    if (music) playSound(music, 'BG');
    else use('GameSoundManager').I.backToBeforeBgMusic();
  }

  private fogGuid(): void {
    const guides = GameService.copy.initGuide?.list;
    if (this.isInitGuid || !guides) return;
    // An entry missing from the list counts as done too, since Number(undefined) is NaN and not 0.
    this.isInitGuid = Number(guides[GUIDE.id]) !== 0;
    if (this.isInitGuid) return;
    const parts = String(LocalConfig.mInitGuide.getGuideById(GUIDE.id)?.activation).split('|').map(Number);
    const left = this.fogMaxTime > 0 ? this.fogMaxTime - this.fogCurTime : 0;
    if (parts.length !== 2 || parts[0] !== GUIDE.activation || parts[1]! / 1000 !== left) return;
    this.isInitGuid = true;
    moduleLoader().setGuide(GUIDE.id);
  }
}
