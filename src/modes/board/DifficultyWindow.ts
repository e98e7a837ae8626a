/*
 * Presents one difficulty with its rewards, unlock tasks and party, and starts or continues a run
 * of it. Whoever opens the window must call refreshView, because without an entry the enter button
 * does nothing. The party is first taken from the lobby's state and then replaced by each
 * selection that is announced. Entering goes through enterDafuweng, which asks first if a run of
 * another difficulty would be lost, and then through enter, which sends 12901. Its answer opens
 * the board and hides both the lobby and this window.
 */
import { toParts } from '@/config/archive/cells';
import { App } from '@/core/App';
import { GEvent } from '@/core/events/GEvent';
import { type AnswerOf, Cmd } from '@/core/net/messages';
import { GameService } from '@/core/services/GameService';
import { gettext } from '@/core/text/GetTextUtil';
import { projUtils } from '@/core/util/projUtils';
import { view } from '@/engine/ui';
import { giftItems } from '@/ui/pass/passRewards';
import { filled, holder, MAIN_SLOT, type Slots } from '@/ui/roster/slots';
import { BoundList } from '@/ui/widgets/BoundList';
import type { ShownBy } from '@/ui/windows/createView';
import { ClaimCells } from '../shared/ClaimCells';
import type { Difficulty } from './BoardLobby';
import type { UnlockTaskRow } from './data/BoardTables';
import { targetOf } from './data/difficulty';
import { drawMember } from './member';
import { BoardPopUp } from './nodes/BoardPopUp';
import type { BoardProfile } from './profiles';

const VIEW = view('dafuweng', 'rukou_ty1');
const SLOT = view('dafuweng', 'partySlot');
const TASK = view('dafuweng', 'unlockTask');

const PLACES = [1, 2, 3, 4, 5] as const;
const FOLLOWERS = 3;
const RESET_FORM = 4;
const ENTERED = 1;

/**
 * Tests the main slot first. Of the other places, one up to 3 is a follower and a higher one, such
 * as 5, a reserve.
 */
function roleOf(place: number): string {
  if (place === MAIN_SLOT) return gettext('主战');
  return place <= FOLLOWERS ? gettext('随从') : gettext('候补');
}

/** One difficulty: its rewards, what unlocks it, and the party that sets out. */
export class DifficultyWindow extends BoardPopUp<ShownBy<typeof VIEW>> {
  /**
   * These initializers run right after super in the constructor, which is why they can use
   * _viewComp already. The callbacks are empty because the rewards are only shown here.
   */
  private readonly baseRewards = new ClaimCells(this._viewComp.m_n6, () => {});
  private readonly firstRewards = new ClaimCells(this._viewComp.m_n9, () => {});
  private readonly tasks = new BoundList(this._viewComp.m_n20, TASK, this, { draw: this.drawTask });
  private readonly slots = new BoundList(this._viewComp.m_n11, SLOT, this, { draw: this.drawSlot, tap: this.choose });
  private entry: Difficulty | null = null;
  /**
   * What drawSlot reads and enter sends; selectJuese is the only one to set it.
   */
  private party: Slots = {};

  constructor(board: BoardProfile) {
    super(VIEW, board, App.FUI_LAYER_SORT_6);
    const { m_n3: shade, m_n21: closeButton, m_ty_04: ground, m_n16: staminaIcon, m_n17: keyIcon } = this._viewComp;
    ground.url = this.getUIPng('ty_04');
    staminaIcon.url = this.loadUIPng('mainUI', 'img_3');
    keyIcon.url = this.loadUIPng('mainUI', 'img_19');
    this.closeBy(shade, closeButton);
  }

  /** The run that goes on is one of this difficulty. */
  private get isContinued(): boolean {
    // A strict comparison, so both have to be numbers; the lobby and get12900 convert them. Id 2
    // with nandu 2 goes on, while nandu 3 or 0 doesn't.
    return this.entry !== null && this.entry.nandu === this.entry.id;
  }

  override initEvent(): void {
    super.initEvent();
    const { eL } = this;
    eL.include(this.baseRewards, this.firstRewards);
    eL.addClick(this._viewComp.m_n12, this.enterDafuweng);
    eL.addServicCommand(Cmd.req12900, this.get12900, GameService.party);
    eL.addServicCommand(Cmd.req12901, this.get12901, GameService.party);
    eL.addNotifyEvent(GEvent.FUWENG_SELECTED_CHARACTER, this.selectJuese);
  }

  /**
   * Draws the whole window from the entry. The entry is set first, since isContinued and the slots
   * depend on it.
   */
  refreshView(entry: Difficulty): void {
    this.entry = entry;
    const { _viewComp: view, isContinued, state } = this;
    const { m_n35: header, m_cost: cost, m_n12: enterButton } = view;
    const row = state.difficulty(entry.id);
    header.m_ty_03.url = this.getUIPng('ty_03');
    header.m_nd.url = this.getUIPng(`nd_${entry.id}`);
    header.m_n6.text = gettext('难度{0}', entry.id);
    header.m_n7.visible = isContinued;
    enterButton.text = isContinued ? gettext('继续挑战') : gettext('进入战斗');
    view.m_n18.visible = Number(entry.status) === 1;
    view.m_n22.visible = Number(entry.status) === 0;
    this.baseRewards.show(giftItems(row?.gift1), 'shown');
    this.firstRewards.show(giftItems(row?.gift2), Number(entry.shoutong) === 1 ? 'claimed' : 'shown');
    // Ids without a task row are dropped. If none remain, the difficulty needs nothing and m_free
    // is shown instead.
    const tasks = toParts(row?.open).flatMap((id) => state.unlockTask(id) ?? []);
    this.tasks.show(tasks);
    view.m_free.visible = !tasks.length;
    cost.visible = !isContinued;
    const { tili = 0, hddj_id2 = '' } = state.rules ?? {};
    view.m_n14.text = `×${tili}`;
    // The amount is the second part of the rule; without one the text shows ×0.
    view.m_n15.text = `×${toParts(hddj_id2)[1] ?? 0}`;
    this.selectJuese(state.get12900()?.role_list ?? {});
  }

  private selectJuese(party: Slots): void {
    // Has to be set before the slots are shown, because the list gets only the fixed places and
    // drawSlot looks up who holds each.
    this.party = filled(party);
    this.slots.show(PLACES as never);
  }

  private drawTask(task: UnlockTaskRow, line: ShownBy<typeof TASK>): void {
    line.m_n0.text = task.text;
    line.m_n1.text = `${this.state.getRenwuNumByID(task.id)}/${targetOf(task)}`;
  }

  private drawSlot(place: number, slot: ShownBy<typeof SLOT>): void {
    const id = holder(this.party, place);
    slot.m_role.text = roleOf(place);
    slot.m_empty.visible = !id;
    // The party of a run that goes on is fixed.
    slot.touchable = !this.isContinued;
    drawMember(slot, id, (name) => this.loadUIPng('kaizhanxitong', name));
  }

  private choose(place: number): void {
    this.board.com().openCharacter(place, this.party);
  }

  private enterDafuweng(): void {
    const { entry, board } = this;
    if (!entry) return;
    // Makes the board play its opening again, also for a run that is continued.
    this.state.isEff = false;
    // With id 3, a nandu of 2 asks for confirmation first, while 0 (no run) or 3 (the same one)
    // goes straight on.
    if (entry.nandu && !this.isContinued) {
      const reset = gettext(' [/color]地图，是否确认重置地图进度，并挑战当前所选[color=#c34a28] 难度');
      const running = gettext('正在挑战[color=#c34a28] 难度');
      const text = `${running}${entry.nandu}${reset}${entry.id}${gettext(' [/color]？\n')}`;
      board.com().showDaFuWengPopSub(gettext('刷新地图'), text, '', RESET_FORM, this.enter, null, this);
    } else this.enter();
  }

  private enter(): void {
    const { entry, party } = this;
    // A party without a main fighter sends nothing and leaves the window open. The entry can't be
    // null here, as enterDafuweng has checked it.
    if (!holder(party, MAIN_SLOT)) projUtils.showTip(gettext('至少上阵1名主战角色'));
    else GameService.party.req12901(entry!.id, party);
  }

  /** Shows that the run has begun, also when the answer to its start was lost with the connection. */
  private get12900({ now }: AnswerOf<12900>): void {
    const { entry } = this;
    // Redraws only if the running difficulty has changed, on a copy that leaves the lobby's entry
    // untouched.
    if (entry && entry.nandu !== Number(now)) this.refreshView({ ...entry, nandu: Number(now) });
  }

  private get12901({ msg }: AnswerOf<12901>): void {
    // Any other answer leaves the window as it is, so the player can try again.
    if (Number(msg) !== ENTERED) return;
    const com = this.board.com();
    com.showDaFuWeng(App.FUI_LAYER_TIPS);
    com.hideMainWin();
    com.hideFuWengNandu();
  }
}
