/*
 * Keeps the event objects of a campaign map in step with the server's list. Message 12393 reaches
 * updatePortal, which retires the old objects, builds and blocks the new ones and applies the last
 * view again. onRectChange shows or hides them and tests the player's distance; an event that is
 * reached travels over GEvent to portalOpen, which opens its dialog. initChangeScene and reset add
 * and remove the message handler, while the constructor's registration stays through a reset.
 */
import { Rectangle } from 'pixi.js';
import { toInt } from '@/config/archive/cells';
import { LocalConfig } from '@/config/archive/LocalConfig';
import { ObjTypeCons } from '@/core/const/ObjTypeCons';
import { GEvent } from '@/core/events/GEvent';
import { AvatarCons } from '@/core/geometry/AvatarCons';
import { Cmd } from '@/core/net/messages';
import { moduleLoader } from '@/core/openModule';
import { use } from '@/core/registry';
import { GameService } from '@/core/services/GameService';
import { AutoOpenMarks } from '@/scene/world/AutoOpenMarks';
import type { MapEventRecord } from '../../campaignMessages';
import { entriesOf } from '../../plot/lineText';
import { CAMPAIGN_EVENT, CampaignEvent, type OpenRecord } from './CampaignEvent';
import { CampaignEventKind } from './eventKinds';

const NO_ALTAR = -1;
const RUN = 2;
const TOUCH_SOUND = 'dz7';

/** The events of a campaign map: shows those in view, blocks their cells, and opens the one that the player reaches. */
export class ZhanYiPortalManager {
  private zhanyiEvent: CampaignEvent[] = [];
  /** Used events that still play their removal. */
  private leaving: CampaignEvent[] = [];
  /** Object id of the event that was opened last. */
  private nowId = 0;
  /** Index of the altar's next use. */
  private zhitan_cishu = NO_ALTAR;
  /**
   * The last view, kept so that a new list can be shown without waiting for the view to change.
   */
  private readonly mLogicRect = new Rectangle();
  private readonly marks = new AutoOpenMarks();

  constructor() {
    GEvent.event.regist(GEvent.TRIGGER_ZHANYI_EVENT, this.portalOpen, this);
  }

  reset(): void {
    GameService.zhanyi.removeRegistOf(Cmd[12393], this.updatePortal, this);
    // splice empties both lists while copying them, so no hidden event stays behind in either.
    for (const event of [...this.zhanyiEvent.splice(0), ...this.leaving.splice(0)]) event.hide();
    this.marks.reset();
  }

  initChangeScene(): void {
    GameService.zhanyi.registCommand(Cmd[12393], this.updatePortal, this);
  }

  updatePortal({ id, list, jitan_cishu }: MapEventRecord): void {
    // Without a count the index is -1, which matches no use, so the altar offers nothing.
    this.zhitan_cishu = Number(jitan_cishu ?? NO_ALTAR);
    // Must run before the list is replaced, since it needs the old objects to free their cells.
    this.deleteEvent(Number(id) || 0);
    // One entry may become several objects: a seal with key 3 and two further parts gets the ids
    // 300, 301 and 302. Entries without a table row are dropped.
    this.zhanyiEvent = Object.entries(list ?? {}).flatMap(([key, rowId]) => {
      const row = LocalConfig.mZhanYi.getEvent(rowId);
      return row ? CampaignEvent.of(toInt(key), row) : [];
    });
    for (const event of this.zhanyiEvent) {
      event.block(true);
      // Hide the fading figure of an event that is listed again.
      for (const old of this.leaving) if (old.id === event.id) old.hide();
    }
    this.onRectChange(this.mLogicRect);
  }

  /** The cells in view. */
  onRectChange(view: Rectangle): void {
    this.mLogicRect.copyFrom(view);
    for (const event of this.zhanyiEvent) {
      // An event without a figure is only shown in this pass; its distance is tested in a later
      // one.
      if (!view.contains(event.x, event.y)) event.hide();
      else if (event.figure) this.autoOpenEvents(event);
      else event.show(() => event.loop(AvatarCons.ACTION_IDLE));
    }
  }

  portalOpen(record: OpenRecord): void {
    // The further parts of a seal have an index above 0 and open no dialog.
    if (record.eventType !== CAMPAIGN_EVENT || !record.eventId || record.eventIndex > 0) return;
    this.nowId = record.targetid;
    if (record.eventId === CampaignEventKind.altar) this.openAltar(record.excelId);
    else moduleLoader().showZhanyiEventTip(record);
    use('GameSoundManager').I.playSND(TOUCH_SOUND);
  }

  /** A dialog has closed: its event may open again after a while. */
  delayRemoveAutoOpen(): void {
    this.marks.releaseSoon(this.nowId);
  }

  private openAltar(rowId: number): void {
    const uses = entriesOf(LocalConfig.mZhanYi.getEvent(rowId)?.canshu);
    const options = uses[this.zhitan_cishu];
    // With three uses and index 0, two remain after this one. At index 3 there are no options, so
    // the mark is released as if a dialog had closed.
    if (options) moduleLoader().showDxcJitanTip(options, rowId, uses.length - this.zhitan_cishu - 1);
    else this.delayRemoveAutoOpen();
  }

  private deleteEvent(usedKey: number): void {
    this.leaving = this.leaving.filter(({ figure }) => figure);
    for (const event of this.zhanyiEvent) {
      event.block(false);
      // A key of 0 means that nothing was used, and all objects are simply hidden. The parts of a
      // seal share their key, so they play their removal together.
      if (usedKey > 0 && event.index === usedKey) {
        this.leaving.push(event);
        event.playRemoval();
        GEvent.event.notifyEvent(GEvent.HIDE_PORTAL, event.id, ObjTypeCons.OBJTYPE_EVENT);
      } else event.hide();
    }
  }

  private autoOpenEvents(event: CampaignEvent): void {
    const cell = use('GameSceneManager').getPlayer()?.logicPoint;
    if (!cell) return;
    // A squared distance in cells: from (13, 14) to (10, 10) it is 9 + 16 = 25.
    const squared = (event.x - cell.x) ** 2 + (event.y - cell.y) ** 2;
    if (!this.marks.isMet(event.id, squared, true) || !this.marks.touch(event.id, squared)) return;
    GameService.scene.sendMove(event.x, event.y, RUN);
    GEvent.event.notifyEvent(GEvent.TRIGGER_ZHANYI_EVENT, event.touch);
  }
}
