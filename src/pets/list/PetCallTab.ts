/*
 * Lists the player's pets and the kinds still missing, sorts and filters them, and summons a
 * missing pet with its contract. `petFilter` builds the entries from the pet service and the
 * config, `petSort` orders them and `show` draws them. Sort key, element and last tapped index
 * live in `GConst`, outside the tab, so they outlast it. A summon notes its contract in
 * `get_pet_entry` before the request goes out; `get1913` uses that to put the new pet into its
 * card.
 */
import { LocalConfig } from '@/config/archive/LocalConfig';
import type { PetRow } from '@/config/tables/petRows';
import { CardPoolType } from '@/core/const/CardPoolType';
import { GConst } from '@/core/const/GConst';
import { Cmd } from '@/core/net/messages';
import { openModule } from '@/core/openModule';
import { use } from '@/core/registry';
import { GameService } from '@/core/services/GameService';
import { awaits } from '@/core/services/requests';
import { gettext } from '@/core/text/GetTextUtil';
import { ItemCells } from '@/core/widgets/ItemCells';
import { view } from '@/engine/ui';
import { ask } from '@/ui/dialogs/ask';
import { BoundList } from '@/ui/widgets/BoundList';
import { elementTitles } from '@/ui/widgets/RosterFilter';
import type { ShownBy } from '@/ui/windows/createView';
import type { PetRecord } from '../petMessages';
import { PetPage } from '../window/PetPage';
import { kindOf } from '../window/petRules';
import { BAG_PAGE, LIST_PACKAGE, redPoints } from '../window/petViews';
import { drawListCard, LIST_CARD, type ListCard } from './petCards';
import { petSort } from './petOrder';
import { RisingMenu } from './RisingMenu';

const VIEW = view(LIST_PACKAGE, 'buchong1');
type View = ShownBy<typeof VIEW>;

/**
 * One card: `kind` is present in both cases, `pet` is null while the player lacks that kind.
 */
interface Entry {
  kind: PetRow;
  pet: PetRecord | null;
}

const ALL = 0;
const SUMMON_EFFECT = 7042;
/**
 * Covers the rise of the sort menu, whose slowest item takes 50 × 4 = 200 ms.
 */
const MENU_PAUSE_MS = 270;

/**
 * The position of a title is the key given to `petSort`, so the order must match `SORT_KEYS`
 * there: 0 sorts by level, 1 by quality, 2 by `jinhua`, 3 by `juexing`.
 */
const sortTitles = () => [gettext('等级'), gettext('品质'), gettext('升阶'), gettext('突破')];
const held = (item: number): number => GameService.bag.getItemcountByBaseid(item);

/** Only pets of the line-up call for attention. */
function canGrow(pet: PetRecord): boolean {
  const rules = redPoints();
  const isInLineUp = Object.values(GameService.battle.battleConfig?.pet ?? {}).some((uid) => Number(uid) === pet.uid);
  return isInLineUp && (rules.checkPetJhUp(pet) || rules.checkPetJxUp(pet) || rules.checkOnePetevelUp(pet));
}

/** The player's pets of one type, followed by those that are still to be summoned. */
export class PetCallTab extends PetPage<View, { left: string }> {
  private _type = ALL;
  /**
   * The list and both menus are made in `initComp`, which has to run before `initEvent` reads
   * them.
   */
  private cards!: BoundList<Entry, ListCard>;
  private sortMenu!: RisingMenu;
  private elementMenu!: RisingMenu;
  /** False for a moment after a menu has moved. */
  private ani_flag = true;
  /** The contract that has been used and whose pet is awaited. */
  private get_pet_entry: number | null = null;

  constructor() {
    super(VIEW);
  }

  override initEvent(): void {
    super.initEvent();
    const { eL, sortMenu, elementMenu } = this;
    const { m_n3: sortButton, m_n11: elementButton, m_btn_get: toGacha } = this.view;
    eL.addClick(sortButton, () => this.showMenu(sortMenu.isOpen ? null : sortMenu));
    eL.addClick(elementButton, () => this.showMenu(elementMenu.isOpen ? null : elementMenu));
    eL.addClick(toGacha, () => openModule('chouka', CardPoolType.PetCZ));
    for (const [i, item] of sortMenu.items.entries()) eL.addClick(item, () => this.chooseSort(i));
    for (const [i, item] of elementMenu.items.entries()) eL.addClick(item, () => this.chooseElement(i));
    eL.addServicCommand(Cmd[1910], this.petFilter, GameService.pet);
    eL.addServicCommand(Cmd[1913], this.get1913, GameService.pet);
    // Frees the flag directly, so that a tab stopped during the pause doesn't come back with its
    // menus blocked.
    eL.atStop(() => {
      sortMenu.isOpen = elementMenu.isOpen = false;
      this.ani_flag = true;
    });
  }

  override setData({ left }: { left: string }): void {
    this._type = Number(left);
    // When the service wants a fresh list, drawing waits for the 1910 listener; otherwise the pets
    // at hand are drawn at once.
    if (GameService.pet.notyear_Req1910()) GameService.pet.req1910();
    else this.petFilter();
    this.drawButtons();
  }

  /**
   * Without an awaited summon `contract` is null, which no number equals, so the message leads to
   * a full `petFilter`. With one, the last matching record is taken, and the cards keep their
   * order instead of being sorted again.
   */
  get1913(): void {
    const contract = this.get_pet_entry;
    const isSummoned = (kind: PetRow | undefined) => Number(kind?.judge) === contract;
    const pet = GameService.pet.petArr?.findLast((one) => isSummoned(kindOf(one)));
    if (!pet) {
      this.petFilter();
      return;
    }
    // The new pet appears where its silhouette was.
    this.show(this.cards.items.map((entry) => (isSummoned(entry.kind) ? { ...entry, pet } : entry)));
    // Cleared only after `show`, because `drawCard` compares with it to play the summon effect on
    // the new pet's card.
    this.get_pet_entry = null;
  }

  protected initComp(panel: View): void {
    this.cards = new BoundList(panel.m_n2, LIST_CARD, this, { draw: this.drawCard, tap: this.tapCard });
    panel.m_n2.setVirtual();
    this.sortMenu = new RisingMenu(panel.m_n6, sortTitles(), 50);
    this.elementMenu = new RisingMenu(panel.m_n13, elementTitles(), 15);
    for (const [i, item] of this.elementMenu.items.entries()) item.icon = this.picture(`x_${i}`);
  }

  private petFilter(): void {
    const { _type: type } = this;
    const element = GConst.PET_FILTER_INDEX;
    const owned = (GameService.pet.getContainer() ?? []).filter((pet) => type === ALL || pet.pet_type === type);
    const entries = LocalConfig.mPet.dealPetArr(owned, type).flatMap((one): Entry | [] => {
      // The list mixes pet records with config rows of missing kinds; only a record has a `uid`. A
      // record whose kind can't be found is left out.
      const [kind, pet] = 'uid' in one ? [kindOf(one), one] : [one, null];
      return kind && (element === ALL || Number(kind.element) === element) ? { kind, pet } : [];
    });
    this.show(petSort(entries, GConst.PET_SORT_INDEX, held));
    // The remembered index may exceed a list that has become shorter: 12 in a list of 5 scrolls to
    // 4. An empty list has nothing to scroll to.
    if (entries.length > 0) this.cards.list.scrollToView(Math.min(GConst.PET_LIST_ITEM_INDEX || 0, entries.length - 1));
    // It may have come while another tab was open.
    if (entries.some(({ kind, pet }) => pet && Number(kind.judge) === this.get_pet_entry)) this.get_pet_entry = null;
  }

  private show(entries: readonly Entry[]): void {
    const { m_tip: emptyPrompt, m_btn_get: toGacha, m_txt_count: count } = this.view;
    this.cards.show(entries);
    emptyPrompt.visible = toGacha.visible = entries.length === 0;
    // Counts within the current filter: 3 owned pets among 8 entries give 3/8.
    count.text = `${entries.filter(({ pet }) => pet).length}/${entries.length}`;
  }

  private drawCard({ kind, pet }: Entry, card: ListCard): void {
    drawListCard(card, kind, pet, this.picture);
    // A missing kind gets its red point when a contract for it is in the bag.
    ItemCells.addredPoint(card, pet ? canGrow(pet) : held(kind.judge) > 0, card.width - 20, 0);
    if (!pet || Number(kind.judge) !== this.get_pet_entry) return;
    use('EffectManager').playOneUIEffect(card, SUMMON_EFFECT, -35, -55, 1000, 20_000);
  }

  private tapCard({ kind, pet }: Entry, _card: ListCard, index: number): void {
    GConst.PET_LIST_ITEM_INDEX = index;
    const contract = pet ? undefined : GameService.bag.getItemByBaseid(kind.judge);
    if (!contract) {
      // Reached for owned pets and for missing kinds without a contract. For the latter `uid`
      // carries the kind's id, and `activate` is false to tell the two apart.
      const tab2 = { index, uid: pet?.uid ?? kind.id, activate: pet !== null, itemInfo: null };
      openModule('chongwuxt', { tab1: 0, tab2 });
      return;
    }
    // Its pet is on the way: a second contract would bring none.
    if (this.get_pet_entry === Number(contract.entry) && awaits(Cmd[1728])) return;
    // Runs only after a yes, so a declined dialog leaves no summon awaited. The request takes the
    // bag item's `id`, while `entry` is kept because that is what a kind's `judge` is compared
    // with.
    const summon = () => {
      this.get_pet_entry = Number(contract.entry);
      GameService.bag.reqUse(contract.id, 1, BAG_PAGE, 1);
    };
    ask({ dialog: 'AlertTip', text: gettext('是否消耗契约书进行召唤！'), onYes: summon });
  }

  private drawButtons(): void {
    const { m_n3: sortButton, m_n11: elementButton } = this.view;
    sortButton.text = sortTitles()[GConst.PET_SORT_INDEX] ?? '';
    elementButton.text = elementTitles()[GConst.PET_FILTER_INDEX] ?? '';
    elementButton.m_d.url = this.picture(`d_${GConst.PET_FILTER_INDEX}`);
  }

  /** Null closes both menus. */
  private showMenu(menu: RisingMenu | null): void {
    if (!this.ani_flag) return;
    this.ani_flag = false;
    this.eL.after(MENU_PAUSE_MS, () => (this.ani_flag = true));
    // Opening one menu closes the other, as at most one equals `menu`.
    for (const one of [this.sortMenu, this.elementMenu]) one.isOpen = one === menu;
  }

  private chooseSort(key: number): void {
    GConst.PET_SORT_INDEX = key;
    this.showMenu(null);
    this.drawButtons();
    // A new order leaves the set of entries as it is, so the shown ones are sorted again; a new
    // element changes the set and needs `petFilter`.
    this.show(petSort(this.cards.items, key, held));
  }

  private chooseElement(element: number): void {
    GConst.PET_FILTER_INDEX = element;
    this.showMenu(null);
    this.drawButtons();
    this.petFilter();
  }
}
