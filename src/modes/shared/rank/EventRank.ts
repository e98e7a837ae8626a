/*
 * Shows an event's ranking: three cards for the podium, a list for the places below, the player's
 * own line and the time left. What differs between modes comes from the `ModeRank` given to the
 * constructor. `initEvent` listens for the reply, starts the countdown and asks the server; `take`
 * then turns the reply into places and hands them to the list and the cards. `BoardRank` builds on
 * this by overriding the kind and the countdown.
 */
import { App } from '@/core/App';
import type { AnswerOf } from '@/core/net/messages';
import type { RankLine } from '@/core/player/rankBoards';
import { use } from '@/core/registry';
import { GameService } from '@/core/services/GameService';
import { gettext } from '@/core/text/GetTextUtil';
import { StringUtil } from '@/core/text/StringUtil';
import { ItemCells } from '@/core/widgets/ItemCells';
import { DragonRES } from '@/res/loaders/DragonRES';
import { reachBottom } from '@/ui/widgets/reachBottom';
import type { ShownBy } from '@/ui/windows/createView';
import { GameWindowE } from '@/ui/windows/GameWindowE';
import { looksOf, type ModeRank, type RankLooks } from './ModeRank';
import { RankItem } from './RankItem';
import { RankList } from './RankList';
import { PARTY_LAYOUTS } from './RankParty';
import { placesOf } from './rankRecords';

/** Shared by all rankings: heads of players, and the silhouette of a free place. */
const HEADS = 'phb';
/**
 * The winner stands further left here than in the shared layout: the character of slot 1 at x 155
 * instead of 170, its pet at 160 instead of 180.
 */
const WINNER = {
  ...PARTY_LAYOUTS.first,
  pet: [
    [160, 220],
    [90, 250],
    [210, 240],
  ],
  js: [
    [155, 365],
    [100, 317],
    [210, 317],
  ],
} as const;
/**
 * Places 1 to 500 count as ranked; from 501 on the own line says that the player is not.
 */
const LISTED_BELOW = 501;
const SECOND = 1000;

/** The ranking of an event mode by points: a podium, the places after it, and what they bring. */
export class EventRank<P = unknown> extends GameWindowE<ShownBy<RankLooks['window']>, P> {
  protected readonly list: RankList;
  private readonly cards: readonly RankItem[];

  /**
   * The looks are worked out before `super`, which needs the window, so `event` is used there
   * without `this`.
   */
  constructor(protected readonly event: ModeRank) {
    const looks = looksOf(event.pack);
    super(looks.window);
    const view = this.viewComp();
    view.m_bg_1.url = this.picture('bg_1');
    view.m_strip.url = this.picture('img_pm2');
    view.m_btn_tip.text = event.rewardTitle();
    // The note has to start hidden: `BoardRank` compares its visibility with the wanted one to
    // decide whether the list's height must change by 88.
    view.m_btn_tip1.visible = view.m_note.visible = false;
    reachBottom(view.m_list);
    this.list = new RankList(view.m_list, view, (name) => this.skin(name), {
      row: looks.row,
      listedBelow: LISTED_BELOW,
      ownPlace: event.place,
      place: event.place,
    });
    this.cards = [view.m_rank1, view.m_rank2, view.m_rank3].map(
      (card) =>
        new RankItem(card, {
          // Index 0 is a filler, since places start at 1: place 2 gives 'img_d2m'.
          background: (place) => this.picture(['', 'img_pm123', 'img_d2m', 'img_d3m'][place]!),
          silhouette: () => this.loadUIPng(HEADS, 'img_wh'),
          layout: (place) => (place === 1 ? WINNER : PARTY_LAYOUTS.other),
        }),
    );
  }

  /** The kind that the server is asked for. */
  protected get kind(): number {
    // A getter, so that a subclass can change the kind after construction; it is read when the
    // request is sent.
    return 0;
  }

  /**
   * The reply's handler is added before the request goes out, so that no answer can be missed.
   */
  override initEvent(): void {
    super.initEvent();
    const { eL, event, _viewComp: view } = this;
    eL.addClick(view.m_btn_close, event.leave);
    if (event.leavesByGround) eL.addClick(view.m_bg_1, event.leave);
    // The red point returns each time the window starts and goes with the first tap on the button;
    // nothing remembers the tap.
    ItemCells.addredPoint(view.m_btn_tip, true);
    eL.addClick(view.m_btn_tip, () => {
      ItemCells.addredPoint(view.m_btn_tip, false);
      event.windows().showRankReward(App.FUI_LAYER_TIPS);
    });
    eL.addServicCommand(event.reply, this.take, GameService.party);
    eL.atStop(() => {
      // The models belong to shared pools and must go back when the window stops, not just when it
      // is destroyed.
      for (const card of this.cards) card.stopEvent();
    });
    this.startCountdown();
    const ask = () => event.ask(this.kind);
    ask();
    const sounds = use('GameSoundManager');
    sounds.I.playSND(sounds.RANK_BGM, sounds.SOUND_TYPE_BG);
  }

  /**
   * Undoes the ranking music that `initEvent` started.
   */
  override closeWindow(): void {
    super.closeWindow();
    use('GameSoundManager').I.backToBeforeBgMusic();
  }

  /**
   * Does its work once; a repeated call ends at the guard.
   */
  override destroy(): void {
    if (this.disposed) return;
    this.stopEvent();
    const windows = this.event.windows();
    // The modes' windows spell this method in two ways and both are optional, so whichever exists
    // is called.
    windows.destroyRankReward?.();
    windows.destoryRankReward?.();
    DragonRES.poolCleanFree();
    super.destroy();
  }

  protected picture(name: string): string {
    return this.loadUIPng(this.event.folder, name);
  }

  /** Shows the time left and the way to the rewards while the ranking is open. */
  protected startCountdown(): void {
    this.drawTime();
    // An already closed ranking is drawn once and gets no timer.
    if (this.isOpen) this.eL.every(SECOND, this.drawTime);
  }

  protected get isOpen(): boolean {
    // At the very millisecond of closing it no longer counts as open.
    return GameService.getServerTime() < this.event.closesAt();
  }

  /**
   * Runs each second and cancels itself on the first run after closing, which also hides the time
   * and the button.
   */
  private drawTime(): void {
    const { m_txt_time: time, m_btn_tip: rewards } = this._viewComp;
    time.visible = rewards.visible = this.isOpen;
    time.text = gettext('倒计时：{0}', this.event.timeLeft());
    if (!this.isOpen) this.eL.cancel(this.drawTime);
  }

  /**
   * The strip of the rows comes from the mode's own folder, the avatars from the shared one.
   */
  private skin(name: string): string {
    return name === 'tiao' ? this.picture('img_pm2') : this.loadUIPng(HEADS, name);
  }

  private take(reply: AnswerOf<12601 | 12751 | 12915>): void {
    const { event } = this;
    const board = event.board(reply);
    const places = placesOf(board);
    const points = ({ level }: RankLine) => StringUtil.getWanFont(Number(level));
    // The whole list goes in, podium included; `RankList` picks the rows below it itself.
    this.list.show(board.myrank, places, (entry) => event.score(points(entry)));
    for (const [i, card] of this.cards.entries()) {
      // A place nobody holds is passed on as empty, and the card then shows the silhouette.
      card.setInfo(places[i], i + 1, (entry) => event.cardScore(points(entry)));
    }
  }
}
