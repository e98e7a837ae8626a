import type { ResSource } from '../../tools/content/steps/res';
import { CHAPTERS } from '../tables/kit/world';

const PLAYED = CHAPTERS.slice(0, 10);

/** Pictures by folder that a group brings, so that no window opens without them. */
const pictures: Record<string, Record<string, readonly string[]>> = {
  dungeons: {
    dixiacheng: ['bg_sp', 'bg1', 'bg2', ...PLAYED.flatMap(({ no }) => [`d${no}`, `d${no}_1`])],
  },
  kzzb: { kaizhanxitong: ['hei', 'kuang1', 'kuang2', 'kuang3', 'img_tx', 'yanwu'] },
  dungeonsEnd: { common: ['guang'], dixiacheng_fuben: ['bj_z', 'bj_y', 'tstj_db1', 'tx1', 'tx2', 'tx3'] },
};

const groups = Object.entries(pictures).map(([name, folders]) => ({
  name,
  keys: Object.entries(folders).flatMap(([folder, files]) => files.map((file) => `${folder}/${file}`)),
}));

export default {
  resources: groups.flatMap(({ keys }) =>
    keys.map((name) => ({ name, url: `module_korvanil/${name}.png`, type: 'image' })),
  ),
  groups,
} satisfies ResSource;
