import { toInt } from '@/config/archive/cells';
import type { CampaignEventRow } from '@/config/tables/ZhanYiConfig';
import { AvatarCons } from '@/core/geometry/AvatarCons';
import { VtyAstar } from '@/scene/map/VtyAstar';
import type { EventTouch } from '@/scene/world/dungeonEvents';
import { EventPoint } from '@/scene/world/EventPoint';
import { entriesOf } from '../../plot/lineText';
import { CampaignEventKind, IDS_AN_EVENT } from './eventKinds';

/** The `eventType` of the campaign's events. */
export const CAMPAIGN_EVENT = 0;
/** The routine type that picks an event's icon on the maps. */
const ROUTINE_TYPES: Readonly<Record<number, number>> = { [CampaignEventKind.tomb]: 4, [CampaignEventKind.seal]: 10 };

/** What an event that the player has walked up to hands to its dialog. */
export type OpenRecord = EventTouch & Record<'eventId' | 'eventIndex' | 'excelId', number>;

const whole = (cell: string | number | undefined): number => toInt(cell ?? '') || 0;

/** One object of a campaign map: an event, or a further part of a seal. */
export class CampaignEvent extends EventPoint {
  override eventType = CAMPAIGN_EVENT;

  private constructor(key: number, row: CampaignEventRow, part: number, [style, x, y]: readonly (string | number)[]) {
    super(key);
    this.id = IDS_AN_EVENT * key + part;
    this.eventId = Number(row.event);
    this.excelId = Number(row.id);
    this.eventIndex = part;
    this.changgui_type = ROUTINE_TYPES[this.eventId] ?? 0;
    this.changgui_type2 = Number(part > 0);
    this.hazards = part > 0 ? whole(row.hazards) : 0;
    [this.clothtid, this.x, this.y] = [whole(style), whole(x), whole(y)];
  }

  /** The objects of one entry of the server's list. */
  static of(key: number, row: CampaignEventRow): CampaignEvent[] {
    const parts = Number(row.event) === CampaignEventKind.seal ? entriesOf(row.canshu) : [];
    const own = [row.ziyuanid, ...String(row.coordinate).split(';')];
    return [own, ...parts].map((place, part) => new CampaignEvent(key, row, part, place));
  }

  override get touch(): OpenRecord {
    const { eventId, eventIndex, excelId } = this;
    return { ...super.touch, eventId, eventIndex, excelId };
  }

  block(on: boolean): void {
    if (this.eventIndex > 0) VtyAstar.setDynamicByCircleCenter(this.x, this.y, this.hazards, on);
    else VtyAstar.setDynamicBlock(this.x, this.y, on);
  }

  /** Plays its last animation and fades out. */
  playRemoval(): void {
    const { figure } = this;
    if (!figure) return;
    const endings = [this.eventId === CampaignEventKind.altar ? 'stand2' : 'stand', 'dead'];
    const ending = endings.find((name) => figure.animationNames.includes(name)) ?? AvatarCons.ACTION_IDLE;
    if (figure.isBuilt) this.playOnce(ending, () => this.fadeOut());
    else this.fadeOut();
  }
}
