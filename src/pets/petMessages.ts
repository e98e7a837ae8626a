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

type OfPet = { uid: number };
type OfPair = { uid_1: number; uid_2: number };

declare module '@/core/net/messages' {
  interface Messages {
    1910: { answer: { pets: Record<number, PetRecord> }; notice: [none: null] };
    1911: { request: OfPet };
    1912: { request: OfPet };
    1913: { answer: PetRecord };
    1914: { request: OfPet & { state: number } };
    1915: { request: OfPet & { type: number } };
    1916: { request: OfPet };
    /** Feeds experience items; `entry` -1 resets. */
    1917: { request: OfPet & { entry: number; num: number } };
    /** `type` 1 draws a personality, 2 keeps the drawn one. */
    1918: { request: OfPet & { type: number }; answer: { personality: number } };
    1919: { request: OfPair };
    1920: { request: { list: readonly number[] } };
    1921: { request: OfPet & { entry: number } };
    1922: { request: OfPair };
    1923: { request: OfPet & { equip_uid: number } };
    1924: { request: OfPet & { equip_type: number } };
    1925: { request: OfPet & { goodsid: number }; answer: { old_sk: number | string; new_sk: number | string } };
    1926: { request: OfPair; answer: Record<string, unknown> };
  }
}
