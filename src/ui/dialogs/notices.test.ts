/*
 * Checks four dialogs that tell the player something: the lost link, two kinds of explanation, and
 * the effects on a boss. Each test gets sample tables, a headless stage and a new clock that is
 * moved by hand. `open` wires and shows a dialog, and `panel` finds the part that the checks read.
 * Taps come either as clicks on a named button or as touches at a point of the stage.
 */
import { beforeEach, expect, test, vi } from 'vitest';
import Tips from '#content/ui/bag/Tips';
import common from '#content/ui/common';
import dungeon from '#content/ui/dungeon/dixiacheng_fuben';
import { loadSampleTables } from '#test/kit/tables';
import '@/battle';
import '@/battle/timestop';
import { SpaceTimeMgr } from '@/battle/timestop/SpaceTimeMgr';
import { LocalConfig } from '@/config/archive/LocalConfig';
import { WebParamInfo } from '@/core/launch/WebParamInfo';
import { OtherUtil } from '@/core/OtherUtil';
import { GameService } from '@/core/services/GameService';
import { ManualClock, setClock } from '@/engine/clock';
import { stage } from '@/engine/stage';
import { type UIButton, type UIComponent, type UIList, UIPackage, type UIWindow } from '@/engine/ui';
import { UrlManager } from '@/res/urls/UrlManager';
import { BuffTip } from './BuffTip';
import { Explain } from './Explain';
import { Explain1 } from './Explain1';
import { ReconnectTip } from './ReconnectTip';

let clock: ManualClock;

beforeEach(async () => {
  // Spies sit on shared services and getters, so they come off before the next test can meet them.
  vi.restoreAllMocks();
  for (const level of ['log', 'warn'] as const) vi.spyOn(console, level).mockImplementation(() => {});
  clock = setClock(new ManualClock());
  await stage.init({ headless: true });
  for (const one of [common, Tips, dungeon]) UIPackage.add(one, () => null);
  loadSampleTables();
});

/**
 * The panel is the last child of the content pane, whatever lies under it.
 */
const panel = (dialog: UIWindow) => dialog.contentPane!.childAt<UIComponent>(dialog.contentPane!.numChildren - 1)!;
function open(dialog: UIWindow & { initEvent(): void }): void {
  dialog.initEvent();
  dialog.show();
  clock.advance(200);
}
function touch(x: number, y: number): void {
  // Keeps the tap 400 ms apart from whatever came before it.
  clock.advance(400);
  stage.touch('begin', 1, x, y);
  stage.touch('end', 1, x, y);
}

test.each([
  [0, 'n17', false, 'refresh'],
  [0, 'n17', true, 'refresh'],
  [1, 'n17', true, 'host'],
  [1, 'btn_close', false, 'refresh'],
])('a lost link of kind %s: %s, in a mini-game host: %s, starts anew by %s', (kind, button, hosted, way) => {
  const ways: string[] = [];
  vi.spyOn(UrlManager, 'refreshGame').mockImplementation(() => void ways.push('refresh'));
  vi.spyOn(OtherUtil, 'restartMiniProgram').mockImplementation(() => void ways.push('host'));
  // An empty object is enough to count as a host; null means that there is none.
  vi.spyOn(WebParamInfo, 'myWinAPI', 'get').mockReturnValue(hosted ? ({} as never) : null);
  const dialog = new ReconnectTip();
  dialog.setContent('网络不给力', kind);
  dialog.showRefresh(button === 'n17');
  open(dialog);
  // `open` has wired the buttons already. A second wiring must not make one tap start the game
  // anew twice, which would show as two entries in `ways`.
  dialog.initEvent();
  const child = (name: string) => panel(dialog).getChild<UIButton>(name)!;
  expect([child('n17').visible, child('btn_close').visible]).toEqual([button === 'n17', kind === 1]);
  child(button).fireClick();
  expect(ways).toEqual([way]);
  dialog.closeWindow();
  // Closing what is closed already must not throw.
  dialog.closeWindow();
});

test('an explanation has its own title or the given one; a floor of the abyss tells its curse', () => {
  const dialog = new Explain();
  const said = () => [panel(dialog).getChild('n14')!.text, page().text];
  const page = () => panel(dialog).getChild<UIComponent>('n23')!.getChild<UIComponent & { fontSize: number }>('n42')!;
  const more = () => panel(dialog).getChild('more')!;
  const { type, Explain: text } = LocalConfig.mExplain[2]!;
  dialog.showMessage(2);
  expect(said()).toEqual([type, text]);
  dialog.showMessage(2, '规则');
  expect([...said(), page().fontSize]).toEqual(['规则', text, 20]);
  expect(more().visible).toBe(false);
  // Adds a text of 60 lines in a copy of the table, which leaves the loaded one as it is. The text
  // is too long for the page: the font shrinks from 20 to 15, and `more` shows until the end is
  // scrolled into view.
  LocalConfig.mExplain = { ...LocalConfig.mExplain, 106: { id: 106, type: '长', Explain: '长\n'.repeat(60) } };
  dialog.showMessage(106);
  expect([page().fontSize, more().visible]).toEqual([15, true]);
  page().parentUI!.scrollPane!.scrollBottom(false);
  clock.advance(100);
  expect(more().visible).toBe(false);
  vi.spyOn(LocalConfig.mWuGuang, 'getMapByID').mockImplementation(
    (id) => (id === 3 ? { buff1: '7;黯淡;命中降低' } : undefined) as never,
  );
  // Row 3 is split at its semicolons: the second part is the title, the third the text. Row 4
  // doesn't exist, and the dialog keeps what row 3 left there.
  for (const id of [3, 4]) {
    dialog.showMessage(id, 'wuguang');
    expect(said()).toEqual(['黯淡', '命中降低']);
  }
  // A number that the plain table lacks empties both instead.
  dialog.showMessage(99_999);
  expect(said()).toEqual(['', '']);
});

test.each([
  [13, false],
  [12, true],
])('a tap beside explanation %s leaves it open: %s', (id, stays) => {
  const dialog = new Explain1();
  dialog.showMessage(id);
  open(dialog);
  touch(640, 400);
  expect(dialog.isShowing).toBe(true);
  // The touch before hit the panel and closed neither; this one falls beside it, and 13 goes while
  // 12 waits for its button.
  touch(20, 20);
  expect(dialog.isShowing).toBe(stays);
  panel(dialog).getChild<UIButton>('btn_close')!.fireClick();
  expect(dialog.isShowing).toBe(false);
});

test('the effects on a boss stand by their kinds, follow it, and go at a tap', () => {
  // One effect of each kind: a is of kind 1, b of 2, c of 4 and d of 3.
  const ids = [1, 2, 4, 3].map((type) => Object.values(LocalConfig.buff).find((row) => Number(row?.type) === type)!.id);
  const [a, b, c, d] = ids as [number, number, number, number];
  const tip = new BuffTip();
  const list = (tip.contentPane as UIComponent).getChild<UIList>('list')!;
  const shown = () =>
    Array.from({ length: list.numItems }, (_, i) => {
      const cell = list.itemView<UIComponent>(i)!;
      const count = cell.getChild('buff_num')!;
      return [cell.getChild('n3')!.text, count.visible ? count.text : ''];
    });
  const name = (id: number) => LocalConfig.buff[id]!.buff_name;
  tip.setXY(360, 80);
  tip.initEvent();
  // Boss 7 gets five effects, and the one without a row is skipped. The others stand in the order
  // of kinds 2, 4, 1, 3. Of their counts just the 5 of b shows: c has 1, and a and d hide theirs
  // although they have 3 and 2.
  tip.setData({ [a]: { num: 3 }, [b]: { num: 5 }, [c]: { num: 1 }, [d]: { num: 2 }, 99999: { num: 9 } }, 7);
  tip.show();
  expect(shown()).toEqual([
    [name(b), '5'],
    [name(c), ''],
    [name(a), ''],
    [name(d), ''],
  ]);
  const tell = (id: number, buffs: object) =>
    GameService.battle.parseData(1641, 1, { id, list: buffs as never, type: 0 });
  // News of another boss changes nothing, and neither does news of boss 7 while the battle is
  // paused.
  tell(8, {});
  expect(list.numItems).toBe(4);
  const paused = vi.spyOn(SpaceTimeMgr, 'ins').mockReturnValue({ battle_isPauseing: () => true } as never);
  tell(7, {});
  expect(list.numItems).toBe(4);
  paused.mockRestore();
  // With the pause over, the news replaces the whole list. The count comes as a string here, and 2
  // is enough for c to show it.
  tell(7, { [c]: { num: '2' } });
  expect(shown()).toEqual([[name(c), '2']]);
  touch(20, 700);
  expect(tip.isShowing).toBe(false);
  // Closing has emptied the list, and news that comes afterwards must not fill it again.
  tell(7, { [a]: { num: 1 }, [b]: { num: 1 } });
  expect(list.numItems).toBe(0);
  tip.destroy();
  tip.destroy();
});
