import { vi } from 'vitest';
import { MONSTERS } from '#content/tables/kit/monsters';
import { MAPS } from '#content/tables/kit/world';
import { gameHandlers } from '#server/api';
import type { Player } from '#server/Player';
import { fly, place } from '#server/scene';
import { GConst } from '@/core/const/GConst';
import { CSSocket } from '@/core/net/CSSocket';
import type { Command } from '@/core/net/messages';
import { moduleLoader } from '@/core/openModule';
import { GameService } from '@/core/services/GameService';
import { GameSceneManager } from '@/scene/GameSceneManager';
import type { DragonMonster } from '@/scene/objects/DragonMonster';
import { startGame, type TestGame } from '.';
import { quiet } from './direct';

/** A chapter that can't be entered yet. All its floors have one scene, with a wide plain in the middle. */
const CHAPTER = 12;
export const [START_X, START_Y] = [170, 100];

/** The whole client on an empty map, where the test says what the server reports. */
export class Arena {
  private readonly spy = vi.spyOn(CSSocket.getInstance(), 'sendData');
  private visits = 0;

  private constructor(
    readonly game: TestGame,
    readonly account: Player,
  ) {}

  static async start(): Promise<Arena> {
    const game = await startGame({ content: true });
    // These maps have no run behind them, so the true answer would send the client back to the town.
    gameHandlers[1602] = ({ player }) => ({ in_play: Number(place(player).mapid !== MAPS.city), in_battle: 0 });
    return new Arena(game, game.server.accounts.get('test')!.roles[0]!);
  }

  get player(): DragonMonster {
    return GameSceneManager.getPlayer()!;
  }

  /** Sends the player to another map with the same ground. */
  fly(): number {
    const map = CHAPTER + (this.visits++ % 2 ? MAPS.secondFloor : MAPS.dungeon);
    fly(this.account, map, START_X, START_Y);
    return map;
  }

  /** Enters a new map, and waits until monsters may attack after the arrival. */
  async enter(): Promise<void> {
    Object.assign(GConst, { isAutoFight: false, CC_1423_FLAG: true });
    const map = this.fly();
    await this.game.until(() => GameService.scene.mySceneInfo?.sceneid === map, 'the map is entered');
    await this.game.play(quiet);
    await this.game.until(() => !GConst.IS_LOADING && moduleLoader().isBattleViewShowing(), 'the HUD shows');
    await this.game.advance(1100);
    this.spy.mockClear();
  }

  /** The client has read the messages when this returns. */
  async tell(cmd: number, ...messages: object[]): Promise<void> {
    for (const message of messages) this.account.push(cmd as Command, message);
    await this.game.advance(2 * 33);
  }

  /** A monster that doesn't ask for a fight from where it stands, with its skeleton loaded. */
  async add(id: number, fields: object = {}): Promise<DragonMonster> {
    const { id: baseid, clothtid } = MONSTERS[0]!;
    const type = GConst.AVATAR_TYPE_MONSTER;
    const record = { id, type, baseid, clothtid, name: 'm', x: START_X + 40, y: START_Y, attackrange: 1 };
    await this.tell(1501, { ...record, hp: 100, maxhp: 100, state: 0, speed: 20, owner_id: 0, ...fields });
    await this.game.play(quiet);
    return GameSceneManager.getMonster(id)!;
  }

  /** What the client has sent under that id since it entered the map. */
  sent(cmd: number): unknown[] {
    return this.spy.mock.calls.filter(([id]) => Number(id) === cmd).map(([, , data]) => data);
  }
}
