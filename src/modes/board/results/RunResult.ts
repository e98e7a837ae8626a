/*
 * Shows what a board run has earned and ends the run in one of two ways. The loot is drawn once,
 * when the events are set up, from the 12914 record in the board's state. Giving up passes through
 * a confirmation and claiming through a check of the time; both then meet in one closing step that
 * sends the choice, restores the music and takes the board down.
 */
import { toParts } from '@/config/archive/cells';
import { use } from '@/core/registry';
import { GameService } from '@/core/services/GameService';
import { gettext } from '@/core/text/GetTextUtil';
import { projUtils } from '@/core/util/projUtils';
import { view } from '@/engine/ui';
import { giftItems } from '@/ui/pass/passRewards';
import { CommonNewItemList } from '@/ui/widgets/CommonNewItemList';
import type { ShownBy } from '@/ui/windows/createView';
import { BoardPopUp } from '../nodes/BoardPopUp';
import type { BoardProfile } from '../profiles';

const VIEW = view('dafuweng', 'dafuweng_js_ty');
const End = { giveUp: 1, claim: 2 } as const;
const GIVE_UP_QUESTION = 5;

/**
 * Turns keyed counts into list entries: { 7: 5 } becomes ["7;5"], and a missing record gives an
 * empty list.
 */
const entries = (items: Readonly<Record<string, number>> | null | undefined): string[] =>
  Object.entries(items ?? {}).map((entry) => entry.join(';'));

/** The ranking is counted around midnight, by the clock of the device: nothing can be claimed meanwhile. */
export function isCountingRanks(serverTime: number): boolean {
  // The hours are read in the device's time zone. Both ends count whole minutes, so the span runs
  // from 23:55:00 to 00:05:59.
  const date = new Date(serverTime);
  const [hour, minute] = [date.getHours(), date.getMinutes()];
  return (hour === 23 && minute >= 55) || (hour === 0 && minute <= 5);
}

/** What a run has brought: the player claims it or gives it up, and the board is over. */
export class RunResult extends BoardPopUp<ShownBy<typeof VIEW>> {
  private readonly rewards = new CommonNewItemList(this._viewComp.m_rewards);
  private readonly bonuses = new CommonNewItemList(this._viewComp.m_bonuses);

  constructor(board: BoardProfile) {
    super(VIEW, board);
    const { m_ty_08, m_ty_08_1, m_keyIcon, m_btn_close } = this._viewComp;
    m_ty_08.url = this.getUIPng('ty_08');
    m_ty_08_1.url = this.getUIPng('ty_08_1');
    m_keyIcon.url = this.loadUIPng('mainUI', 'img_19');
    this.closeBy(m_btn_close);
  }

  override initEvent(): void {
    super.initEvent();
    this.eL.addClick(this._viewComp.m_btn_giveUp, this.askGiveUp);
    this.eL.addClick(this._viewComp.m_btn_claim, this.claim);
    this.draw();
  }

  override destroy(): void {
    // The lists are destroyed before the base class tears down the window, and left alone once it
    // is disposed.
    if (!this.disposed) for (const list of [this.rewards, this.bonuses]) list.destroy();
    super.destroy();
  }

  private draw(): void {
    const { state, _viewComp: view } = this;
    const run = state.get12914();
    const bonuses = entries(run?.tz_jiangli);
    // Only a run with `is_new` 1 shows the gift of its difficulty, which is listed ahead of the
    // run's own rewards.
    const difficulty = Number(run?.is_new) === 1 ? state.nandu[state.get12900()?.now ?? 0] : undefined;
    view.m_bonus.visible = bonuses.length > 0;
    view.m_part.selectedPage = bonuses.length ? 'bonus' : 'whole';
    this.rewards.setArray([...(difficulty ? giftItems(difficulty.gift2) : []), ...entries(run?.jiangli)]);
    this.bonuses.setArray(bonuses);
    view.m_points.text = gettext('本轮地图探险获得时沙羁约：[color=#ff9f65]{0}[/color]', run?.jifen ?? 0);
    view.m_keyText.text = `×${toParts(state.rules?.hddj_id2)[1] ?? ''}`;
  }

  private askGiveUp(): void {
    const text = gettext('是否确认放弃获得的[color=#c34a28]所有时沙羁约及战利品[/color]，并结束本轮地图挑战？');
    const confirm = () => this.end(End.giveUp);
    this.board.com().showDaFuWengPopSub(gettext('放弃奖励'), text, '', GIVE_UP_QUESTION, confirm, null, this);
  }

  private claim(): void {
    if (isCountingRanks(GameService.getServerTime())) {
      projUtils.showTip(gettext('当前处于排行榜结算时间，无法兑换奖励'));
    } else this.end(End.claim);
  }

  /**
   * Sends the choice without waiting for an answer, and brings up the main window only after the
   * board has been taken down.
   */
  private end(how: number): void {
    const windows = this.board.com();
    GameService.party.req12914(how);
    use('GameSoundManager').I.backToBeforeBgMusic();
    windows.destoryDaFuWeng();
    windows.showMainWin();
    this.close();
  }
}
