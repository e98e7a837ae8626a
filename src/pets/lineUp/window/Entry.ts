import { BasicRule } from '@/config/rules/BasicRule';
import { SoundSpecialRule } from '@/config/rules/SoundSpecialRule';
import { GConst } from '@/core/const/GConst';
import { GameEvent } from '@/core/events/GameEvent';
import { GameEventDispatcher } from '@/core/events/GameEventDispatcher';
import { Cmd } from '@/core/net/messages';
import { moduleLoader } from '@/core/openModule';
import { use } from '@/core/registry';
import { GameService } from '@/core/services/GameService';
import { awaits } from '@/core/services/requests';
import { gettext } from '@/core/text/GetTextUtil';
import { projUtils } from '@/core/util/projUtils';
import type { UIButton } from '@/engine/ui';
import { ask } from '@/ui/dialogs/ask';
import { MAIN_SLOT, type Team } from '@/ui/roster/slots';
import { ScreenPart } from '@/ui/windows/ScreenPart';
import type { Mode } from '../modes';
import { reportEntry } from '../onceGuide';
import type { EnterLock, ModeArguments } from '../panels/ModePanel';

const LOADING_SCREEN = 'dxcLoading';
const ACCEPTED = 2;
const NO_LEADER = -1;
/** After this long without a map change or a notice the player may try again. */
const ENTRY_TIMEOUT = 10_000;

/** By the result of `countTeamFull`. */
const QUESTIONS: Readonly<Record<number, (() => string) | undefined>> = {
  1: () => gettext('随从和冒险技能尚未全部配置，是否进入地下城？'),
  2: () => gettext('随从尚未全部配置，是否进入地下城？'),
  3: () => gettext('冒险技能尚未全部配置，是否进入地下城？'),
};

/** What the buttons of all line-up windows do on the way into a fight. */
export class EntryLock extends ScreenPart {
  private readonly locks = new Set<EnterLock>();

  constructor(private readonly button: UIButton) {
    super();
  }

  get isLocked(): boolean {
    return this.button.disposed || this.locks.size > 0;
  }

  override initEvent(): void {
    super.initEvent();
    GameEventDispatcher.regist(GameEvent.SOCKET_CLOSE, this.abort, this);
    this.eL.addServicCommand(Cmd[1930], this.hearNotice, GameService.myDetail);
    this.eL.atStop(() => GameEventDispatcher.remove(GameEvent.SOCKET_CLOSE, this.abort, this));
  }

  /** The button is enabled while no lock is set. */
  lock(reason: EnterLock, locked: boolean): void {
    if (locked) this.locks.add(reason);
    else this.locks.delete(reason);
    this.button.enabled = this.locks.size === 0;
    this.button.grayed = this.locks.size > 0;
  }

  /** Locks the button and arranges the loading screen, until the map changes or the entry is given up. */
  begin(): void {
    use('GameSoundManager').I.cleanNpcSound();
    this.lock('entering', true);
    // The loading screen is arranged here, so that the map change doesn't open a second one.
    GConst.isSeltFace = GConst.IS_LOADING = true;
    reportEntry();
    moduleLoader().saveNeedOpen({ name: LOADING_SCREEN, param: undefined });
    this.eL.after(ENTRY_TIMEOUT, this.abort);
    SoundSpecialRule.I.SetIsLeaveCur(false);
    SoundSpecialRule.I.SetIsLeaveDxc(false);
  }

  /** Undoes what was arranged for an entry that doesn't take place. */
  abort(): void {
    if (!this.locks.has('entering')) return;
    this.eL.cancel(this.abort);
    GConst.isSeltFace = GConst.IS_LOADING = false;
    moduleLoader().dropNeedOpen(LOADING_SCREEN);
    this.lock('entering', false);
  }

  /**
   * The server refuses an entry with a mere notice. One about something else does no harm: the map change brings a loading
   * screen of its own.
   */
  protected hearNotice(): void {
    this.abort();
  }
}

/** The question that an incomplete party raises; undefined for a complete one, null without a leader. */
export function questionFor({ js, skill }: Pick<Team, 'js' | 'skill'>): string | null | undefined {
  const lack = BasicRule.countTeamFull(js, skill, GameService.role.jhRoleArr);
  return lack === NO_LEADER ? null : QUESTIONS[lack]?.();
}

/** The way from the enter button into the mode: checks, saving the line-up, and the mode's entry request. */
export class Entry extends EntryLock {
  /** Sends the entry request; set while the answer to 1941 is awaited. */
  private toPlayEeter: (() => void) | null = null;

  constructor(
    button: UIButton,
    private readonly team: Readonly<Team>,
  ) {
    super(button);
  }

  override initEvent(): void {
    super.initEvent();
    this.eL.addServicCommand(Cmd[1941], this.get1941, GameService.battle);
    // Undoes the loading screen: without the entry request, no map change would use it.
    this.eL.atStop(() => this.toPlayEeter && this.abort());
  }

  /** Enters, after a question when the line-up is incomplete. */
  request(mode: Mode | undefined, args: ModeArguments): void {
    const text = questionFor(this.team);
    const goOn = () => {
      if (this.isCanEnter(mode)) this.handEnter(mode, args);
    };
    if (text === null) projUtils.showTip(gettext('请至少选择一名主战角色'));
    else if (!text) goOn();
    else if (mode?.ask) mode.ask(text, goOn);
    else ask({ dialog: 'PortalTip', text, onYes: goOn });
  }

  handEnter(mode: Mode | undefined, args: ModeArguments): void {
    if (this.isLocked) return;
    if (GConst.isAutoFight) {
      projUtils.showTip(gettext('战斗状态为true , 告知客服出现这个tip'));
      GConst.isAutoFight = false;
    }
    this.begin();
    this.toPlayEeter = () => {
      if (mode) mode.enter(args);
      else console.error('= > [PrepareForBattleWindow] the mode has no entry request');
    };
    this.save(mode, 1);
  }

  /** `isOnlyUpdate` is 1 when the mode is to be entered. */
  save(mode: Mode | undefined, isOnlyUpdate = 0): void {
    const { js, pet, skill } = this.team;
    GameService.battle.req1941(js, pet, skill, isOnlyUpdate, mode?.playing ?? 0);
  }

  override abort(): void {
    this.toPlayEeter = null;
    super.abort();
  }

  /** Ignores notices until the entry was requested: before that, nothing can have been refused. */
  protected override hearNotice(): void {
    if (!this.toPlayEeter) super.hearNotice();
  }

  private isCanEnter(mode: Mode | undefined): boolean {
    const status = mode?.status;
    const fallen = status ? BasicRule.checkRoleState(this.team.js, GameService[status.source].getBarArray()) : 0;
    if (status && fallen) projUtils.showTip(fallen === MAIN_SLOT ? status.leaderFallen() : status.followerFallen());
    return !fallen;
  }

  private get1941(answer: { success: number } | undefined): void {
    const enter = this.toPlayEeter;
    if (!answer || !enter) return;
    const isAccepted = Number(answer.success) === ACCEPTED;
    // It may answer an earlier save, such as that of a preset.
    if (!isAccepted && awaits(Cmd[1941])) return;
    this.toPlayEeter = null;
    if (isAccepted) enter();
    else this.abort();
  }
}
