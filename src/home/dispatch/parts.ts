/*
 * Turns mission data into list cells: rewards, the traits a mission asks for, and the places of
 * its party. Each list is a BoundList that pairs a view with a draw callback, and the picture
 * helpers supply the URLs those callbacks set. The trait list also runs looping effects, which
 * belong to the window's scope rather than to the cells and so are removed by name before other
 * traits are shown.
 */
import { LocalConfig } from '@/config/archive/LocalConfig';
import { use } from '@/core/registry';
import { ItemCells } from '@/core/widgets/ItemCells';
import { type UIComponent, type UIList, view } from '@/engine/ui';
import { UrlManager } from '@/res/urls/UrlManager';
import { BoundList } from '@/ui/widgets/BoundList';
import { explain } from '@/ui/widgets/explain';
import type { Scope } from '@/ui/windows/Scope';
import type { Factor } from './chanceRules';
import { type MissionReward, PaiQianRewardsType } from './PaiQianPoint';

const CELL = view('common', 'itemNew');
const TRAIT = view('jiayuanxitong', 'trait');
const SLOT = view('jiayuanxitong', 'slot');
const LINE_UP = 'kaizhanxitong';
const MARKED = 7242;

/** Grounds of traits by kind: attribute, race, camp. */
const GROUNDS = ['', 'btn_5', 'bcs_5.1', 'bcs_5.2'] as const;

const dispatchPicture = (name: string | number): string => UrlManager.getMView_Skin('jiayuanxitong', `${name}.png`);
/**
 * A kind beyond the table, such as 4, gets the ground of attributes.
 */
export const traitGround = (kind: number): string => dispatchPicture(GROUNDS[kind] ?? GROUNDS[1]);
/**
 * Without an icon the URL stays empty, so that no picture named just ".png" is asked for.
 */
export const traitIcon = (icon: string): string => (icon ? dispatchPicture(icon) : '');

/**
 * The skin's picture wins; the id itself stands in when the character has no row or the skin
 * yields nothing, so id 12 then gives renwut12.png.
 */
export function headPicture(id: number): string {
  const row = LocalConfig.mRole.getRoleById(id);
  const skins = use('RoleSkin');
  const picture = (row && skins.JudgeRoleSkinUrl(row, skins.FXTX)) ?? id;
  return UrlManager.getMView_Skin(LINE_UP, `renwut${picture}.png`);
}

/**
 * Keeps one BoundList per list, so that filling a list again reuses its cells and tap handler. The
 * weak keys let an entry go together with its list.
 */
const rewardLists = new WeakMap<UIList, BoundList<MissionReward, UIComponent>>();

/** Shows rewards in cells that open their item's tip; the extra ones are marked. */
export function fillRewards(list: UIList, rewards: readonly MissionReward[]): void {
  let cells = rewardLists.get(list);
  if (!cells) {
    cells = new BoundList<MissionReward, UIComponent>(
      list,
      CELL,
      {},
      {
        draw: ({ item, num, type }, cell) =>
          ItemCells.SetCommonItemCom(cell, item, num, type === PaiQianRewardsType.extra),
        tap: ({ item, num }) => explain({ entry: item.baseid, num }),
      },
    );
    rewardLists.set(list, cells);
  }
  cells.show(rewards);
}

/** The traits that a mission asks for; those that the party has shine. */
export class FactorList {
  private readonly cells: BoundList<Factor, ShownBy>;

  constructor(
    list: UIList,
    private readonly eL: Scope,
    tap?: () => void,
  ) {
    // `draw` is passed unbound and needs `this` for `eL`, hence the owner argument.
    this.cells = new BoundList<Factor, ShownBy>(list, TRAIT, this, { draw: this.draw, tap });
  }

  show(factors: readonly Factor[]): void {
    // Must run before the new traits replace the old, as the names come from the old indices:
    // going from five traits to three would otherwise leave factorEff3 and factorEff4 running.
    for (const i of this.cells.items.keys()) this.eL.removeEffect(`factorEff${i}`);
    this.cells.show(factors);
  }

  private draw({ type, id, match }: Factor, cell: ShownBy, index: number): void {
    const trait = LocalConfig.mPaiQian.getZiLiaoByType(type, id);
    cell.m_bg.url = traitGround(type);
    cell.m_icon.url = traitIcon(String(trait?.icon ?? ''));
    cell.m_name.text = trait?.name ?? '';
    // The name must match the one that `show` removes.
    if (match) this.eL.loopEffect(cell, MARKED, -8, -8, `factorEff${index}`);
  }
}
type ShownBy = ReturnType<(typeof TRAIT)['createInstance']>;

/** Shows who sits in the places of a mission: a character, 0 for nobody, -1 for a place that is locked. */
export const slotList = (list: UIList, owner: object, tap?: (id: number, slot: UIComponent, index: number) => void) =>
  new BoundList<number, ReturnType<(typeof SLOT)['createInstance']>>(list, SLOT, owner, {
    draw: (id, slot) => {
      // Both 0 and -1 clear the head, which also wipes what a reused cell showed before; only a
      // negative id shows the lock.
      slot.m_head.url = id > 0 ? headPicture(id) : '';
      slot.m_lock.visible = id < 0;
    },
    tap,
  });
