import { GConst } from '@/core/const/GConst';
import { GameEvent } from '@/core/events/GameEvent';
import { GameEventDispatcher } from '@/core/events/GameEventDispatcher';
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
/** How long a decomposition waits for the presets, one of which may need the piece. */
const PRESETS_WAIT = 3000;

/** Decomposes single items, and batches in chunks of which each waits for the answer to the one before. */
export class Decomposer extends ScreenPart {
  /** Null until the presets have come. */
  private ys_equip_data: PresetUses | null = null;
  private waiting: ((presets: PresetUses) => void) | null = null;
  /** The chunks that are still to be sent. */
  private reqGoods: number[][] = [];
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
    GameEventDispatcher.regist(GameEvent.SOCKET_CLOSE, this.endBatch, this);
    this.eL.atStop(() => GameEventDispatcher.remove(GameEvent.SOCKET_CLOSE, this.endBatch, this));
    this.eL.atStop(this.endBatch);
    battle.req1942(0, 0);
  }

  decomposeItem(record: BagItem): void {
    this.whenKnown((presets) => this.decomposeUnused(record, presets));
  }

  /** Decomposes all listed equipment up to a quality. */
  recycleGoods(quality: number): void {
    const { itemList } = this.list;
    this.whenKnown((presets) => this.recycleUnused(itemList, quality, presets));
  }

  private whenKnown(act: (presets: PresetUses) => void): void {
    if (this.ys_equip_data) act(this.ys_equip_data);
    else {
      this.waiting = act;
      this.eL.after(PRESETS_WAIT, this.goOn);
    }
  }

  private goOn(): void {
    const { waiting } = this;
    this.waiting = null;
    waiting?.(this.ys_equip_data ?? new Map());
  }

  private decomposeUnused(record: BagItem, presets: PresetUses): void {
    const send = () => {
      GameService.bag.req1733([record.id]);
      this.list.checkIndex();
    };
    const refusal = refusalFor(record, presets);
    const question = questionFor(record);
    if (refusal) SystemAlert.showTip(refusal);
    else if (!question) send();
    else ask({ kind: question.kind, text: question.text, onYes: send });
  }

  private recycleUnused(itemList: readonly BagItem[], quality: number, presets: PresetUses): void {
    const uids = batchOf(itemList, quality, presets);
    const taskWeapon = itemList.find(isTaskWeapon);
    if (uids.length === 0) SystemAlert.showTip(gettext('仓库没有该品质及以下的装备!'));
    else if (quality < GConst.QUALITY_ZHIBAO) this.saveRecycle(uids);
    else if (taskWeapon) SystemAlert.showTip(taskWeaponTip(taskWeapon));
    else this.confirmBatch(quality, uids);
  }

  private confirmBatch(quality: number, uids: readonly number[]): void {
    // The name completes the opening colour tag of the question.
    const name =
      quality === GConst.QUALITY_ZHIBAO ? gettext('#ff5b5b]至宝品质(红色品质)') : gettext('#509ee5]神谕品质(蓝色品质)');
    const text = gettext('是否要分解仓库中所有[color={0}[/color]的装备？\n(不包括已穿戴、已上锁的装备)', name);
    ask({ dialog: 'PortalTip', isFinal: true, text, onYes: () => this.saveRecycle(uids) });
  }

  private get1942(presets: AnswerOf<1942>): void {
    this.ys_equip_data = presetUses(presets);
    this.goOn();
  }

  private saveRecycle(uids: readonly number[]): void {
    const { m_overlay: overlay } = this.view;
    if (overlay.disposed) return;
    const chunks = Math.ceil(uids.length / CHUNK);
    this.reqGoods = Array.from({ length: chunks }, (_, i) => uids.slice(i * CHUNK, (i + 1) * CHUNK));
    overlay.m_progress.max = chunks;
    overlay.visible = true;
    this.sendChunk();
  }

  private sendChunk(): void {
    const { m_progress: bar } = this.view.m_overlay;
    GameService.bag.req1733(this.reqGoods.shift()!);
    bar.value = bar.max - this.reqGoods.length;
  }

  private batchRecycle({ code }: AnswerOf<1733>): void {
    this.hasFailed ||= Number(code) !== SUCCESS;
    if (this.reqGoods.length > 0) {
      this.sendChunk();
      return;
    }
    if (!this.hasFailed) SystemAlert.showTip(gettext('分解结束!'));
    this.endBatch();
  }

  private endBatch(): void {
    this.reqGoods = [];
    this.hasFailed = false;
    this.view.m_overlay.visible = false;
  }
}
