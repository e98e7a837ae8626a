/*
 * Maps a step's type to the game action that takes the place of a tap on the real control.
 * MaskView.perform looks up the current type and calls the entry with itself as argument, both on
 * a tap and when its timer runs out. Entries open or close windows, raise events or send requests;
 * their results are ignored, so the guide doesn't wait for an answer. They share one piece of
 * state, the mask's zzMapId, which the flag steps write and a later step reads.
 */
import { GEvent, raise } from '@/core/events/GEvent';
import { moduleLoader, openTarget } from '@/core/openModule';
import { GameService } from '@/core/services/GameService';
import { L_NewStep as Step } from './L_NewStep';

const open = (key: string, params?: object) => openTarget(key, params);

/**
 * Merges the argument lists of these events into the shared BusEvents interface; this is types
 * only and does nothing at run time.
 */
declare module '@/core/events/GEvent' {
  interface BusEvents {
    CLICK_AUTOFIGHT_BTN: [];
    CLICK_ERHAOZHUANGBEI_BTN: [];
    CLICK_ERHAO_BTN: [type: number];
    CLICK_HBDTTCTZ_BTN: [];
    CLICK_HBDT_BTN: [];
    CLICK_JIHUOPET_BTN: [];
    CLICK_QIEHUANG_BTN: [];
    CLICK_RONGLIANG_BTN: [];
    CLICK_SELECEGUOSHI_BTN: [];
    CLICK_SELECT_SKILL: [page: number];
    CLICK_SHENGSHOUCHUANGDAI_BTN: [];
    CLICK_SZXY_BTN: [];
    CLICK_XUEXI_SKILL: [page: number];
    CLICK_YIHAO_BTN: [type: number];
    CLICK_ZHENGZHANMAP_BTN: [];
    CLICK_ZHENGZHANQIZI_BTN: [map: number];
    CLICK_ZHUANGBEI_BTN: [];
    CLICK_ZUOQI_BTN: [];
    CLOSE_XSZHIYIN: [];
    REFRESH_SKILL: [type: number, page: number];
  }
}

/** What a tap on the mask does, by step type. A type without an entry works the control in its hole. */
export const STEP_ACTIONS: Readonly<Record<number, ((mask: { zzMapId: number }) => unknown) | undefined>> = {
  [Step.CLICK_AUTOFIGHT_BTN]: () => raise(GEvent.CLICK_AUTOFIGHT_BTN),
  [Step.CLICK_ZHENGZHAN_JN]: () => open('skill', { tab1: 0, tab2: 0 }),
  // The second argument counts the skill pages from 1, while the page in CLICK_SELECT_SKILL and
  // CLICK_XUEXI_SKILL counts from 0: the special page is 2 in this request but 1 in those events.
  [Step.CLICK_ZHENGZHAN_SUIJI]: () => GameService.myDetail.reqZhengzhanSkill(0, 1),
  [Step.CLICK_SELECT_SKILL]: () => raise(GEvent.CLICK_SELECT_SKILL, 0),
  // The first page sends its request from here, whereas the other two pages raise
  // CLICK_XUEXI_SKILL with their page number.
  [Step.CLICK_XUEXI_SKILL]: () => {
    raise(GEvent.REFRESH_SKILL, 1, 1);
    GameService.myDetail.studyZhengzhanSkill(-1);
  },
  [Step.CLICK_CLOSE_SKILL]: () => moduleLoader().closeAllWindow(),
  [Step.CLICK_TAOZHAN_BTN]: () => GameService.copy.reqZZFight(),
  [Step.CLICK_QIEHUANG_BTN]: () => raise(GEvent.CLICK_QIEHUANG_BTN),
  [Step.CLICK_HUANGHUA_BTN]: () => open('shizhuang'),
  [Step.CLICK_ZUOQI_BTN]: () => raise(GEvent.CLICK_ZUOQI_BTN),
  [Step.CLICK_JIHUO_BTN]: () => GameService.myDetail.reqStyleUp(4, 110),
  // The two numbers must match those of CLICK_JIHUO_BTN, so that the mount just activated is the
  // one ridden.
  [Step.CLICK_CHUANGDAI_BTN]: () => GameService.myDetail.reqStyleWear(4, 110),
  [Step.CLICK_ROLE_BTN]: () => open('role', { tab1: 0, tab2: 0 }),
  [Step.CLICK_SHENGSHOU_BTN]: () => open('role', { tab1: 1, tab2: 0, type: 100 }),
  [Step.CLICK_YIHAO_BTN]: () => raise(GEvent.CLICK_YIHAO_BTN, 15),
  [Step.CLICK_ZHUANGBEI_BTN]: () => raise(GEvent.CLICK_ZHUANGBEI_BTN),
  [Step.CLICK_SHENGSHOUCHUANGDAI_BTN]: () => raise(GEvent.CLICK_SHENGSHOUCHUANGDAI_BTN),
  [Step.CLICK_ERHAO_BTN]: () => raise(GEvent.CLICK_ERHAO_BTN, 16),
  [Step.CLICK_ERHAOZHUANGBEI_BTN]: () => raise(GEvent.CLICK_ERHAOZHUANGBEI_BTN),
  [Step.CLICK_ZHENGZHANMAP_BTN]: () => {
    open('yingxiongshishi', { tab1: 0, tab2: 0 });
    raise(GEvent.CLICK_ZHENGZHANMAP_BTN);
  },
  // The map number counts from 1 and the event's argument from 0, so they must change together:
  // the second flag gives 2 and 1, the fourth gives 4 and 3.
  [Step.CLICK_ZHENGZHANQIZI_BTN]: (mask) => {
    mask.zzMapId = 1;
    raise(GEvent.CLICK_ZHENGZHANQIZI_BTN, 0);
  },
  [Step.CLICK_TESHUXI_SUIJI]: () => GameService.myDetail.reqZhengzhanSkill(0, 2),
  [Step.CLICK_BAOJIXI_SUIJI]: () => GameService.myDetail.reqZhengzhanSkill(0, 3),
  // Sends whatever the last flag step stored; the mask starts with 1 and keeps the value between
  // steps.
  [Step.CLICK_ZHENGZHANQIANWANG_BTN]: (mask) => GameService.copy.reqZZLevel(mask.zzMapId),
  [Step.CLICK_ROLE2_BTN]: () => open('role', { tab1: 0, tab2: 0 }),
  [Step.CLICK_CHOUJIANG_BTN]: () => open('role', { tab1: 0, tab2: 1, type: 100 }),
  [Step.CLICK_QIANGHUA_BTN]: () => GameService.bag.reqStrengthNew(1),
  [Step.CLICK_QIFUSHENSHU_BTN]: () => open('qifushenshu'),
  [Step.CLICK_SELECEGUOSHI_BTN]: () => raise(GEvent.CLICK_SELECEGUOSHI_BTN),
  [Step.CLICK_JIHUOGUOSHI_BTN]: () => GameService.myDetail.req11702(9104001),
  [Step.CLICK_FUBEN_BTN]: () => open('fuben'),
  [Step.CLICK_ZANGXIANGU_BTN]: () => open('zxg'),
  [Step.CLICK_ZANGXIANGUTANSUO_BTN]: () => GameService.copy.reqZXGFuben(),
  [Step.CLICK_GONGLV_BTN]: () => open('zhanliup'),
  [Step.CLICK_SSDL_BTN]: () => open('ssdl'),
  [Step.CLICK_HBDT_BTN]: () => raise(GEvent.CLICK_HBDT_BTN),
  [Step.CLICK_HBDTTCTZ_BTN]: () => {
    raise(GEvent.CLICK_HBDTTCTZ_BTN);
    GameService.copy.reqSSDLInfo(1, 0);
  },
  // Here tab1 picks the section (1 for the holy beasts, 2 for the tribulations) and tab2 the page
  // within it, from 0; the next entry's 2 and 1 thus give the tribulations' second page.
  [Step.CLICK_DUJIEYEKA_BTN]: () => open('role', { tab1: 2, tab2: 0, type: 100 }),
  [Step.CLICK_DUJIEYEKAQIANWANG_BTN]: () => open('role', { tab1: 2, tab2: 1, type: 100 }),
  [Step.CLICK_SKILLWIN_BTN]: () => open('skill', { tab1: 0, tab2: 0 }),
  [Step.CLICK_SKILLYEKA_BTN]: () => open('skill', { tab1: 1, tab2: 0, type: 100 }),
  [Step.CLICK_SZXY_BTN]: () => raise(GEvent.CLICK_SZXY_BTN),
  [Step.CLICK_TSSELECT_SKILL]: () => raise(GEvent.CLICK_SELECT_SKILL, 1),
  [Step.CLICK_XUEXITSJN_SKILL]: () => raise(GEvent.CLICK_XUEXI_SKILL, 1),
  [Step.CLICK_BJSELECT_SKILL]: () => raise(GEvent.CLICK_SELECT_SKILL, 2),
  [Step.CLICK_XUEXIBJJN_SKILL]: () => raise(GEvent.CLICK_XUEXI_SKILL, 2),
  [Step.CLICK_DUJIEYEKATIAOZHAN_BTN]: () => GameService.copy.reqDujieBoss(1, 3, 0),
  [Step.CLICK_ZZTWOQIZI_BTN]: (mask) => {
    mask.zzMapId = 2;
    raise(GEvent.CLICK_ZHENGZHANQIZI_BTN, 1);
  },
  [Step.CLICK_ZZFOURQIZI_BTN]: (mask) => {
    mask.zzMapId = 4;
    raise(GEvent.CLICK_ZHENGZHANQIZI_BTN, 3);
  },
  [Step.CLICK_JIXUZHENGZHAN_BTN]: () => GameService.copy.reqBackZZ(),
  // For this type alone, perform advances the guide first and runs the action afterwards.
  [Step.CLICK_TUICHUZZMAP_BTN]: () => GameService.copy.reqBackCity(),
  [Step.CLICK_TAOZHAN2_BTN]: () => GameService.copy.reqZZFight(),
  [Step.CLICK_XINSHOU_BTN]: () => raise(GEvent.CLOSE_XSZHIYIN),
  [Step.CLICK_PETRENWU_BTN]: () => moduleLoader().closeAllWindow(),
  [Step.CLICK_PETWINDOW_BTN]: () => open('pet'),
  [Step.CLICK_JIHUOPET_BTN]: () => {
    GameService.copy.req3004(2);
    raise(GEvent.CLICK_JIHUOPET_BTN);
  },
  [Step.CLICK_BAG_BTN]: () => open('bag', { tab1: 0, type: 100 }),
  [Step.CLICK_HUISHOU_BTN]: () => open('bag', { tab1: 1, type: 100 }),
  [Step.CLICK_RONGLIANG_BTN]: () => raise(GEvent.CLICK_RONGLIANG_BTN),
  [Step.CLICK_SHIJIEBOSS_BTN]: () => open('worldmap', { type_0: 0, type_1: 0 }),
  // The argument is one more than the monster's place in the list: 2 for the first, 4 for the
  // third.
  [Step.CLICK_YAOWANG1_BTN]: () => GameService.copy.req2543(2),
  [Step.CLICK_YAOWANG2_BTN]: () => GameService.copy.req2543(3),
  [Step.CLICK_YAOWANG3_BTN]: () => GameService.copy.req2543(4),
  [Step.CLICK_BOSSTAOZHAN_BTN]: () => open('boss', { tab1: 0 }),
  [Step.CLICK_ZHUNXIANGBOSS_BTN]: () => GameService.myDetail.reqScript(300, 1),
  [Step.CLICK_SHISHENBOSS_BTN]: () => open('boss', { tab1: 1, type: 100 }),
  [Step.CLICK_TIAOZHANSHISHENBOSS_BTN]: () => GameService.myDetail.reqScript(3030, 22),
  [Step.CLICK_LINGHUN_BTN]: () => open('worldmap', { type_0: 0, type_1: 0 }),
};
