import { Cmd, type Incoming } from '@/core/net/messages';
import { send, serviceWith } from '@/core/services/requests';
import { numericFields } from '@/core/util/numericFields';
import { PetChange, type PetRecord, petMessages } from './petMessages';

const NUMBERS = [
  ...(['uid', 'entry', 'level', 'exp', 'jinhua', 'juexing', 'mark', 'lock', 'personality', 'order'] as const),
  ...(['quality', 'useing', 'fight', 'pet_type', 'reset', 'state', 'zhuanshu_skill', 'pugong_skill'] as const),
  ...(['tongyong_skill_1', 'tongyong_skill_2', 'tongyong_skill_3', 'tongyong_skill_4'] as const),
];

/** The player's pets. */
export class _PetService extends serviceWith(petMessages) {
  /** By uid; undefined until the first message. */
  petBagInfo: Record<number, PetRecord> | undefined;
  /** The same records by `order`; a new list after every change. */
  petArr: readonly PetRecord[] | undefined;
  private _isReq1910 = false;
  private _isGet1910 = false;

  /** Asks for all pets. */
  req1910(): void {
    this._isReq1910 = true;
    send(Cmd[1910], {});
  }

  /** Whether a screen has yet to ask for the full list. */
  notyear_Req1910(): boolean {
    return !this.petArr || !this._isReq1910 || !this._isGet1910;
  }

  getContainer(): readonly PetRecord[] | undefined {
    return this.petArr;
  }

  getPetData(): Readonly<Record<number, PetRecord>> | undefined {
    return this.petBagInfo;
  }

  getItemByUid(uid: number | string): PetRecord | null {
    return Object.values(this.petBagInfo ?? {}).find((pet) => pet.uid === Number(uid)) ?? null;
  }

  /** The pet of that kind with the lowest uid. */
  getItemByEntry(entry: number | string): PetRecord | null {
    return Object.values(this.petBagInfo ?? {}).find((pet) => pet.entry === Number(entry)) ?? null;
  }

  /** Despite its name, by uid. Null before the first message. */
  getPetInfoByEntry(uid: number | string): PetRecord | null | undefined {
    return this.petBagInfo ? this.petBagInfo[Number(uid)] : null;
  }

  override parseData(...[cmd, type, data]: Incoming<1910 | 1913 | 1918 | 1925 | 1926>): void {
    switch (cmd) {
      case 1910:
        this._isGet1910 = true;
        this.takeAll(data.pets ?? {});
        break;
      case 1913:
        this.change(numericFields(data, NUMBERS));
        break;
      default:
        super.parseData(cmd, type, data);
    }
  }

  /** Takes over all pets, and announces those that changed while the connection was lost. */
  private takeAll(pets: Readonly<Record<number, PetRecord>>): void {
    const before = this.petBagInfo ?? {};
    this.petBagInfo = {};
    for (const [uid, pet] of Object.entries(pets)) this.petBagInfo[Number(uid)] = numericFields(pet, NUMBERS);
    this.sortPets();
    this.announce(Cmd[1910], null);
    for (const pet of Object.values(this.petBagInfo)) {
      const former = before[pet.uid];
      if (former && JSON.stringify({ ...former, ...pet }) !== JSON.stringify(former)) this.announce(Cmd[1913], pet);
    }
  }

  private change(pet: PetRecord): void {
    const bag = (this.petBagInfo ??= {});
    const isKnown = pet.uid in bag;
    if (pet.state === PetChange.REPLACED) {
      if (!isKnown) console.log('~~~~~~~~~~~~替换了一个不存在的物品：', pet.state);
      bag[pet.uid] = pet;
    } else if (pet.state === PetChange.ADDED) {
      bag[pet.uid] ??= pet;
    } else if (pet.state === PetChange.DELETED) {
      if (!isKnown) return;
      delete bag[pet.uid];
    }
    this.sortPets();
    this.announce(Cmd[1913], pet);
  }

  private sortPets(): void {
    this.petArr = Object.values(this.petBagInfo ?? {}).sort((a, b) => a.order - b.order || a.uid - b.uid);
  }
}
