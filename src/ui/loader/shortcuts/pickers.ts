/*
 * Builds a table of functions that open and close selection windows and item tips. An opening
 * entry hands its row to `held.show`, where `args` turns the caller's arguments into those for the
 * window. Closers of the `lineUp` windows hide them for later use, except that of `PresetTeamTc`,
 * which destroys its window as the `gacha` closers do. `index.ts` spreads this table with the
 * others and makes a method of each key, so a key used in two tables would keep only the later
 * entry.
 */
import { BasicRule } from '@/config/rules/BasicRule';
import { App } from '@/core/App';
import { destroys, hides, opens } from './shortcut';

const { FUI_LAYER_SORT_6, FUI_LAYER_TIPS, FUI_LAYER_ALERT } = App;
/** What fills the slots of a line-up, by slot. */
type Slots = Record<number, number> | null;

/**
 * Shared by spreading into each row; `setData` stands before `show` here.
 */
const lineUp = { order: FUI_LAYER_TIPS, calls: ['setData', 'initEvent', 'show'], endsWithOpener: true } as const;
/**
 * Unlike in `lineUp`, `show` comes first and the data after it. `openPetSelectWin` sets its own
 * `order` behind the spread, since the later property wins; in front of it, the layer given here
 * would replace it.
 */
const gacha = { order: FUI_LAYER_SORT_6, calls: ['show', 'setData', 'initEvent'], endsWithOpener: true } as const;

/** Choosing characters, pets, skills, equipment and looks. */
export const pickers = {
  openCharacterTc: opens({
    window: 'SelectCharacterTc',
    ...lineUp,
    // Called with slot 2 and a line-up only, it yields [2, characters, 0, 0, null]. The defaults
    // replace undefined alone; a null is passed on.
    args: (
      slot: number,
      characters: Slots,
      preset: number = 0,
      mode: number = 0,
      allowed: readonly unknown[] | null = null,
    ) => [slot, characters, preset, mode, allowed],
  }),
  hideCharacterTc: hides('SelectCharacterTc'),
  openSelectPetTc: opens({
    window: 'SelectPetTc',
    ...lineUp,
  }),
  hideSelectPetTc: hides('SelectPetTc'),
  openSelectSkillTc: opens({ window: 'SelectSkillTc', ...lineUp }),
  hideSelectSkillTc: hides('SelectSkillTc'),
  /** Kind 1 tells of a character, 2 of a pet. */
  showSkillInfoTip: opens({ window: 'SkillInfoTip', ...lineUp }),
  closeSkillInfoTip: hides('SkillInfoTip'),
  showPresetTeamTc: opens({
    window: 'PresetTeamTc',
    ...lineUp,
    // Only the mode is translated; the three line-ups pass as they are.
    args: (characters: Slots, pets: Slots, skills: Slots, mode: number) => [characters, pets, skills, presetMode(mode)],
  }),
  closePresetTeamTc: destroys('PresetTeamTc'),

  /** The third argument counts only when the window is made. */
  showReplaceEquip: opens({
    window: 'ReplaceEquipment',
    ...lineUp,
    // Picks the view out of the same argument positions that `args` reads, so both lists must
    // change together. For (item, 1, view, 2) this gives [view], and `args` gives [item, 1, 2, []]
    // without the view.
    with: (_item: unknown, _kind: number, view?: unknown) => [view],
    args: (item: unknown, kind: number, _view?: unknown, hole: number = 0, list: readonly unknown[] = []) => [
      item,
      kind,
      hole,
      list,
    ],
    sound: true,
  }),
  hideReplaceEquip: hides('ReplaceEquipment'),
  show_replaceItemTip: opens({ window: 'ReplaceItem', ...lineUp }),
  hide_replaceItemTip: hides('ReplaceItem'),
  showOptionalGiftTip: opens({
    window: 'OptionalGiftTip',
    order: App.FUI_LAYER_SORT_6,
    calls: ['initEvent', 'setData', 'show'],
    endsWithOpener: true,
  }),
  showCaiLiaoTip: opens({
    window: 'CaiLiaoTip',
    order: FUI_LAYER_ALERT,
    calls: ['initEvent', 'setData', 'show'],
    endsWithOpener: true,
  }),
  showAttributeSkillTip: opens({
    window: 'ShuxingTip',
    order: FUI_LAYER_ALERT,
    calls: ['initEvent', 'setData', 'show'],
    endsWithOpener: true,
  }),
  showSkillRowTip: opens({
    window: 'SkillTip',
    order: FUI_LAYER_ALERT,
    calls: ['initEvent', 'setData', 'show'],
    endsWithOpener: true,
  }),
  showTujianTip: opens({
    window: 'TujianTip',
    order: FUI_LAYER_ALERT,
    calls: ['showMessage2', 'initEvent', 'show'],
    remembers: 5,
    sound: true,
  }),

  openPetSelectWin: opens({ window: 'PetSelectWin', ...gacha, order: FUI_LAYER_ALERT }),
  destroyPetSelectWin: destroys('PetSelectWin'),
  showPetAssignWin: opens({ window: 'PetAssignWin', ...gacha }),
  destroyPetAssignWin: destroys('PetAssignWin'),
  showChouka_roleSelect_DetailWin: opens({ window: 'Chouka_roleSelect_DetailWin', ...gacha }),
  destroyChouka_roleSelect_DetailWin: destroys('Chouka_roleSelect_DetailWin'),
  showChouka_SqRoleSelect_DetailWin: opens({ window: 'Chouka_SqRoleSelect_DetailWin', ...gacha }),
  destroyChouka_SqRoleSelect_DetailWin: destroys('Chouka_SqRoleSelect_DetailWin'),
  showChouka_roleSelect_SelectWin: opens({ window: 'Chouka_roleSelect_SelectWin', ...gacha }),
  destroyChouka_roleSelect_SelectWin: destroys('Chouka_roleSelect_SelectWin'),
  showChouka_SqRoleSelect_SelectWin: opens({ window: 'Chouka_SqRoleSelect_SelectWin', ...gacha }),
  destroyChouka_SqRoleSelect_SelectWin: destroys('Chouka_SqRoleSelect_SelectWin'),
};

/** The event modes share the presets of the dungeon. */
function presetMode(mode: number): number {
  // Both `kzzb_5_xhmt` and `kzzb_10_ljzc` become `kzzb_1_dxc`; any other mode is returned
  // unchanged.
  return mode === BasicRule.kzzb_5_xhmt || mode === BasicRule.kzzb_10_ljzc ? BasicRule.kzzb_1_dxc : mode;
}
