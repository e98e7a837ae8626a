/*
 * Scenes of a festival window with numbered pages, and of a template for others. Most open a page
 * and tap their way to the state to be shown, with `given` setting the server's side where taps
 * alone don't lead there. Scenes that open something through `com()` or build a window themselves
 * return a function that takes it away again; those that just tap through a page mostly return
 * nothing.
 */
import { App } from '@/core/App';
import { use } from '@/core/registry';
import { UIWindow } from '@/engine/ui';
import { given, loader, open, pass, type Scene, tap } from '../kit/scenes';

const [JIGSAW, DICE, CARDS] = [0, 2, 5];
const openPage = (page: number) => open('guoqinghuodong', page);
/**
 * A function, so the class is looked up when a scene runs and not when this module loads.
 */
const com = () => use('GqbbCom').I;

async function chooseThree() {
  await openPage(CARDS);
  await tap('lanmu8/btn_choose');
  // Picks three places of the pool with gaps between them; `begin` relies on this choice before it
  // confirms and starts.
  for (const place of [0, 2, 4]) await tap(`pool/#${place}`);
}

async function begin() {
  await chooseThree();
  await tap('lanmu8_ty1/btn_ok');
  await tap('lanmu8/btn_start');
}

export default {
  async jigsawDone() {
    await openPage(JIGSAW);
    await given('autumn.counted', 500);
    // The first piece also shows its reward, which has to be closed.
    await tap('pieces/#1');
    // Must come before the other pieces are tapped. The optional call passes over a loader without
    // this method.
    loader().hideItemTips?.();
    for (const place of [2, 4]) await tap(`pieces/#${place}`);
  },
  async passQuestion() {
    await openPage(JIGSAW);
    com().showGqbbOARTipsWin(210022, 1, 3);
    return () => com().closePassQuestion();
  },
  async forged() {
    // Set before the page opens, unlike in `jigsawDone`, so the page is built with the count in
    // place.
    await given('autumn.counted', 500);
    await openPage(1);
  },
  prizes: chooseThree,
  async cards() {
    await begin();
    // Comes after the round has begun and before the first card is turned, so the taps below meet
    // these hidden cards.
    await given('autumn.hide', [7, 12, 18]);
    for (const place of [2, 6, 8, 13]) await tap(`cards/#${place}`);
  },
  async nextLayer() {
    await openPage(CARDS);
    com().show_eraserTips();
    return () => com().close_eraserTips();
  },
  async cardTasks() {
    await openPage(CARDS);
    await tap('lanmu8/btn_tasks');
  },
  async thrown() {
    await openPage(DICE);
    await tap('lanmu3/btn_throw');
    // Gives the throw time to play out, so that its result is what the scene shows.
    await pass(2500);
    return () => com().close_diceResult();
  },
  async diceRewards() {
    await openPage(DICE);
    await tap('lanmu3/btn_rewards');
  },
  async diceRules() {
    await openPage(DICE);
    await tap('lanmu3/btn_rules');
  },
  async diceHelp() {
    await openPage(DICE);
    await tap('lanmu3/btn_share');
  },
  async diceLink() {
    await openPage(DICE);
    await tap('lanmu3/btn_share');
    // This button belongs to the panel that the tap before it opens.
    await tap('lanmu3_share/btn_link');
  },
  /** A page that no window contains. */
  async days() {
    const host = new UIWindow();
    host.makeFullScreen();
    host.sortingOrder = App.FUI_LAYER_TIPS;
    const page = new (use('Gqbb1_Daily'))();
    host.show();
    // The page gets a host that is already shown, and its events are set up once it has a parent.
    // The way back runs in reverse: first the page, then the host.
    page.setParent(host);
    page.initEvent();
    await pass(700);
    return () => {
      page.destroy();
      host.dispose();
    };
  },
  /** The template for further festivals. */
  async template() {
    const window = new (use('EgyptMainWin_Com'))();
    window.sortingOrder = App.FUI_LAYER_TIPS;
    window.initEvent();
    window.show();
    await pass(700);
    return () => window.destroy();
  },
  async templatePage() {
    use('EgyptCom').I.show_xxWin(1);
    await pass(700);
    return () => use('EgyptCom').I.close_xxWin();
  },
} satisfies Record<string, Scene>;

/** The template's page has nothing yet. */
export const intended = { templatePage: [/nothing is in pieces/] };
