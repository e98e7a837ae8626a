/*
 * Shows three rank boards behind tabs, with a podium for the first three places and a list.
 * `initEvent` asks for all three boards at once; `take` files each reply under its kind, and
 * `drawBoard` draws the one whose tab is open. Switching tabs therefore sends nothing and works
 * from the stored replies. The opening parameters choose the first tab and where the close button
 * leads.
 */
import { Cmd } from '@/core/net/messages';
import { openModule, type ParamsOf } from '@/core/openModule';
import type { RankBoard } from '@/core/player/rankBoards';
import { use } from '@/core/registry';
import { GameService } from '@/core/services/GameService';
import { gettext } from '@/core/text/GetTextUtil';
import type { TouchInfo } from '@/engine/stage';
import { view } from '@/engine/ui';
import { DragonRES } from '@/res/loaders/DragonRES';
import { BoundList } from '@/ui/widgets/BoundList';
import type { ShownBy } from '@/ui/windows/createView';
import { GameWindowE } from '@/ui/windows/GameWindowE';
import { RankItem } from '../shared/rank/RankItem';
import { RankList } from '../shared/rank/RankList';
import { RankRewardTip } from '../shared/rank/RankRewardTip';
import { placesOf, type ScoreText } from '../shared/rank/rankRecords';
import { Rank_Const } from './Rank_Const';

declare module '@/core/openModule' {
  interface ModuleParams {
    /** A board, alone or with the way back; see `Rank_Const`. */
    rank: number | { tap?: number; back?: number };
  }
}

const VIEW = view('phb', 'mainui');
const TAB = view('phb', 'tab');
const PRIZE_GIFT = 948101;
const GLITTER = { id: 7122, cycle: 1000, scale: 20_000 };

/**
 * The position in `BOARDS` is the board's kind, so their order must match the `type_rank_` numbers
 * of `Rank_Const`. Titles and prizes are functions, so they are worked out when asked for and not
 * when the module loads.
 */
interface Board {
  title(): string;
  score: ScoreText;
  hasPrize(): boolean;
}

/**
 * Looks the class up at each call, so it need not be registered yet when this module loads.
 */
const activities = () => use('huodongRule');

/** By board kind. */
const BOARDS: readonly Board[] = [
  { title: () => gettext('无光深渊'), score: ({ level }) => gettext('{深渊{0}层}', level), hasPrize: () => false },
  {
    title: () => gettext('迷雾群岛'),
    score: ({ level }) => gettext('{迷雾{0}层}', level),
    hasPrize: () => activities().I.isOpen_MiWu(),
  },
  {
    title: () => gettext('破败灵域'),
    score: ({ level }) => gettext('{破败{0}层}', level),
    hasPrize: () => activities().I.isOpen_Romain(),
  },
];

/**
 * `back_rank_normal` has no entry on purpose of the lookup in `goBack`: without a way back the
 * window just closes.
 */
const WAYS_BACK: Readonly<Record<number, () => unknown>> = {
  [Rank_Const.back_rank_wg]: () => openModule('wuguangshenyuan', 0),
  [Rank_Const.back_rank_mw]: () => activities().toMiWu(),
  [Rank_Const.back_rank_pb]: () => activities().toRDomain(),
};

/** The boards of the deepest floors reached in the abyss, the fog island and the ruined domain. */
export class Rank_Sub extends GameWindowE<ShownBy<typeof VIEW>, ParamsOf<'rank'>> {
  private readonly panel = this.viewComp().m_n1;
  private readonly tabs = new BoundList<Board, ShownBy<typeof TAB>>(this.panel.m_n60, TAB, this, {
    draw: (board, tab) => (tab.title = board.title()),
    // A tap on the open tab is ignored, which spares clearing and redrawing the same board.
    tap: (_board, _tab, kind) => kind !== this._tapIndex && this.switchTap(kind),
  });
  private readonly list = new RankList(this.panel.m_list, this.panel, (name) => this.getUIPng(name));
  private readonly podium = [this.panel.m_rank1, this.panel.m_rank2, this.panel.m_rank3];
  private readonly rankArrItem = this.podium.map(
    (card) =>
      new RankItem(card, {
        background: (place) => this.getUIPng(`no${place}`),
        silhouette: () => this.getUIPng('img_wh'),
      }),
  );
  /** The latest reply of each board, by kind. */
  private readonly replies: (RankBoard | undefined)[] = [];
  private _tapIndex: number = Rank_Const.type_rank_wg;
  private _backPage: number = Rank_Const.back_rank_normal;
  private xhankReward: RankRewardTip | null = null;

  constructor() {
    super(VIEW);
    const { panel } = this;
    this.packageName = 'phb';
    this._viewComp.m_bg.url = this.getUIPng('bg');
    panel.m_bg1.url = this.getUIPng('tiao1');
    panel.m_rank1.m_diyi3.url = this.getUIPng('diyi3');
    this.tabs.show(BOARDS);
    this.switchTap(this._tapIndex);
  }

  override initModule(params: ParamsOf<'rank'>): void {
    super.initModule(params);
    // A plain 0 ends here too, which leaves the tab and the way back as they are.
    if (!params) return;
    const { tap, back } = typeof params === 'number' ? { tap: params, back: 0 } : params;
    // A `back` that is 0, missing or not a number keeps the present way back.
    this._backPage = Number(back) || this._backPage;
    // A `tap` of 2 opens the third board. With 0, nothing or a number without a board, such as 5,
    // the present tab stays, which is the first one in a new window.
    this.switchTap(Number(tap) && BOARDS[Number(tap)] ? Number(tap) : this._tapIndex);
  }

  override initEvent(): void {
    super.initEvent();
    const { eL, panel } = this;
    const { treasure, party } = GameService;
    const { m_bg: ground } = this._viewComp;
    eL.loopEffect(ground, GLITTER.id, 360, 8, 'RankWinEff_1', GLITTER.cycle, GLITTER.scale);
    eL.loopEffect(ground, GLITTER.id, 900, 500, 'RankWinEff_2', GLITTER.cycle, GLITTER.scale);
    eL.addClick(panel.m_btn_close, this.goBack);
    eL.addClick(panel.m_n61, this.showRankReward);
    // The handlers are in place before the requests below go out, so no reply can come too early.
    // The replies may arrive in any order, as each handler names its own kind.
    eL.addServicCommand(Cmd.reqRank, (reply) => this.take(Rank_Const.type_rank_wg, reply), treasure);
    eL.addServicCommand(Cmd.req13210, (reply) => this.take(Rank_Const.type_rank_mw, reply), party);
    eL.addServicCommand(Cmd.req13410, (reply) => this.take(Rank_Const.type_rank_pb, reply), party);
    const sounds = use('GameSoundManager');
    sounds.I.playSND(sounds.RANK_BGM, sounds.SOUND_TYPE_BG);
    treasure.reqRank(0);
    party.req13210();
    party.req13410();
  }

  override stopEvent(): void {
    super.stopEvent();
    // The podium cards are stopped along with the window, whose own `stopEvent` is called first.
    for (const holder of this.rankArrItem) holder.stopEvent();
  }

  override closeWindow(): void {
    super.closeWindow();
    // The counterpart of the music started in `initEvent`.
    use('GameSoundManager').I.backToBeforeBgMusic();
  }

  override destroy(): void {
    // A second call must not clean up again.
    if (this.disposed) return;
    this.xhankReward?.destroy();
    this.stopEvent();
    DragonRES.poolCleanFree();
    super.destroy();
  }

  /**
   * Replies for hidden tabs are only stored; `switchTap` draws them later.
   */
  private take(kind: number, reply: RankBoard): void {
    this.replies[kind] = reply;
    if (kind === this._tapIndex) this.drawBoard();
  }

  private switchTap(kind: number): void {
    const { m_n60: tabs, m_n61: prizeButton, m_n62: seasonNote } = this.panel;
    // Must be set before `drawBoard`, which picks the reply and the score text by this index.
    this._tapIndex = tabs.selectedIndex = kind;
    prizeButton.visible = BOARDS[kind]!.hasPrize();
    seasonNote.visible = kind !== Rank_Const.type_rank_wg;
    // `drawBoard` leaves the list alone while a board has no reply, so without this the rows of
    // the previous board would stay under the new tab.
    this.list.clear();
    this.drawBoard();
  }

  private drawBoard(): void {
    const reply = this.replies[this._tapIndex];
    for (const card of this.podium) card.visible = !!reply;
    if (!reply) return;
    const { score } = BOARDS[this._tapIndex]!;
    const places = placesOf(reply);
    this.list.show(reply.myrank, places, score);
    // With fewer than three places the remaining cards are given undefined: two places leave
    // `places[2]` empty for the third card.
    for (const [i, holder] of this.rankArrItem.entries()) holder.setInfo(places[i], i + 1, score);
  }

  private showRankReward(touch: TouchInfo): void {
    // Keeps the tap from travelling on to the handlers of the parents.
    touch.stopPropagation();
    // The ruined domain has no times of its own here.
    this.xhankReward ??= new RankRewardTip({
      folder: 'phb',
      prizes: [{ gift: PRIZE_GIFT, title: gettext('蒂斯蒂娜·春晖之束'), portrait: 'tb_LODING1' }],
      closesAt: activities().I.timeStamp_miwu_rank(),
      // The tip is built once and kept, so `closesAt` holds the time read at the first tap, while
      // this function can be asked anew.
      timeLeft: () => activities().I.rankCloseStr_MiWu(),
    });
    this.xhankReward.open();
    this.xhankReward.setData();
  }

  /**
   * With a way back, this only opens the other module and leaves closing this window to others.
   */
  private goBack(): void {
    const leave = WAYS_BACK[this._backPage];
    if (leave) leave();
    else this.closeWindow();
  }
}
