/*
 * Builds a page of buttons, each of which runs one operation of the `ResExtraDebug` singleton. The
 * operations are pairs of a title and a function, which the list draws and calls on a tap. The
 * page keeps no results itself: the number of the test map comes from the singleton, and the tile
 * operations get the page's sprite.
 */
import { Sprite } from 'pixi.js';
import { use } from '@/core/registry';
import { view } from '@/engine/ui';
import { BoundList } from '@/ui/widgets/BoundList';
import { LazyPage, type ShownBy } from '@/ui/windows';

const PAGE = view('changzhuhuodong', 'packTests');
const BUTTON = view('common', 'btn_gold_48');

/**
 * Looked up at each call, so loading this module doesn't yet need the registry entry.
 */
const tests = () => use('ResExtraDebug').I;
/**
 * Called within the taps, so the map's number is the one at the moment of the tap, not at the
 * building of the page.
 */
const testMap = (): number => tests().debug_0_test_map_id_add(0);

/** Buttons that try out files, zip packs and the download of maps. */
export class PackTests extends LazyPage<ShownBy<typeof PAGE>> {
  /**
   * Made before the panel exists, because `initComp` adds it there and `initEvent` hands it to the
   * debug object.
   */
  private readonly picture = new Sprite({ x: 730, y: 60 });

  constructor() {
    super(PAGE);
  }

  protected initComp(panel: ShownBy<typeof PAGE>): void {
    const { picture } = this;
    panel.addChild(picture);
    const operations: readonly (readonly [title: string, run: () => unknown])[] = [
      ['SDK', () => tests().debug_00_res_sdkState()],
      ['img: asset', () => tests().debug_01_res_img_asset()],
      ['img: cdn', () => tests().debug_02_res_img_cdn()],
      ['img: zip', () => tests().debug_03_res_img_zip()],
      ['img: gameUrl', () => tests().debug_08_res_img_gameUrl()],
      ['img: version', () => tests().debug_07_res_sampleResVer()],
      ['zip: ask', () => tests().debug_04_res_zip_check()],
      ['zip: download', () => tests().debug_05_res_zip_downLoad()],
      ['zip: delete', () => tests().debug_06_res_zip_del()],
      ['map: next', () => tests().debug_0_test_map_id_add()],
      ['map: which', () => tests().debug_1_check_mapID()],
      ['map: first', () => tests().debug_5_test_map_id_reset()],
      ['map: grid', () => tests().debug_2_check_map()],
      ['map: ask', () => tests().debug_3_test_SDK_state()],
      ['map: event', () => tests().debug_4_test_map_downLoad()],
      ['map: download', () => tests().debug_10_mapDL(testMap())],
      ['map: newer?', () => tests().debug_12_testMap(testMap())],
      ['map: delete', () => tests().debug_11_del_zip()],
      ['tile: asset', () => tests().debug_6_test_read_mapImg(picture)],
      ['tile: cdn', () => tests().debug_7_test_read_mapImg_byDownload(picture)],
      ['tiles: asset', () => tests().debug_8_test_apk_version()],
      ['tiles: cdn', () => tests().debug_9_test_SDK_version()],
    ];
    // `void` drops what an operation returns, so a promise isn't waited for.
    new BoundList<(typeof operations)[number], ShownBy<typeof BUTTON>>(panel.m_tests, BUTTON, this, {
      draw: ([title], button) => (button.text = title),
      tap: ([, run]) => void run(),
    }).show(operations);
  }

  override initEvent(): void {
    super.initEvent();
    tests().set_debug_bitmap(this.picture);
  }
}
