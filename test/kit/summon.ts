/*
 * Drives a boss-summon event from its main window into the fight and back out, each step tapping
 * and then waiting for the window or scene that follows. `enterFight` ends in `begin`, which works
 * alone once the line-up is open; `seeResult` passes the end banner first and leaves the result
 * open for `leaveResult`.
 */
import { GConst } from '@/core/const/GConst';
import { GameService } from '@/core/services/GameService';
import { hudShows } from './dungeonHud';
import type { TestGame } from './index';
import { tap } from './scenes';

/** The way through a boss-summon event by taps; `main` is the component of its main window. */
export class Summoner {
  constructor(
    readonly game: TestGame,
    readonly main: string,
  ) {}

  async press(...paths: string[]): Promise<void> {
    // One tap ends before the next starts, so a later path may lie in a window that an earlier one
    // opened.
    for (const path of paths) await this.game.play(() => tap(path));
  }

  /** From the main window through the line-up into the fight. */
  async enterFight(): Promise<void> {
    await this.press(`${this.main}/n8/n11`);
    await this.game.until(() => this.game.find('PrepareForBattleWindow'), 'the line-up opens');
    await this.game.advance(1000);
    await this.begin();
  }

  async begin(): Promise<void> {
    const { game } = this;
    await this.press('PrepareForBattleWindow/n0/n3');
    // Without scene info this compares NaN, which is false, so the wait goes on.
    await game.until(() => Number(GameService.scene.mySceneInfo?.sceneid) > GConst.ID_MAP_CITY, 'the fight begins');
    await game.play(hudShows);
  }

  async endBanner(): Promise<void> {
    await this.game.until(() => this.game.find('XhmtEndUI'), 'the banner shows', 20_000);
    await this.game.advance(1500);
    await this.press('XhmtEndUI/n2');
  }

  async seeResult(): Promise<void> {
    await this.endBanner();
    await this.game.until(() => this.game.find('jiesuan_minghong'), 'the result shows');
    await this.game.advance(2500);
  }

  async leaveResult(button: string, next: string): Promise<void> {
    await this.press(`jiesuan_minghong/${button}`);
    await this.game.until(() => this.game.find(next), `the city leads on to ${next}`, 30_000);
    await this.game.advance(1500);
  }
}
