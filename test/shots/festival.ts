/*
 * Each scene opens a festival window at a given tab, taps its way to the state to be shown and
 * waits where the display needs time. The scenes return no undo function, so one that alters
 * shared state has to put it back itself, as the last scene does with the registry.
 */
import { provide, use } from '@/core/registry';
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
    // The count has to be set before the window opens and the single wish is made, because the
    // stage that is stopped below follows from that wish.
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
  /** The classic board with another chest, which no window has among its tabs. */
  async otherChest() {
    // Keeps the registered class now, because from the next statement on this name yields the
    // substitute.
    const HuoDongBoxDig_Sub = use('HuoDongBoxDig_Sub');
    provide({ HuoDongBoxDig_Sub: use('HuoDongBoxDig_Sub_BGA') });
    await open('huodongbox', 0);
    // Puts the first class back as soon as the window is open. Otherwise later scenes would get
    // the other chest too.
    provide({ HuoDongBoxDig_Sub });
  },
} satisfies Record<string, Scene>;
/** A grand prize that was won can't be changed. */
export const intended = { '*': [/lanmu9\/grand does nothing/] };
