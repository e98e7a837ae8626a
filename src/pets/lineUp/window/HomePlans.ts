/*
 * Lets the player see and switch the home base's building plan from the line-up window. On start
 * it asks for the home data and the saved layouts; the first draws the plan in use, the second is
 * kept for switching. A choice from the list or from a preset ends in setPlanUse, which updates
 * the house data, tells the server and redraws.
 */
import { GEvent } from '@/core/events/GEvent';
import { type AnswerOf, Cmd } from '@/core/net/messages';
import { use } from '@/core/registry';
import { GameService } from '@/core/services/GameService';
import { ScreenPart } from '@/ui/windows/ScreenPart';
import { PlanList, planTitle } from '../PlanList';
import type { LineUpPanel } from '../views';

const Layouts = { read: 0, set: 1 } as const;

/** Shows the home base's building plan in use, and switches it before the fight. */
export class HomePlans extends ScreenPart {
  private readonly plans: PlanList;
  private openStatic = false;
  /**
   * Null until the layouts arrive; until then setPlanUse has nothing to send.
   */
  private rec_data: AnswerOf<12502> | null = null;

  constructor(private readonly panel: LineUpPanel) {
    super();
    this.plans = new PlanList(panel.m_n71, (plan) => this.setPlanUse(plan));
  }

  override initEvent(): void {
    super.initEvent();
    const { smallGame } = GameService;
    const { m_n65: planButton, m_bg_mask_house: mask } = this.panel;
    this.setOpen(false);
    this.eL.addClick(planButton, () => this.setOpen(!this.openStatic));
    this.eL.addClick(mask, () => this.setOpen(false));
    this.eL.addNotifyEvent(GEvent.SELECTED_PRESET_PLAN, ({ jiayuan_jz_id }) => this.setPlanUse(jiayuan_jz_id));
    // An answer without a plan id draws nothing, so the button keeps its text.
    this.eL.addServicCommand(Cmd[12480], (home) => home.jiayuan_jz_id && this.draw(), smallGame);
    this.eL.addServicCommand(Cmd.req_12502, (layouts) => (this.rec_data = layouts), smallGame);
    smallGame.req_12480();
    smallGame.req_12502(Layouts.read, {}, 1);
  }

  /**
   * The mask is shown together with the list, so a tap on it can close the list.
   */
  private setOpen(open: boolean): void {
    const { m_n71: list, m_n72: ground, m_bg_mask_house: mask } = this.panel;
    this.openStatic = list.visible = ground.visible = mask.visible = open;
  }

  private draw(): void {
    const { UsingPlan } = use('HouseData').I;
    this.plans.show(UsingPlan);
    this.panel.m_n65.text = planTitle(UsingPlan);
  }

  private setPlanUse(plan: number): void {
    // Leaves before touching the house data, so a choice made too early changes nothing, neither
    // here nor on the server.
    const layouts = this.rec_data?.old_jiayuan_jz_set;
    if (!layouts) return;
    const house = use('HouseData').I;
    // Both plans are set before the requests and the redraw, because those read PreviewPlan and
    // UsingPlan back from the house data.
    house.SetUsingPlan(plan);
    house.SetViewPlan(plan);
    // The server sends an empty layout as an array, but takes only objects.
    const buildings = { ...layouts[plan] };
    GameService.smallGame.req_12502(Layouts.set, buildings, house.PreviewPlan);
    GameService.smallGame.req_12482(use('StreelSet').TYPE_12482_JZ, buildings, house.PreviewPlan);
    this.draw();
  }
}
