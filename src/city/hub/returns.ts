import { BasicRule } from '@/config/rules/BasicRule';
import { DungeonsRule } from '@/config/rules/DungeonsRule';
import { GConst } from '@/core/const/GConst';
import { moduleLoader, openModule } from '@/core/openModule';
import { use } from '@/core/registry';
import { GameService } from '@/core/services/GameService';
import { gettext } from '@/core/text/GetTextUtil';
import { clock } from '@/engine/clock';
import { SystemAlert } from '@/ui/dialogs/SystemAlert';
import { sndJzClick } from './entrances/sounds';

const COVER = 'timeLoading';
const LOADING_SCREEN = 'dxcLoading';
const LOADING_LIMIT = 20_000;
const REENTRY_DELAY = 1000;
/** The parameter with which the dice board knows that it is opened after a fight. */
const BOARD_AFTER_FIGHT = 4;

const rules = () => use('huodongRule');
const lineUp = (copYtype: number) => openModule('kzzb', { copYtype });

/** The next run has been asked for. */
let isAsked = false;
let delay: number | undefined;

/** Covers the city, and asks for the next run of a mode. */
function reenter(request: () => void): void {
  isAsked = false;
  openModule(COVER, LOADING_LIMIT);
  delay = clock.once(REENTRY_DELAY, () => {
    use('GameSoundManager').I.cleanNpcSound();
    GConst.isSeltFace = true;
    GConst.IS_LOADING = true;
    moduleLoader().saveNeedOpen({ name: LOADING_SCREEN, param: 0 });
    isAsked = true;
    request();
  });
}

/** Shows the city again when the next run is refused: the server then sends only a notice. */
export function hearNotice(): void {
  if (isAsked && moduleLoader().getIsCurrWin(COVER)) stayInCity();
}

/** Shows the city again when the request for the next run may be lost. */
export function loseLine(): void {
  clock.clear(delay);
  if (DungeonsRule.I.mapType_atCity()) stayInCity();
}

function stayInCity(): void {
  if (isAsked) {
    isAsked = false;
    GConst.isSeltFace = GConst.IS_LOADING = false;
    moduleLoader().dropNeedOpen(LOADING_SCREEN);
  }
  moduleLoader().closeWindowHandler(COVER);
}

function backToEvent(id: number, key: string): void {
  if (rules().I.isEnd_hd(id)) {
    SystemAlert.showTip(gettext('活动{0}已经结束', [id]));
    return;
  }
  sndJzClick();
  rules().stand_huodong_jump(key, 0);
}

function fightAgain(id: number, copYtype: number): void {
  if (rules().I.isEnd_hd(id)) SystemAlert.showTip(gettext('活动{0}已经结束并关闭', [id]));
  else lineUp(copYtype);
}

/** Where each return code leads once the city shows again. */
export const RETURNS: Readonly<Record<number, () => unknown>> = {
  [GConst.MAINCITY_JUMP_WUGUANG]: () => openModule('wuguangshenyuan', 0),
  [GConst.MAINCITY_JUMP_YUESHEN1]: () => lineUp(BasicRule.kzzb_3_ysmj),
  [GConst.MAINCITY_JUMP_YUESHEN2]: () => reenter(() => GameService.trialTower.req12432()),
  [GConst.MAINCITY_JUMP_WUJIN1]: () => lineUp(BasicRule.kzzb_4_wjms),
  [GConst.MAINCITY_JUMP_WUJIN2]: () => reenter(() => GameService.endless.reqEnter()),
  [GConst.MAINCITY_JUMP_XINGHONG1]: () => backToEvent(rules().XINGHONG_ID, 'xhmt'),
  [GConst.MAINCITY_JUMP_XINGHONG2]: () => fightAgain(rules().XINGHONG_ID, BasicRule.kzzb_5_xhmt),
  [GConst.MAINCITY_JUMP_LINGJIAN1]: () => backToEvent(rules().LINGJIAN_ID, rules().WIN_LINGJIAN),
  [GConst.MAINCITY_JUMP_LINGJIAN2]: () => fightAgain(rules().LINGJIAN_ID, BasicRule.kzzb_10_ljzc),
  [GConst.MAINCITY_JUMP_FUWENG]: () => openModule('dafuweng', BOARD_AFTER_FIGHT),
  [GConst.MAINCITY_JUMP_MIWU]: () => rules().toMiWu(),
  [GConst.MAINCITY_JUMP_RDomain]: () => rules().toRDomain(),
};
