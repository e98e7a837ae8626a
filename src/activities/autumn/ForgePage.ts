/*
 * Shows a weapon as the reward for a list of tasks, with the progress of each. The constructor
 * fills in what stays the same, namely the pictures and the gift; redraw does the rest from record
 * 12830 and the task table. Whether the reward is due is worked out here from the counts, while
 * the record's status decides whether the claim button shows. A claim goes out as 12830 too, with
 * another argument than the request for the record.
 */
import { toInt } from '@/config/archive/cells';
import { LocalConfig } from '@/config/archive/LocalConfig';
import { GameService } from '@/core/services/GameService';
import { gettext } from '@/core/text/GetTextUtil';
import { ItemCells } from '@/core/widgets/ItemCells';
import { view } from '@/engine/ui/view';
import { SystemAlert } from '@/ui/dialogs/SystemAlert';
import { giftItems } from '@/ui/pass/passRewards';
import { BoundList } from '@/ui/widgets/BoundList';
import { explain } from '@/ui/widgets/explain';
import { fillCell } from '@/ui/widgets/fillCell';
import type { ShownBy, ViewSource } from '@/ui/windows/createView';
import { AutumnPage } from './AutumnPage';
import { targetOf } from './AutumnTables';
import type { CountRow } from './autumnRows';
import { GqbbData } from './GqbbData';

const VIEW = view('guoqinghuodong', 'lanmu2');
const TASK = view('guoqinghuodong', 'forgeTask');
type View = ShownBy<typeof VIEW>;
type Task = ShownBy<typeof TASK>;

const GIFT = 960002;
const ASK = 0;
const CLAIM = 1;
const GLOW = 8001;

/**
 * A task that the record doesn't list, or a record that hasn't come, counts as 0.
 */
const countOf = ({ id }: CountRow): number => toInt(GqbbData.I.get12830()?.list?.[id]) || 0;
const isDone = (row: CountRow): boolean => countOf(row) >= targetOf(row);
/**
 * Looks at the counts alone, so it stays true after the reward has been claimed; callers that care
 * test the status themselves.
 */
const isReady = (): boolean => GqbbData.I.get_hd_shenbingduanzao().every(isDone);

/** A weapon for which all tasks of the smith have to be done. */
export class Gqbb3_Weapon extends AutumnPage<View> {
  /**
   * Item 0 stands for a gift that wasn't found; explain then shows nothing.
   */
  private readonly reward: readonly [item: number, count: number];
  private readonly tasks = new BoundList<CountRow, Task>(this._viewComp.m_tasks, TASK, this, { draw: this.drawTask });

  /**
   * Another view can be passed in as long as it has the same parts, which is how the subclass
   * below reuses the whole page.
   */
  constructor(look: ViewSource<View> = VIEW) {
    super(look);
    const { _viewComp: page } = this;
    // Takes the first item of the gift: a text that begins with '1234;5' becomes item 1234 and
    // count 5. Without any item both fall back to 0.
    const [item = 0, count = 0] = giftItems(GIFT)[0]?.split(';').map(Number) ?? [];
    this.reward = [item, count];
    page.m_bg.url = this.picture('bg_2.png');
    page.m_anvil.url = this.picture('bg_dz.png');
    page.m_btn_claim.m_face.url = this.picture('btn_lq.png');
    fillCell(page.m_reward.m_item, item, { text: count });
    page.m_name.text = LocalConfig.getItemLInfo(item)?.name ?? '';
    // Stays hidden until a record tells that the reward is still open.
    page.m_btn_claim.visible = false;
  }

  override initEvent(): void {
    super.initEvent();
    const { eL, _viewComp: page } = this;
    eL.addClick(page.m_btn_claim, this.claim);
    eL.addClick(page.m_reward, this.explain);
    this.follow(12830, this.redraw, () => GameService.party.req_12830(ASK));
  }

  private redraw(): void {
    const { eL, _viewComp: page } = this;
    const record = GqbbData.I.get12830();
    if (!record) {
      console.warn('= > [Gqbb3_Weapon] data12830 is null');
      return;
    }
    const key = `Gqbb3${GLOW}`;
    const isOpen = Number(record.status) === 0;
    const isDue = isReady();
    this.tasks.show(GqbbData.I.get_hd_shenbingduanzao());
    page.m_reward.grayed = !isDue;
    page.m_reward.m_tick.visible = Number(record.status) === 1 && isDue;
    page.m_btn_claim.visible = isOpen;
    page.m_btn_claim.grayed = !isDue;
    ItemCells.addredPoint(page.m_btn_claim, isDue);
    // Removed on each redraw, under the same key as it was started with. Otherwise repeated
    // records would add one glow after another, and a claimed reward would keep its glow.
    eL.removeEffect(key);
    if (isOpen && isDue) eL.loopEffect(page.m_reward, GLOW, -14, -14, key, 1000);
  }

  private drawTask(row: CountRow, task: Task, index: number): void {
    const done = isDone(row);
    const target = targetOf(row);
    task.m_ground.url = this.picture('lm1.png');
    task.m_number.text = gettext('任务:{0}', index + 1);
    // Capped at the target: a count of 13 for a target of 10 reads 10/10 in green, a count of 7
    // reads 7/10 in red. The colour is argument 3, though it comes first in the text.
    const value = done ? target : countOf(row);
    task.m_text.text = gettext('{0}([color=#{3}]{1}/{2}[/color])', [
      row.task,
      value,
      target,
      done ? '33ad1f' : 'ad2b1f',
    ]);
    task.m_seal.url = done ? this.picture('img_jddt2.png') : '';
    task.m_seal.visible = task.m_done.visible = done;
  }

  private claim(): void {
    // Tests the tasks again, as the button is also visible, though grayed, while some are
    // unfinished.
    if (isReady()) GameService.party.req_12830(CLAIM);
    else SystemAlert.showTip(gettext('需要完成以下任务'));
  }

  private explain(): void {
    const [entry, num] = this.reward;
    if (entry) explain({ entry, num }, { besideWorn: true });
  }
}

/** The same page of the activity window. */
export class BgActivity_Gqbb3_Weapon extends Gqbb3_Weapon {
  constructor() {
    super(view('huodong_new', 'lanmu2'));
  }
}
