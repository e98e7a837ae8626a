/*
 * Draws the corner map at a fixed reduction and scrolls it so that the player stays in the middle.
 * The base sheet calls for the size, the fog and the name, while `follow` moves the paper and
 * reveals fog. Several handlers extend the base ones to keep the scene in step: they take monsters
 * out of `monsterMove`, play the thief's sounds and remove its scene object. With `USE_FOG_TILE`
 * on, revealed cells also go to `FogTileStore`.
 */
import { ObjTypeCons } from '@/core/const/ObjTypeCons';
import { type AnswerOf, Cmd } from '@/core/net/messages';
import { use } from '@/core/registry';
import { GameService } from '@/core/services/GameService';
import { clock } from '@/engine/clock';
import { GameSceneManager } from '@/scene/GameSceneManager';
import { HpPos } from '@/scene/HpPos';
import { monsterMove } from '@/scene/move/monsterMove';
import type { HudView } from '../hud/hudView';
import { FogTile } from './FogTile';
import { FogTileStore } from './FogTileStore';
import { MapSheet, THIEF_ESCAPE_TIME } from './MapSheet';
import { keepWhole, levelName, minimapName } from './mapNames';

/** Scene pixels for each pixel of the minimap. */
const REDUCTION = 14;

/** The scrolling map in the corner of the HUD. */
export class BattleSmallMap extends MapSheet {
  /**
   * One object is refilled by `flashCurPoint` for each new cell, which avoids an allocation per
   * move.
   */
  private readonly newCell = { x: 0, y: 0 };

  constructor(private readonly _comp: HudView['m_map']) {
    super(_comp.m_n18.m_paper, 'BattleSmallMap');
    // Runs after `super`, because the overrides in this class read `_comp`, which is assigned only
    // once `super` has returned.
    this.initMap();
    this.initEvent();
  }

  override initEvent(): void {
    super.initEvent();
    const { copy, party } = GameService;
    this.eL.addServicCommand(Cmd.req13209, this.showLevel, party);
    this.eL.addServicCommand(Cmd.req13409, this.showLevel, party);
    // The floor's row in the tower and in endless mode comes with these.
    this.eL.addServicCommand(Cmd[12437], this.updateMapName, copy);
    this.eL.addServicCommand(Cmd[12458], this.updateMapName, copy);
  }

  override destroy(): void {
    super.destroy();
    HpPos.clearFun();
  }

  protected layOut(): void {
    const { m_paper: paper } = this._comp.m_n18;
    // Rounded up so that a partial last pixel is still covered: a scene 4200 wide gives 300, one
    // 4201 wide gives 301.
    this.miniMapW = Math.ceil(this.mapWidth / REDUCTION);
    this.miniMapH = Math.ceil(this.mapHeight / REDUCTION);
    // The picture and the layers follow the sheet's size.
    paper.setUISize(this.miniMapW, this.miniMapH);
    // The store needs this size before any `markFog`, as it derives a cell's index from the number
    // of columns.
    if (FogTile.USE_FOG_TILE) FogTileStore.I.initPlaceFog(GameService.scene.mapID, this.miniMapW, this.miniMapH);
  }

  protected makeFog(): FogTile {
    const fog = new FogTile('small');
    if (FogTile.USE_FOG_TILE) FogTileStore.I.useSaveFog(fog);
    return fog;
  }

  protected updateMapName(): void {
    const name = minimapName();
    // Null means there is no name to show, so the present text stays.
    if (name !== null) this._comp.m_n3.text = keepWhole(name);
  }

  protected follow(hasMoved: boolean): void {
    if (!hasMoved) return;
    const { own, fog, newCell } = this;
    const { m_n18: viewport } = this._comp;
    // Moves the paper against the player. In a viewport 200 wide, a player at 300 puts the paper
    // at 100 - 300 = -200, so that point appears at 100, the middle.
    viewport.m_paper.setXY(viewport.width / 2 - own.x, viewport.height / 2 - own.y);
    if (!fog) return;
    // The reveal has to come first in the condition: it must happen with the store switched off
    // too, and `newCell` is filled only when it returns true.
    if (fog.flashCurPoint(own.x, own.y, newCell) && FogTile.USE_FOG_TILE) FogTileStore.I.markFog(newCell.x, newCell.y);
    fog.updateFogs(clock.now);
  }

  protected override get1500(): void {
    monsterMove.I().cleanMove();
    super.get1500();
  }

  protected override get1513(data: AnswerOf<1513>): void {
    super.get1513(data);
    // Only an answer that carries a state takes the monster out of the movement list.
    if (data.state !== undefined) monsterMove.I().spliceMonster(Number(data.id));
  }

  protected override get1502(pick: number, id: number): void {
    super.get1502(pick, id);
    monsterMove.I().spliceMonster(id);
  }

  protected override onThiefAppears(): void {
    use('GameSoundManager').I.playSND('xiaotou1');
    super.onThiefAppears();
  }

  protected onThiefEscapes(id: number): void {
    use('GameSoundManager').I.playSND('xiaotou2');
    GameSceneManager.getMonster(id)?.playAction('dead');
    // The delay leaves the 'dead' action time to be seen before the icon and the scene object go
    // together.
    this.later(THIEF_ESCAPE_TIME, () => {
      this.removeIcon(id);
      GameSceneManager.removeObj(id, ObjTypeCons.OBJTYPE_SERVER);
    });
  }

  private showLevel({ level, nandu }: { level?: unknown; nandu?: unknown }): void {
    this._comp.m_n3.text = keepWhole(levelName(Number(level), Number(nandu)));
  }
}
