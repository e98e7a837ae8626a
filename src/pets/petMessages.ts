import { idList, int } from '@/core/net/kinds';
import { type Declared, is, messages } from '@/core/net/messages';
/** The server's record of one pet. */
export interface PetRecord {
  uid: number;
  /** Its kind in the pet table. */
  entry: number;
  level: number;
  /** Experience inside the level. */
  exp: number;
  /** Evolution stage 0 to 9, and awakening stage 0 to 3. */
  jinhua: number;
  juexing: number;
  /** 1 for a favourite. */
  mark: number;
  lock: number;
  /** Ids of the skills learned from books, separated by ";". */
  book_sk: string;
  personality: number;
  order: number;
  /** Rarity 1 to 3. */
  quality: number;
  /** Above 0 while it stands in a line-up. */
  useing: number;
  fight: number;
  /** 1 damage, 2 support, 3 healing, 4 special. */
  pet_type: number;
  /** Above 0 once it has been reset. */
  reset: number;
  /** Only on a record from a change message: see `PetChange`. */
  state?: number;
  /** Skill ids: exclusive skill, basic attack and general skills; 0 or missing for none. */
  zhuanshu_skill?: number;
  pugong_skill?: number;
  tongyong_skill_1?: number;
  tongyong_skill_2?: number;
  tongyong_skill_3?: number;
  tongyong_skill_4?: number;
  /** Bonuses on life, attack and defence, shown as they come. */
  hp_att: number;
  att_att: number;
  def_att: number;
}

/** The kinds of 1913; they are numbered unlike those of the bag's 1711. */
export const PetChange = { REPLACED: 0, ADDED: 1, DELETED: 2 } as const;

export const petMessages = messages({
  /** Asks for all pets. */
  1910: { request: {}, answer: is<{ pets: Record<number, PetRecord> }>(), notice: is<[none: null]>() },
  /** Marks a pet as a favourite, or takes the mark off. */
  req1911: { request: (uid = int) => ({ uid }) },
  /** Concerns one pet; no screen sends it, and nothing says what it does. */
  req1912: { request: (uid = int) => ({ uid }) },
  /** A pet was added, changed or removed, see `PetChange`. */
  1913: { answer: is<PetRecord>() },
  /** Changes the state of a pet; no screen sends it, and nothing says what it does. */
  req1914: { request: (uid = int, state = int) => ({ uid, state }) },
  /** Awakens a pet. */
  req1915: { request: (uid = int, type = int) => ({ uid, type }), once: 1913 },
  /** Evolves a pet. */
  req1916: { request: (uid = int) => ({ uid }), once: 1913 },
  /** Feeds experience items to a pet; `entry` -1 resets its level. */
  req1917: { request: (uid = int, entry = int, num = int) => ({ uid, entry, num }), once: 1913 },
  /** Draws a new personality for a pet (`type` 1), or keeps the drawn one (2). */
  req1918: {
    request: (uid = int, type = int) => ({ uid, type }),
    answer: is<{ personality: number }>(),
    once: [1913, 1918],
  },
  /** Swaps the personalities of two pets for a price. */
  req1919: { request: (uid_1 = int, uid_2 = int) => ({ uid_1, uid_2 }), once: 1913 },
  /** Decomposes pets. */
  req1920: { request: (list = idList) => ({ list }) },
  /** Reads a study book to a pet, which gives it a general skill. */
  req1921: { request: (uid = int, entry = int) => ({ uid, entry }) },
  /** Fuses a pet into another: the second one is gone, the first gains its general skills. */
  req1922: { request: (uid_1 = int, uid_2 = int) => ({ uid_1, uid_2 }) },
  /** Puts a piece of equipment on a pet. */
  req1923: { request: (uid = int, equip_uid = int) => ({ uid, equip_uid }) },
  /** Takes a piece of equipment off a pet; no screen sends it. */
  req1924: { request: (uid = int, equip_type = int) => ({ uid, equip_type }) },
  /** Has a pet learn a skill book; the answer names the skill that it replaced. */
  req1925: {
    request: (uid = int, goodsid = int) => ({ uid, goodsid }),
    answer: is<{ old_sk: number | string; new_sk: number | string }>(),
    once: true,
  },
  /** Concerns two pets; no screen sends it, and nothing says what it does. */
  req1926: { request: (uid_1 = int, uid_2 = int) => ({ uid_1, uid_2 }), answer: is<Record<string, unknown>>() },
});
declare module '@/core/net/messages' {
  interface Messages extends Declared<typeof petMessages> {}
}
