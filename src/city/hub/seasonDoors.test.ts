import { expect, test, vi } from 'vitest';
import type { UIList } from '@/engine/ui';

/** Rows of the lobby of the realms that lead to the lasting forms of events, and what they open. */
const LASTING = [
  ['命运棋盘', 'dafuweng'],
  ['迷雾群岛', 'miwuqundao'],
  ['破败灵域', 'RDomain'],
] as const;

// The newly opened server has tests of its own, in `seasons.test.ts`.
test.each([
  ['dusk', '黄昏与时沙', [true, true, true]],
  ['sands', '黄昏与时沙', [false, false, false]],
  ['crimson', '绯色幽渊', [false, false, false]],
  ['gods', '封神之夜', [false, false, false]],
] as const)(
  'on the server "%s" the door leads to %s, its festivals have their icons, and the lobby of the realms leads to what lasts',
  async (server, name, icons) => {
    vi.resetModules();
    const { startGame } = await import('#test/kit');
    const game = await startGame({ content: true, server });
    const { MainLayer } = await import('@/ui/loader/MainLayer');
    const { townOf } = await import('./hubView');
    const { view } = MainLayer.getInstance().getMainUI()!;
    const { m_n139: door } = townOf(view);
    expect([door.visible, door.grayed, door.m_n6.text]).toEqual([true, false, name]);
    expect(door.m_n5.text).toMatch(/^剩余\d+天/);
    expect([view.m_n80, view.m_n81, view.m_n86].map(({ visible }) => visible)).toEqual(icons);

    const { moduleLoader } = await import('@/core/openModule');
    for (const [row, key] of LASTING) {
      await game.open('mijing', 0);
      await game.advance(500);
      const list = game.find<UIList>('mijing/list')!;
      list.scrollToView(list.numItems - 1);
      await game.tap(`mijing/list/"${row}"`);
      await game.until(() => moduleLoader().getIsCurrWin(key), `${row} opens`);
      await game.advance(1500);
      // The board's contests begin when its event is over.
      if (key === 'dafuweng') expect(/本周累计/.test(game.texts().join())).toBe(!['dusk', 'sands'].includes(server));
    }
    expect(game.errors).toEqual([]);
    await game.stop();
  },
);
