/*
 * Fills item cells made of plain records and reads back what each child shows, then checks costs
 * and currencies against a fixed player and bag. The services that the code under test takes from
 * the registry are replaced before each test by stubs whose answers spell out the request, so an
 * expected text such as "gem30" tells which address was chosen. A cell has only the children a
 * test names, and the filling code has to cope with the others being null. Several tests fill the
 * same cell repeatedly on purpose, to show that nothing of the earlier filling stays.
 */
import { beforeEach, expect, test } from 'vitest';
import type { UIComponent } from '@/engine/ui';
import { GConst } from '../const/GConst';
import { Purse } from '../player/Purse';
import { provide, type Registry } from '../registry';
import { ItemCells, type ItemRow } from './ItemCells';

/** A cell whose children are plain records; only the named ones exist. */
class Cell {
  icon = '';
  text = '';
  visible = true;
  readonly children: Record<string, Cell> = {};
  constructor(...names: string[]) {
    // Children named k and a digit are sockets and get n1 and n2 of their own; those names don't
    // match, so the nesting ends there.
    for (const name of names) this.children[name] = new Cell(...(/^k\d/.test(name) ? ['n1', 'n2'] : []));
  }
  getChild(name: string) {
    return this.children[name] ?? null;
  }
  /** What each child shows; undefined for a hidden one. */
  get shown(): Record<string, unknown> {
    // A hidden child gives false, while a visible one with nothing set gives an empty text. The
    // expectations for lock marks rely on that difference.
    const of = (cell: Cell): unknown =>
      cell.visible && (Object.keys(cell.children).length ? cell.shown : cell.icon || cell.text);
    return Object.fromEntries(Object.entries(this.children).map(([name, child]) => [name, of(child)]));
  }
}
const view = (cell: Cell) => cell as unknown as UIComponent;

const row = (fields: Partial<ItemRow>) =>
  ({
    type: 9,
    quality: 3,
    name: '铁剑',
    need_level: '',
    jieshu: 4,
    baoshi: '402|1',
    getIconUrl_110: () => 'icon110',
    getIconUrl_40: () => 'icon40',
    getUbbName: (quality: number) => `铁剑${quality}`,
    // Reads the fields passed in, not the defaults above, so a row made without need_level has NaN
    // as its type and value.
    getNeedlevelType: () => Number(fields.need_level?.split(';')[0]),
    getNeedlevelValue: () => Number(fields.need_level?.split(';')[1]),
    ...fields,
  }) as ItemRow;

/**
 * The amounts are the limits that the cost test below probes: 50, 7 and 3 are just enough there,
 * and 8 of the ingots is one too many.
 */
const player = { gold: 50, ingot: 7, dxc_tili: 3, shuzi_huobi: { 210058: 12 } };
const bag: Record<number, number> = { 100: 10, 200: 1 };

beforeEach(() => {
  provide({
    UrlManager: {
      getMView_Skin: (folder: string, file: string) => `${folder}/${file}`,
      // A quality of 0 means none was given, and the item's own is used.
      pz_bgIcon: (quality: number, item: ItemRow) => `pz_${quality || item.quality}.png`,
    },
    cacheCDN: { UI_Group_ZBwear_markUrl: (file: string) => `wear/${file}` },
    BasicRule: {
      isType_Equip: (type: number) => type >= 1001 && type <= 1009,
      I: { isTaoZhuang: (suit: string) => Number.parseInt(suit, 10) > 0, getIndexOfTaoZhuang: () => 5 },
    },
    LocalConfig: {
      goods_att2: { 2: { icon: 'fire' } },
      // Ids of 0 and below have no row, so such a socket gets no gem icon.
      getItemLInfo: (id: number) => (id > 0 ? row({ getIconUrl_40: () => `gem${id}` }) : null),
    },
    _BagService: class {
      getItemcountByBaseid(id: number) {
        return bag[id] ?? 0;
      }
    },
    _MyDetailService: class {
      myDetail = player;
    },
  } as unknown as Partial<Registry>);
});

test('equipment with gems, suit, special attribute and lock', () => {
  const cell = new Cell('n1', 'n7', 'n38', 'k1', 'k2', 'k3', 'tz', 'img_lock', 'n2');
  // The gems are given as -1, 30, 0 but appear as 30, 0, -1: the gem first, then a frame without a
  // gem, then an empty cell. The 2 picks "fire" from goods_att2, and the suit text gives index 5.
  ItemCells.SetCommonItem(view(cell), row({ type: 1001 }), '', 0, 1, true, 2, [-1, 30, 0], '4|5');
  expect(cell.shown).toEqual({
    n1: 'icon110',
    n7: 'common/png_grid3.png',
    n38: 'common/fire.png',
    k1: { n1: 'gem30', n2: 'common/kong2.png' },
    k2: { n1: '', n2: 'common/kong2.png' },
    k3: { n1: '', n2: '' },
    tz: 'wear/tz5.png',
    img_lock: '',
    n2: '铁剑',
  });
  // Without a row the same cell must lose its icon, name, suit, attribute and lock, and fall back
  // to frame 1.
  ItemCells.SetCommonItem(view(cell), null);
  expect(cell.shown).toMatchObject({
    n1: '',
    n7: 'common/png_grid1.png',
    n38: false,
    tz: false,
    img_lock: false,
    n2: '',
  });
});

// "4级" comes from the row's jieshu of 4, not from the level 30 in need_level; a need of type 2
// writes its value, 6, instead. The last column only explains the case in the title.
test.each<[Partial<ItemRow>, string, string, string, string]>([
  // row, SetCommonItem, SetCommonItemGrid, SetNewCommonItem
  [{ type: 1001, need_level: '1;30' }, '铁剑', '4级', '4级', 'equipment by level'],
  [{ type: 1001, need_level: '2;6' }, '铁剑', '6转', '6转', 'equipment by rebirth'],
  [{ type: 1001 }, '铁剑', '', 'x5', 'equipment for all'],
  [{ type: 203, need_level: '1;30' }, 'x5', '', 'x5', 'a thing'],
  [{ type: 9, need_level: '1;30' }, '4级', '', 'x5', 'an old thing'],
])('the text of %j: %s, %s, %s (%s)', (fields, common, grid, fresh) => {
  const cell = new Cell('n2', 'txt');
  ItemCells.SetCommonItem(view(cell), row(fields), 'x5');
  expect(cell.shown.n2).toBe(common);
  // Writes to the same n2 as the call before, so each result has to be read before the next
  // filling.
  ItemCells.SetCommonItemGrid(view(cell), row(fields), 'x5');
  expect(cell.shown.n2).toBe(grid);
  ItemCells.SetNewCommonItem(view(cell), row(fields), 'x5');
  expect(cell.shown.txt).toBe(fresh);
});

test('a claimed item is ticked off', () => {
  const cell = new Cell('pz', 'icon', 'n16');
  ItemCells.SetNewCommonItem(view(cell), row({}), '', 0, -1, true, 0, [], true);
  expect(cell.shown.n16).toBe('common/s4.png');
});

test('frames: the quality given, the demon-king frame, relics', () => {
  const cell = new Cell('n7', 'pz', 'icon', 'img_s1', 'img_lock');
  ItemCells.SetCommonItemGrid(view(cell), row({}), '', 6);
  expect(cell.shown.n7).toBe('common/png_grid6.png');
  // The false overrides even the quality 6 given here and takes the fixed frame.
  ItemCells.SetCommonItemGrid(view(cell), row({}), '', 6, false);
  expect(cell.shown.n7).toBe(`common/png_grid${GConst.EQUIP_MOWANG_QUALITY_BG}.png`);
  // Without the later flag, locking shows img_s1 and leaves img_lock hidden.
  ItemCells.SetNewCommonItem(view(cell), row({ sylx: 10 }), '', 0, 1);
  expect(cell.shown).toMatchObject({ pz: 'common/pz_11.png', img_s1: 'common/img_s1.png', img_lock: false });
  ItemCells.changeCommonItemLock(view(cell), 0);
  expect(cell.shown.img_s1).toBe(false);
  // The eleventh argument, true, chooses img_lock as the mark; the last one, false, takes the
  // small icon.
  ItemCells.SetNewCommonItem(view(cell), row({}), '', 0, 1, true, 0, [], false, '', true, false);
  expect(cell.shown).toMatchObject({ pz: 'common/pz_3.png', icon: 'icon40', img_lock: '' });
  ItemCells.changeCommonItemLock(view(cell), 0);
  expect(cell.shown).toMatchObject({ img_lock: false, img_s1: false });
  // Locking uses the mark that the filling chose, and a refill leaves no other behind.
  ItemCells.changeCommonItemLock(view(cell), 1);
  expect(cell.shown).toMatchObject({ img_lock: '', img_s1: false });
  // This filling shows img_s1; the next is unlocked and chooses img_lock, so it has to hide the
  // earlier mark as well as its own.
  ItemCells.SetNewCommonItem(view(cell), row({}), '', 0, 1);
  ItemCells.SetNewCommonItem(view(cell), row({}), '', 0, 0, true, 0, [], false, '', true);
  expect(cell.shown).toMatchObject({ img_lock: false, img_s1: false });
});

test('named cells write the plus level of the kinds that have one', () => {
  const cell = new Cell('n3', 'n6', 'n19', 'n5', 'n11');
  ItemCells.SetTyItem(view(cell), row({ type: 10003 }), 12, 5, 4);
  expect(cell.shown).toEqual({ n3: '铁剑5', n6: '12', n19: '+4', n5: false, n11: 'common/png_grid5.png' });
  // Type 9 has no plus level, so the 4 is ignored and the old "+4" is cleared.
  ItemCells.SetTyItem(view(cell), row({}), 1, 0, 4);
  expect(cell.shown.n19).toBe('');
  // Without an item the texts are emptied, but the frame still follows the quality given.
  ItemCells.SetTyItem(view(cell), null, 1, 2);
  expect(cell.shown).toMatchObject({ n3: '', n6: '', n11: 'common/png_grid2.png' });
});

test('held and needed are red when it isn’t enough', () => {
  const cell = new Cell('txt');
  ItemCells.SetNewItemXh(view(cell), row({}), 5, 10);
  expect(cell.shown.txt).toBe('[color=#FF0000]5/10[/color]');
  // Holding exactly the needed amount is enough, and the text needs no row.
  ItemCells.SetNewItemXh(view(cell), null, 10, 10);
  expect(cell.shown.txt).toBe('[color=#434340]10/10[/color]');
});

test('the addresses of the last common cell come in one list', () => {
  const first = ItemCells.SetCommonItemCom(view(new Cell('n16')), row({}), 1, true);
  expect(first).toEqual(['icon110', 'common/png_grid3.png', 'common/s5.png']);
  // The very same array is returned and refilled, so the earlier result changes too; a caller that
  // wants to keep the addresses must copy them.
  expect(ItemCells.SetCommonItemCom(view(new Cell()), row({}), 1, false, false)).toBe(first);
  expect(first).toEqual(['icon40', 'common/png_grid3.png']);
});

// Amounts of one id are added up first: 5 + 6 = 11 exceeds the 10 in the bag, so not even a part
// counts as payable, while 5 + 5 does. An entry without an amount, as in "100;5|200", or an empty
// cost fails both checks.
test.each([
  ['100;5|100;6', false, false],
  ['100;5|100;5', true, true],
  ['200;1|300;1', false, true],
  ['210001;50|210002;7|210005;3', true, true],
  ['210002;8', false, false],
  ['100;5|200', false, false],
  ['', false, false],
])('%s can be paid: %s, in part: %s', (cost, all, some) => {
  expect([Purse.CompareItemNum(cost), Purse.CompareItemNumSome(cost)]).toEqual([all, some]);
});

test('currencies are found wherever they are kept', () => {
  // getCoin is handed over as a bare function, so it must work without its class as receiver. Ids
  // may be text or numbers, and an unknown one counts as 0.
  expect(['210058', 210001, '100', 999].map(Purse.getCoin)).toEqual([12, 50, 10, 0]);
  // Zeros and -1 keep their places in the list; only a record without these fields gives an empty
  // one.
  expect(ItemCells.getBaoshiArr({ baoshi_1: 3, baoshi_2: 0, baoshi_3: -1 })).toEqual([3, 0, -1]);
  expect(ItemCells.getBaoshiArr({})).toEqual([]);
});
