import { Point, type PointData } from 'pixi.js';
import type { CampaignPlotRow } from '@/config/tables/ZhanYiConfig';
import { GEvent } from '@/core/events/GEvent';
import { AvatarCons } from '@/core/geometry/AvatarCons';
import { MapUtil } from '@/core/geometry/MapUtil';
import { GameService } from '@/core/services/GameService';
import { clock } from '@/engine/clock';
import { Tween } from '@/engine/Tween';
import { GameSceneManager } from '@/scene/GameSceneManager';
import { monsterMove } from '@/scene/move/monsterMove';
import type { DragonMonster } from '@/scene/objects/DragonMonster';
import { entriesOf, textOf } from '../../plot/lineText';
import { ZYEvent } from '../../ZYEvent';
import { CameraPan, cellsBetween } from '../CameraPan';

const MS_A_CELL = 14;
const SHORTEST_WALK = 500;
/** A move whose report gets no answer counts after this long. */
const ANSWER_TIME = 5000;

interface NewZhanYiMoveInfo extends PointData {
  bl: string;
}

/** The figure of the story NPC with that label; null when it isn't on the map. */
export function npcFigure(label: string): DragonMonster | null {
  const known = GameService.scene.getMonsterBl(label);
  return known && GameSceneManager.getMonster(known.id);
}

/** Walks the story NPCs of one plot row, and tells the plot player when all have arrived. */
export class NewZhanyiNpc {
  private static instance: NewZhanyiNpc | null = null;
  private moves: NewZhanYiMoveInfo[] = [];
  /** Label of the NPC that the camera follows. */
  private bangding = '';
  private cameraReturns = false;
  /** The camera is on its way to the bound NPC. */
  private suoding = false;
  /** Moves that are done. */
  private npcNum = 0;
  private walks: Tween[] = [];
  /** One timer for each report that waits for its answer. */
  private unanswered: number[] = [];

  static getInstance(): NewZhanyiNpc {
    return (NewZhanyiNpc.instance ??= new NewZhanyiNpc());
  }

  setData(row: CampaignPlotRow): void {
    this.stop();
    this.moves = entriesOf(row.npc_move).map(([bl = '', x, y]) => ({ bl, x: Number(x) || 0, y: Number(y) || 0 }));
    this.bangding = textOf(row.npc_bangding);
    this.cameraReturns = Number(row.npc_time) > 0;
    const bound = this.bangding ? npcFigure(this.bangding) : null;
    this.suoding = !!bound;
    if (bound) {
      GameSceneManager.sortByJuqing();
      CameraPan.I.toCell(bound.logicPoint, () => this.startMoves());
    } else this.startMoves();
  }

  /** The server has answered the report of a move. */
  npcMoveBack(): void {
    if (!this.unanswered.length) return;
    clock.clear(this.unanswered.shift());
    this.countMove();
  }

  /** Gives up the moves of the current row. */
  stop(): void {
    for (const walk of this.walks.splice(0)) walk.stop();
    for (const timer of this.unanswered.splice(0)) clock.clear(timer);
    this.npcNum = 0;
  }

  private startMoves(): void {
    this.suoding = false;
    for (const move of this.moves) {
      const figure = npcFigure(move.bl);
      if (figure) this.walk(figure, move);
      else if (GameService.scene.getMonsterBl(move.bl)) this.countMove();
      else this.report(move);
    }
  }

  private walk(figure: DragonMonster, move: NewZhanYiMoveInfo): void {
    const { id, logicPoint } = figure;
    const { x, y } = MapUtil.toLocal(move, new Point());
    const ms = Math.max(SHORTEST_WALK, MS_A_CELL * Math.floor(cellsBetween(logicPoint, move)));
    const isBound = move.bl === this.bangding;
    const place = { x: figure.x, y: figure.y };
    // Figures are pooled: one that leaves the map on the way may be another unit by then.
    const isThere = () => GameSceneManager.getMonster(id) === figure;
    const step = () => {
      if (isThere()) figure.position.copyFrom(place);
      if (isBound) CameraPan.I.centreOn(place.x, place.y);
    };
    const arrive = () => {
      if (isThere()) stand(figure, move);
      this.report(move);
      if (isBound && this.cameraReturns) CameraPan.I.toPlayer(() => this.checkDone());
    };
    figure.playAction(AvatarCons.ACTION_WALK, MapUtil.getDirByPoint(logicPoint, move));
    this.walks.push(Tween.get(place, { onChange: step }).to({ x, y }, ms).call(arrive));
  }

  private report({ bl, x, y }: NewZhanYiMoveInfo): void {
    this.unanswered.push(clock.once(ANSWER_TIME, this.npcMoveBack, this));
    GameService.zhanyi.req12394(bl, x, y);
  }

  private countMove(): void {
    this.npcNum++;
    this.checkDone();
  }

  private checkDone(): void {
    if (!this.suoding && this.npcNum >= this.moves.length) GEvent.event.notifyEvent(ZYEvent.NPC_MOVE_BACK, true);
  }
}

function stand(figure: DragonMonster, cell: PointData): void {
  figure.playAction(AvatarCons.ACTION_IDLE);
  figure.logicPoint.copyFrom(cell);
  // Move the place where the player triggers its line, too.
  const tracks = monsterMove.I();
  const track = tracks.curMonsterTrack(figure.id);
  if (track) tracks.forView(figure.id, figure.x, figure.y, track.attackrange, track.canAtk);
}
