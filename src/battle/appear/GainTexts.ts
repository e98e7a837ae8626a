/*
 * Floats short gain messages up from the own character, by two routes. Coin counts are plain texts
 * laid in the scene, which a tween lifts and fades before they return to a spare list for the next
 * call. Item pick-ups take a pooled flying text hung on the player itself, with a sound. Both do
 * nothing while there is no player.
 */
import { Text } from 'pixi.js';
import { LocalConfig } from '@/config/archive/LocalConfig';
import { GConst } from '@/core/const/GConst';
import { use } from '@/core/registry';
import { gettext } from '@/core/text/GetTextUtil';
import { Tween } from '@/engine/Tween';
import { UIText } from '@/engine/ui';
import { PoolManager } from '@/res/pools/PoolManager';
import { GameSceneManager } from '@/scene/GameSceneManager';
import type { DropItemEvent } from '@/scene/world/DropItemEvent';
import type { RoundFly3 } from '../fx/RoundFly3';

const GOLD = 0xffd700;
const DEMON_COIN = 210007;
const COIN_TEXT_SIZE = 15;
const COIN_STYLE = { fill: GOLD, fontSize: 26, fontWeight: 'bold', stroke: { color: 0x3a2400, width: 4 } } as const;
const RISE = 100;
const RISE_TIME = 1000;
/** Where a text starts above the player's feet. */
export const OVER_HEAD = -160;

/** Tells the player, over the own character, what was picked up. */
export class GainTexts {
  private readonly spare: Text[] = [];

  /** Coins that go straight into the purse. */
  showCoins(count: number): void {
    const player = GameSceneManager.getPlayer();
    if (!player) return;
    const text = this.spare.pop() ?? new Text({ style: { ...COIN_STYLE, fontFamily: UIText.font.split(',') } });
    const y = player.y - player.height / 2;
    text.text = `+${count}`;
    // A spare text comes back faded to 0 by its last flight, so its alpha must be reset here.
    text.alpha = 1;
    text.position.set(player.x - 30, y);
    // Added to the scene and not to the player, so it stays where the coins were gained while the
    // player walks on.
    GameSceneManager.assets.addChild(text);
    // With the player at y 500 and a height of 160, the text starts at 420 and has faded out at
    // 320 a second later.
    Tween.get(text)
      .to({ y: y - RISE, alpha: 0 }, RISE_TIME)
      .call(this.putBack, this, text);
  }

  /**
   * Reads the drop itself, so it must run before the drop is removed from the scene.
   */
  showPickUp({ item, num, quality }: DropItemEvent): void {
    const player = GameSceneManager.getPlayer();
    if (!player || !item) return;
    const fly = PoolManager.getInstance().create<RoundFly3>(PoolManager.CRoundFly3)!;
    const id = Number(item.baseid);
    fly.setFlyDoneRecycle(true);
    fly.position.set(0, OVER_HEAD);
    player.addChild(fly);
    if (id === GConst.ITEM_COIN_FN || id === DEMON_COIN) fly.startText2(`+${num}`, GOLD, COIN_TEXT_SIZE);
    else fly.startText2(gettext('{0}X{1}', [item.name, num]), LocalConfig.mQualityColor[quality]);
    use('GameSoundManager').I.playSND(id === GConst.ITEM_COIN_FN ? 'dz12' : 'dz13');
  }

  private putBack(text: Text): void {
    text.removeFromParent();
    this.spare.push(text);
  }
}
