/*
 * Turns one result entry into what the card screen draws: grade, pictures, name, glow and whether
 * an automatic run stops. cardFace picks roleFace or petFace by the kind of result, then adds the
 * stack count to the name and chooses the look. The goods id travels along just for the check of
 * featured cards and is dropped from the face.
 */
import { isPositive, toNumber } from '@/config/archive/cells';
import { LocalConfig } from '@/config/archive/LocalConfig';
import { CHOUKA } from '../CHOUKA';
import { isFeaturedCard } from '../lookups';
import { ChouKaType, type PetCard, type ResultKind, type RoleCard } from '../pools';

export type CardEntry = RoleCard | PetCard;

export const TOP_GRADE = 4;
/**
 * Pet grades are the quality plus 1, so this one stands for quality 2.
 */
const BOSS_PET_GRADE = 3;
/** Plain goods of the pet pool above this id carry a badge. */
const BADGED_GOODS = 100500;

export interface GradeLook {
  glow: readonly [effect: number, x: number, y: number];
  flip: readonly [skeleton: string, scale: number];
  sound: 'CHOUKAUP_1_EFFECT' | 'CHOUKAUP_2_EFFECT' | 'CHOUKAUP_3_EFFECT';
}

const GOLDEN: GradeLook = { glow: [5003, -91, -132], flip: ['5006', 4], sound: 'CHOUKAUP_3_EFFECT' };
const FEATURED: GradeLook = { glow: [5009, -91, -125], flip: ['5008', 4], sound: 'CHOUKAUP_3_EFFECT' };
const LOOKS: Readonly<Record<number, GradeLook>> = {
  1: { glow: [5001, -110, -75], flip: ['5004', 2], sound: 'CHOUKAUP_1_EFFECT' },
  2: { glow: [5002, -91, -132], flip: ['5005', 4], sound: 'CHOUKAUP_2_EFFECT' },
  3: GOLDEN,
  4: GOLDEN,
};

/** All that the card screen needs to know of a result entry. */
export interface CardFace {
  grade: number;
  /** Undefined for a grade without glow and flip animation. */
  look: GradeLook | undefined;
  /** Names of pictures; empty for none. */
  picture: string;
  badge: string;
  name: string;
  /** An automatic run stops for its reveal. */
  stopsRun: boolean;
}

type Drawn = Omit<CardFace, 'look'> & { goodsId: number };

function roleFace({ goodsid, lv }: RoleCard): Drawn {
  const { isRole, roleId } = CHOUKA.JudgeGoodsState(goodsid);
  const goods = LocalConfig.getItemLInfo(goodsid);
  // Goods with a positive lihui show that picture; others fall back to one for their level, such
  // as "pinzhi2" for level 2.
  const goodsPicture = isPositive(goods?.lihui) ? `role_${goods?.lihui}` : `pinzhi${lv}`;
  return {
    goodsId: goodsid,
    grade: toNumber(lv) || 0,
    picture: isRole ? `role_${roleId}` : goodsPicture,
    badge: '',
    name: (isRole ? LocalConfig.mRole.getRoleById(roleId)?.name : goods?.name) ?? '',
    stopsRun: isRole,
  };
}

function petFace({ entry: goodsId, pet: petId }: PetCard): Drawn {
  const plain = { goodsId, grade: 1, picture: '', badge: '', name: '', stopsRun: false };
  // Without a pet the entry is plain goods of grade 1. Goods 100503 get the badge "xp_3", while
  // 100500 itself gets none. Goods without a name in the configuration yield an empty face.
  if (!isPositive(petId)) {
    const name = LocalConfig.getItemLInfo(goodsId)?.name;
    const badge = goodsId > BADGED_GOODS ? `xp_${goodsId - BADGED_GOODS}` : '';
    return name ? { ...plain, picture: `role_${goodsId}`, badge, name } : plain;
  }
  const pet = LocalConfig.mPet.getPetConfigById(petId);
  if (!pet) return plain;
  // Quality 0 gives grade 1 and no stop; quality 2 gives grade 3, the badge prefix "xe" and a
  // stop.
  const grade = Number(pet.quality) + 1;
  const badge = `${grade === BOSS_PET_GRADE ? 'xe' : 'xs'}_${pet.element}`;
  return { goodsId, grade, picture: `role_${pet.cloth}`, badge, name: pet.name, stopsRun: grade > 1 };
}

export function cardFace(entry: CardEntry, kind: ResultKind): CardFace {
  const { goodsId, ...face } = kind === ChouKaType.Pet ? petFace(entry as PetCard) : roleFace(entry as RoleCard);
  // A zhuanhuan of -1 marks an entry whose zhuanhuanNum is a plain amount: 5 adds " x5" to the
  // name, 1 adds nothing.
  const isStack = toNumber(entry.zhuanhuan) === -1 && toNumber(entry.zhuanhuanNum) > 1;
  return {
    ...face,
    name: isStack ? `${face.name} x${entry.zhuanhuanNum}` : face.name,
    look: face.grade === TOP_GRADE && isFeaturedCard(goodsId) ? FEATURED : LOOKS[face.grade],
  };
}
