/*
 * Shows the life and the energy potion with their counts and sends the request when one is tapped.
 * What differs between them stands in `LIFE` and `ENERGY`, and the methods loop over both or take
 * one as an argument. A tap leads through `drink` to the server, whose answers come back as
 * separate messages for the cooldown and the bag. Which strength is in use is read from the
 * player's record each time and not stored.
 */
import { GEvent } from '@/core/events/GEvent';
import { Cmd } from '@/core/net/messages';
import { use } from '@/core/registry';
import { GameService } from '@/core/services/GameService';
import { gettext } from '@/core/text/GetTextUtil';
import { projUtils } from '@/core/util/projUtils';
import { Tween } from '@/engine/Tween';
import { ScreenPart } from '@/ui/windows/ScreenPart';
import { battlePicture } from '../hud/hudView';
import { acceptsTap, type BarView } from './barView';

const ADVENTURE_BAG = 9;

const LIFE = {
  child: 'm_dj_1',
  plain: 200002,
  great: 200039,
  picture: 'xue',
  // A function, so the text is looked up when it is shown and not when the module loads.
  none: () => gettext('回血药不足'),
} as const;
const ENERGY = {
  child: 'm_dj_2',
  plain: 200003,
  great: 200040,
  picture: 'lan',
  none: () => gettext('回能药不足'),
} as const;
const POTIONS = [LIFE, ENERGY];
type Potion = (typeof POTIONS)[number];

/** One character in the line-up replaces both potions with stronger ones. */
const usesGreat = (): boolean => GameService.myDetail.myDetail.js18_re_item >= 1;
const entryOf = (potion: Potion): number => (usesGreat() ? potion.great : potion.plain);
/**
 * Either strength finds its potion, whichever is in use now: 200002 and 200039 both give `LIFE`. A
 * missing entry becomes NaN and matches neither.
 */
const potionOf = (entry: unknown) =>
  POTIONS.find(({ plain, great }) => plain === Number(entry) || great === Number(entry));

/** The two potion buttons. Their cooldowns run through pauses and block no tap: the server decides. */
export class Potions extends ScreenPart {
  constructor(private readonly view: BarView) {
    super();
  }

  override initEvent(): void {
    super.initEvent();
    const { eL } = this;
    for (const potion of POTIONS) {
      const button = this.view[potion.child];
      eL.addClick(button, () => acceptsTap(button) && this.drink(potion));
      eL.atStop(() => Tween.removeTweens(button.m_n4));
    }
    eL.addServicCommand(Cmd.useGoodsGetCD, this.getGoodsCd, GameService.battle);
    eL.addServicCommand(Cmd.reqBag, this.updatewupin, GameService.bag);
    // Changes of a single item lead to a new count just when the item is a potion.
    eL.addServicCommand(
      Cmd[1711],
      (_page, _state, _index, item) => potionOf(item?.entry) && this.updatewupin(),
      GameService.bag,
    );
    eL.addNotifyEvent(GEvent.UPDATE_TEAM_AILIANNA, this.changedj);
    this.changedj();
  }

  private changedj(): void {
    for (const { child, picture } of POTIONS) {
      const { m_n0: glow, m_n1: bottle } = this.view[child];
      glow.url = bottle.url = battlePicture(`${picture}${usesGreat() ? '_1' : ''}`);
    }
    // The stronger potion is another item with its own count, so a new picture needs a new count.
    this.updatewupin();
  }

  private updatewupin(): void {
    for (const potion of POTIONS) {
      const button = this.view[potion.child];
      const count = GameService.bag.getItemcountByGoodsBaseid(ADVENTURE_BAG, entryOf(potion));
      // The grey state is more than a look: `drink` reads it to refuse an empty potion.
      button.grayed = count === 0;
      button.m_n2.text = String(count);
    }
  }

  private drink(potion: Potion): void {
    const { bag, battle, myDetail } = GameService;
    if (this.view[potion.child].grayed) projUtils.showTip(potion.none());
    else if (use('NewerManager').getInstance().isInNewerState) bag.reqUse(bag.getItemcountByUID(potion.plain), 1, 0, 1);
    else if (potion === ENERGY && myDetail.myDetail.item_rec_mp_2_hp > 0)
      battle.useGoodsGetCD(entryOf(LIFE), entryOf(ENERGY));
    else battle.useGoodsGetCD(entryOf(potion), 0);
  }

  private getGoodsCd(entry: number, seconds: number): void {
    const potion = potionOf(entry);
    if (!potion) return;
    const cooldown = this.view[potion.child].m_n4;
    // The bar counts in seconds and the tween in milliseconds: a cooldown of 5 starts full at 5
    // and falls to 0 in 5000 ms.
    cooldown.max = cooldown.value = seconds;
    cooldown.tweenValue(0, seconds * 1000);
  }
}
