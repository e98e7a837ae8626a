import { LocalConfig } from '@/config/archive/LocalConfig';
import { GConst } from '@/core/const/GConst';
import { Cmd } from '@/core/net/messages';
import { moduleLoader, openModule } from '@/core/openModule';
import { use } from '@/core/registry';
import { GameService } from '@/core/services/GameService';
import { gettext } from '@/core/text/GetTextUtil';
import { view } from '@/engine/ui';
import type { ShownBy } from '@/ui/windows/createView';
import { GameWin } from '@/ui/windows/GameWin';
import { PetAttributeTab } from '../attributes/PetAttributeTab';
import { PetAwakenTab } from '../growth/PetAwakenTab';
import { PetEvolutionTab } from '../growth/PetEvolutionTab';
import { PetChange, type PetRecord } from '../petMessages';
import { PetSkillTab } from '../skills/PetSkillTab';
import { awakeningFrom, evolutionFrom, kindOf } from './petRules';
import { dressFrame, PACKAGE, redPoints } from './petViews';

const VIEW = view(PACKAGE, 'main');
const PAGES = [PetAttributeTab, PetEvolutionTab, PetAwakenTab, PetSkillTab];
/** Values of `GConst.LAST_WINDOW`. */
const Opener = { list: 0, gacha: 1, festival: 3, activities: 4 } as const;
const FESTIVAL_PAGE = 5;
/** The number of the card board's page among the activities. */
const CARD_BOARD = 11;
/** The levels that red points wait for when the table has no further step. */
const LEVEL_WITHOUT_STEP = { evolution: 10, awakening: 20 } as const;

export interface PetParams {
  /** 0 attributes, 1 evolution, 2 awakening, 3 skills. */
  tab1?: number | string;
  /** `uid` is the table id of a pet that the player lacks; `activate` shows such a pet in full colour. */
  tab2?: { index?: number; uid: number | string; activate?: boolean; itemInfo?: unknown };
}

declare module '@/core/openModule' {
  interface ModuleParams {
    /** Task jumps give a tab alone. */
    chongwuxt: PetParams | number | string;
  }
}

const cardBoardTab = () => Number(use('BgActivityData').I.get_kvl_act_ById(CARD_BOARD)?.sort);

/** The pet for an opener that names none: the first of the line-up, else any. */
function anyPet(): number {
  const pets = GameService.pet.petArr ?? [];
  return (
    (pets.find(({ useing }) => useing > 0) ?? pets[0])?.uid ?? Number(Object.keys(LocalConfig.mPet._petData ?? {})[0])
  );
}

/** The tabbed window of one pet. */
export class PetSystemWindow extends GameWin<ShownBy<typeof VIEW>, PetParams | number | string> {
  /** The uid of the shown pet, or the table id of a preview. */
  static _petUid = 0;
  /** Its place in the service's list; a preview leaves it as it was. */
  static _currIndex = 0;
  static _activate = false;

  constructor() {
    super(VIEW);
    dressFrame(this);
    this.titleCls = PAGES;
    this.setTitle([gettext('属性'), gettext('升阶'), gettext('突破'), gettext('技能')]);
  }

  override initEvent(): void {
    super.initEvent();
    const { params } = this;
    const { tab1, tab2 }: PetParams = typeof params === 'object' ? (params ?? {}) : { tab1: params ?? 0 };
    const uid = Number(tab2?.uid ?? anyPet());
    const pet = GameService.pet.getItemByUid(uid);
    PetSystemWindow._petUid = uid;
    PetSystemWindow._activate = tab2?.activate ?? false;
    if (this._explainBtn) this._explainBtn.visible = pet !== null;
    if (pet) this.follow(pet);
    this.eL.atStop(() => (GConst.LAST_WINDOW = Opener.list));
    const tab = Number(tab1) in PAGES ? Number(tab1) : 0;
    this.selectTab(tab);
    this.changeT(tab);
  }

  override changeT(index: number | string): void {
    super.changeT(index);
    this.setBackgroundImage(PACKAGE, Number(index) === 0 ? 'nbg_1.png' : 'nbg_2.png');
  }

  get1913(pet: PetRecord): void {
    if (pet.uid === PetSystemWindow._petUid) this.addRedPoints(pet);
  }

  override handleClickBtnBack(): void {
    if (GConst.LAST_WINDOW === Opener.gacha) openModule('chouka', { index: GConst.CHOUKA_TAB_INDEX, openPetWin: true });
    else if (GConst.LAST_WINDOW === Opener.festival) use('GqbbCom').I.openGQBB(FESTIVAL_PAGE);
    else if (GConst.LAST_WINDOW === Opener.activities) use('BgActivityCom').openBgActivity(cardBoardTab());
    else openModule('chongwuxt2', GConst.PetSystem2WindowIndex || 0);
    // A locked or missing module would leave the player without a way out.
    if (!this.disposed && !moduleLoader().curLoading()) this.closeWindow();
  }

  override destroy(): void {
    this.stopEvent();
    super.destroy();
  }

  private follow(pet: PetRecord): void {
    PetSystemWindow._currIndex = GameService.pet.petArr?.indexOf(pet) ?? 0;
    this.eL.addServicCommand(Cmd[1913], this.get1913, GameService.pet);
    this.addRedPoints(pet);
    if (pet.state === undefined) return;
    pet.state = PetChange.REPLACED;
    redPoints().checkPetUp();
  }

  private addRedPoints(pet: PetRecord): void {
    const kind = kindOf(pet);
    if (!kind) return;
    const rules = redPoints();
    const evolvesAt = evolutionFrom(kind, pet.jinhua)?.limit ?? LEVEL_WITHOUT_STEP.evolution;
    const awakensAt = awakeningFrom(kind, pet.juexing)?.limit ?? LEVEL_WITHOUT_STEP.awakening;
    this.setRedDic('attributes', 0, { fun: () => rules.checkOnePetevelUp(pet) });
    this.setRedDic('evolution', 1, { fun: () => rules.checkPetJhUp(pet) && pet.level >= evolvesAt });
    this.setRedDic('awakening', 2, { fun: () => rules.checkPetJxUp(pet) && pet.level >= awakensAt });
  }
}
