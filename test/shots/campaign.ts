/*
 * Shows the campaign's plot pages, chapter and event windows, its map, and the older tutorial.
 * Plot scenes open a window at a given row or line and wait for the text. Map scenes are wrapped,
 * so that the campaign is entered before their steps and goHome is handed back after them. Windows
 * that the loader shows directly need their group loaded first.
 */
import { VALLEY_PEOPLE, WALKING_GUIDE } from '#content/tables/kit/oldTutorial';
import { GEvent } from '@/core/events/GEvent';
import { needUIPackage } from '@/core/uiPackages';
import { enterCampaign, followPlot, isInPlot, scrollToTent, shows, touchEvent } from '../kit/campaign';
import { goHome } from '../kit/dungeonHud';
import { walkTo } from '../kit/joystick';
import { isInCity } from '../kit/oldTutorial';
import { given, loader, moment, open, pass, type Scene, tap, until } from '../kit/scenes';

const TYPING = 2500;
const LOADING = 30_000;

/**
 * Must be awaited before the loader shows a window of the group. The callback of the load is
 * turned into a promise; then each package named in bindui is asked for, where 'a|b' stands for a
 * and b. The group needs a config with bindui set, since both are asserted.
 */
async function loaded(group: string): Promise<void> {
  await new Promise((done) => loader().loadGroup_onlyLoad(group, done));
  for (const name of loader().getWinConfig(group)!.bindui!.split('|')) needUIPackage(name);
}

const campaignPlot = (row: number) => async () => {
  await open('juqing_zhanyi', row);
  await pass(TYPING);
};

const dungeonLine = (line: number) => async () => {
  await open('juqing', 1);
  // The line travels as an event and not as an argument of open, and it is sent only once the
  // window has been opened.
  GEvent.event.notifyEvent(GEvent.TRIGGER_PLOT_EVENT, line);
  await pass(TYPING);
};

/**
 * Whatever the steps return is dropped, so a step cannot hand over a clean-up of its own: the
 * scene's closer is goHome.
 */
const onMap = (steps: () => Promise<unknown>) => async () => {
  await enterCampaign();
  await steps();
  return goHome;
};

/**
 * Wins a fight and gives the skill window 1200 to come up. The pick is left unconfirmed, so the
 * skills scene ends on the choice, while panel goes on to press btn_ok.
 */
const offerSkills = async () => {
  await given('dungeon.fight');
  await given('dungeon.win');
  await pass(1200);
  await tap('ZTJnSelectWindow/list/#1');
};

export default {
  tent: scrollToTent,
  opening: campaignPlot(1004),
  choice: campaignPlot(1008),
  hand: campaignPlot(1016),
  twoSpeakers: dungeonLine(104),
  reward: dungeonLine(105),
  summary: async () => {
    // dungeonLine only builds a scene, so the second pair of brackets is what runs it as the first
    // step here.
    await dungeonLine(102)();
    await tap('JuqingWindow/btn_skip');
  },
  chapters: async () => {
    await loaded('zhanyi');
    loader().showZhanyiUi();
  },
  card: async () => {
    await loaded('zhanyi');
    loader().showZhanyiUiTip(2);
  },
  purses: async () => {
    await loaded('dungeonsMain');
    loader().showZhanyiEventTip({ targetid: 20_300 });
  },
  demon: async () => {
    await loaded('dungeonsMain');
    loader().showZhanyiEventTip({ targetid: 10_500 });
  },
  walkingGuide: () => loader().setGuide(WALKING_GUIDE),
  arrival: async () => {
    await enterCampaign([]);
    await until(() => loader().isZhanyiing(), 'the plot begins');
    await pass(TYPING);
    return goHome;
  },
  firstDeath: onMap(async () => {
    await open('juqing', -1);
    await pass(TYPING);
  }),
  event: onMap(async () => {
    await given('campaign.calm');
    await touchEvent(206);
  }),
  skills: onMap(offerSkills),
  panel: onMap(async () => {
    await offerSkills();
    await tap('ZTJnSelectWindow/btn_ok');
    await tap('BattleMainUI/ZTJnPanel/list/#0');
  }),
  victory: onMap(async () => {
    loader().showZhanyiSuccessWin();
    await pass(1500);
  }),
  // Last, as it changes the line-up.
  oldTutorial: async () => {
    await given('campaign.beginOld');
    // The steps depend on one another: each plot has to begin before followPlot can run through
    // it, and the walk has to lead to the next plot. The first wait gets the longer limit of
    // 30,000.
    await until(isInPlot, 'the plot begins', LOADING);
    await followPlot();
    await walkTo(VALLEY_PEOPLE.lisi, isInPlot);
    await until(isInPlot, 'the courier speaks');
    await pass(TYPING);
    // Names this state in mid-scene, before followPlot moves past it.
    moment('courier');
    await followPlot();
    await until(() => shows('0/3'), 'the next task shows');
    await given('campaign.bubble');
    await pass(800);
    // Leaving is finished only when the city is back, so the clean-up waits for that and the next
    // scene does not start halfway.
    return async () => {
      await given('tutorial.leave');
      await until(isInCity, 'the city shows', LOADING);
    };
  },
} satisfies Record<string, Scene>;
