import { afterAll, beforeAll, expect, test, vi } from 'vitest';
import type { SeasonName } from '#server/seasons';
import { seeded } from '#server/world/testRun';
import { GConst } from '@/core/const/GConst';
import { lookup } from '@/core/registry';
import { setRandom } from '@/engine/random';
import { type UIObject, UIRoot } from '@/engine/ui';
import { moduleClasses } from '../../audit/catalogue';
import { isQuiet, watchSigns } from '../../audit/taps';
import { watchLog } from '../../audit/visit';
import { startGame, type TestGame } from '../../kit';
import { leaveDungeon } from '../../kit/dungeon';
import { loader, OPENING, pass, until } from '../../kit/scenes';
import { find } from '../../kit/screen';
import { ButtonWalk, bringIntoView } from '../ButtonWalk';
import { RestlessFinger } from '../finger';
import { mapId, press } from '../moves';

interface Event {
  /** The taps that lead to it from the hub. */
  way: readonly string[];
  /** The module that opens. */
  key: string;
  /** Another module that it leads to. */
  detail?: string;
}

/** The same for all modes, and it begins a fight. */
const LINE_UP = /^(PrepareForBattle|PresetTeam)/;

/** The way through the door in the middle of the hub. */
export const DOOR = ['NewMainCity/bglist/com_function/n139'] as const;

/**
 * The walk over all buttons of the events that only this server shows: through the windows of their modules and the
 * pop-ups of those. Other modules are the same everywhere.
 */
export function tapAllOf(server: SeasonName, events: readonly Event[]): void {
  let game: TestGame;
  let signs: () => number;
  beforeAll(async () => {
    vi.stubEnv('TZ', 'Asia/Shanghai');
    setRandom(seeded(1));
    game = await startGame({ content: true, server });
    signs = watchSigns();
    watchLog((fault) => game.errors.push(fault));
  }, 300_000);
  afterAll(() => game.stop());

  test.each(events)(
    `${server}: $key can be reached from the hub, and no button of it does nothing`,
    async ({ way, key, detail }) => {
      const walk = new ButtonWalk(signs, (name, error) => {
        if (error) throw error;
        expect([...game.errors.splice(0), ...game.server.unanswered], name).toEqual([]);
      });
      const finger = new RestlessFinger(seeded(1));
      const { module } = loader().getWinConfig(key)!;
      const others = new Set(['NewMainCity', ...moduleClasses()]);
      for (const one of detail ? [key, detail] : [key]) others.delete(loader().getWinConfig(one)!.module);
      const isOpen = () => UIRoot.inst.children.some((one) => one.visible && one instanceof (lookup(module) as never));
      const isInCity = () => mapId() === GConst.ID_MAP_CITY;
      const goThere = async () => {
        if (!isInCity()) await leaveDungeon();
        loader().closeAllWindow();
        await finger.findHub();
        for (const path of way) {
          await until(() => find(path), `"${path}" is there`);
          bringIntoView(find(path) as UIObject);
          await press(path);
        }
        await until(isOpen, `"${key}" opens`);
        await pass(OPENING);
      };
      const isOwn = (name: string) => !others.has(name.split('/')[0]!) && !LINE_UP.test(name);
      const steps = walk.from(goThere, (name) => isInCity() && isOwn(name));
      while (!(await game.play(() => steps.next())).done);
      expect(walk.dead.filter((name) => !isQuiet(name))).toEqual([]);
    },
    900_000,
  );
}
