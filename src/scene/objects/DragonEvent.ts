import type { Callback } from '@/engine/events';
import { type EventArgument, Info_Scene_Dragon } from '../records/Info_Scene_Dragon';
import { DragonMonster } from './DragonMonster';

const TALK_TIME = 5000;
// biome-ignore format: one list
const EVENT_FIELDS = [
  'changgui_type', 'changgui_type2', 'eventId', 'eventIndex', 'excelId', 'hazards', 'eventType', 'sj_type',
  'arg1', 'arg2', 'arg3', 'arg4',
] as const;
const NO_EVENT = new Info_Scene_Dragon();

/** A door, altar, chest or figure of a dungeon or campaign event. Its fields are those of `Info_Scene_Dragon`. */
export class DragonEvent extends DragonMonster {
  changgui_type = 0;
  changgui_type2 = 0;
  eventId = 0;
  eventIndex = 0;
  excelId = 0;
  hazards = 0;
  eventType = 0;
  sj_type = 0;
  arg1: EventArgument = null;
  arg2: EventArgument = null;
  arg3: EventArgument = null;
  arg4: EventArgument = null;
  private isFinish = false;

  /** The server has reported the event as done. */
  get getFinishState(): boolean {
    return this.isFinish;
  }

  get isShowChat(): boolean {
    return this.decorations.hasChat;
  }

  /** The callback runs when the armature has been built. */
  setInit(record: Info_Scene_Dragon, fun: Callback | null = null, thisObj: object | null = null): void {
    this.setStatic();
    this.copyEvent(record);
    this.standAt(record);
    this.scale.set(1);
    this.setDStyle(record.clothtid, fun, thisObj);
  }

  /** An event has no scene record. */
  override setInfo(): void {}

  /** Says the first entry of a table's talk, unless it is talking. */
  showEventChat(talk: string): void {
    if (!this.isShowChat) this.showChat(true, talk.split(/[|;]/)[0]!, TALK_TIME);
  }

  setFinishState(flag: boolean): void {
    this.isFinish = flag;
  }

  override recycle(): void {
    this.copyEvent(NO_EVENT);
    this.isFinish = false;
    super.recycle();
  }

  private copyEvent(record: Info_Scene_Dragon): void {
    for (const field of EVENT_FIELDS) Object.assign(this, { [field]: record[field] });
  }
}
