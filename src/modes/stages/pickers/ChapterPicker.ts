/*
 * Shows the chapter of one difficulty at a time, with its text, stars, figure and gifts, and lets
 * the player turn to another one or claim what is due. Opening, turning and the event's state
 * message all lead to refresh, which draws everything anew from curNandu and the event's data. A
 * claim only sends its request, so the button changes with a later refresh.
 */
import { toParts } from '@/config/archive/cells';
import { LocalConfig } from '@/config/archive/LocalConfig';
import { use } from '@/core/registry';
import { GameService } from '@/core/services/GameService';
import { gettext } from '@/core/text/GetTextUtil';
import { projUtils } from '@/core/util/projUtils';
import type { CommonItemList_restrict } from '@/ui/widgets/CommonItemList_restrict';
import { LihuiItem } from '@/ui/widgets/LihuiItem';
import { ModelHolder } from '@/ui/widgets/ModelHolder';
import type { ShownBy } from '@/ui/windows/createView';
import { GameWindowE } from '@/ui/windows/GameWindowE';
import type { ChapterRow } from '../data/rows';
import type { StageLooks, StageProfile } from '../profiles';

const LAST = 5;
/**
 * The numbers are those the server sends for a chapter, and the same number is handed to the
 * button as its subject.
 */
const Gift = { locked: 0, due: 1, claimed: 2 } as const;
const ACTOR = '2';
/** Places as shares of the holder. */
const ACTOR_FEET = 0.85;
/**
 * In a holder 600 high the portrait is put at y 690, beyond the holder's height, and an actor at
 * 510.
 */
const PORTRAIT = { y: 1.15, scale: 0.5 };

/** The chapters of all difficulties, with the stars that were gained in them and their gifts. */
export class ChapterPicker extends GameWindowE<ShownBy<StageLooks['chapters']>> {
  /**
   * Both holders are made right after the base constructor returns, so the view must exist by
   * then.
   */
  private readonly actor = new ModelHolder(this._viewComp.m_figure);
  private readonly portrait = new LihuiItem(this._viewComp.m_figure);
  private curNandu = 1;
  /** The first difficulty isn't part of the event's lasting form. */
  private offline = false;
  /**
   * The longgu of the figure on show, empty when there is none; showChapter compares with it to
   * tell whether the figure has to change.
   */
  private figure = '';
  private gifts: CommonItemList_restrict | null = null;

  constructor(private readonly event: StageProfile) {
    super(event.looks.chapters);
    this.packageName = event.pack;
    this._comp = this.viewComp();
    this._viewComp.m_bg3.url = this.getUIPng('bg3');
    this._viewComp.m_btn_get.m_icon.url = this.getUIPng('btnm2');
  }

  override initModule(params: { nandu: number; lv: number }, offline = false): void {
    super.initModule(params);
    this.curNandu = params.nandu;
    // Has to be set before the window is turned, since it raises the lowest difficulty from 1 to
    // 2.
    this.offline = offline;
    this.refresh();
  }

  override initEvent(): void {
    super.initEvent();
    const { eL, event, _viewComp: view } = this;
    eL.addClick(view.m_btn_close, () => event.windows().close_nanduSel());
    eL.addClick(view.m_btn_left, () => this.turn(-1));
    eL.addClick(view.m_btn_right, () => this.turn(1));
    eL.addClick(view.m_btn_get, this.claim);
    eL.addServicCommand(event.messages.state, this.get13200, GameService.party);
  }

  override stopEvent(): void {
    super.stopEvent();
    this.event.windows().gift_close(this.gifts);
    this.gifts = null;
    // Goes back to the default, so that the raised limit doesn't outlast this showing.
    this.offline = false;
  }

  override destroy(): void {
    this.releaseFigure();
    this.destroy_byDefault();
  }

  private get state_btnGet(): number {
    return this.event.data().checkState_giftState_nandu(this.curNandu);
  }

  private get13200(): void {
    this.refresh();
  }

  private refresh(): void {
    const { event, curNandu, _viewComp: view } = this;
    const row = event.tables().get_stage_zhangjie_ByNandu(curNandu);
    view.m_title.text = gettext('{0}难度', use('RuinedDomainConst').name_nandu(curNandu));
    view.m_stars.text = event.data().checkState_starNum_cur_total_by_nandu(curNandu).join('/');
    if (row) this.showChapter(row);
    const titles = { [Gift.locked]: gettext('未解锁'), [Gift.due]: gettext('领取'), [Gift.claimed]: gettext('已领取') };
    const state = this.state_btnGet;
    view.m_btn_get.subject = state;
    view.m_btn_get.grayed = state !== Gift.due;
    // A state without a title of its own falls back to the locked one. The cast only satisfies the
    // compiler, as the state is a plain number.
    view.m_btn_get.m_title.text = titles[state as 0] ?? titles[Gift.locked];
  }

  private showChapter({ text, gift, longgu }: ChapterRow): void {
    const { event, _viewComp: view } = this;
    view.m_text.text = text;
    // The list of the chapter before is passed in and the result kept, because the next chapter
    // and stopEvent both need the current one.
    this.gifts = event.windows().gift_show(gift, view.m_gifts, this.gifts);
    // State messages refresh the same chapter again and again; without this return each would
    // release its figure and load it anew. Whatever must happen on every refresh belongs above
    // this line.
    if (longgu === this.figure) return;
    this.releaseFigure();
    this.figure = longgu;
    // The first part chooses the kind and the second is the id: kind 2 is shown as an actor, any
    // other as a portrait. Missing parts become empty strings and so take the way of the portrait.
    const [kind = '', id = ''] = toParts(longgu);
    const { width, height } = view.m_figure;
    if (kind === ACTOR) {
      this.actor.show(id, { x: width / 2, y: height * ACTOR_FEET });
      return;
    }
    const skin = LocalConfig.mSkin.getSkinByPfid(id);
    // Without a skin the holder stays empty, and the figure counts as shown until a chapter with
    // another longgu comes.
    if (skin) this.portrait.preload(skin.lihui, skin.zjmlg, width / 2, height * PORTRAIT.y, PORTRAIT.scale);
  }

  private releaseFigure(): void {
    this.actor.release();
    this.portrait.recly();
    this.figure = '';
  }

  private turn(by: 1 | -1): void {
    const next = this.curNandu + by;
    if (next > LAST) projUtils.showTip(gettext('已经是最大难度'));
    else if (next < (this.offline ? 2 : 1)) projUtils.showTip(gettext('已经是最小难度'));
    else {
      this.curNandu = next;
      this.refresh();
    }
  }

  /**
   * The button is only grayed and still takes taps, so the state is checked here, and a tap out of
   * turn gets a tip instead of a request.
   */
  private claim(): void {
    const { state_btnGet: state, event, curNandu } = this;
    if (state === Gift.due) event.requests.claimChapter(curNandu);
    else projUtils.showTip(state === Gift.claimed ? gettext('已领取奖励') : gettext('尚未解锁'));
  }
}
