/*
 * Sends decompose requests, for one item from its detail panel or for all listed equipment up to a
 * quality. Both ways first consult the rules, which can refuse or ask the player. A batch is cut
 * into chunks kept in `reqGoods`; sendChunk sends one, and its answer in batchRecycle triggers the
 * next until none is left. An overlay with a progress bar is visible for that time, and endBatch
 * resets everything.
 */
import { GConst } from '@/core/const/GConst';
import { type AnswerOf, Cmd } from '@/core/net/messages';
import { GameService } from '@/core/services/GameService';
import { gettext } from '@/core/text/GetTextUtil';
import { SystemAlert } from '@/ui/dialogs';
import { ask } from '@/ui/dialogs/ask';
import { ScreenPart } from '@/ui/windows';
import type { BagItem } from '../BagItem';
import {
  batchOf,
  isTaskWeapon,
  type PresetUses,
  presetUses,
  questionFor,
  refusalFor,
  taskWeaponTip,
} from './decomposeRules';
import type { PageView } from './views';
import type { WarehouseList } from './WarehouseList';

const CHUNK = 300;
const SUCCESS = 1;

/** Decomposes single items, and batches in chunks of which each waits for the answer to the one before. */
export class Decomposer extends ScreenPart {
  /** Null until the presets have come; nothing is decomposed before. */
  private ys_equip_data: PresetUses | null = null;
  /** The chunks that are still to be sent. */
  private reqGoods: number[][] = [];
  /**
   * Stays true for the rest of the batch once an answer has a code other than SUCCESS.
   */
  private hasFailed = false;

  constructor(
    private readonly view: PageView,
    private readonly list: WarehouseList,
  ) {
    super();
  }

  override initEvent(): void {
    super.initEvent();
    const { bag, battle } = GameService;
    this.eL.addServicCommand(Cmd[1942], this.get1942, battle);
    this.eL.addServicCommand(Cmd.req1733, this.batchRecycle, bag);
    // The answer that the batch waits for goes with the connection.
    this.eL.onReconnect(this.endBatch);
    // Chunks not yet sent are dropped when the listeners stop; those already sent are not called
    // back.
    this.eL.atStop(this.endBatch);
    // Comes after the listener for 1942, whose answer fills the presets.
    battle.req1942(0, 0);
  }

  decomposeItem(record: BagItem): void {
    // The index is corrected right after the request: with the last of ten records selected, it
    // goes from 9 to 8, which still exists when the record is gone.
    const send = () => {
      GameService.bag.req1733([record.id]);
      this.list.checkIndex();
    };
    const refusal = refusalFor(record, this.ys_equip_data);
    const question = questionFor(record);
    if (refusal) SystemAlert.showTip(refusal);
    else if (!question) send();
    else ask({ kind: question.kind, text: question.text, onYes: send });
  }

  /** Decomposes all listed equipment up to a quality. */
  recycleGoods(quality: number): void {
    // The checks go from cheap to costly for the player: presets missing, nothing to decompose,
    // then low qualities without a question. From QUALITY_ZHIBAO up, a task weapon in the list
    // blocks the whole batch, and otherwise the player must confirm.
    const { itemList } = this.list;
    const collect = () => batchOf(itemList, quality, this.ys_equip_data);
    const taskWeapon = itemList.find(isTaskWeapon);
    if (!this.ys_equip_data) SystemAlert.showTip(gettext('请稍候……'));
    else if (collect().length === 0) SystemAlert.showTip(gettext('仓库没有该品质及以下的装备!'));
    else if (quality < GConst.QUALITY_ZHIBAO) this.saveRecycle(collect());
    else if (taskWeapon) SystemAlert.showTip(taskWeaponTip(taskWeapon));
    // The presets may have changed while the question stood.
    else this.confirmBatch(quality, () => this.saveRecycle(collect()));
  }

  private confirmBatch(quality: number, onYes: () => void): void {
    // The name completes the opening colour tag of the question.
    const name =
      quality === GConst.QUALITY_ZHIBAO ? gettext('#ff5b5b]至宝品质(红色品质)') : gettext('#509ee5]神谕品质(蓝色品质)');
    const text = gettext('是否要分解仓库中所有[color={0}[/color]的装备？\n(不包括已穿戴、已上锁的装备)', name);
    ask({ dialog: 'PortalTip', isFinal: true, text, onYes });
  }

  private get1942(presets: AnswerOf<1942>): void {
    this.ys_equip_data = presetUses(presets);
  }

  private saveRecycle(uids: readonly number[]): void {
    const { m_overlay: overlay } = this.view;
    // The answer to the question can come after the view is gone, or when nothing is left to
    // decompose. An empty batch would leave sendChunk without a chunk.
    if (overlay.disposed || uids.length === 0) return;
    const chunks = Math.ceil(uids.length / CHUNK);
    // 650 uids give three chunks of 300, 300 and 50.
    this.reqGoods = Array.from({ length: chunks }, (_, i) => uids.slice(i * CHUNK, (i + 1) * CHUNK));
    overlay.m_progress.max = chunks;
    overlay.visible = true;
    this.sendChunk();
  }

  private sendChunk(): void {
    const { m_progress: bar } = this.view.m_overlay;
    // Needs at least one waiting chunk; both callers make sure of it.
    GameService.bag.req1733(this.reqGoods.shift()!);
    // Counts chunks sent, not answered: of three, the bar shows 1 after the first and is full as
    // soon as the last is on its way.
    bar.value = bar.max - this.reqGoods.length;
  }

  private batchRecycle({ code }: AnswerOf<1733>): void {
    // A failed chunk does not stop the batch. The remaining ones are still sent, and only the
    // closing message is left out.
    this.hasFailed ||= Number(code) !== SUCCESS;
    if (this.reqGoods.length > 0) {
      this.sendChunk();
      return;
    }
    // The answer to a single item also arrives here; with no chunks waiting, it goes straight to
    // this message and the reset.
    if (!this.hasFailed) SystemAlert.showTip(gettext('分解结束!'));
    this.endBatch();
  }

  private endBatch(): void {
    this.reqGoods = [];
    this.hasFailed = false;
    this.view.m_overlay.visible = false;
  }
}
