/*
 * Shows the pages for returning players: rewards earned together, invitations with tasks, the
 * friends called back, and a page that holds the last two as inner tabs. The three pages with
 * content draw from the answer to 12710 and combine it with configured rows by id. Claims go out
 * as 12711 for rewards and tasks alike. An invitation takes two steps: 12713 looks a code up, and
 * once the player confirms, 12715 sends it.
 */
import { BgActivityData } from '@/activities/shared/BgActivityData';
import type { ReturnRow } from '@/activities/shared/backendRows';
import { RewardCells } from '@/activities/shared/RewardCells';
import { toInt, toParts } from '@/config/archive/cells';
import { isValid, list } from '@/config/archive/store';
import { DefConst } from '@/core/const/DefConst';
import { GEvent } from '@/core/events/GEvent';
import { type AnswerOf, Cmd } from '@/core/net/messages';
import { moduleLoader, openTarget } from '@/core/openModule';
import { GameService } from '@/core/services/GameService';
import { gettext } from '@/core/text/GetTextUtil';
import { projUtils } from '@/core/util/projUtils';
import { ItemCells } from '@/core/widgets/ItemCells';
import { Ev } from '@/engine/events';
import type { UIComponent, UIObject } from '@/engine/ui';
import { view } from '@/engine/ui/view';
import type { cacheCDN } from '@/res/loaders/cacheCDN';
import { ask } from '@/ui/dialogs/ask';
import { giftItems } from '@/ui/pass/passRewards';
import { BoundList } from '@/ui/widgets/BoundList';
import { explain } from '@/ui/widgets/explain';
import { fillCell } from '@/ui/widgets/fillCell';
import type { ShownBy } from '@/ui/windows/createView';
import { type BoxPageClass, BoxPanel } from '../BoxPanel';
import { firstOf } from '../draw/drawRules';

type State = AnswerOf<12710>;

const OWN_KEY = 'yuandanhuodong';
/**
 * Tells the two kinds of configured rows apart: 0 for the rewards earned together, 1 for tasks.
 */
const [REUNIONS, TASKS] = [0, 1] as const;
const RULES = 257;
/**
 * The values of `status` in the answer to 12710, for rewards and tasks alike.
 */
const [UNDER_WAY, DUE, CLAIMED] = [0, 1, 2];
/** The tip of an item that isn't owned. */
const SHOWN = -5;

const SERVER = view('yuandanhuodong', 'lanmu14');
const REUNION = view('yuandanhuodong', 'reunion');

/** What all returning players earn together. */
export class HuoDongBox_SvrReflowReward extends BoxPanel<ShownBy<typeof SERVER>> {
  private rewards!: BoundList<ReturnRow, ShownBy<typeof REUNION>>;

  constructor(art: cacheCDN) {
    super(SERVER, art);
  }

  protected override initComp(page: ShownBy<typeof SERVER>): void {
    page.m_board.url = this.art.markUrl('bg_baidikuang1.png');
    page.m_plate.url = this.art.markUrl('bg_toumingkuhang1.png');
    // The bar ends at the `num` of the last row, so the rows are taken to rise in `num`. Without
    // rows, or with an unreadable number, the maximum is 1 and not 0.
    page.m_progress.max = Number(reunions().at(-1)?.num) || 1;
    this.rewards = new BoundList(page.m_rewards, REUNION, this, {
      draw: this.drawReward,
      tap: this.tapReward,
      // The status isn't part of the row but comes from the answer, so the row alone wouldn't show
      // a change. With it, row 3 goes from `3 0` to `3 1` when its reward becomes due.
      subject: (row) => `${row.id} ${statusOf(row)}`,
    });
  }

  override initEvent(): void {
    super.initEvent();
    const { BGA } = GameService;
    this.follow(BGA, 12710, this.redraw, () => BGA.req12710());
  }

  private redraw(): void {
    const state = BgActivityData.I.get12710();
    if (!state) return;
    this.view.m_progress.value = Number(state.huiliu_num_pf) || 0;
    this.view.m_count.text = String(state.huiliu_num_pf);
    // The rows are the same after each answer; what differs is the status that `statusOf` looks up
    // for them.
    this.rewards.show(reunions());
  }

  private drawReward(row: ReturnRow, cell: ShownBy<typeof REUNION>): void {
    // Only the first item of the gift is shown, here and in the tip.
    const { entry, num } = firstOf(row.gift);
    fillCell(cell.m_item, entry, { text: `x${num}`, isClaimed: statusOf(row) === CLAIMED });
    cell.m_need.text = String(row.num);
    ItemCells.addredPoint(cell.m_item, statusOf(row) === DUE);
  }

  /**
   * A tap claims only what is due. Under way or already claimed, the reward just explains its
   * item.
   */
  private tapReward(row: ReturnRow): void {
    if (statusOf(row) === DUE) GameService.BGA.req12711(Number(row.id));
    else explain(firstOf(row.gift), { mode: SHOWN });
  }
}

const reunions = () => list(BgActivityData.I.get_ht_return_data(REUNIONS), isValid);
/**
 * A reward without an entry in the answer, or before any answer, counts as under way.
 */
const statusOf = ({ id }: ReturnRow): number => toInt(BgActivityData.I.get12710()?.list?.[id]?.status) || UNDER_WAY;

const INVITES = view('yuandanhuodong', 'lanmu16');
const STEP = view('yuandanhuodong', 'step');
type Task = State['list'][number];

/**
 * The configured row of a task, which holds its name, goal, gift and target; the answer holds only
 * progress and status. It may be missing.
 */
const rowOf = ({ id }: Task) => BgActivityData.I.get_return_ById_All(id, TASKS);

/** Tasks that can be claimed come first and claimed ones last. Those without a row aren't listed. */
function listedTasks(state: State): Task[] {
  // Drops entries without an id and those whose row is missing or has a `type1` other than 1.
  const tasks = Object.values(state.list ?? {}).filter((task) => task.id && toInt(rowOf(task)?.type1) === 1);
  // One pass for each status keeps the order within a group: statuses 2, 0, 1, 0 come out as 1, 0,
  // 0, 2. A task with another status would not be listed.
  return [DUE, UNDER_WAY, CLAIMED].flatMap((status) => tasks.filter((task) => toInt(task.status) === status));
}

/** The player's own code, the invitation of others, and the tasks of who has come back. */
export class HuoDongBox_ReflowTask extends BoxPanel<ShownBy<typeof INVITES>> {
  private tasks!: BoundList<Task, ShownBy<typeof STEP>>;
  /** The codes that players were looked for with, as they were typed. */
  private readonly codes: string[] = [];

  constructor(art: cacheCDN) {
    super(INVITES, art);
  }

  protected override initComp(page: ShownBy<typeof INVITES>): void {
    page.m_bg.url = this.art.markUrl('cj_7.png');
    page.m_badge.url = this.art.markUrl('hl1.png');
    page.m_code.text = gettext('我的回流码：{0}', [GameService.myDetail.myDetail.guid]);
    // The invitation stays hidden until an answer has `huiliu` at 1, which `redraw` checks each
    // time.
    this.showInvitation(false);
    this.tasks = new BoundList(page.m_tasks, STEP, this, {
      draw: this.drawTask,
      taps: {
        m_btn_go: this.go,
        m_btn_claim: ({ id }) => GameService.BGA.req12711(Number(id)),
        m_done: () => projUtils.showTip(gettext('已领取')),
      },
    });
  }

  override initEvent(): void {
    super.initEvent();
    const { BGA } = GameService;
    this.eL.addClick(this.view.m_btn_invite, this.search);
    this.eL.addClick(this.view.m_btn_rules, () => moduleLoader().showExplaint1(RULES));
    // The answer to the lookup that `search` sends arrives here, apart from the state that 12710
    // brings.
    this.eL.addServicCommand(Cmd.req12713, this.ask, BGA);
    this.follow(BGA, 12710, this.redraw, () => BGA.req12710());
  }

  private showInvitation(isShown: boolean): void {
    const { m_friend, m_friend_bg, m_btn_invite, m_badge } = this.view;
    for (const part of [m_friend, m_friend_bg, m_btn_invite, m_badge]) part.visible = isShown;
  }

  private redraw(state: State | undefined): void {
    if (!state) return;
    this.showInvitation(toInt(state.huiliu) === 1);
    this.tasks.show(listedTasks(state));
  }

  private drawTask(task: Task, row: ShownBy<typeof STEP>): void {
    const { task: name = '', num = 0, gift = 0, chicktarget } = rowOf(task) ?? {};
    // Capped at the goal, so a `jindu` of 7 with a `num` of 5 reads 5/5.
    const progress = Math.min(Number(task.jindu) || 0, Number(num));
    const status = toInt(task.status);
    row.m_ground.url = this.art.markUrl('ch_6.png');
    row.m_name.text = name;
    row.m_progress.max = Number(num);
    row.m_progress.value = progress;
    // The bar's own title is blanked because `m_count` shows the numbers.
    row.m_progress.m_title.text = '';
    row.m_count.text = `${progress}/${num}`;
    // The status lets at most one of the go button, the claim button and the done sign show. A
    // task under way without a target shows none of them.
    row.m_btn_go.visible = status === UNDER_WAY && !!chicktarget;
    row.m_btn_claim.visible = status === DUE;
    row.m_btn_claim.leadsOn = true;
    ItemCells.addredPoint(row.m_btn_claim, status === DUE);
    row.m_done.visible = status === CLAIMED;
    RewardCells.of(row.m_rewards).setArray(giftItems(gift));
  }

  /**
   * `chicktarget` splits into a key and a parameter. The key of this event sends a notification
   * with the parameter as a number, other keys open their module, and an empty one does nothing.
   */
  private go(task: Task): void {
    const [key = '', parameter = ''] = toParts(rowOf(task)?.chicktarget);
    if (key === OWN_KEY) GEvent.event.notifyEvent(GEvent.BGACTIVITY_BOX_YDHD, toInt(parameter));
    else if (key) openTarget(key, parameter);
  }

  private search(): void {
    const typed = this.view.m_friend.text;
    const code = toInt(typed);
    const send = () => {
      // The text is kept before the request goes out, so that `ask` can find it when the answer
      // comes. The request takes the number, but 12715 later needs the text as typed.
      this.codes.push(typed);
      GameService.BGA.req12713(code);
    };
    // Text that gives no number gets a tip; it is neither kept nor sent.
    if (Number.isNaN(code)) projUtils.showTip(gettext('请输入回流码'));
    else send();
  }

  /**
   * Asks before inviting; nothing is sent until the player confirms. With `100` and then `200`
   * typed, a late answer for uid 100 still picks `100`. If no code matches the uid, the last one
   * typed is used.
   */
  private ask(found: AnswerOf<12713> | undefined): void {
    if (!found) return;
    const { name, level, uid, huiliu } = found;
    const kind = toInt(huiliu) === 1 ? gettext('回流玩家') : gettext('非回流玩家');
    // Finds the typed code that this answer is for: a player's code is their number, and answers may come late.
    const code = this.codes.findLast((one) => toInt(one) === Number(uid)) ?? this.codes.at(-1) ?? '';
    ask({
      kind: DefConst.OTHER_ALERT,
      text: gettext('是否邀请{3}[color=#c34a28]{0}(Lv.{1})[/color]', [plain(name), level, uid, kind]),
      yes: gettext('确认'),
      onYes: () => GameService.BGA.req12715(code),
      hasNoBox: true,
    });
  }
}

/** A player's name in a text with markup. */
const plain = (name: string): string => name.replaceAll('[', '［').replaceAll(']', '］');

const TEAM = view('yuandanhuodong', 'lanmu17');
const MATE = view('yuandanhuodong', 'teamMate');
type Friend = State['friends'][number];

/** Whom the player has called back. */
export class HuoDongBox_ReflowTeam extends BoxPanel<ShownBy<typeof TEAM>> {
  private friends!: BoundList<Friend, ShownBy<typeof MATE>>;

  constructor(art: cacheCDN) {
    super(TEAM, art);
  }

  protected override initComp(page: ShownBy<typeof TEAM>): void {
    page.m_bg.url = this.art.markUrl('cj_7.png');
    page.m_board.url = this.art.markUrl('bg_baidikuang3.png');
    this.friends = new BoundList(page.m_friends, MATE, this, { draw: this.drawFriend });
  }

  override initEvent(): void {
    super.initEvent();
    const { BGA } = GameService;
    this.follow(BGA, 12710, this.redraw, () => BGA.req12710());
  }

  private redraw(state: State | undefined): void {
    if (!state) return;
    // An answer without `friends` gives an empty list, which shows the `m_empty` sign.
    const friends = Object.values(state.friends ?? {});
    this.view.m_empty.visible = !friends.length;
    this.friends.show(friends);
  }

  private drawFriend({ name, huiliu, level }: Friend, row: ShownBy<typeof MATE>): void {
    row.m_ground.url = this.art.markUrl('ch_6.png');
    const hasReturned = toInt(huiliu) === 1;
    row.m_sign.url = this.art.markUrl(hasReturned ? 'hl1.png' : 'hl2.png');
    row.m_name.text = name;
    row.m_kind.text = hasReturned ? gettext('回流玩家') : gettext('普通玩家');
    row.m_level.text = `Lv.${level}`;
  }
}

const PAGES = view('yuandanhuodong', 'lanmu15');
/**
 * The place in this list is the tab's number and the index in `pages`. Titles are translated when
 * a tab is drawn.
 */
const INNER: readonly (readonly [title: string, page: BoxPageClass])[] = [
  ['回流邀请', HuoDongBox_ReflowTask],
  ['回流队伍', HuoDongBox_ReflowTeam],
];

/** What returning players do, on two pages of its own. */
export class HuoDongBox_ReflowActivity extends BoxPanel<ShownBy<typeof PAGES>> {
  /**
   * Pages by their place, each made when first opened and then kept until `destroy`.
   */
  private readonly pages: (InstanceType<BoxPageClass> | undefined)[] = [];
  /**
   * No page is open at -1, so the first `changePage(0)` isn't taken for a repeat of the current
   * place.
   */
  private place = -1;

  constructor(art: cacheCDN) {
    super(PAGES, art);
  }

  protected override initComp({ m_tabs }: ShownBy<typeof PAGES>): void {
    m_tabs.setRenderer((place: number, tab: UIComponent) => {
      // The click handler reads the place back from here.
      tab.data = place;
      tab.getChild('title')!.text = gettext(INNER[place]![0]);
    }, this);
    m_tabs.numItems = INNER.length;
    this.changePage(0);
  }

  override initEvent(): void {
    super.initEvent();
    this.eL.addEvent(this.view.m_tabs, Ev.CLICK_ITEM, (tab: UIObject) => this.changePage(Number(tab.data)));
  }

  /** The page that is left stops; the one that shows goes on behind other tabs of the window. */
  changePage(place: number): void {
    const Page = INNER[place]?.[1];
    // Ignores places without a page, and a tap on the open tab, which would otherwise stop and
    // restart its page.
    if (!Page || place === this.place) return;
    const { m_tabs, m_panels } = this.view;
    m_tabs.selectedIndex = place;
    // Has to be read before `place` changes, since the old place finds the page to stop. On the
    // first call there is none.
    const left = this.pages[this.place];
    left?.stopEvent();
    if (left) left.getPanel()!.visible = false;
    this.place = place;
    // Going from 0 to 1 and back makes page 0 once and reuses it.
    const page = (this.pages[place] ??= new Page(this.art));
    page.setParent(m_panels);
    page.getPanel()!.visible = true;
    // Runs on each return too, because `stopEvent` was called when the page was left. The panel
    // has its parent and is visible by then.
    page.initEvent();
  }

  override destroy(): void {
    // The inner pages belong to this one and go first, including the hidden one, before the base
    // class ends the page that holds them.
    for (const page of this.pages) page?.destroy();
    this.pages.length = 0;
    super.destroy();
  }
}
