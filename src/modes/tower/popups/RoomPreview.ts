/*
 * Fills a room's two lists, curses and rewards, and switches the placeholders beside them. The
 * owner passes in the view's parts and calls show or clear, each of which sets both lists and both
 * placeholders, so nothing of the previous room remains. A tap on a curse opens the details of the
 * whole list.
 */
import type { Cell } from '@/config/archive/cells';
import { LocalConfig } from '@/config/archive/LocalConfig';
import type { TowerPortalRow } from '@/config/tables/TrialTowerConfig';
import { GameService } from '@/core/services/GameService';
import type { UIList, UIObject } from '@/engine/ui';
import { BoundList } from '@/ui/widgets/BoundList';
import { BUFF_CELL, type BuffCell, drawBuff } from '../../shared/buffCell';
import { ClaimCells, type ClaimState } from '../../shared/ClaimCells';
import { giftAt } from '../towerRules';
import { buffEntry } from './buffEntries';
import { TrailTowerBuffDetailTc } from './TrailTowerBuffDetailTc';

export interface RoomView {
  curses: UIList;
  rewards: UIList;
  /** The placeholders of a room that isn't known yet. */
  unknown: UIObject;
  /**
   * Visible when the room is known and has no curses.
   */
  noCurses: UIObject;
}

/** The curses and rewards of a room, as the door window and the floor detail show them. */
export class RoomPreview {
  private readonly curses: BoundList<Cell, BuffCell>;
  private readonly rewards: ClaimCells;

  constructor(
    private readonly view: RoomView,
    skins: Parameters<typeof drawBuff>[2],
    claim: () => void = () => {},
  ) {
    this.rewards = new ClaimCells(view.rewards, claim);
    this.curses = new BoundList(view.curses, BUFF_CELL, this, {
      draw: (id, cell) => drawBuff(cell, buffEntry(id, true)?.buff, skins),
      tap: () => TrailTowerBuffDetailTc.Ins.showDialog(this.curses.items, true),
    });
  }

  show(portal: TowerPortalRow | undefined, curses: unknown, state: ClaimState): void {
    // Uses the difficulty known at this moment; a later change appears with the next call.
    const gift = LocalConfig.mGift.getGift(giftAt(portal?.gift, GameService.trialTower.getNandu()));
    this.rewards.show(gift?.items, state);
    // Anything but an array counts as no curses and so brings up noCurses below.
    this.curses.show(Array.isArray(curses) ? curses : []);
    this.view.unknown.visible = false;
    this.view.noCurses.visible = this.curses.items.length === 0;
  }

  clear(showsPlaceholders: boolean): void {
    this.rewards.show([], 'locked');
    this.curses.show([]);
    this.view.unknown.visible = showsPlaceholders;
    // Hidden although the list is empty, because an unknown room mustn't claim to be free of
    // curses.
    this.view.noCurses.visible = false;
  }

  stopEvent(): void {
    this.rewards.stopEvent();
  }
}
