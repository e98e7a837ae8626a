import { GConst } from '@/core/const/GConst';
import { EventManager } from '@/core/events/EventManager';
import { GEvent } from '@/core/events/GEvent';
import { Cmd, type IncomingOf, type Keeper } from '@/core/net/messages';
import { provide, use } from '@/core/registry';
import { GameService } from '@/core/services/GameService';
import { send, serviceWith } from '@/core/services/requests';
import { copyMessages } from './copyMessages';
import type * as Copy from './copyRecords';
import { resumesMap } from './pauses';

declare module '@/core/registry' {
  interface Registry {
    _CopyService: typeof _CopyService;
  }
}

const NO_FLOOR = -1;

declare module '@/core/events/GEvent' {
  interface BusEvents {
    UPDATE_DUNGEONS_EVENT: [floor: Copy.DungeonsEventInfo];
  }
}

/** The dungeon, the lightless abyss, guide flags and bulletins, and the pause of every fight map. */
export class _CopyService extends serviceWith(copyMessages) implements Keeper<typeof copyMessages> {
  /** A story scene that waits to be played when the dungeon is entered; 0 for none. */
  juqingId = 0;
  /** Row of the endless floor that the player is on; -1 outside of that mode. */
  endlessIndex = NO_FLOOR;
  /** Row of the trial-tower floor that the player is on; -1 until it is known. */
  trialTowerIndex = NO_FLOOR;
  /** Level of the despair echo. */
  huixiang_id = 1;
  /** 0 until the player has passed a dungeon loading screen. */
  loading = 0;

  dungeonsInfo: Copy.DungeonsInfo | null = null;
  dungeonsEventInfo: Copy.DungeonsEventInfo | null = null;
  /** Slot key of the event that was just finished; it comes before the floor's new record. */
  dungeonsBackInfo: { arg1: number | string } | null = null;
  dungeonsYuyan: Copy.DungeonsYuyan | null = null;
  abgrundInfo: Copy.AbgrundInfo | null = null;
  initGuide: Copy.InitGuide | null = null;
  noticeInfo: Copy.NoticeInfo | null = null;
  ztjnInfo: Copy.ZtjnInfo | null = null;
  xsllztInfo: Copy.BountyInfo | null = null;
  xslzzMapInfo: Copy.BountyInfo | null = null;
  /** Tribulation stage reached. */
  dujie_info: { jieshu: number | string } | null = null;
  /** Idle level. */
  guajiInfo: { zhengZhanLevel: number | string } | null = null;
  /** Gained items that wait for their pop-up. */
  getItemList: unknown[] | null = null;

  constructor() {
    super();
    // Hears these messages too, which the login and the bag declare.
    this.listenSocketCmd(1301, 2893);
  }

  /** The claim of a line's reward has no mark of an end. */
  req12322(id: number | string, end?: 0 | 1): void {
    send(Cmd[12322], end === undefined ? { id } : { id, end });
  }

  override parseData(...message: IncomingOf<typeof copyMessages>): void {
    const [cmd, , data] = message;
    this.keepAnswer(cmd, data);
    this.takeValues(...message);
    this.notify(`get${cmd}`, cmd, data);
    if (cmd === 12314) offerBlessings(data);
    if (cmd === 12317) use('showRunResult')(data);
  }

  private takeValues(...[cmd, , data]: IncomingOf<typeof copyMessages>): void {
    switch (cmd) {
      case 1419:
        this.loading = Number(data.loading) || 0;
        break;
      case 1423:
        if (isGranted(data.success)) GConst.CC_1423_FLAG = resumesMap(Number(data.type));
        break;
      case 2520:
        this.endlessIndex = NO_FLOOR;
        this.dungeonsEventInfo = this.dungeonsYuyan = null;
        this.juqingId = 0;
        break;
      case 12300:
        this.huixiang_id = Number(data.huixiang_id) || this.huixiang_id;
        break;
      case 12312:
        EventManager.dispatchEvent(GEvent.UPDATE_DUNGEONS_EVENT, data);
        break;
      case 12330:
        this.juqingId = Number(data.id) || 0;
        break;
      case 12370:
        if (data.cishu !== undefined) GameService.myDetail.myDetail.tili_check_cishu = Number(data.cishu);
        break;
      case 12437:
        this.trialTowerIndex = Number(data.id ?? this.trialTowerIndex);
        break;
      case 12458:
        this.endlessIndex = Number(data.id ?? this.endlessIndex);
        break;
    }
  }
}

function offerBlessings({ ret, sjid, num = -1, select = 0 }: Copy.AltarOffer): void {
  const windows = use('LoadModuleManager').getInstance();
  if (ret && Object.keys(ret).length) windows.showDxcJitanTip(ret, 0, Number(num), sjid, Number(select));
  else windows.hideDxcJitanTip();
}

/** A flag may arrive as a boolean, a number or decimal text. */
const isGranted = (success: unknown): boolean => Number(success) > 0;

provide({ _CopyService });
