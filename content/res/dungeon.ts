import type { ResSource } from '../../tools/content/steps/res';
import { CHAPTERS } from '../tables/kit/world';

const PLAYED = CHAPTERS.slice(0, 10);

/** Pictures that a window shows at once, so that it never opens without them. */
const shownAtOnce: Record<string, readonly string[]> = {
  dungeons: [
    ...['bg_sp', 'bg1', 'bg2'].map((name) => `dixiacheng/${name}`),
    ...PLAYED.flatMap(({ no }) => [`dixiacheng/d${no}`, `dixiacheng/d${no}_1`]),
  ],
  kzzb: ['hei', 'kuang1', 'kuang2', 'kuang3'].map((name) => `kaizhanxitong/${name}`),
  dxcLoading: ['jiazai/img_jzbj', 'jiazai/img_diqiu'],
  // The settlement is part of the dungeon's screen.
  dungeonsMain: [
    ...['jx_1', 'jx_2', 'jx_3', 'bj_z', 'bj_y', 'tstj_db1', 'tx1', 'tx2', 'tx3'].map(
      (name) => `dixiacheng_fuben/${name}`,
    ),
  ],
};

const picture = (path: string) => ({ name: path, url: `module_korvanil/${path}.png`, type: 'image' });

export default {
  resources: Object.values(shownAtOnce).flat().map(picture),
  groups: Object.entries(shownAtOnce).map(([name, keys]) => ({ name, keys })),
} satisfies ResSource;
