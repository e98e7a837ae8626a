/*
 * Shows the buttons that go with the current pool and handles the taps that lead to the shop, the
 * help, the choices and the exchange. redraw sets what depends on the pool and has to run after a
 * change of pool; the reply to 2626 redraws the assigned pet alone. Taps other than the one on the
 * exchange go through onTap, which can hold them back during one step of the guide. The exchange
 * opens with the offer that get1755 has kept from a shop reply.
 */
import { LocalConfig } from '@/config/archive/LocalConfig';
import { GConst } from '@/core/const/GConst';
import { Cmd, type NoticeOf } from '@/core/net/messages';
import { moduleLoader, openModule } from '@/core/openModule';
import { use } from '@/core/registry';
import { GameService } from '@/core/services/GameService';
import { gettext } from '@/core/text/GetTextUtil';
import type { UIObject } from '@/engine/ui';
import { ScreenPart } from '@/ui/windows/ScreenPart';
import { BACK_TO_GACHA, characterOf, isSelfSelect, lineUpSkin, petAssignment, selfSelect, skin } from '../lookups';
import { CardPoolType, newbieDrawsLeft, type Pool } from '../pools';
import type { MainView } from './views';

type Offers = NoticeOf<1755>[1];

const { RoleXS, RoleXD_SP, Role_SELFSELECT, RoleSQ, RoleXD, RoleCZ, PetCZ } = CardPoolType;
/**
 * Pools that aren't listed here share the general explanation.
 */
const EXPLANATIONS: Partial<Record<Pool, number>> = { [PetCZ]: 217, [Role_SELFSELECT]: 249 };
const GENERAL_EXPLANATION = 2;
const FATE_SHOP_TAB = 2;
/** The exchange into the special ticket. */
const EXCHANGE = { shop: 2, offer: 2002 };
/** The guide's step in this window, and how long it keeps the player from leaving before its finger shows. */
const GUIDE = { step: 10, guardMs: 1000 };

/** Shows the buttons that belong to the pool, and handles those that don't draw. */
export class PoolButtons extends ScreenPart {
  /**
   * Undefined until a shop reply contains offer 2002; openExchange does nothing till then.
   */
  private info_sp: Offers[number] | undefined;

  constructor(
    private readonly view: MainView,
    private readonly pool: () => Pool,
    private readonly leave: () => void,
  ) {
    super();
  }

  override initEvent(): void {
    super.initEvent();
    const { m_n1: back, m_n7: shop, m_n29: help, m_n67: assign, m_n72: choose, m_n71: exchange } = this.view;
    shop.text = gettext('命运商店', undefined, undefined, 'door');
    this.onTap(back, this.leave);
    this.onTap(shop, this.openShop);
    this.onTap(help, () => moduleLoader().showExplaint1(EXPLANATIONS[this.pool()] ?? GENERAL_EXPLANATION));
    this.onTap(assign, () => moduleLoader().showPetAssignWin());
    this.onTap(choose, this.openChoice);
    // Goes past onTap, so the guide doesn't hold this button back.
    this.eL.addClick(exchange, this.openExchange);
    this.eL.addServicCommand(Cmd.req2626, this.drawAssigned, GameService.activity);
    this.eL.addServicCommand(Cmd.reqShopExchangeNum, this.get1755, GameService.bag);

    // onTap looks at this flag during the guide's step alone, so outside that step the buttons
    // work at once and not after 1000 ms.
    GConst.OPEN_CLICK_CHOUKA = false;
    this.eL.after(GUIDE.guardMs, () => (GConst.OPEN_CLICK_CHOUKA = true));
  }

  /**
   * The reply arrives in get1755, which keeps the offer for openExchange.
   */
  askForExchange(): void {
    GameService.bag.reqShopExchangeNum(EXCHANGE.shop);
  }

  redraw(): void {
    const { view } = this;
    const { m_n8: single, m_n36: ten, m_n42: newbie, m_n39: newbieTen, m_n41: drawsLeft, m_n50: limited } = view;
    const { m_n67: assign, m_n72: choose, m_n71: exchange } = view;
    const pool = this.pool();
    const info = GameService.activity.mingyunChoukaInfo;
    single.visible = ten.visible = pool === RoleCZ || pool === PetCZ;
    newbie.visible = pool === RoleXS;
    // Goes by the numeric order of CardPoolType: a pool whose value lies from RoleXD_SP to RoleXD
    // gets these buttons, and so would a new pool with a value in between.
    limited.visible = pool >= RoleXD_SP && pool <= RoleXD;
    exchange.visible = pool === RoleXD_SP;
    assign.visible = pool === PetCZ;
    choose.visible = isSelfSelect(pool);

    // Before the first pool record there is no count, and the text stays as it was.
    if (info) drawsLeft.text = gettext('剩余祈祷次数：{0}/30', [newbieDrawsLeft(info)]);
    single.m_n3.url = ten.m_n3.url = skin(pool === PetCZ ? 'img_10' : 'img_4', 'mainUI');
    newbieTen.m_n3.url = skin('img_4', 'mainUI');
    // One of the two ticket pictures shows: the special one for RoleXD_SP and RoleSQ, the limited
    // one for other pools.
    for (const { m_n3: limitedTicket, m_n5: specialTicket } of [view.m_n44, view.m_n45]) {
      limitedTicket.url = skin('img_8', 'mainUI');
      specialTicket.url = skin('img_30', 'mainUI');
      specialTicket.visible = pool === RoleXD_SP || pool === RoleSQ;
      limitedTicket.visible = !specialTicket.visible;
    }
    // A pool may give way to another by itself, just as a finger is about to draw.
    const subject = [pool, info?.xd_up, info?.sp_up, info?.zx_up, info?.sqzx_up].join();
    // The subject covers more than the pool: if xd_up goes from 12 to 13 while the pool stays the
    // same, the buttons still get a new subject.
    for (const button of [single, ten, newbieTen, view.m_n44, view.m_n45]) button.subject = subject;
    this.drawAssigned();
    this.drawChosen(pool);
  }

  private onTap(button: UIObject, action: () => unknown): void {
    this.eL.addClick(button, () => {
      const isGuiding = GConst.IS_XINSHOU_2 && GameService.guild.jiemian_index === GUIDE.step;
      // The call passes this along, since methods such as openShop are handed over bare and would
      // lose it.
      if (!isGuiding || GConst.OPEN_CLICK_CHOUKA) action.call(this);
    });
  }

  private drawAssigned(): void {
    // A petId of 0 means that none is assigned, and the button shows its prompt. A pet without a
    // config row gets an empty name but keeps its picture.
    const { petId } = petAssignment();
    const name = petId ? (LocalConfig.mPet.getPetConfigById(petId)?.name ?? '') : gettext('指定召唤兽');
    drawChoice(this.view.m_n67, petId > 0, name, petId ? lineUpSkin(`zhst${petId}`) : '');
  }

  private drawChosen(pool: Pool): void {
    if (!isSelfSelect(pool)) return;
    const { chosenId, chosen } = selfSelect(pool);
    const role = characterOf(chosen);
    const skins = use('RoleSkin');
    // A skin's picture goes before the plain one: without a skin, a role with id 12 gives
    // renwut12.
    const head = role ? lineUpSkin(`renwut${skins.JudgeRoleSkinUrl(role, skins.FXTX) ?? role.id}`) : '';
    drawChoice(this.view.m_n72, chosenId > 0, chosenId ? (role?.name ?? '') : gettext('指定角色'), head);
  }

  private openShop(): void {
    GConst.LAST_WINDOW = BACK_TO_GACHA;
    openModule('shop', FATE_SHOP_TAB);
  }

  private openChoice(): void {
    if (this.pool() === RoleSQ) moduleLoader().showChouka_SqRoleSelect_DetailWin();
    else moduleLoader().showChouka_roleSelect_DetailWin();
  }

  private get1755(_type: number, offers: Offers): void {
    // The shop type isn't looked at; a reply without offer 2002 leaves the offer found before in
    // place.
    this.info_sp = Object.values(offers).find((offer) => Number(offer?.id) === EXCHANGE.offer) ?? this.info_sp;
  }

  private openExchange(): void {
    if (this.info_sp) moduleLoader().showHeCheng(this.info_sp, EXCHANGE.shop);
  }
}

/**
 * Serves both choice buttons, m_n67 for the pet and m_n72 for the character, so the two must keep
 * the same inner parts.
 */
function drawChoice(button: MainView['m_n67'], isChosen: boolean, name: string, picture: string): void {
  button.m_guaiwu.url = picture;
  button.m_btn_zd.url = skin(isChosen ? 'btn_zd2' : 'btn_zd1');
  button.m_n4.text = name;
}
