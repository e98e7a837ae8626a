/*
 * Shows bounties on two tracks, personal and shared, and lets the player claim their gifts.
 * Opening the page asks for the record with 12530; its answer redraws the page and sends 12532 to
 * ask for the opened state. Every redraw goes through FlashTapView, which reads the stored record
 * and the tables afresh, so switching the track needs no request. A claim sends 12531 followed by
 * 12530, and the answers bring the new state to the list.
 */
import { BgActivityConst } from '@/activities/shared/BgActivityConst';
import { BgActivityData } from '@/activities/shared/BgActivityData';
import { LocalConfig } from '@/config/archive/LocalConfig';
import type { CollaborationTaskRow } from '@/config/tables/TemporaryActivityConfig';
import { Cmd } from '@/core/net/messages';
import { openModule } from '@/core/openModule';
import { type Provided, provide } from '@/core/registry';
import { GameService } from '@/core/services/GameService';
import { awaits } from '@/core/services/requests';
import { gettext } from '@/core/text/GetTextUtil';
import { projUtils } from '@/core/util/projUtils';
import { ItemCells } from '@/core/widgets/ItemCells';
import type { TouchInfo } from '@/engine/stage';
import type { UIComponent, UIObject } from '@/engine/ui';
import { view } from '@/engine/ui/view';
import { giftItems } from '@/ui/pass/passRewards';
import { speak } from '@/ui/pass/Showcase';
import { BoundList } from '@/ui/widgets/BoundList';
import { explain } from '@/ui/widgets/explain';
import { fillCell } from '@/ui/widgets/fillCell';
import { LihuiItem } from '@/ui/widgets/LihuiItem';
import type { ShownBy, ViewSource } from '@/ui/windows/createView';
import { BackendPage } from './BackendPage';

const VIEW = view('huodong_new', 'huodong5');
const TASK = view('huodong_new', 'bounty');
const REWARD = view('huodong_new', 'bountyReward');
type Task = ShownBy<typeof TASK>;
type Reward = ShownBy<typeof REWARD>;

/**
 * The tracks have the numbers that the table uses as its types. The view's "track" controller
 * counts from 0, hence the subtraction of 1 in FlashTapView.
 */
const PERSONAL = 1;
const OF_ALL = 2;
const ASK = 0;
const OPENED = 1;
const GREETING = 1;
const GLOW = 7225;

/**
 * One row joined with the player's progress. It is worked out anew by bounties() at each redraw,
 * so nothing here has to be kept up to date.
 */
interface Bounty {
  row: CollaborationTaskRow;
  /** Monsters defeated so far. */
  count: number;
  /**
   * Reached, claimed and open are independent: a bounty can be reached while the one it depends on
   * is still unmet, and then it can't be claimed.
   */
  isReached: boolean;
  isClaimed: boolean;
  isOpen: boolean;
}

/** Rewards for defeated monsters, for the player's own and for those of all players. */
export class BgActivity_TabSub_14 extends BackendPage<ShownBy<typeof VIEW>> {
  private track = PERSONAL;
  private isFirst = false;
  private speaker = 0;
  /**
   * Field initialisers run once super() has returned, so _viewComp is already there for this field
   * and the list below.
   */
  private readonly portrait = new LihuiItem(this._viewComp.m_portrait);
  private readonly tasks = new BoundList<Bounty, Task>(this._viewComp.m_tasks, TASK, this, {
    draw: this.drawTask,
    taps: { m_btn_get: this.act },
  });

  /** Another window has a look of its own for its page area. */
  constructor(look?: ViewSource<ShownBy<typeof VIEW>>) {
    super(look ?? VIEW, { page: BgActivityConst.PAGE_14, key: 'BG_Activity_SLXS', prefix: '', isStrict: true }, !look);
    const { _viewComp: page } = this;
    page.m_bg.url = this.picture('bgm8.png');
    page.m_board.url = this.picture('b8.png');
    page.m_halo.url = this.picture('b1.png');
    page.m_plate.url = this.picture('b2.png');
    page.m_emblem.url = this.picture('b7.png');
  }

  override initEvent(): void {
    super.initEvent();
    const { eL, _viewComp: page } = this;
    const { BGA } = GameService;
    // Set at each opening, so the first redraw loads the portrait and later ones leave it alone.
    this.isFirst = true;
    eL.addServicCommand(Cmd.req12530, this.get12530, BGA);
    eL.addServicCommand(Cmd.req12531, this.get12531, BGA);
    // An answer with "open" at 0 is met by reporting the page as opened; any other number sends
    // nothing.
    eL.addServicCommand(Cmd.req12532, ({ open }) => Number(open) === 0 && BGA.req12532(OPENED), BGA);
    eL.addClick(page.getChild('tab0')!, () => this.choose(PERSONAL));
    eL.addClick(page.getChild('tab1')!, () => this.choose(OF_ALL));
    eL.addClick(page.m_touch, this.answerTouch);
    // The portrait is given back when the page stops, so what showFigure loaded doesn't outlive
    // it.
    eL.atStop(() => this.portrait.recly());
    BGA.req12530();
  }

  private get12530(): void {
    GameService.BGA.req12532(ASK);
    this.FlashTapView();
  }

  private get12531(): void {
    this.FlashTapView();
    // The state that was asked for after the claim may have come before it.
    if (!awaits(Cmd.req12530)) GameService.BGA.req12530();
  }

  private FlashTapView(): void {
    const { _viewComp: page, track } = this;
    const { redPoint: _, person, team } = BgActivityData.I.judgeRedPoint_BGACTIVITY_KRMD();
    const texts = LocalConfig.mTemporaryActivity.getChangliangDataById(1);
    page.m_title.text = texts?.miaoshu1 ?? '';
    page.m_text.text = (track === PERSONAL ? texts?.miaoshu2 : texts?.miaoshu3) ?? '';
    page.getController('track')!.selectedIndex = track - 1;
    this.showTime(page.m_time);
    this.tasks.show(this.bounties());
    // Each redraw goes back to the top, where the unclaimed bounties are.
    page.m_tasks.scrollToView(0, false, true);
    // Both tabs are marked whichever track is in view, so the player sees that the other one has
    // something too.
    for (const [tab, verdict] of [
      ['tab0', person],
      ['tab1', team],
    ] as const) {
      ItemCells.addredPoint(page.getChild<UIComponent>(tab), verdict === 1);
    }
    if (this.isFirst && texts) this.showFigure(texts.longgu);
    this.isFirst = false;
  }

  private showFigure(skinId: number): void {
    const skin = LocalConfig.mSkin.getSkinByPfid(skinId);
    if (!skin) return;
    // The last two digits of yxID pick the voice: 1203 gives speaker 3. The value 0 means that
    // there is no speaker, and answerTouch then ignores touches.
    this.speaker = Number(skin.yxID) % 100;
    this._viewComp.m_name.text = skin.pfname;
    this.portrait.preload(skin.lihui, skin.lgnum, 430, 670, 0.5, null, null, null, 1, 'open', 1);
  }

  /** The bounties, with the claimed ones last. */
  private bounties(): Bounty[] {
    const record = BgActivityData.I.get12530();
    // A missing record counts as 0 on both tracks, so the list can be drawn before the server has
    // answered.
    const counts: Readonly<Record<number, number>> = {
      [PERSONAL]: Number(record?.single_num) || 0,
      [OF_ALL]: Number(record?.muti_num) || 0,
    };
    const tables = LocalConfig.mTemporaryActivity;
    // Tells whether the bounty that another one depends on has been reached. It is measured on its
    // own track: a shared bounty may depend on a personal one, which needs the personal count.
    // With a need of 50 and a personal count of 60 it is met. A task that isn't in the table
    // blocks nothing.
    const isMet = (task: number) => {
      const first = tables.getRenwuData()?.[task];
      return !first || counts[Number(first.type) === PERSONAL ? PERSONAL : OF_ALL]! >= Number(first.need);
    };
    // The sort works on the new array made by map, so the table keeps its order. With ids 1, 2 and
    // 3 and only 1 claimed, the list reads 2, 3, 1.
    return (tables.getGiftArrayByType(this.track) ?? [])
      .map((row) => ({
        row,
        count: counts[this.track]!,
        isReached: counts[this.track]! >= Number(row.need),
        isClaimed: Number(record?.list?.[row.id]) === 1,
        isOpen: !Number(row.open) || isMet(Number(row.open)),
      }))
      .sort((a, b) => Number(a.isClaimed) - Number(b.isClaimed) || a.row.id - b.row.id);
  }

  private drawTask(bounty: Bounty, task: Task, index: number): void {
    const { row, count, isReached, isClaimed, isOpen } = bounty;
    const need = Number(row.need);
    // A shared bounty that is reached but still locked. Its button then has no title and names the
    // required bounty in its note instead.
    const waits = !isOpen && isReached && !isClaimed && this.track === OF_ALL;
    task.m_ground.url = this.picture('lanmu8.png');
    task.m_number.visible = task.m_plate.visible = this.track === PERSONAL;
    task.m_realm.visible = this.track === OF_ALL;
    task.m_number.text = gettext('悬赏{0}', row.id);
    task.m_need.text = String(need);
    task.m_progress.max = need;
    // The bar and its text stop at the goal: 130 of 100 shows as 100/100.
    task.m_progress.value = Math.min(count, need);
    task.m_progress.m_title.text = gettext('{0}/{1}', [Math.min(count, need), need]);
    const button = task.m_btn_get;
    button.title = waits ? '' : gettext(isClaimed ? '已领取' : isReached ? '领取' : '前往');
    button.m_note.text = waits ? gettext('完成悬赏{0}解锁', row.open) : '';
    button.getController('look')!.selectedPage = isClaimed ? 'done' : isReached ? 'price' : 'go';
    // The mark and the lead go together and appear just when act() would send a claim.
    button.leadsOn = isReached && !isClaimed && isOpen;
    ItemCells.addredPoint(button, button.leadsOn);
    this.drawRewards(bounty, task, index);
  }

  private drawRewards({ row, isClaimed }: Bounty, { m_rewards }: Task, index: number): void {
    const rewards = giftItems(row.gift);
    m_rewards.numItems = rewards.length;
    m_rewards.onClickItem(this.explain, this);
    for (const [i, entry] of rewards.entries()) {
      const cell = m_rewards.itemView<Reward>(i)!;
      // An entry is text such as "1001;5", the item and its number; a missing part becomes 0.
      const [item = 0, num = 0] = entry.split(';').map(Number);
      const key = `KRMDGIFT${index}_${i}`;
      // The index of the card and the index of the reward make the key, so each cell has its own
      // effect.
      cell.data = { entry: item, num };
      fillCell(cell.m_item, item);
      cell.m_count.text = String(num);
      cell.m_tick.visible = isClaimed;
      // The old effect goes first. After a redraw the same place may show another bounty, which
      // would otherwise keep the glow or get a second one.
      this.eL.removeEffect(key);
      if (this.isSpecial(row, item)) this.eL.loopEffect(cell.m_glow, GLOW, -77, -68, key, 1000, 2.1);
    }
  }

  /** The first reward of the last personal bounty. */
  private isSpecial({ gift }: CollaborationTaskRow, item: number): boolean {
    // Bounties are matched by their gift text and rewards by item id, so an equal gift text on
    // another personal bounty glows as well. If the table is empty, parseInt gives NaN at worst
    // and nothing matches.
    const last = LocalConfig.mTemporaryActivity.getGiftArrayByType(PERSONAL)?.at(-1);
    return this.track === PERSONAL && gift === last?.gift && item === Number.parseInt(giftItems(gift)[0] ?? '', 10);
  }

  private explain(cell: UIObject): void {
    explain(cell.data as object);
  }

  private act({ row, isReached, isClaimed, isOpen }: Bounty): void {
    const { BGA } = GameService;
    // The checks run from claimed to unreached to locked. An unreached bounty therefore leads to
    // the dungeons even if it is locked, and only a reached one shows the hint about unlocking.
    if (isClaimed) return;
    if (!isReached) openModule('dungeons');
    else if (!isOpen) projUtils.showTip(gettext('完成指定个人悬赏任务后解锁全服奖励!'));
    else {
      // The claim goes before the question about the state; get12531 asks again if that answer has
      // already come in.
      BGA.req12531(row.id);
      BGA.req12530();
    }
  }

  private choose(track: number): void {
    this.track = track;
    this.FlashTapView();
  }

  private answerTouch({ stageX, stageY }: TouchInfo): void {
    // Until showFigure has found a skin there is neither a voice to play nor a figure to move.
    if (!this.speaker) return;
    speak(this.speaker, GREETING);
    this.portrait.touchLihuiPlayAction(stageX, stageY);
  }
}

const classes = provide({ BgActivity_TabSub_14 });
declare module '@/core/registry' {
  interface Registry extends Provided<typeof classes> {}
}
