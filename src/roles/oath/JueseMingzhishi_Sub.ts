/*
 * Draws the five oath steps of a character, the links between them and a panel with the details of
 * the selected step. Each record reaches `get12332`, which stores the oath level in `oldMing`,
 * redraws the chain and calls `showStep` to refresh the panel. A click only changes `selectedStep`
 * and goes through the same `showStep`, so that method relies on the level stored by the last
 * draw. The page also starts and stops the panel, whose effects run on a separate `eL`.
 */
import { LocalConfig } from '@/config/archive/LocalConfig';
import { use } from '@/core/registry';
import { view } from '@/engine/ui';
import type { ShownBy } from '@/ui/windows/createView';
import { JueseRule } from '../JueseRule';
import type { RoleRecord } from '../roleMessages';
import { CharacterPage } from '../window/CharacterPage';
import { playSound, redPoints } from '../window/characterViews';
import { JueseMizhishi_Popup, OPEN_RING_EFFECT, SWORN_RING_EFFECT } from './JueseMizhishi_Popup';

const PAGE = view('juese', '3_mingzhishi');
type Page = ShownBy<typeof PAGE>;

const NEW_OATH_EFFECT = 7016;
const GLOW_EFFECT = 7014;
/** Effect and x of the lights on each link. */
const LINK_EFFECTS = [
  [7024, -80],
  [7025, -60],
  [7026, -60],
  [7027, -40],
] as const;

/** The oath tab: five steps on a chain. */
export class JueseMingzhishi_Sub extends CharacterPage<Page> {
  /** The oath level of the last draw; null before the first one of a showing. */
  private oldMing: number | null = null;
  private isOwned = false;
  /**
   * Counts from 1, like the oath levels; the `nodes` array counts from 0, hence the `step - 1`
   * when indexing.
   */
  private selectedStep = 1;
  private panel: JueseMizhishi_Popup | null = null;

  constructor() {
    super(PAGE);
  }

  override initEvent(): void {
    super.initEvent();
    const { m_com_role: area } = this.view;
    this.selectedStep = 1;
    // A preview celebrates its last oath each time.
    this.oldMing = this.isPreview ? 0 : null;
    for (const [i, node] of this.nodes.entries()) this.eL.addClick(node, () => this.setSelectItem(i + 1));
    this.playLights(area.y);
    this.playAirflow(area.x + 40, area.y + 10, 25_000);
    for (const [i, [effect, x]] of LINK_EFFECTS.entries()) {
      this.eL.loopEffect(this.links[i]!, effect, x, -50, `lianjieEff${i + 1}`, 1500, 30_000);
    }
    // Started before the page draws, because drawing a step adds looping effects to the panel's
    // own `eL`.
    this.panel?.initEvent();
    if (this.isPreview) this.get12332(null);
    else this.followDetail(this.get12332);
  }

  override stopEvent(): void {
    this.getPanel()?.m_t1.stop(true);
    this.panel?.stopEvent();
    super.stopEvent();
  }

  /** Null for a preview. */
  get12332(record: RoleRecord | null): void {
    const { view, nodes } = this;
    this.isOwned = record?.jihuo === 1;
    // A preview and a character that is not owned are drawn with every oath sworn.
    const ming = record?.jihuo === 1 ? record.ming : JueseRule.max_role_ming;
    // Finds the step to celebrate: going from 2 to 3 picks `nodes[2]`, the third. On the first
    // draw of an ordinary page `oldMing` is null, so opening the tab celebrates nothing.
    const newNode = this.oldMing !== null && ming > this.oldMing ? nodes[ming - 1] : undefined;
    // Has to precede `showStep`, which reads the level from here and returns while it is null.
    this.oldMing = ming;
    // A link lights up with the step of the same number: at level 3 links 1 to 3 are lit and link
    // 4 is gray.
    for (const [i, link] of this.links.entries()) link.grayed = i + 1 > ming;
    for (const [i, dot] of [view.m_red1, view.m_red2, view.m_red3, view.m_red4, view.m_red5].entries()) {
      dot.visible = this.isOwned && redPoints().checkOneRoleOneMingyunSkill(this.id, i + 1);
      this.drawNode(i + 1, ming);
    }
    this.showStep();
    if (!newNode) return;
    use('EffectManager').playOneUIEffect(newNode, NEW_OATH_EFFECT, -308, -360, 800, 20_000);
    playSound('LIMIT_ROLE_SKILL_UP_EFFECT');
  }

  protected initComp(page: Page): void {
    page.m_img_25.url = this.picture('img_25.png');
    page.m_head.url = this.picture(`head_${this.id}.png`);
    for (const link of this.links) link.m_chain.url = this.picture('lianjie.png');
    this.panel = new JueseMizhishi_Popup(page.m_n15, (file) => this.picture(file));
  }

  private get nodes() {
    const { view } = this;
    return [view.m_qiyue1, view.m_qiyue2, view.m_qiyue3, view.m_qiyue4, view.m_qiyue5];
  }

  private get links() {
    const { view } = this;
    return [view.m_lianjie1, view.m_lianjie2, view.m_lianjie3, view.m_lianjie4];
  }

  private oathAt(step: number) {
    return LocalConfig.mRole.getRoleMingByTypeLevel(this.row.fate, step);
  }

  /**
   * Before the first oath all nodes are gray. From level 1 on none is, and only the picture and
   * the glow tell sworn steps from open ones.
   */
  private drawNode(step: number, ming: number): void {
    const node = this.nodes[step - 1]!;
    const oath = this.oathAt(step);
    if (!oath) return;
    const isSworn = ming >= step;
    node.grayed = ming < 1;
    node.m_x1.url = this.picture(`${isSworn ? 'x' : 'y'}${step}.png`);
    node.m_n5.text = oath.name;
    // Every record redraws the nodes, so the old glow goes first; otherwise it would have to be
    // told apart from a new one under the same key.
    this.eL.removeEffect(`offEff${step}`);
    if (isSworn) this.eL.loopEffect(node.m_effcom, GLOW_EFFECT, -39, -90, `offEff${step}`, 2000, 20_000);
  }

  private setSelectItem(step: number): void {
    if (step === this.selectedStep) return;
    this.selectedStep = step;
    this.view.m_t1.play();
    this.showStep();
  }

  /**
   * Moves the selection mark and its ring to the chosen step, then hands the panel all it needs.
   * The ring has one key, "btnEff", for all nodes, so removing it clears the ring from the node
   * selected before.
   */
  private showStep(): void {
    const { selectedStep: step, oldMing: ming, nodes } = this;
    const oath = this.oathAt(step);
    if (!oath || ming === null) return;
    for (const [i, node] of nodes.entries()) node.selected = i + 1 === step;
    this.eL.removeEffect('btnEff');
    const ring = ming >= step ? SWORN_RING_EFFECT : OPEN_RING_EFFECT;
    this.eL.loopEffect(nodes[step - 1]!, ring, 45, 2, 'btnEff', 1000, 13_000);
    this.panel?.setData({ js_id: this.id, oath, ming, isOwned: this.isOwned });
  }
}
