import type { Person } from '#content/skeletons/kit/person';

/** A skin besides the default one; `cstype` says how it is offered. */
export interface Outfit {
  character: number;
  name: string;
  cstype: number;
  price: number;
  /** What differs from the character's own look. */
  look: Partial<Person>;
}

const outfit = (character: number, name: string, cstype: number, price: number, look: Outfit['look']): Outfit => ({
  ...{ character, name, cstype, price, look },
});

// biome-ignore format: one skin a line
export const OUTFITS: readonly Outfit[] = [
  outfit(1, '晨星骑士', 0, 68, { cloth: '#f2eee4', under: '#c8a050', cape: '#2a8ad0', crown: 'circlet' }),
  outfit(2, '星火礼服', 0, 68, { cloth: '#c8384a', under: '#ffd890', crown: 'circlet' }),
  outfit(9, '月下巫女', 5, 0, { outfit: 'robe', cloth: '#f8f4f0', under: '#d0342c' }),
  outfit(12, '圣夜颂歌', 1, 98, { outfit: 'dress', cloth: '#c42c34', under: '#ffffff', crown: 'bow' }),
  outfit(13, '海之新娘', 1, 128, { cloth: '#fafcff', under: '#a8e0f0', crown: 'veil' }),
  outfit(18, '春晖之束', 3, 0, { cloth: '#f0a0c0', under: '#fff4d8', hair: '#f4dc90' }),
  outfit(23, '雷霆女仆', 0, 68, { outfit: 'dress', cloth: '#2c2838', under: '#ffffff' }),
  outfit(28, '夏日绯月', 5, 0, { cloth: '#fff4d8', under: '#38b0d8', crown: 'flowers' }),
  outfit(35, '黄昏舞会', 6, 0, { outfit: 'dress', cut: 'gown', cloth: '#e0803c', under: '#4a2858', crown: 'circlet' }),
  outfit(38, '坠星之子', 2, 0, { cloth: '#2c2c58', under: '#9a8ae0', cape: '#14142c' }),
];

/** What the wardrobe says about each, by name. */
export const OUTFIT_STORIES: Readonly<Record<string, string>> = {
  晨星骑士: '骑士团授勋时穿的礼甲，他总觉得太干净了。',
  星火礼服: '为星火节缝制的礼服，裙摆会在夜里发亮。',
  月下巫女: '满月祭的装束。尾巴实在藏不住，就不藏了。',
  圣夜颂歌: '一年里只有这一夜，圣堂会坐满人。',
  海之新娘: '用浪花织成的婚纱，新郎是整片大海。',
  春晖之束: '世界树开花的那天，花瓣自己落成了裙子。',
  雷霆女仆: '打工还债的制服。银器一件没少，暂时。',
  夏日绯月: '难得的假期。剑还是带上了。',
  黄昏舞会: '请柬迟到了一百年，她还是赴约了。',
  坠星之子: '坠落那一夜，他身上还披着天空。',
};

export const outfitPortrait = (character: number): number => 82000 + character;
export const outfitBody = (character: number): number => 72000 + character;
/** The number of its card picture; those of default skins are the character ids. */
export const outfitCard = (character: number): number => 100 + character;
