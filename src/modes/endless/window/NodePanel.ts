/*
 * Draws the nodes of one stage together with its chest and the coins. show turns the progress into
 * one small state per node, which renderItem puts on a cell, and then sets the chest through
 * showGift. The looping effects are held under fixed keys, so a redraw has to end those that no
 * longer apply.
 */
import { EffectManager } from '@/battle/fx/EffectManager';
import { LocalConfig } from '@/config/archive/LocalConfig';
import { gettext } from '@/core/text/GetTextUtil';
import { view } from '@/engine/ui';
import { BoundList } from '@/ui/widgets/BoundList';
import type { ShownBy } from '@/ui/windows/createView';
import { ScreenPart } from '@/ui/windows/ScreenPart';
import { firstNodeOf, isBossNode, isStageCleared, NODES, stageOf } from '../nodes';
import { isGiftClaimed, isNodeGrey, type Progress } from '../progress';
import type { EndlessView, Skin } from './views';

const NODE = view('wujin', 'node');
const CURRENT = { key: 'endlessNode', id: 7199, offset: -3, cycle: 1500 };
const CHEST_GLOW = { key: 'endlessChest', id: 7198, x: -22, y: -25, cycle: 1000 };
const RESET_FLASH = { id: 7197, x: -105, y: -80, ms: 500, scale: 3 };
const FULL_SIZE = 10_000;

interface NodeState {
  id: number;
  isCurrent: boolean;
  isGrey: boolean;
}

/** The nodes of the shown stage, its chest and the player's demon coins. */
export class NodePanel extends ScreenPart {
  private readonly nodes: BoundList<NodeState, ShownBy<typeof NODE>>;

  constructor(
    private readonly panel: EndlessView['m_n23'],
    private readonly skin: Skin,
    onTap: (node: number) => void,
  ) {
    super();
    this.nodes = new BoundList(panel.m_n3, NODE, this, { draw: this.renderItem, tap: ({ id }) => onTap(id) });
    panel.m_bg_3.url = skin('bg_3');
    panel.m_n5.m_bx_1.url = skin('bx_1');
  }

  show(progress: Progress, stage: number, current: number): void {
    const { m_n3: list, m_n4: coins, m_caption: caption } = this.panel;
    // Stage 3 gives the ids 3001 to 3010.
    const ids = Array.from({ length: NODES }, (_, i) => firstNodeOf(stage) + i);
    caption.text = gettext('第{0}关', stage);
    // Removed before the list is drawn, because renderItem starts it again for the current node
    // alone. On a stage without that node it would otherwise run on, and removing it later could
    // end the new one.
    this.eL.removeEffect(CURRENT.key);
    this.nodes.show(ids.map((id) => ({ id, isCurrent: id === current, isGrey: isNodeGrey(progress, id, current) })));
    list.scrollToView(0);
    // Coins are shown just for the stage the player stands in, and only while it isn't passed.
    coins.visible = stage === stageOf(current) && !progress.passed.has(stage);
    coins.m_n2.text = String(LocalConfig.mEndless.getCfdTotal());
    this.showGift(isStageCleared(stage, progress.highest), isGiftClaimed(progress, stage));
  }

  flash(): void {
    const { id, x, y, ms, scale } = RESET_FLASH;
    EffectManager.playOneEffectScale(this.panel, id, x, y, ms, scale, scale);
  }

  private renderItem({ id, isCurrent, isGrey }: NodeState, item: ShownBy<typeof NODE>): void {
    item.m_n4.text = LocalConfig.mEndless.getWujinDataById(id)?.name ?? '';
    // Grey is tested first, so a finished boss gets the done sign instead of the boss sign.
    item.m_sign.url = this.skin(isGrey ? 'node_done' : isBossNode(id) ? 'node_boss' : 'node_fight');
    item.m_lit.visible = isCurrent;
    item.grayed = isGrey;
    const { key, offset, cycle } = CURRENT;
    if (isCurrent) this.eL.loopEffect(item, CURRENT.id, offset, offset, key, cycle, FULL_SIZE);
  }

  private showGift(isCleared: boolean, isClaimed: boolean): void {
    const { m_n5: chest } = this.panel;
    const { key, id, x, y, cycle } = CHEST_GLOW;
    // A cleared stage shows bx_2 once its gift is claimed and a glowing bx_1 before that; an
    // uncleared one shows bx_1 without the glow, whatever the claim says.
    chest.m_bx_1.url = this.skin(isCleared && isClaimed ? 'bx_2' : 'bx_1');
    if (isCleared && !isClaimed) this.eL.loopEffect(chest, id, x, y, key, cycle, FULL_SIZE);
    else this.eL.removeEffect(key);
  }
}
