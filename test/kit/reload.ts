import { freshModules } from './freshModules';
import type { GameOptions, TestGame } from './index';
import type { Language } from './languages';

/**
 * Page reloads in Node. The server and each page get modules of their own, so a page knows nothing of the one before it
 * but what the device has stored. `given` doesn't reach such a server; the test itself must import neither of them.
 */

/** What a page's modules export, for the test to drive it with. */
export type Page<Kit> = { game: TestGame; kit: Kit };

export class Device<Kit> {
  private page: Page<Kit> | null = null;
  private stored: [key: string, value: string][] = [];
  private leave: () => void = () => {};

  private constructor(
    readonly remote: NonNullable<GameOptions['remote']>,
    private readonly account: string,
    private readonly loadKit: () => Promise<Kit>,
  ) {}

  /** `loadKit` imports what the test needs of the client, anew for each page. */
  static async of<Kit>(account: string, loadKit: () => Promise<Kit>): Promise<Device<Kit>> {
    freshModules();
    const { ManualClock, setClock } = await import('@/engine/clock');
    const clock = setClock(new ManualClock());
    await import('./chance');
    await (await import('#server/load')).loadHandlers();
    const server = new (await import('#server/GameServer')).GameServer();
    return new Device({ server, advance: (ms) => clock.advance(ms) }, account, loadKit);
  }

  /** Drops the open page, if there is one, and enters the game on a new one. */
  async load(language?: Language): Promise<Page<Kit>> {
    this.close();
    freshModules();
    const { localStore } = await import('@/engine/storage');
    for (const [key, value] of this.stored) localStore.set(key, value);
    const { startGame } = await import('./index');
    const game = await startGame({ content: true, account: this.account, language, remote: this.remote });
    this.leave = () => {
      this.stored = [...(Reflect.get(localStore, 'values') as Map<string, string>)];
    };
    return (this.page = { game, kit: await this.loadKit() });
  }

  /** Throws when the page has logged errors. Its clock stands still from now on, so it never reconnects. */
  close(): void {
    const { page } = this;
    if (!page) return;
    this.page = null;
    this.leave();
    this.remote.server.accounts.get(this.account)?.roles[0]?.session?.close();
    page.game.leave();
  }
}
