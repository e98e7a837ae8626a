/*
 * Turns one table of pictures, nested by group and folder, into both the resource entries and the
 * groups that refer to them. Because both come from the same keys, a picture added to the table
 * gets its entry and its place in the group together.
 */
import type { ResSource } from '../../tools/content/steps/res';
import { CHAPTERS } from '../tables/kit/world';

/**
 * Each chapter adds two names: no 3 gives d3 and d3_1.
 */
const PLAYED = CHAPTERS.slice(0, 10);

/** Pictures by folder that a group brings, so that no window opens without them. */
const pictures: Record<string, Record<string, readonly string[]>> = {
  dungeons: {
    dixiacheng: ['bg_sp', 'bg1', 'bg2', ...PLAYED.flatMap(({ no }) => [`d${no}`, `d${no}_1`])],
  },
  kzzb: { kaizhanxitong: ['hei', 'kuang1', 'kuang2', 'kuang3', 'img_tx', 'yanwu'] },
  dxcLoading: { jiazai: ['img_jzbj', 'img_diqiu'] },
  dungeonsMain: {
    dixiacheng_fuben: [
      'jx_1',
      'jx_2',
      'jx_3',
      '0',
      'dt_0',
      'img_dj',
      'img_dtm',
      'img_mb',
      'img_mb2',
      'img_bk',
      'meng1',
      'xue',
      'lan',
      'yytc_2',
      'img_cs1',
      'img_cs2',
      'img_cs3',
    ],
  },
  dungeonsEnd: { common: ['guang'], dixiacheng_fuben: ['bj_z', 'bj_y', 'tstj_db1', 'tx1', 'tx2', 'tx3'] },
  newCreatRole: { chuangjiao: ['bg', 'btn_x0', 'btn_x1', 'btn_y0', 'btn_y1', 'img_sr', 'xb_1', 'xb_2'] },
  xinshouyindao_1: { xinshouyindao_1: ['zy_1', 'zy_2', 'zy_3', 'zy_4'] },
};

/**
 * Flattens folders into keys, so hei in kaizhanxitong becomes kaizhanxitong/hei.
 */
const groups = Object.entries(pictures).map(([name, folders]) => ({
  name,
  keys: Object.entries(folders).flatMap(([folder, files]) => files.map((file) => `${folder}/${file}`)),
}));

/**
 * That key gets the url module_korvanil/kaizhanxitong/hei.png.
 */
export default {
  resources: groups.flatMap(({ keys }) =>
    keys.map((name) => ({ name, url: `module_korvanil/${name}.png`, type: 'image' })),
  ),
  // A group of a package's own name has to name the package too.
  groups: [...groups, { name: 'xinshouyindao_1', packages: ['xinshouyindao_1'] }],
} satisfies ResSource;
