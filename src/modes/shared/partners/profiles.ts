/*
 * Describes the partners windows of the modes as records that the shared window code reads
 * wherever the modes differ. Access to a mode's data and windows is wrapped in functions, so the
 * registry is asked when a value is needed and not while this module loads. The `LookUps`
 * counters, in contrast, are created at loading: the boards share the one in `BOARD`, and each
 * boss mode has its own.
 */
import { use } from '@/core/registry';
import { gettext } from '@/core/text/GetTextUtil';
import { LookUps } from './LookUps';
import { BOARD_IDS, BOSS_IDS, type ModePartners } from './ModePartners';

/** Both boards count their look-ups together. */
const BOARD = {
  pack: 'dafuweng',
  ids: BOARD_IDS,
  lookUps: new LookUps('FWF'),
  pointsHead: () => '',
  deedsHead: () => '',
  deedsLine: () => gettext('累计通关地图次数：'),
  color: '#F4CE7F',
} as const satisfies Partial<ModePartners>;

const BOSS = { ids: BOSS_IDS, color: '#30302e' } as const satisfies Partial<ModePartners>;

/**
 * The texts are put together at each call, so the constants and the translation are fetched only
 * when they are shown.
 */
const words = (constants: 'LingJianConst' | 'XingHongConst') =>
  ({
    pointsHead: () => gettext('同契者{0}（同契获得数量）', use(constants).POINT_NAME_1),
    deedsHead: () => gettext('累计击杀{0}', use(constants).MONSTER_NAME),
    deedsLine: () => gettext('累计击败{0}的数量：', use(constants).MONSTER_NAME),
  }) satisfies Partial<ModePartners>;

export const DICE_PARTNERS: ModePartners = {
  ...BOARD,
  folder: 'dafuweng/tongqizhe',
  records: { partners: 'FuWengFriInfo', requests: 'FuWengFriInvite' },
  rules: () => use('FuWengData').I.xls_hd_xhmt_tqz01(),
  // While this is false, the requests page turns down every look-up as belonging to an event that
  // is over.
  isOn: () => use('FuWengData').I.canFriAd(),
  boxes: () => use('FuWengCom').I,
  close: () => use('FuWengCom').I.destoryFri(),
};

/**
 * Takes `pack` from `BOARD` as well, so it uses the components of 'dafuweng', with a folder and
 * record names of its own.
 */
export const SANDS_PARTNERS: ModePartners = {
  ...BOARD,
  folder: 'sands/tongqizhe',
  records: { partners: 'SandsFriInfo', requests: 'SandsFriInvite' },
  rules: () => use('SandsData').I.xls_hd_xhmt_tqz01(),
  isOn: () => use('SandsData').I.canFriAd(),
  boxes: () => use('SandsCom').I,
  close: () => use('SandsCom').I.destoryFri(),
};

export const LINGJIAN_PARTNERS: ModePartners = {
  ...BOSS,
  ...words('LingJianConst'),
  pack: 'lingjian',
  folder: 'lingjian/partners',
  records: { partners: 'LJZCFriInfo', requests: 'LJZCInvite' },
  lookUps: new LookUps('LJZCF'),
  rules: () => use('LingJianData').I.tqz01(),
  isOn: () => use('LingJianData').I.canFriAd(),
  boxes: () => use('LingJianCom').I,
  close: () => use('LingJianCom').I.delFriendWin(),
};

export const XINGHONG_PARTNERS: ModePartners = {
  ...BOSS,
  ...words('XingHongConst'),
  pack: 'xinghongmingtan',
  folder: 'xinghongmingtan/partners',
  records: { partners: 'XHFriInfo', requests: 'XHInvite' },
  lookUps: new LookUps('XHF'),
  rules: () => use('XingHongData').I.tqz01(),
  isOn: () => use('XingHongData').I.canFriAd(),
  boxes: () => use('XingHongCom').I,
  close: () => use('XingHongCom').I.delFriendWin(),
};
