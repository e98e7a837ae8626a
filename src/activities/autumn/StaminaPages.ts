/*
 * Holds two pages: rewards for stamina that was spent, and a daily gift. Both ask for their state
 * when their events start, draw from it in redraw, and send a claim on a tap, with a tip instead
 * when nothing can be claimed. The first page starts its highlights directly at the effect
 * manager, so it keeps their keys itself and ends them before redrawing and when it stops. The
 * daily gift leaves its effects to the page's event list. A subclass shows the first page with
 * another template and other colours.
 */
import { RewardCells } from '@/activities/shared/RewardCells';
import { toInt } from '@/config/archive/cells';
import { use } from '@/core/registry';
import { GameService } from '@/core/services/GameService';
import { gettext } from '@/core/text/GetTextUtil';
import { ItemCells } from '@/core/widgets/ItemCells';
import { view } from '@/engine/ui/view';
import { SystemAlert } from '@/ui/dialogs/SystemAlert';
import { giftItems } from '@/ui/pass/passRewards';
import { BoundList } from '@/ui/widgets/BoundList';
import { reachBottom } from '@/ui/widgets/reachBottom';
import type { ShownBy, ViewSource } from '@/ui/windows/createView';
import { AutumnPage } from './AutumnPage';
import { targetOf } from './AutumnTables';
import type { CountRow } from './autumnRows';
import { AUTUMN } from './GqbbCom';
import { GqbbData, statusOf } from './GqbbData';

const USE = view('guoqinghuodong', 'lanmu5');
const TASK = view('guoqinghuodong', 'staminaTask');
const GIFT = view('guoqinghuodong', 'lanmu6');
type UseView = ShownBy<typeof USE>;
type Task = ShownBy<typeof TASK>;

interface Looks {
  folder: string;
  ground: string;
  row: string;
  /** The colour of a progress that is short of its target, and of one that has reached it. */
  colors: readonly [short: string, reached: string];
}
const FEAST: Looks = { folder: AUTUMN, ground: 'bg_8.png', row: 'cl5.png', colors: ['#ad2b1f', '#33ad1f'] };
const NEW_YEAR: Looks = {
  folder: 'yuandanhuodong',
  ground: 'cj_7.png',
  row: 'ch_6.png',
  colors: ['#FFFFFF', '#FFFFFF'],
};

const TAKEN = 1;
const HIGHLIGHT = { effect: 8011, x: -15, y: -15, cycle: 1000, wide: 1.5 };

/**
 * The entry in the list may be a plain number or a record with a status; statusOf evens that out.
 */
const isTaken = ({ id }: CountRow): boolean => statusOf(GqbbData.I.get12801()?.list[id]) === TAKEN;
/**
 * Counts as 0 until the first state has come.
 */
const spent = (): number => toInt(GqbbData.I.get12801()?.jindu) || 0;

/** Rewards for the stamina that was spent during the festival. */
export class Gqbb5_tiliUse extends AutumnPage<UseView> {
  /** Highlights that play, by key. */
  private readonly lights = new Set<string>();
  private readonly tasks = new BoundList<CountRow, Task>(this._viewComp.m_tasks, TASK, this, {
    draw: this.drawTask,
    taps: { m_btn_claim: this.claim },
  });

  constructor(
    look: ViewSource<UseView> = USE,
    private readonly looks = FEAST,
  ) {
    super(look);
    this._viewComp.m_bg.url = this.picture(looks.ground, looks.folder);
    reachBottom(this._viewComp.m_tasks);
  }

  override initEvent(): void {
    super.initEvent();
    // Clears rows of an earlier visit until a state is drawn.
    this.tasks.show([]);
    // These effects don't run through the page's event list, so they have to be ended here.
    this.eL.atStop(this.darken);
    this.follow(12801, this.redraw, () => GameService.party.req_12801());
  }

  /** Lists the rewards, the claimed ones last. */
  private redraw(): void {
    // Keys follow the position in the list, and a claim moves rows. All lights go out first, so
    // none stays on a row that is no longer due.
    this.darken();
    // Ids that the table doesn't know become an empty list, which flatMap drops.
    const rows = Object.keys(GqbbData.I.get12801()?.list ?? {}).flatMap(
      (id) => GqbbData.I.get_hd_tilixiaohao_ById(id) ?? [],
    );
    // Each group keeps its order: with 1 claimed and 2 and 3 open, the list reads 2, 3, 1.
    this.tasks.show([...rows.filter((row) => !isTaken(row)), ...rows.filter(isTaken)]);
  }

  private drawTask(row: CountRow, task: Task, index: number): void {
    const { folder, row: ground, colors } = this.looks;
    const target = targetOf(row);
    // Capped at the target, so 45 spent of 30 shows as 30/30 and the bar can't overrun.
    const value = Math.min(spent(), target);
    const isReached = spent() >= target;
    const isDue = isReached && !isTaken(row);
    task.m_ground.url = this.picture(ground, folder);
    task.m_text.text = row.task;
    task.m_progress.max = target;
    task.m_progress.value = value;
    task.m_progress.m_title.text = '';
    // Number turns the comparison into an index: 0 takes the colour for short, 1 the one for
    // reached.
    task.m_count.text = gettext('[color={0}]{1}/{2}[/color]', [colors[Number(isReached)]!, value, target]);
    task.m_btn_claim.visible = !isTaken(row);
    // A grey button still leads to claim, which answers with a tip.
    task.m_btn_claim.grayed = !isReached;
    task.m_btn_claim.leadsOn = isDue;
    ItemCells.addredPoint(task.m_btn_claim, isDue);
    task.m_done.visible = isTaken(row);
    RewardCells.of(task.m_rewards).setArray(giftItems(row.gift));
    this.light(task, `GQ5TU${index}`, isDue);
  }

  private light(task: Task, key: string, isOn: boolean): void {
    const effects = use('EffectManager');
    // Set.delete tells whether the key was playing, so only a running effect is removed. A row
    // that is still due then gets its effect afresh, under the same key.
    if (this.lights.delete(key)) effects.removeLoopEffect(key);
    if (!isOn) return;
    const { effect, x, y, cycle, wide } = HIGHLIGHT;
    this.lights.add(key);
    effects.playLoopEffectScale(task, effect, x, y, key, cycle, wide, 1);
  }

  private darken(): void {
    for (const key of this.lights) use('EffectManager').removeLoopEffect(key);
    // Emptied so that the next call of light doesn't remove these keys a second time.
    this.lights.clear();
  }

  private claim(row: CountRow): void {
    // The claimed case comes first; a claimed row has its target reached as well and would
    // otherwise send another request.
    if (isTaken(row)) SystemAlert.showTip(gettext('已领取'));
    else if (spent() < targetOf(row)) SystemAlert.showTip(gettext('当前奖励不可领取！'));
    else GameService.party.req_12802(row.id);
  }
}

/** The same page of the activity window, in its own colours. */
export class BgActivity_Gqbb5_tiliUse extends Gqbb5_tiliUse {
  constructor() {
    super(view('huodong_new', 'lanmu5'), NEW_YEAR);
  }
}

/**
 * Both go out with command 12803: 0 only asks for the state, 1 takes the gift.
 */
const ASK = 0;
const CLAIM = 1;
/**
 * Positions of the lights. Their index plus one ends the effect key, from GQ6SE1 to GQ6SE3, and
 * redraw rebuilds the same keys to remove them.
 */
const LIGHTS = [
  [0, 0],
  [500, -100],
  [800, 150],
] as const;

/** The gift of the day. */
export class Gqbb6_tiliGive extends AutumnPage<ShownBy<typeof GIFT>> {
  private readonly gift = giftItems(GqbbData.I.get_hd_meirijiangli_ById(1)?.reward);

  constructor() {
    super(GIFT);
    const { _viewComp: page } = this;
    page.m_bg.url = this.picture('bg_4.png');
    page.m_basket.url = this.picture('img_dl.png');
    page.m_btn_get.m_face.url = this.picture('btn_lq.png');
    // Hidden until the first state, as it isn't known before whether the gift is still there.
    page.m_btn_get.visible = false;
  }

  override initEvent(): void {
    super.initEvent();
    const { eL, _viewComp: page } = this;
    for (const [i, [x, y]] of LIGHTS.entries()) eL.loopEffect(page.m_lights, 8008, x, y, `GQ6SE${i + 1}`);
    // Empties the cells until redraw fills them with the gift.
    RewardCells.of(page.m_rewards).setArray([]);
    eL.addClick(page.m_btn_get, this.claim);
    this.follow(12803, this.redraw, () => GameService.party.req_12803(ASK));
  }

  private get isTaken(): boolean {
    // Only a value of 0 means that the gift is waiting. Without a state the value is NaN, which
    // counts as taken, so a tap can't claim too early.
    return Number(GqbbData.I.get12803()?.tili) !== 0;
  }

  private redraw(): void {
    const { eL, isTaken, _viewComp: page } = this;
    const { m_btn_get: button } = page;
    RewardCells.of(page.m_rewards).setArray(this.gift);
    button.visible = true;
    button.subject = isTaken;
    button.title = gettext(isTaken ? '已领取' : '点击领取');
    button.grayed = isTaken;
    ItemCells.addredPoint(button, !isTaken);
    // While the gift waits, the glow joins the three lights; once it is taken, all four effects
    // end.
    if (!isTaken) eL.loopEffect(page.m_glow, 8006, -85, -78, 'GQ6TG');
    else for (const key of ['GQ6TG', ...LIGHTS.map((_, i) => `GQ6SE${i + 1}`)]) eL.removeEffect(key);
  }

  private claim(): void {
    if (this.isTaken) SystemAlert.showTip(gettext('已领取'));
    else GameService.party.req_12803(CLAIM);
  }
}
