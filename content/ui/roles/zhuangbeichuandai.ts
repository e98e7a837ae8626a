/*
 * Joins the components of the equipment page and its dialogs into one package and draws the
 * pictures they show. Both sets share one space of names, where a repeated key would let the
 * dialogs' component replace the page's. That sharing also lets the dialogs list the page's skill
 * cells by name.
 */
import { dialog } from '#content/art/frames';
import { RAMPS } from '#content/art/palette';
import { elementSigns } from '#content/art/series';
import { selectionFrame } from '#content/art/storage';
import { CHARACTERS } from '#content/tables/kit/cast';
import { definePackage } from '@/engine/ui/author';
import { tileFrame } from '../pets/kaizhanxitong/art';
import { namePlate, sign, toneOf, veiled } from './juese/art';
import { book, nimbus, SLOT, showcase, slotPanel, socket } from './zhuangbeichuandai/art';
import { dialogComponents } from './zhuangbeichuandai/dialogs';
import { pageComponents } from './zhuangbeichuandai/page';

/** The equipment page and its dialogs. */
const zhuangbeichuandai = definePackage('zhuangbeichuandai', { ...pageComponents, ...dialogComponents });
export default zhuangbeichuandai;

/**
 * Sizes are tied to the slots in the layouts: the sockets match equipSlot and skillCell, and the
 * element signs of 52 match the slot sx. The two dialog pictures are drawn smaller than their
 * slots, 502 by 206 for one of 518 by 222, so a change on one side needs the same change on the
 * other.
 */
export const skins = {
  'bg.png': veiled({ mood: 'dusk', seed: 17, moon: [0.12, 0.36, 0.04], castle: [0.4, 0.7, 0.3] }, 0.45),
  'img_g.png': nimbus(),
  'zbkuang.png': slotPanel(),
  'sxkuang.png': dialog(502, 206, 'tooltip'),
  'but1.png': socket(SLOT),
  'jn.png': socket(60),
  // The basic attributes, in the order of the player record.
  't1.png': sign('broadsword', 32, 'steel'),
  't2.png': sign('checked-shield', 32, 'sapphire'),
  't3.png': sign('hearts', 32, 'ruby'),

  'n6.png': dialog(720, 620, 'ink', 400),
  'x1.png': sign('linked-rings', 32, 'gold'),
  'x2.png': sign('paw-print', 32, 'jade'),

  'bg_book.png': book(),
  'bg_g.png': showcase(),
  'star.png': sign('round-star', 32, 'gold'),
  'p_xuanz.png': selectionFrame(),
  'pz_1.png': tileFrame(RAMPS.amber),
  'pz_2.png': tileFrame(RAMPS.violet),
  'pz_3.png': tileFrame(RAMPS.ruby),
  ...elementSigns('sx{}.png', 52),
  ...Object.fromEntries(
    CHARACTERS.map(({ id, element, star }) => [`name_${id}.png`, namePlate(toneOf(element), star)]),
  ),
};

declare module '@/engine/ui/view' {
  interface UIPackages {
    zhuangbeichuandai: typeof zhuangbeichuandai;
  }
}
