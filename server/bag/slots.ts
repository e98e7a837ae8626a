import { DEMON_SLOTS, type Letter, sendMail } from '../features/mail/mail';
import type { Player } from '../Player';

type Slots = Partial<Record<'ronglu_equip_open' | 'mowang_equip_open' | 'mowang_equip_2_open', number>>;

const STONE_SLOT: Letter = {
  title: '新的护石槽位',
  detail: '铁匠在你的装备上多留了一处护石的位置。熔炉里炼出的护石，可以在装备界面中嵌上。',
};
const demonLetter = (detail: string): Letter => ({ ...DEMON_SLOTS, detail });
/** What the last stage of a chapter opens, and the letter that tells of it. */
const OPENED: Readonly<Record<number, readonly [slots: Slots, letter: Letter]>> = {
  2: [{ ronglu_equip_open: 1 }, STONE_SLOT],
  3: [{ ronglu_equip_open: 2 }, STONE_SLOT],
  5: [{ mowang_equip_open: 2 }, DEMON_SLOTS],
  8: [{ mowang_equip_2_open: 1 }, demonLetter('第三个魔王槽位已经开启。最后一个在第十章等着你。')],
  10: [{ mowang_equip_2_open: 2 }, demonLetter('最后一个魔王槽位已经开启。愿你凑齐一整套魔王装备！')],
};

/** The slots of a player who has cleared this many chapters of the dungeon. */
export const slotsAfter = (chapters: number): Slots =>
  Object.assign({}, ...Object.entries(OPENED).map(([chapter, [slots]]) => Number(chapter) <= chapters && slots));

/** Call it when a chapter is cleared for the first time. */
export function openSlots(player: Player, chapter: number): void {
  const opened = OPENED[chapter];
  if (!opened) return;
  player.set(opened[0]);
  sendMail(player, opened[1]);
}
