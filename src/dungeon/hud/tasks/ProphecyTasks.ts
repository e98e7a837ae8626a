/*
 * Combines the prophecies of the current run with the main quest and hands the sorted lines to the
 * panel. Each subscribed answer leads to `draw`, which rebuilds the list from the copy service.
 * Only the main quest is held here, because it comes from another service and may arrive later.
 */
import { LocalConfig } from '@/config/archive/LocalConfig';
import { Cmd } from '@/core/net/messages';
import { GameService } from '@/core/services/GameService';
import { ScreenPart } from '@/ui/windows/ScreenPart';
import type { TaskPanel } from './TaskPanel';
import { mainQuestEntry, mainQuestLine, prophecyLine, sortYuyanArr, type TaskEntry } from './taskLines';

/** The tasks of dungeon floors: the run's prophecies, and the main quest while it leads here. */
export class ProphecyTasks extends ScreenPart {
  private mainQuest: TaskEntry | null = null;

  constructor(private readonly panel: TaskPanel) {
    super();
  }

  override initEvent(): void {
    super.initEvent();
    const { copy, treasure } = GameService;
    this.eL.addServicCommand(Cmd.req12315, this.get12315, copy);
    this.eL.addServicCommand(Cmd[12312], this.draw, copy);
    this.eL.addServicCommand(Cmd.getTaskReward, this.get1801, treasure);
    this.get12315();
  }

  private get12315(): void {
    const { treasure } = GameService;
    // This may also set null, which drops a quest that has left the dungeons. Without task info it
    // is requested, and `get1801` draws again when the answer comes.
    if (treasure.taskInfo) this.mainQuest = mainQuestEntry(treasure.taskInfo);
    else treasure.getTaskReward();
    this.draw();
  }

  private get1801(): void {
    const { taskInfo } = GameService.treasure;
    // An answer that gives no dungeon quest leaves the held entry in place.
    this.mainQuest = (taskInfo && mainQuestEntry(taskInfo)) ?? this.mainQuest;
    this.draw();
  }

  private draw(): void {
    const { dungeonsYuyan, dungeonsEventInfo } = GameService.copy;
    const floor = Number(dungeonsEventInfo?.door ?? 0);
    const entries = Object.values(dungeonsYuyan?.list ?? {}).map(
      ({ id, state, door }): TaskEntry => ({ id: Number(id), state: Number(state), door: Number(door) }),
    );
    if (this.mainQuest) entries.push(this.mainQuest);
    const yuyanArr = sortYuyanArr(entries, floor, (id) => LocalConfig.mCopy.getYuyanShijianItem(id)?.type);
    // The identity test works because sorting rearranges the same entry objects without copying
    // them. On floor 3, open prophecies are ordered door 3, then door 5, then door 2.
    this.panel.show(yuyanArr.map((one) => (one === this.mainQuest ? mainQuestLine(one) : prophecyLine(one, floor))));
  }
}
