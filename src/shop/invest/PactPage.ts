/*
 * Runs a tab with two pacts: it offers the selected one for sale, or lets the player collect the
 * rows reached so far. A subclass supplies a Pact with the texts, requests and rows. initEvent
 * asks the server, takeAnswer stores what is bought and collected, and flashTapView redraws
 * everything from that state and the selected track. Switching tracks only redraws, as each answer
 * covers both. Pictures and the portrait are taken while the tab runs and given back when it
 * stops.
 */
import type { AnswerOf } from '@/core/net/messages';
import { OtherUtil } from '@/core/OtherUtil';
import { PayUtil } from '@/core/pay/PayUtil';
import { GameService } from '@/core/services/GameService';
import { gettext } from '@/core/text/GetTextUtil';
import { projUtils } from '@/core/util/projUtils';
import { uiPkgUtils } from '@/core/util/uiPkgUtils';
import { type UIButton, view } from '@/engine/ui';
import { UrlManager } from '@/res/urls/UrlManager';
import { BoundList } from '@/ui/widgets/BoundList';
import { LihuiItem } from '@/ui/widgets/LihuiItem';
import type { ShownBy } from '@/ui/windows/createView';
import { HeldPictures } from '@/ui/windows/HeldPictures';
import { LazyPage } from '@/ui/windows/LazyPage';
import { giftItems } from '../giftCells';
import { PACK_SKINS } from '../packs/packRules';
import { PactRewards } from './PactRewards';

export const LEVEL_PANEL = view('libaotoufang', 'lanmu4');
const ROW = view('libaotoufang', 'pactRow');
export type PactPanel = ShownBy<typeof LEVEL_PANEL>;

const COLLECTED = 1;

export interface PactRow {
  threshold: number;
  gift: number;
}

export interface Track {
  name: string;
  payId: number;
  rowPicture: readonly [folder: string, file: string];
  /**
   * Called again for each redraw. The position of a row in the result selects its state.
   */
  rows(): PactRow[];
  /**
   * Measured on the same scale as the thresholds; a row is reached when progress equals its
   * threshold.
   */
  progress(): number;
}

export interface Pact {
  panel: typeof LEVEL_PANEL;
  command: 12407 | 12416;
  /**
   * The index of a track is used throughout: for its button, its states, its red point and the
   * argument of collect.
   */
  tracks: readonly [Track, Track];
  background: string;
  transition: 'm_t0' | 'm_t1';
  portrait: { id: number; layers: number; x: number; y: number; scale: number; opening: string };
  comparesWithWorn: boolean;
  ask(): void;
  collect(track: number): void;
  /** Updates the tab's red point; 1 for each track that has something to collect. */
  judge(): readonly [number, number];
}

/** A tab with two tracks that are bought once and then pay out row by row as the player advances. */
export abstract class PactPage extends LazyPage<PactPanel, null> {
  private readonly shownPictures = new HeldPictures();
  /** By track and row position, from 1; a missing row is not collected. */
  private readonly states: readonly Record<string, number>[] = [{}, {}];
  /**
   * By track; true while the pact has not been bought. It decides which of the two buttons is
   * shown.
   */
  private toBuy = [false, false];
  private rows!: BoundList<PactRow, ShownBy<typeof ROW>>;
  private trackButtons: readonly UIButton[] = [];
  private selected = 0;
  private _lihuiItem: LihuiItem | null = null;

  constructor(private readonly pact: Pact) {
    // The pact field is assigned only after super returns, so the view must not be built during
    // the base constructor: initComp reads this.pact.
    super(pact.panel);
  }

  private get track(): Track {
    return this.pact.tracks[this.selected]!;
  }

  override initEvent(): void {
    super.initEvent();
    const { eL, pact } = this;
    const { m_n6: unlock, m_n9: collect, m_bgm4: background } = this.view;
    eL.addClick(unlock, this.unlock);
    eL.addClick(collect, this.collect);
    for (const [i, button] of this.trackButtons.entries()) eL.addClick(button, () => this.switchTo(i));
    eL.addServicCommand(pact.command, this.takeAnswer, GameService.xshd);
    // Registered on each start, so that each stop gives back what this run has taken.
    eL.atStop(this.release);
    // Which button applies is known only after the answer, so neither is shown until then.
    this.hideButtons();
    this.view[pact.transition].play();
    pact.ask();
    // Set on each start rather than in initComp, because release lets go of the picture when the
    // tab stops.
    background.url = this.picture(PACK_SKINS, pact.background);
  }

  protected initComp({ m_n8: list, m_n3: buttons, m_bgm7 }: PactPanel): void {
    m_bgm7.visible = false;
    this.rows = new BoundList(list, ROW, this, { draw: this.renderListItem });
    list.setVirtual();
    this.trackButtons = [buttons.m_track1, buttons.m_track2];
    for (const [i, button] of this.trackButtons.entries()) {
      for (const name of ['title', 'title1']) button.getChild(name)!.text = this.pact.tracks[i]!.name;
    }
    // Only marks the button and sets the index; the rows are drawn later by flashTapView.
    this.select(0);
  }

  protected abstract drawHeader(track: number, progress: number): void;

  /** The address of a picture that is held until the tab stops. */
  protected picture(folder: string, file: string): string {
    return this.shownPictures.hold(UrlManager.getMView_Skin(folder, file));
  }

  private select(track: number): void {
    this.selected = track;
    for (const [i, button] of this.trackButtons.entries()) button.selected = i === track;
  }

  private switchTo(track: number): void {
    this.select(track);
    this.view[this.pact.transition].play();
    this.flashTapView();
  }

  private takeAnswer({ pay, pay2, list }: AnswerOf<12407>): void {
    // A value of 1 means bought; anything else, a missing value included, leaves the pact for
    // sale.
    this.toBuy = [Number(pay) !== 1, Number(pay2) !== 1];
    // The key is the row's position from 1 and the text holds one state per track. An entry 3 with
    // the text 1|0 marks the third row as collected in the first track and not in the second. A
    // missing part counts as 0, and rows that the answer does not name keep their state.
    for (const [id, text] of Object.entries(list ?? {})) {
      const parts = String(text).split('|');
      for (const [i, states] of this.states.entries()) states[id] = Number(parts[i] ?? 0);
    }
    this.flashTapView();
  }

  private stateOf(index: number): number {
    // List positions start at 0 and the keys of the states at 1, so index 0 reads key 1.
    return this.states[this.selected]![index + 1] ?? 0;
  }

  private flashTapView(): void {
    const { track } = this;
    const { m_n6: unlock, m_n9: collect } = this.view;
    // Taken once, so that the header and the collect button are based on the same progress.
    const [rows, progress] = [track.rows(), track.progress()];
    this.drawHeader(this.selected, progress);
    this.rows.show(rows);
    // Scrolling needs at least one row, hence the check.
    if (rows.length > 0) this.rows.list.scrollToView(0);
    unlock.visible = this.toBuy[this.selected]!;
    unlock.text = gettext('解锁{0}', PayUtil.getGoodsMoney(track.payId));
    collect.visible = !unlock.visible;
    // Collecting needs a row that is both reached and still in state 0. At progress 30, rows with
    // thresholds 10 and 30 count and one with 40 does not. Without rows the button is gray.
    collect.grayed = !rows.some(({ threshold }, i) => this.stateOf(i) === 0 && progress >= threshold);
    collect.subject = collect.grayed;
    // The points cover both tracks, so the player also sees that the track not selected has
    // something to collect.
    for (const [i, due] of this.pact.judge().entries()) OtherUtil.addredPoint(this.trackButtons[i], due === 1);
    // The portrait is built on the first draw after a start and kept through later redraws;
    // release resets the field.
    if (!this._lihuiItem) this.showPortrait();
  }

  private showPortrait(): void {
    const { id, layers, x, y, scale, opening } = this.pact.portrait;
    this._lihuiItem = new LihuiItem(this.view.m_com_role);
    this._lihuiItem.preload(id, layers, x, y, scale, null, null, null, 1, opening, 1);
  }

  private renderListItem({ threshold, gift }: PactRow, row: ShownBy<typeof ROW>, index: number): void {
    const { m_n4: goal, m_g2: emblem, m_n1: cells, m_n5: cover } = row;
    uiPkgUtils.nodeToBitmap(row);
    goal.text = String(threshold);
    emblem.url = this.picture(...this.track.rowPicture);
    // The cover lies on a row until it is reached: with threshold 30 it shows at progress 29 and
    // is gone at 30.
    cover.visible = this.track.progress() < threshold;
    const rewards = PactRewards.of(cells);
    rewards.isCollected = this.stateOf(index) === COLLECTED;
    rewards.comparesWithWorn = this.pact.comparesWithWorn;
    rewards.setArray(giftItems(gift));
  }

  private unlock(): void {
    PayUtil.callPay(this.track.payId);
    this.pact.ask();
  }

  private collect(): void {
    // Relies on the gray state set by the last redraw instead of testing the rows again. The
    // request names the track and not a row.
    if (this.view.m_n9.grayed) projUtils.showTip(gettext('暂无奖励可领取'));
    else this.pact.collect(this.selected);
  }

  private hideButtons(): void {
    for (const button of [this.view.m_n6, this.view.m_n9]) button.visible = false;
  }

  private release(): void {
    this._lihuiItem?.recly();
    // Clearing the field makes the next start build a new portrait instead of keeping the recycled
    // one.
    this._lihuiItem = null;
    this.shownPictures.letGo();
    // Keeps the buttons of this run from showing at the next start before its answer has arrived.
    this.hideButtons();
  }
}
