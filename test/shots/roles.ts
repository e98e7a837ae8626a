/*
 * Opens the juese and jueseentry windows for one of three ids and taps its way to the state each
 * scene is to show. Every scene but the first goes through `character`, which picks the tabs, and
 * some of them through `levelWindow`, which adds one tap. A scene that returns a function hands
 * over a step that puts state back afterwards.
 */
import { given, open, pass, type Scene, tap } from '#test/kit/scenes';

const NUN = 12;
const DANCER = 28;
const STRANGER = 38;

/**
 * `more` is spread last, so it can add arguments such as tab4 and would win over tab1 and tab2.
 */
const character = (tab1: number, tab2 = NUN, more = {}) => open('juese', { tab1, tab2, ...more });
const levelWindow = async (id = NUN) => {
  await character(0, id);
  await tap('n40/btn_up');
};

export default {
  stranger: () => open('jueseentry', STRANGER),
  notOwned: () => character(0, STRANGER),
  preview: () => character(1, STRANGER, { tab4: 1 }),
  level: async () => {
    await levelWindow();
    await tap('view_level/goodlist/#2');
    await tap('view_level/btn_add');
  },
  levelled: async () => {
    await levelWindow();
    await tap('view_level/goodlist/#3');
    await tap('view_level/btn_add');
    await tap('view_level/btn_add');
    await tap('JueseLevel/btn_ok');
    await pass(1000);
  },
  awakening: () => levelWindow(DANCER),
  awakeningSkill: async () => {
    await levelWindow(DANCER);
    await tap('JueseLevel/tplist/#0');
  },
  awakened: async () => {
    // The 0 must be set before the window opens, and the returned step sets it again because the
    // confirm button may have changed it.
    await given('roles.change', DANCER, { jx_num: 0 });
    await levelWindow(DANCER);
    await tap('JueseLevel/btn_ok');
    return () => given('roles.change', DANCER, { jx_num: 0 });
  },
  reset: async () => {
    await levelWindow();
    await tap('JueseLevel/btn_chongzhi');
  },
  favour: async () => {
    await character(0);
    await tap('n40/btn_hgd');
  },
  skillUp: async () => {
    await character(1);
    await tap('n16/n13');
  },
  nextOath: async () => {
    await character(2);
    await tap('qiyue3');
  },
  skinOnSale: async () => {
    await character(5);
    await tap('8_shizhuang/n7/#2');
  },
} satisfies Record<string, Scene>;

/** An oath that has been sworn has no price. */
export const intended = { '*': [/nothing is in list_cost$/] };
