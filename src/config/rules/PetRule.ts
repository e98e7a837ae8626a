import { type Provided, provide, use } from '@/core/registry';
import { GameService } from '@/core/services/GameService';
import { GetTextUtil } from '@/core/text/GetTextUtil';
import { projUtils } from '@/core/util/projUtils';
import { type Cell, toNumber } from '../archive/cells';
import { BasicRule } from './BasicRule';

/** A pet that is awakened so often has no further use for its essence. */
const FULL = 3;

/** Whether essences of pets are still of use. */
export class PetRule {
  private static made: PetRule | null = null;

  static get I(): PetRule {
    return (PetRule.made ??= new PetRule());
  }

  static isJingPo(itemId: Cell): boolean {
    return BasicRule.isType_Sprite(use('LocalConfig').getItemLInfo_type(itemId));
  }

  /** Every pet that the essence is for is owned and fully awakened. */
  searchPetSprite_full(itemId: Cell): boolean {
    if (!PetRule.isJingPo(itemId)) {
      console.log('= > [PetRule] 这不是精魄');
      return false;
    }
    const kinds = use('LocalConfig').mPet.searchPetSprite(itemId);
    if (!Object.keys(kinds).length) {
      projUtils.showTip(GetTextUtil.gettext('不存在使用这个精魄的宠物') + itemId);
      return true;
    }
    const owned = Object.values(GameService.pet.getContainer() ?? {}).filter(({ entry }) => entry in kinds);
    if (owned.some(({ juexing }) => toNumber(juexing) < FULL)) return false;
    return Object.keys(kinds).every((kind) => owned.some(({ entry }) => String(entry) === kind));
  }
}

const classes = provide({ PetRule });
declare module '@/core/registry' {
  interface Registry extends Provided<typeof classes> {}
}
