/*
 * Sets up the spring, new year and classic draw boards. Each profile ties the shared page to a
 * service, its commands, tables, token and windows, and a thin page class hands it to `DrawPage`.
 * The new year's profile spreads that of the spring, so both show the same state, results and
 * rewards under another look and ticket. The odds and tip classes must stand above the profiles,
 * which read them as values while the module loads. Services and stores are reached through
 * functions, and so looked up at the time of use.
 */
import { PanelMessage } from '@/activities/shared/PanelMessage';
import { LocalConfig } from '@/config/archive/LocalConfig';
import type { BoxDrawRow } from '@/config/tables/huodongRows';
import { use } from '@/core/registry';
import { GameService } from '@/core/services/GameService';
import { view } from '@/engine/ui/view';
import type { cacheCDN } from '@/res/loaders/cacheCDN';
import { ChunJieBoxData } from '../ChunJieBoxData';
import { ChunJieHuoBiData } from '../ChunJieHuoBiData';
import { DrawOdds } from './DrawOdds';
import { DrawPage, type DrawProfile } from './DrawPage';
import { DrawTip } from './DrawTip';

/** The draw boards of the boxes: the classic one, and that of the spring festival, which two windows show. */

type Package = 'chunjiehuodong' | 'huanghunbaoxiang' | 'yuandanhuodong';

const springBoxes = () => ChunJieBoxData.I.getRedBoxDigArr();
const classicBoxes = () => LocalConfig.huodongInfo.getRedBoxDigArr();

/**
 * The packages use the same names for their views, so the package alone tells them apart.
 */
const oddsIn = (name: Package, boxes: () => readonly BoxDrawRow[]) => ({
  ...{ window: view(name, 'lanmu7'), row: view(name, 'oddsRow'), boxes },
});
const resultsIn = (name: Package) => ({ window: view(name, 'lanmu2'), gain: view(name, 'drawGain') });

export class ChunJieBoxDig_SubProbablity extends DrawOdds {
  constructor(art: cacheCDN) {
    super(oddsIn('chunjiehuodong', springBoxes), art);
  }
}
export class HuoDongBoxDigSubProbablity_BGA extends DrawOdds {
  constructor(art: cacheCDN) {
    super(oddsIn('yuandanhuodong', springBoxes), art);
  }
}
export class HuoDongBoxDig_SubProbablity extends DrawOdds {
  constructor(art: cacheCDN) {
    super({ ...oddsIn('huanghunbaoxiang', classicBoxes), color: '#ffe27e' }, art);
  }
}
export class HuoDongBoxDig_SubProbablity_BGA extends DrawOdds {
  constructor(art: cacheCDN) {
    super(oddsIn('huanghunbaoxiang', classicBoxes), art);
  }
}

/**
 * `DrawProfile.tip` is called with `art`, which this constructor leaves out; one with fewer
 * parameters fits the type, and the extra argument is ignored.
 */
export class ChunJieBoxDig_SubTip extends DrawTip {
  constructor() {
    super(resultsIn('chunjiehuodong'));
  }
}
export class HuoDongBoxDigSubTip_BGA extends DrawTip {
  constructor() {
    super(resultsIn('yuandanhuodong'));
  }
}
export class HuoDongBoxDig_SubTip extends DrawTip {
  constructor() {
    super(resultsIn('huanghunbaoxiang'));
  }
}

/**
 * Read once, while the module loads, unlike `PanelMessage.key_cost_1`, which the profiles read at
 * each call.
 */
const { CHUNJIECHOUJIANG } = ChunJieHuoBiData;
const inBag = (item: number) => ChunJieHuoBiData.I.getHuoBiByBag(item);

const SPRING: DrawProfile<BoxDrawRow> = {
  look: { page: view('chunjiehuodong', 'lanmu1'), reward: view('chunjiehuodong', 'drawReward') },
  service: () => GameService.BGA,
  state: 13101,
  result: 13102,
  ask: () => GameService.BGA.req13101(),
  draw: (kind) => GameService.BGA.req13102(kind),
  claim: (id) => GameService.BGA.req13103(id),
  results: () => ChunJieBoxData.I.get13102(),
  boxes: springBoxes,
  rewards: () => ChunJieBoxData.I.getRedBoxDigGiftArr(),
  token: () => CHUNJIECHOUJIANG,
  held: () => inBag(CHUNJIECHOUJIANG),
  costColor: () => '#FFDA8C',
  chest: 100101,
  isLit: true,
  odds: ChunJieBoxDig_SubProbablity,
  tip: ChunJieBoxDig_SubTip,
};

/** The same draws in the box that the server fills, which has a ticket of its own. */
const NEW_YEAR: DrawProfile<BoxDrawRow> = {
  ...SPRING,
  look: { page: view('yuandanhuodong', 'lanmu1'), reward: view('yuandanhuodong', 'drawReward') },
  // `token` and `held` have to be replaced together: the first names the item whose icon is shown,
  // the second counts it. With only one of them changed, the price would show one ticket and check
  // another.
  token: () => PanelMessage.key_cost_1,
  held: () => inBag(PanelMessage.key_cost_1),
  costColor: () => '#874125',
  odds: HuoDongBoxDigSubProbablity_BGA,
  tip: HuoDongBoxDigSubTip_BGA,
};

const CLASSIC: DrawProfile<BoxDrawRow> = {
  look: { page: view('huanghunbaoxiang', 'lanmu1'), reward: view('huanghunbaoxiang', 'drawReward') },
  service: () => GameService.xshd,
  state: 12541,
  result: 12542,
  ask: () => GameService.xshd.req12541(),
  draw: (kind) => GameService.xshd.req12542(kind),
  claim: (id) => GameService.xshd.req12543(id),
  // A property and not a method here; the arrow function reads it afresh, so that `popWin` sees
  // the latest reply.
  results: () => GameService.xshd.get12542,
  boxes: classicBoxes,
  rewards: () => LocalConfig.huodongInfo.getRedBoxDigGiftArr(),
  token: () => use('huodongRule').I.huobi_id(),
  held: () => use('huodongRule').I.huobi_baoxiang(),
  costColor: (canPay) => (canPay ? '#000000' : '#FF0000'),
  chest: 81014,
  // Holds ids of rewards, which `drawReward` compares with `Number(row.id)`. It decides the red
  // point only; a tap still claims whatever is reached and not taken.
  due: () => use('JudgeRedPoint_Win').getInstance().JudgeXHBX_CHOUKA(),
  odds: HuoDongBoxDig_SubProbablity,
  tip: HuoDongBoxDig_SubTip,
};

/** The lucky bags of the spring festival. */
export class ChunJieBoxDig_Sub extends DrawPage<BoxDrawRow> {
  constructor(art: cacheCDN) {
    super(SPRING, art);
  }
}

export class HuoDongBoxDigSub_BGA extends DrawPage<BoxDrawRow> {
  constructor(art: cacheCDN) {
    super(NEW_YEAR, art);
  }
}

export class HuoDongBoxDig_Sub extends DrawPage<BoxDrawRow> {
  constructor(art: cacheCDN) {
    super(CLASSIC, art);
  }
}

/** The classic board with another chest; no window has it among its tabs. */
export class HuoDongBoxDig_Sub_BGA extends DrawPage<BoxDrawRow> {
  constructor(art: cacheCDN) {
    // The chest comes after the spread, or the one of `CLASSIC` would win.
    super({ ...CLASSIC, chest: 81012 }, art);
  }
}
