import { judgeSystem } from '@/core/launch/page';
import { use } from '@/core/registry';
import { clock } from '@/engine/clock';
import { res } from '@/engine/res';
import type { UILoader } from '@/engine/ui';
import { cacheCDN } from '@/res/loaders/cacheCDN';
import { UrlManager } from '@/res/urls/UrlManager';
import { type HubView, townOf } from '../hubView';

const AGAIN = 3000;

type Pictures = readonly (readonly [loader: UILoader, name: string])[];

export const citySkin = (name: string): string => UrlManager.getMView_Skin('a_zhucheng', `${name}.png`);

const BACKDROP = [
  'bg1',
  'cb_1',
  'sc_1',
  'bg3',
  'yj_1',
  'yj_2',
  'yj_3',
  'yj_4',
  'yj_5',
  'yj_6',
  'yj_7',
  'yj_8',
] as const;
// biome-ignore format: one block
const SCENERY = [
  'bg2', 'bg4', 'bg5', 'zc_1', 'zc_2', 'sc_2', 'sc_3', 'sc_5', 'sc_6', 'sc_7', 'sc_8', 'sc_9', 'sc_10', 'sc_11',
] as const;
const BOARD_DECORATIONS = ['sc_12', 'sc_13', 'sc_14', 'sc_15'] as const;
// biome-ignore format: one block
const BUILDINGS = [
  ['btn_duihuan', 'zj10'], ['btn_skill', 'zj7'], ['btn_pet', 'zj4'], ['btn_bag', 'zj1'], ['btn_equip', 'zj8'],
  ['btn_mysc', 'zj3'], ['btn_dxc', 'zj2'], ['btn_rank', 'zj9'], ['btn_shop', 'zj5'], ['btn_mijing', 'zj6'],
] as const;

const faces = (button: { m_n0: UILoader; m_n1: UILoader }, name: string): Pictures => [
  [button.m_n0, name],
  [button.m_n1, name],
];

function plates(view: HubView): Pictures {
  const town = townOf(view);
  const { m_huobi: currencies } = view;
  const { m_btn_dxc: dungeon } = town;
  return [
    [town.m_btn_skill.m_n2, 'fkc'],
    [town.m_btn_equip.m_n5, 'tjp'],
    [town.m_btn_mysc.m_n6, 'mysc'],
    [town.m_btn_duihuan.m_n4, 'dhgf'],
    [town.m_btn_shop.m_n4, 'zhp'],
    [town.m_btn_rank.m_n2, 'yxfb'],
    [dungeon.m_n8, 's_1'],
    [dungeon.m_n9, 's_2'],
    [dungeon.m_n10, 's_3'],
    [dungeon.m_n12, 'img_q3'],
    [dungeon.m_n4.m_n4, 'dxc'],
    [town.m_btn_mijing.m_n2, 'bt_5'],
    [town.m_n139.m_n3, 'img_xh'],
    ...faces(view.m_n75.m_n76, 'sl_an1'),
    ...[currencies.m_btn_pay, currencies.m_btn_shop, currencies.m_btn_add].flatMap((plus) => faces(plus, 'p70')),
    [currencies.m_n1, 'img_5'],
    [currencies.m_n8, 'img_6'],
    [currencies.m_n13, 'img_7'],
    ...faces(view.m_btn_set, 'p63'),
    ...faces(view.m_btn_mail, 'p68'),
    ...faces(view.m_n76, 'sl_an2'),
  ];
}

function cityPictures(view: HubView): Pictures {
  const town = townOf(view);
  const rules = use('huodongRule');
  const event = rules.I.getCurrentId();
  const scenery = event === rules.HUANGHUN_ID ? [...SCENERY, ...BOARD_DECORATIONS] : SCENERY;
  return [
    [view.m_n1, 'bg_an'],
    ...BACKDROP.map((name) => [view.m_com_yun[`m_${name}`], name] as const),
    ...scenery.map((name) => [town[`m_${name}`], name] as const),
    ...BUILDINGS.map(([building, name]) => [town[`m_${building}`].m_n0, name] as const),
    [view.m_n74.m_n0, 'img_jy'],
    [view.m_baseSystem.m_img_8, 'img_8'],
    [view.m_n58.m_img_tx, 'img_tx'],
    [view.m_huobi.m_ggdsg, 'ggdsg'],
    [view.m_n73.m_tilik, 'tilik'],
    [view.m_leftlist.m_img_3, 'img_3'],
    ...(event === rules.no_huodong ? [] : faces(town.m_n139, `${rules.I.huodong_style(event)}btn_mk`)),
  ];
}

const LARGE = ['bg_an', ...BACKDROP, ...SCENERY, ...BUILDINGS.map(([, name]) => name)];

/**
 * Fetches the large pictures while the game gets ready, behind what that needs. Their group doesn't know them yet: it is
 * freed before the town shows.
 */
export function fetchTown(): void {
  for (const name of LARGE) res.getResByUrl(citySkin(name), () => {}, null, 'image', -1);
}

/** The pictures of the town. The large ones are held only while the hub shows, so that a fight has the memory. */
export class TownArt {
  private readonly cacheCity = cacheCDN.city();
  private marked: UILoader[] = [];

  constructor(private readonly view: HubView) {}

  /** Name plates and button faces, which stay. */
  addJianzuUrl(): void {
    const { view } = this;
    for (const [loader, name] of plates(view)) loader.url = citySkin(name);
    if (!judgeSystem()) return;
    const { m_n126, m_n128, m_n129 } = townOf(view);
    for (const extra of [m_n126, m_n128, m_n129, view.m_leftlist.m_n1, view.m_n58.m_n6]) extra.visible = false;
  }

  /** Pictures that stay the same are not loaded again. */
  addImage(): void {
    const pictures = cityPictures(this.view);
    const loaders = pictures.map(([loader]) => loader);
    for (const loader of this.marked) if (!loaders.includes(loader)) loader.url = '';
    this.marked = loaders;
    for (const [loader, name] of pictures) {
      loader.onLoaded(this.arrived(loader));
      loader.url = this.cacheCity.markUrl(`${name}.png`);
    }
  }

  clearImage(): void {
    const { marked } = this;
    this.marked = [];
    for (const loader of marked) loader.url = '';
    // Marks them for release: after a login during a run they were fetched, but never shown.
    for (const name of LARGE) this.cacheCity.markUrl(`${name}.png`);
    this.cacheCity.cleanRes();
  }

  /** Fetches the picture of a building again when it was lost. */
  private arrived(loader: UILoader): (picture: unknown, address: string) => void {
    const fetchAgain = (address: string) => {
      if (!this.marked.includes(loader) || loader.url !== address) return;
      loader.url = '';
      loader.url = address;
    };
    return (picture, address) => {
      if (!picture && address) clock.once(AGAIN, fetchAgain, null, address);
    };
  }
}
