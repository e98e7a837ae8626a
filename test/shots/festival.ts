import { App } from '@/core/App';
import { use } from '@/core/registry';
import { UIWindow } from '@/engine/ui';
import { cacheCDN } from '@/res/loaders/cacheCDN';
import { given, open, pass, type Scene, tap } from '../kit/scenes';

const [LOTS, WELL, ANNIVERSARY] = [3010, 3002, 3013];
const SHOW = 6000;

export default {
  async lots() {
    await open('chunjiehuodong', 2);
    await tap('lanmu1/btn_ten');
    await pass(SHOW);
  },
  async lotsOdds() {
    await open('yuandanhuodong', LOTS);
    await tap('lanmu1/btn_odds');
  },
  /** The boxes have come out of the chest. */
  async lotsShown() {
    await open('huodongbox', 0);
    await tap('lanmu1/btn_ten');
    await pass(900);
  },
  async anniversaryOdds() {
    await open('yuandanhuodong', ANNIVERSARY);
    await tap('lanmu18/btn_odds');
  },
  async wishes() {
    await open('yuandanhuodong', WELL);
    await tap('lanmu9/btn_ten');
    await pass(SHOW);
  },
  async wishStage() {
    await given('festival.wishes', 29);
    await open('yuandanhuodong', WELL);
    await tap('lanmu9/btn_one');
    await pass(SHOW);
    await tap('lanmu2/btn_stop');
  },
  async wishChooser() {
    await open('yuandanhuodong', WELL);
    await tap('luxuries1/#0');
  },
  async wishRules() {
    await open('yuandanhuodong', WELL);
    await tap('lanmu9/btn_rules');
  },
  async party() {
    await open('yuandanhuodong', 3012);
    await tap('lanmu15/tabs/#1');
  },
  /** The classic board as no window has it. */
  async otherChest() {
    await open('huodongbox', 1);
    const host = new UIWindow();
    host.makeFullScreen();
    host.sortingOrder = App.FUI_LAYER_TIPS;
    host.show();
    const board = new (use('HuoDongBoxDig_Sub_BGA'))(cacheCDN.UI_Group_huodongbox());
    board.setParent(host);
    board.getPanel();
    board.initEvent();
    await pass(700);
    return () => {
      board.destroy();
      host.dispose();
    };
  },
} satisfies Record<string, Scene>;
