/*
 * Draws the pop-ups of the dice page: the rules, the result of a throw, the rewards for points,
 * the help for friends and the community address. GqbbCom opens them, and their close methods go
 * back through it. Most of what they show is read from GqbbData, but the throw itself is handed
 * over by setData. The result pop-up reports to the page with GQBB_DICE_DONE, while the help
 * pop-up learns of new counts through GQBB_DICE_SHARE.
 */
import { toParts } from '@/config/archive/cells';
import { GEvent } from '@/core/events/GEvent';
import { copyText } from '@/core/host/copyText';
import { Cmd } from '@/core/net/messages';
import { GameService } from '@/core/services/GameService';
import { settings } from '@/core/settings';
import { gettext } from '@/core/text/GetTextUtil';
import { projUtils } from '@/core/util/projUtils';
import { ItemCells } from '@/core/widgets/ItemCells';
import { clock } from '@/engine/clock';
import { view } from '@/engine/ui/view';
import { PoolManager } from '@/res/pools/PoolManager';
import type { DragonAction } from '@/scene/objects/DragonAction';
import { SystemAlert } from '@/ui/dialogs/SystemAlert';
import { giftItems } from '@/ui/pass/passRewards';
import { BoundList } from '@/ui/widgets/BoundList';
import { CommonItemList_restrict } from '@/ui/widgets/CommonItemList_restrict';
import type { ShownBy } from '@/ui/windows/createView';
import { PopUpWin } from '@/ui/windows/PopUpWin';
import type { DiceRewardRow, DiceScoreRow } from './autumnRows';
import { helpLeft, mayLink } from './DicePage';
import { friends } from './diceHelp';
import { AUTUMN, GqbbCom } from './GqbbCom';
import { GqbbData } from './GqbbData';

const RULES = view('guoqinghuodong', 'lanmu3_gz');
const SCORE = view('guoqinghuodong', 'scoreRow');
const PIP = view('guoqinghuodong', 'pip');
const THROWN = view('guoqinghuodong', 'lanmu3_ty');
const REWARDS = view('guoqinghuodong', 'lanmu8_ty');
const ROW = view('guoqinghuodong', 'claimRow');
const HELP = view('guoqinghuodong', 'lanmu3_share');
const LINK = view('guoqinghuodong', 'taptap_ty');
type Score = ShownBy<typeof SCORE>;
type Row = ShownBy<typeof ROW>;

const TAKEN = 2;

/** What each combination of dice counts. A tap anywhere closes it. */
export class Gqbb4_diceGZ extends PopUpWin<ShownBy<typeof RULES>> {
  /**
   * Field initialisers run after super() returns, so the view has to be built by then. The list
   * calls drawScore for its rows.
   */
  private readonly rows = new BoundList<DiceScoreRow, Score>(this._viewComp.m_rows, SCORE, this, {
    draw: this.drawScore,
  });

  constructor() {
    super(RULES);
    this._viewComp.m_banner.url = this.loadUI(AUTUMN, 'ty_gc.png');
    this.closeBy(this._viewComp);
  }

  override initEvent(): void {
    super.initEvent();
    this.rows.show(GqbbData.I.get_hd_bobing_Data());
  }

  override close(): void {
    GqbbCom.I.close_diceGZ();
  }

  private drawScore(row: DiceScoreRow, view: Score): void {
    // Alternates two grounds by id: an odd id such as 3 gives 3 % 2 + 1 = 2, an even one gives 1.
    view.m_ground.url = this.loadUI(AUTUMN, `guize_${(Number(row.id) % 2) + 1}.png`);
    view.m_name.text = row.name;
    view.m_score.text = `+${row.fraction}`;
    // Only the first num_dianshu faces are drawn: a list of six with the number 4 shows four dice.
    const faces = toParts(row.list_dianshu).slice(0, Number(row.num_dianshu));
    // Has to come before the loop, which takes for granted that an item exists at each index.
    view.m_dice.numItems = faces.length;
    for (const [i, face] of faces.entries()) {
      view.m_dice.itemView<ShownBy<typeof PIP>>(i)!.m_face.url = this.loadUI(AUTUMN, `ds_${face}.png`);
    }
  }
}

const DIE = 81006;
const DICE = 6;
const SPACING = 60;
/**
 * Die i stops by itself after FIRST_STOP + i * NEXT_STOP: the first at 1000, the second at 1200,
 * the sixth at 2000.
 */
const FIRST_STOP = 1000;
const NEXT_STOP = 200;
const AS_IT_FACES = -1;

/** A throw: the dice come to rest one by one, and each tap stops another. */
export class Gqbb4_diceResult extends PopUpWin<ShownBy<typeof THROWN>> {
  /**
   * Borrowed from the pool between initEvent and clear; empty at other times, which stopNext
   * checks.
   */
  private dice: DragonAction[] = [];
  private faces: readonly number[] = [];
  private points = 0;
  /**
   * How many dice lie still, from 0 to DICE. It is also the index of the die that stops next, so
   * dice below it rest and the others roll.
   */
  private stopped = 0;
  private timers: number[] = [];

  constructor() {
    super(THROWN);
    this._viewComp.m_bowl.url = this.loadUI(AUTUMN, 'img_wan2.png');
  }

  override initEvent(): void {
    super.initEvent();
    const { eL, _viewComp: view } = this;
    eL.atStop(this.clear);
    eL.addClick(view.m_bowl, this.stopNext);
    eL.addClick(view.m_btn_close, this.finish);
    view.m_result.text = '----';
    const pool = PoolManager.getInstance();
    // The dice are made here, before the throw is known: GqbbCom calls initEvent, then show, then
    // setData.
    this.dice = Array.from({ length: DICE }, (_, i) => {
      const die = pool.create<DragonAction>(PoolManager.CDragonAction)!;
      die.position.set(i * SPACING, 0);
      // The check keeps a die that has already stopped on its face: with stopped at 2, dice 0 and
      // 1 are not sent back to idle, however late the callback runs.
      die.setDStyle(DIE, () => i >= this.stopped && play(die, 'idle'));
      return view.m_dice.addChild(die);
    });
  }

  /**
   * Starts the count from the first die. The list is read by the keys 0 to 5, in the order in
   * which the dice stop. Timers of an earlier call are cleared first, or two sets would stop the
   * dice together.
   */
  setData(list: Readonly<Record<string, number>>, points: number): void {
    this.faces = Array.from({ length: DICE }, (_, i) => Number(list[i]));
    this.points = points;
    this.stopped = 0;
    for (const timer of this.timers) clock.clear(timer);
    this.timers = this.faces.map((_, i) => clock.once(FIRST_STOP + i * NEXT_STOP, this.stopNext, this));
  }

  override close(): void {
    GqbbCom.I.close_diceResult();
  }

  /**
   * Shared by the timers, the bowl and the close button. Taps don't cancel timers, so some come
   * too late: after two early taps the timers at 1000 to 1600 stop dice 2 to 5, and those at 1800
   * and 2000 end at the first check. The last die shows the points and tells the page.
   */
  private stopNext(): void {
    if (this.stopped >= DICE || !this.dice.length) return;
    play(this.dice[this.stopped]!, String(this.faces[this.stopped]));
    this.stopped++;
    if (this.stopped < DICE) return;
    this._viewComp.m_result.text = `${gettext('点数 + ')}${this.points}`;
    GEvent.event.notifyEvent(GEvent.GQBB_DICE_DONE);
  }

  /**
   * Until all six dice lie still, the close button stops one die per tap like the bowl does; only
   * a further tap closes the window.
   */
  private finish(): void {
    if (this.stopped < DICE) this.stopNext();
    else {
      GEvent.event.notifyEvent(GEvent.GQBB_DICE_DONE);
      this.close();
    }
  }

  /**
   * Runs when the listeners stop. Pending timers have to go along with the dice, because a
   * recycled die belongs to the pool and may be handed to another user. The emptied arrays keep a
   * second run from recycling the same dice twice.
   */
  private clear(): void {
    for (const timer of this.timers) clock.clear(timer);
    for (const die of this.dice) PoolManager.getInstance().recycle(die);
    this.timers = [];
    this.dice = [];
  }
}

const play = (die: DragonAction, animation: string) =>
  die.playAction(animation, AS_IT_FACES, null, null, null, 1, animation === 'idle' ? 0 : 1);

/** Rewards for the points of all throws. */
export class Gqbb4_diceJL extends PopUpWin<ShownBy<typeof REWARDS>> {
  /**
   * Read once, when the window is made, and not renewed by redraw. A missing or unreadable number
   * counts as 0.
   */
  private readonly points = Number(GqbbData.I.get12850()?.jifen) || 0;
  private readonly rows = new BoundList<DiceRewardRow, Row>(this._viewComp.m_rows, ROW, this, {
    draw: this.drawReward,
    taps: { m_btn_claim: this.claim },
  });

  constructor() {
    super(REWARDS);
    const { _viewComp: view } = this;
    view.m_title.text = gettext('积分奖励');
    view.m_banner.url = this.loadUI(AUTUMN, 'ty_gc.png');
    view.m_note.text = gettext('当前累计积分：{0}', [this.points]);
    this.closeBy(view.m_mask, view.m_btn_close);
  }

  override initEvent(): void {
    super.initEvent();
    // The same command brings the list and the result of a claim, so a claimed row changes its
    // button through this redraw.
    this.eL.addServicCommand(Cmd.req_12852, this.redraw, GameService.party);
    this.redraw();
  }

  override close(): void {
    GqbbCom.I.close_diceJL();
  }

  private redraw(): void {
    this.rows.show(GqbbData.I.get_hd_bobing_reward_Data());
  }

  /**
   * Searches by the id inside the entry, not by the key of the list, and compares as numbers
   * because 5 and '5' would differ. Gives undefined both before the first answer and for a row
   * without an entry.
   */
  private entryOf({ id }: DiceRewardRow) {
    return Object.values(GqbbData.I.get12852()?.list ?? {}).find((entry) => Number(entry.id) === Number(id));
  }

  /**
   * Being taken outranks being reached in the title. With 120 points and a condition of 100, the
   * progress is capped at 100/100 and the button offers the claim unless the state is TAKEN; with
   * 80 points it reads 80/100 and is grayed. The red point also needs an entry, as claim refuses a
   * row without one.
   */
  private drawReward(row: DiceRewardRow, view: Row): void {
    const entry = this.entryOf(row);
    const condition = Number(row.condition);
    const isReached = this.points >= condition;
    const isTaken = Number(entry?.state) === TAKEN;
    view.m_ground.url = this.loadUI(AUTUMN, 'cl5.png');
    view.m_text.text = row.text;
    view.m_progress.text = gettext('已完成({0}/{1})', [Math.min(this.points, condition), condition]);
    view.m_btn_claim.subject = isTaken;
    view.m_btn_claim.title = gettext(isTaken ? '已领取' : isReached ? '领取' : '未完成');
    view.m_btn_claim.grayed = isTaken || !isReached;
    ItemCells.addredPoint(view.m_btn_claim, isReached && !!entry && !isTaken);
    CommonItemList_restrict.of(view.m_rewards).setArray(giftItems(row.gift));
  }

  /**
   * Each check relies on those before it. An undefined entry alone can't tell a missing answer
   * from a missing row, so the whole record is tested first. The request goes out only for a
   * reached reward whose entry exists and isn't taken.
   */
  private claim(row: DiceRewardRow): void {
    const entry = this.entryOf(row);
    if (this.points < Number(row.condition)) projUtils.showTip(gettext('当前分数不足！'));
    else if (!GqbbData.I.get12852()) projUtils.showTip(gettext('奖励数据为空1'));
    else if (!entry) projUtils.showTip(`${gettext('奖励数据为空:')}${row.id}`);
    else if (Number(entry.state) === TAKEN) projUtils.showTip(gettext('已经领取'));
    else GameService.party.req_12852(row.id);
  }
}

/** So many milliseconds at most the same friend gets no second throw before the answer: there is none to a refusal. */
const LONGEST_HELP = 5000;

/** Helps another player with a throw. */
export class Gqbb4_diceShare extends PopUpWin<ShownBy<typeof HELP>> {
  /**
   * The count of the last redraw, undefined until a record has been seen, so the first record
   * can't be taken for a success.
   */
  private shares: number | undefined;
  /** Who gets the throw that is on its way. */
  private helped: string | null = null;

  constructor() {
    super(HELP);
    const { _viewComp: view } = this;
    view.m_uid.text = `UID :${GameService.myDetail.myDetail.guid}`;
    view.m_btn_link.visible = mayLink();
    this.closeBy(view.m_mask, view.m_btn_close);
  }

  override initEvent(): void {
    super.initEvent();
    const { eL, _viewComp: view } = this;
    eL.addNotifyEvent(GEvent.GQBB_DICE_SHARE, this.redraw);
    eL.addClick(view.m_btn_help, this.help);
    eL.addClick(view.m_btn_link, () => {
      this.close();
      GqbbCom.I.show_diceJump();
    });
    // Draws from the kept record at once and sets the count to compare with; the answer to the
    // request below then redraws through GQBB_DICE_SHARE.
    this.redraw();
    friends()?.req_12853();
  }

  override close(): void {
    GqbbCom.I.close_diceShare();
  }

  /**
   * Holds back a second request for the same friend until the count falls or LONGEST_HELP has
   * passed. A different name goes out at once.
   */
  private help(): void {
    const { text: friend } = this._viewComp.m_friend;
    if (friend === this.helped) return;
    this.helped = friend;
    this.eL.after(LONGEST_HELP, this.endHelp);
    friends()?.req_12854(friend);
  }

  private endHelp(): void {
    this.helped = null;
  }

  private redraw(): void {
    const record = GqbbData.I.get12853();
    const { help = 0 } = GqbbData.I.get_hd_bobing_cishu_ById(1) ?? {};
    // Only a smaller number tells of a throw that was sent; a new day raises it.
    if (this.shares !== undefined && record && record.sharetimes < this.shares) {
      this.endHelp();
      projUtils.showTip(gettext('助力成功'));
    }
    // Stored after the comparison, since the next record is measured against it: 3 followed by 2
    // shows the tip, 2 followed by 2 doesn't.
    this.shares = record?.sharetimes;
    this._viewComp.m_btn_help.subject = this.shares;
    this._viewComp.m_shares.text = helpLeft();
    this._viewComp.m_gains.text = gettext('今日已获得剩余投掷次数（{0}/{1}）', [record?.gettimes ?? 0, help]);
  }
}

/** Shows the address of the players' community, with a button that copies it. */
export class Gqbb4_diceJump extends PopUpWin<ShownBy<typeof LINK>> {
  constructor() {
    super(LINK);
    const { _viewComp: view } = this;
    view.m_picture.url = this.loadUI(AUTUMN, 'bg_11.png');
    view.m_address.text = settings.communityTopic;
    this.closeBy(view.m_mask, view.m_btn_close);
  }

  override initEvent(): void {
    super.initEvent();
    this.eL.addClick(this._viewComp.m_btn_copy, this.copy);
  }

  override close(): void {
    GqbbCom.I.close_diceJump();
  }

  private copy(): void {
    const tell = (isCopied: boolean) =>
      SystemAlert.showTip(gettext(isCopied ? '复制链接成功' : '复制失败，请手动输入链接'));
    // Where links aren't allowed, a tap copies nothing and shows no tip either.
    if (mayLink()) copyText(settings.communityTopic, tell);
  }
}
