/*
 * Opens the role and skill windows at a given tab and taps to a detail, a tip or a dialog.
 * `within` builds the plain scenes; the others set state first, wait between opening and tapping,
 * or show a window through the loader. Where a scene changes skill levels, the function it returns
 * writes back a fixed value, not the one it found.
 */
import { given, loader, open, pass, type Scene, tap } from '#test/kit/scenes';
import { App } from '@/core/App';
import { gettext } from '@/core/text/GetTextUtil';

/**
 * Shared by the two dialogs below, which spread it next to their own window name.
 */
const CARD = { order: App.FUI_LAYER_ALERT, calls: ['initEvent', 'setData', 'show'] } as const;

/** Opens a module and taps. */
const within =
  (key: string, tab: number, ...paths: string[]) =>
  async () => {
    await open(key, tab);
    // Taps run strictly in turn, as a later path can lie in a window that an earlier tap opened.
    for (const path of paths) await tap(path);
  };

export default {
  attributes: within('new_role', 0, 'btn_detail'),
  skillDetail: within('new_role', 0, 'jsjn_list/#0'),
  exchange: within('new_role', 0, 'btn_handover', 'rolelist/#1'),
  exchangeFilter: within('new_role', 0, 'btn_handover', 'btn_c1'),
  elements: () => {
    loader().showNewAttribute(3, gettext('*角色实际的攻击属性和防守属性，分别由武器和衣服来赋予。'));
    return () => loader().hideNewAttribute();
  },
  rename: async () => {
    await open('cangku');
    loader().held.show({ window: 'ReNameTip1', ...CARD }, null, 1);
  },
  changeSex: async () => {
    await open('cangku');
    loader().held.show({ window: 'ReSexTip', ...CARD });
  },
  passiveLocked: within('bdjn_re', 0, 'lanmu/list/#3'),
  passiveTip: within('bdjn_re', 0, 'bigicon'),
  passiveTop: async () => {
    // Level 20 has to be in place before the window opens; the returned step sets 3.
    await given('skills.passive', { 1: 20 });
    await open('bdjn_re', 0);
    return () => given('skills.passive', { 1: 3 });
  },
  preview: async () => {
    await open('bdjn_re', 1);
    await pass(1000);
    await tap('skill_list/#4');
  },
  shield: async () => {
    await open('bdjn_re', 1);
    await pass(1000);
    await tap('skill_list/#2');
  },
  inactive: async () => {
    await given('skills.adventure', { 5: 0 });
    // `within` only builds a scene, so the second pair of parentheses runs it, after the 0 has
    // been set and before the clean-up is returned.
    await within('bdjn_re', 1, 'skill_list/#4')();
    return () => given('skills.adventure', { 5: 3 });
  },
  levelUp: within('bdjn_re', 1, 'btn_sz'),
  milestone: within('bdjn_re', 1, 'n87/#1'),
  allLevels: within('bdjn_re', 1, 'btn_all'),
} satisfies Record<string, Scene>;
