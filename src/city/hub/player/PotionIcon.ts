/*
 * Moves an icon through numbered states in step with the server's answers. The 12311 answer
 * settles whether the icon is wanted, and a wanted icon asks with 12500; that answer draws the
 * state and, after a tap, shows the waiting window. In the empty state a countdown runs, which
 * asks again when it is over. Every draw first removes the effects and the timer of the one
 * before, so drawing the same state twice leaves no doubles.
 */
import { LocalConfig } from '@/config/archive/LocalConfig';
import { App } from '@/core/App';
import { GEvent } from '@/core/events/GEvent';
import { Cmd } from '@/core/net/messages';
import { askForGood } from '@/core/net/sentRequests';
import { OtherUtil } from '@/core/OtherUtil';
import { use } from '@/core/registry';
import { GameService } from '@/core/services/GameService';
import { StringUtil } from '@/core/text/StringUtil';
import type { HubView } from '../hubView';

/**
 * The order matters: states from unused upwards show the icon, and the negative ones hide it. The
 * value neverDrawn also tells that the first draw is still to come.
 */
const State = { neverDrawn: -2, hidden: -1, unused: 0, inUse: 1, empty: 2, card: 3 } as const;
const Request = { unlock: -2, refresh: -1 } as const;
const WindowState = { hidden: 0, waiting: 1 } as const;
const DOT = [38, 5] as const;
const SECOND = 1000;
const CYCLE = 800;
const EFFECTS = [
  { buff: 1, id: 7217, x: -25, y: -35 },
  { buff: 2, id: 7218, x: -30, y: -50 },
  { buff: 3, id: 7219, x: -35, y: -50 },
] as const;

const req12500 = (): void => GameService.gongFang.req12500(Request.refresh, 0);

/**
 * A potion without a record gives NaN for its use, which is not 1, so it counts as not in use. One
 * that is switched on but has no charges left doesn't count either.
 */
function isInUse(buff: number): boolean {
  const potion = GameService.gongFang.getBuffInfo(buff);
  return Number(potion?.use) === 1 && Number(potion?.num) > 0;
}

/** The icon of the potion privilege. It is wanted once the player has come far enough in the dungeon. */
export class PotionIcon {
  amgfState: number = State.neverDrawn;
  private isWanted = false;
  /** The player has tapped the icon, and waits for the window. */
  private isOpening = false;
  private amgfTime = 0;
  private amgfTid = -1;
  /** A server that refuses to unlock isn't asked again until the progress is told anew. */
  private hasAskedToUnlock = false;

  constructor(private readonly icon: HubView['m_n78']) {}

  registEvent(): void {
    GameService.copy.registCommand(Cmd.req12311, this.get12311, this);
    GameService.gongFang.registCommand(Cmd[12500], this.get12500, this);
    GameService.myDetail.registCommand(Cmd[1930], this.forgetTap, this);
    // Forgets the tap just when the city view goes away; for a true value the expression ends at
    // once.
    GEvent.event.regist(GEvent.CITY_VIEW, (isShown) => isShown || this.forgetTap(), this);
    this.icon.onClick(this.clickAmgf, this);
  }

  get1400(): void {
    use('GongFangWin').destroyIns();
    this.ask();
  }

  /**
   * A repeated value changes nothing and sends nothing. An icon that was never drawn has nothing
   * to hide, and it keeps its first state so that the next request starts with the progress.
   */
  amgfVis(wanted: boolean): void {
    if (wanted === this.isWanted) return;
    this.isWanted = wanted;
    if (wanted) this.ask();
    else if (this.amgfState !== State.neverDrawn) this.amgfIconEffect(State.hidden);
  }

  /** For a hub that shows again: the run that is over has used up charges. */
  redraw(): void {
    this.amgfIconEffect(this.amgfState);
    if (this.amgfState >= State.unused) req12500();
  }

  amgfIconEffect(state: number): void {
    const { icon } = this;
    this.amgfState = state;
    this.removeEffects();
    this.stopAmgfCount();
    icon.visible = state >= State.unused && !OtherUtil.isHidePay();
    OtherUtil.addredPoint(icon, state === State.unused, ...DOT);
    icon.m_t0.stop(true);
    if (state === State.unused) icon.m_t0.play({ times: 0 });
    for (const part of [icon.m_n5, icon.m_n7, icon.m_n10]) part.visible = state === State.empty;
    if (!icon.visible) return;
    // Stands before the check of the stage, so the countdown also runs while the hub is off stage.
    if (state === State.empty) this.playAmgfCount();
    // A hidden hub plays no effects; it redraws when it shows.
    if (!icon.onStage) return;
    // The card state plays all three effects whatever the potions say. In the other visible states
    // each effect depends on its own potion.
    for (const { buff, id, x, y } of EFFECTS) {
      if (state === State.card || isInUse(buff))
        use('EffectManager').playLoopEffect(icon.m_n8, id, x, y, `NMC${id}`, CYCLE, 1);
    }
  }

  removeEffects(): void {
    for (const { id } of EFFECTS) use('EffectManager').removeLoopEffect(`NMC${id}`);
  }

  /**
   * Until the first draw the progress is asked for, since its answer decides whether the icon is
   * wanted at all. Later a refresh of the state is enough.
   */
  private ask(): void {
    if (this.amgfState === State.neverDrawn) askForGood(() => GameService.copy.req12311(0));
    else req12500();
  }

  private get12311(): void {
    this.hasAskedToUnlock = false;
    const wanted = LocalConfig.mGongFang.checkUnlock();
    // A changed wish is passed to amgfVis, which sends the request itself. An unchanged one needs
    // a request here if the icon is wanted but not yet shown.
    if (wanted !== this.isWanted) this.amgfVis(wanted);
    else if (wanted && this.amgfState < State.unused) req12500();
  }

  private get12500(): void {
    const { gongFang } = GameService;
    if (OtherUtil.isHidePay()) {
      this.icon.visible = false;
      return;
    }
    // An answer can come after the icon has stopped being wanted, and must not bring it back.
    if (!this.isWanted) return;
    if (!gongFang.isAmgfUnlock()) {
      this.icon.visible = false;
      if (this.hasAskedToUnlock || !LocalConfig.mGongFang.checkUnlock()) return;
      // Set before the request, because its answer arrives in this same method: without the mark,
      // an answer that is still locked would send the request again and again.
      this.hasAskedToUnlock = true;
      gongFang.req12500(Request.unlock, 0);
      return;
    }
    this.amgfIconEffect(gongFang.iconState());
    // The tap is answered, so a later forgetTap leaves the window as it is.
    this.isOpening = false;
    const window = use('GongFangWin').Ins;
    // Just a window that a tap has set to waiting is touched; a plain refresh neither opens nor
    // closes it.
    if (window.getState() !== WindowState.waiting) return;
    if (this.amgfState >= State.unused) window.mShow();
    else window.setState(WindowState.hidden);
  }

  /** The window opens with the answer, unless the player has turned to something else or the request was refused. */
  private clickAmgf(): void {
    this.isOpening = true;
    use('GongFangWin').Ins.setState(WindowState.waiting);
    req12500();
  }

  private forgetTap(): void {
    if (this.isOpening) use('GongFangWin').Ins.setState(WindowState.hidden);
    this.isOpening = false;
  }

  /**
   * With 3 seconds left, the ticks write 2, 1 and 0, and the last one stops the timer and asks for
   * the new state. A countdown of zero or less is written once, with no timer and no request.
   */
  private playAmgfCount(): void {
    this.setAmgfTime(GameService.gongFang.countDown());
    if (this.amgfTime > 0) this.amgfTid = App.timer.doLoop(SECOND, this.tick, this);
  }

  private tick(): void {
    this.setAmgfTime(this.amgfTime - 1);
    if (this.amgfTime > 0) return;
    this.stopAmgfCount();
    req12500();
  }

  private setAmgfTime(seconds: number): void {
    this.amgfTime = seconds;
    this.icon.m_n5.text = StringUtil.SecondToTime(seconds);
  }

  private stopAmgfCount(): void {
    App.timer.clearTimer(this.amgfTid);
    this.amgfTid = -1;
  }
}
