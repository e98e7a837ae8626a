/*
 * Works out the goods listed beside a revealed card and builds the list that draws them. Character
 * goods are derived from the card and the last draw result without changing either. Pet goods also
 * use up `CHOUKA.xshd3Count`, which is shared between reveals, so they must be computed once for
 * each pet shown.
 */
import { isPositive, isSame, toNumber, toParts } from '@/config/archive/cells';
import { LocalConfig } from '@/config/archive/LocalConfig';
import { GameService } from '@/core/services/GameService';
import { type UIList, view } from '@/engine/ui';
import { conversionTerms } from '@/ui/roster/duplicates';
import { BoundList } from '@/ui/widgets/BoundList';
import { CHOUKA } from '../CHOUKA';
import { cardsOf, type Gain } from '../draws/drawRules';
import { skin } from '../lookups';
import { EVENT_TOKEN, FATE_DUST, type PetCard, type RoleCard } from '../pools';

export const RevealKind = { DRAW: 0, CLAIM: 1 } as const;
/** How long a reveal ignores taps. */
export const GUARD_MS = 2500;

/** `index` is the card's slot. */
export type RoleInfo = Omit<RoleCard, 'zhuanhuanNum'> & { index: number };
export type PetInfo = PetCard & { index: number };

const ROW = view('chouka', 'bonus');
const NAMELESS_OATH = 180001;

function conversionRow({ goodsid, zhuanhuan }: RoleInfo): Gain {
  // A character with a missing or zero `goods` falls back to the common oath item.
  const oath = toNumber(LocalConfig.mRole.getRoleInfoById(goodsid)?.goods) || NAMELESS_OATH;
  if (isSame(zhuanhuan, oath)) return { goodsid: oath, num: 1 };
  const goods = LocalConfig.getItemLInfo(oath);
  // Takes the first of the three conversion texts that mentions the received id; that text then
  // supplies the item and count. If none does, the row shows one oath.
  const terms = [goods?.zhuanhua2, goods?.zhuanhua4, goods?.zhuanhua5].find((text) =>
    toParts(text).includes(String(zhuanhuan)),
  );
  if (terms === undefined) return { goodsid: oath, num: 1 };
  const { item, count } = conversionTerms(terms);
  return { goodsid: item, num: count };
}

/** What came with a character card. */
export function characterBonus(info: RoleInfo, kind: number): Gain[] {
  const rows = isPositive(info.zhuanhuan) ? [conversionRow(info)] : [];
  const result = GameService.activity.mingyunChoukaResult;
  // A claim has no draw behind it, so an older result must not add dust or tokens to it.
  if (kind === RevealKind.CLAIM || !result) return rows;
  const grade = toNumber(info.lv);
  const cards = cardsOf(result.list);
  // A single draw has one entry whatever slot the card lies in: slot 4 still reads entry 0. With
  // ten cards, slot 4 reads the fifth.
  const entry = cards[cards.length === 1 ? 0 : info.index];
  // Grade 1 brings 10, grade 2 brings 20, and 3 or more brings 50; grade 0 adds no row.
  if (grade) rows.push({ goodsid: FATE_DUST, num: grade >= 3 ? 50 : grade === 2 ? 20 : 10 });
  if (entry && isPositive(result.xshd_3)) rows.push({ goodsid: EVENT_TOKEN, num: toNumber(entry.lv) >= 3 ? 10 : 1 });
  return rows;
}

/** What came with a pet. The tokens that it lists count as shown. */
export function takePetBonus({ entry, num, pet }: PetInfo, stars: number): Gain[] {
  const rows: Gain[] = isPositive(entry) ? [{ goodsid: Number(entry), num: toNumber(num) }] : [];
  const reward = LocalConfig.huodongInfo.getPetCW(pet);
  if (reward) rows.push({ goodsid: FATE_DUST, num: toNumber(reward.item) });
  // The count limits the rows across reveals. Starting from 11, a five-star pet takes 10, the next
  // lesser pet takes the last 1, and a third pet gets no token row.
  if (isPositive(GameService.activity.petChoukaResult?.xshd_3) && CHOUKA.xshd3Count > 0) {
    const tokens = stars === 5 ? 10 : 1;
    CHOUKA.xshd3Count -= tokens;
    rows.push({ goodsid: EVENT_TOKEN, num: tokens });
  }
  return rows;
}

/** The goods list of a reveal; `hold` keeps an icon loaded for as long as the window lives. */
export function bonusList(list: UIList, icon: 'getIconUrl_110' | 'getIconUrl_300', hold: (address: string) => string) {
  return new BoundList(list, ROW, list, {
    draw({ goodsid, num }: Gain, row) {
      // An item that is missing or nameless leaves both icon and title empty; a `num` of 0 empties
      // just the title.
      const item = LocalConfig.getItemLInfo(goodsid);
      row.m_bg.url = skin('tanchu');
      row.m_icon.url = item?.name ? hold(item[icon]()) : '';
      row.m_title.text = item?.name && num ? `${item.name} x${num}` : '';
    },
  });
}
