import { GameService } from '@/core/services/GameService';
import { UIRoot, type UIWindow } from '@/engine/ui';
import { GameSceneManager } from '@/scene/GameSceneManager';
import { ScreenPart } from '@/ui/windows/ScreenPart';

const LOOK = 5000;

/**
 * Offers the way on again to a dead leader who was left without one: the first offer follows an animation, and its answer
 * may be lost on the way.
 */
export class ReviveWatch extends ScreenPart {
  private wasAlone = false;

  constructor(private readonly hud: UIWindow) {
    super();
  }

  override initEvent(): void {
    super.initEvent();
    this.eL.every(LOOK, this.look);
  }

  private look(): void {
    const leader = GameSceneManager.getPlayer();
    const isCovered = UIRoot.inst.windows.some(
      ({ visible, sortingOrder }) => visible && sortingOrder > this.hud.sortingOrder,
    );
    const isAlone = !!leader?.isDead && GameService.battle.isDead && this.hud.visible && !isCovered;
    if (isAlone && this.wasAlone) leader.deadDone();
    this.wasAlone = isAlone && !this.wasAlone;
  }
}
