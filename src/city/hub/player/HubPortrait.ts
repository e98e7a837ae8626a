import { LocalConfig } from '@/config/archive/LocalConfig';
import type { RoleRow } from '@/config/tables/roleRows';
import { eventLister } from '@/core/events/eventLister';
import { Cmd } from '@/core/net/messages';
import { use } from '@/core/registry';
import { GameService } from '@/core/services/GameService';
import { clock } from '@/engine/clock';
import type { TouchInfo } from '@/engine/stage';
import { ResExtra } from '@/res/packs/ResExtra';
import { ResExtraSet } from '@/res/packs/ResExtraSet';
import { LihuiItem } from '@/ui/widgets/LihuiItem';
import type { NewMainCity } from '../NewMainCity';
import { citySkin } from '../town/TownArt';

const FEET = { x: 80, y: 630, scale: 0.5 };
const TAP_GAP = 1000;
const TAP_MARGIN = 2;
const TAP_LINE = 1;
const HEARD = 1;
/** A muted or missing sound never ends; the bubble then goes after this long. */
const LONGEST_LINE = 8000;

interface Choice {
  role: RoleRow | undefined;
  lgid: number;
  lgnum: number;
}

/** The skin that the player has chosen for the city, else the look of the character who leads the party. */
function choose(): Choice {
  const skin = LocalConfig.mSkin.getSkinByPfid(GameService.role.mainSkinId);
  if (skin?.lihui && skin.zjmlg) {
    return { role: LocalConfig.mRole.getRoleInfoById(skin.yxID), lgid: Number(skin.lihui), lgnum: Number(skin.zjmlg) };
  }
  // Until the line-up is known, the wrong character would show for a moment.
  const role = GameService.battle.battleConfig && LocalConfig.mRole.getRoleById(use('DEALINFO').battleRoleId());
  if (!role) return { role, lgid: 0, lgnum: 0 };
  const { lgid, num } = use('RoleSkin').getLihuiInfo(role, true);
  return { role, lgid: Number(lgid ?? role.lgid) || 0, lgnum: Number(num ?? role.zjmlg) || 0 };
}

/** The full-body portrait of the hub, which greets the player and answers taps. */
export class HubPortrait {
  lgid = 0;
  private lgnum = 0;
  private lihuiInfo: RoleRow | null = null;
  private showFalg = Number.NEGATIVE_INFINITY;
  private readonly figure: LihuiItem;
  private readonly bubble;
  private lineTimer = -1;
  private isGreeting = false;

  constructor(private readonly hub: NewMainCity) {
    this.figure = new LihuiItem(hub.view.m_role2.m_n0);
    this.bubble = hub.view.m_role_tip;
  }

  /** It has come, or its pack has to come first, which may take long: the town shows without it then. */
  get isThere(): boolean {
    return this.figure.isThere || ResExtra.I.isMissing(String(this.lgid), ResExtraSet.TYPE_ZIP_dragonBone);
  }

  registEvent(): void {
    const { role, battle, yuyin } = GameService;
    const eL = eventLister.create(this);
    eL.addServicCommand(Cmd.req12470, this.updateLihuiItem, role);
    eL.addServicCommand(Cmd.req12471, this.updateLihuiItem, role);
    eL.addServicCommand(Cmd.req1940, this.updateLihuiItem, battle);
    eL.addServicCommand(Cmd.req1403, this.get1403, yuyin);
  }

  listenToTaps(): void {
    this.hub.view.m_role2.onClick(this.touchRoleShowMusic, this);
  }

  updateLihuiItem(): void {
    if (!this.hub.isShowing) return;
    const { role, lgid, lgnum } = choose();
    if (lgid !== this.lgid || lgnum !== this.lgnum) this.cleanLihuiView();
    this.lgid = lgid;
    this.lgnum = lgnum;
    if (role && lgid) {
      this.lihuiInfo = role;
      this.hub.view.m_n58.m_face.url = citySkin(`head_${role.id}`);
    }
    this.flashLihuiView();
  }

  flashLihuiClock(): void {
    this.figure.clockRun(!this.hub.visible);
  }

  cleanLihuiView(): void {
    this.figure.recly();
    this.lgid = this.lgnum = 0;
  }

  /** Ends the line. A greeting counts as heard from here on. */
  stopTipPlay(): void {
    clock.clear(this.lineTimer);
    this.bubble.m_t0.stop();
    this.bubble.visible = false;
    use('GameSoundManager').I.dropLateNpcSound();
    if (!this.isGreeting) return;
    this.isGreeting = false;
    GameService.yuyin.req1403(HEARD);
  }

  private flashLihuiView(): void {
    if (this.lgid && this.figure.getLgid_load() !== String(this.lgid)) {
      this.figure.preload(this.lgid, this.lgnum, FEET.x, FEET.y, FEET.scale);
    }
    this.flashLihuiClock();
  }

  private touchRoleShowMusic({ stageX, stageY }: TouchInfo): void {
    if (clock.now - this.showFalg < TAP_GAP) return;
    this.showFalg = clock.now;
    const area = this.hub.view.m_role2;
    const { x, y } = area.toLocal({ x: stageX, y: stageY });
    if (Math.min(x, y, area.width - x, area.height - y) < TAP_MARGIN) return;
    this.speak();
    this.figure.setAction('click_1', Math.max(1, this.lgnum), 1);
  }

  private get1403(): void {
    const record = GameService.yuyin.getMusiccState(1403) as { state?: unknown } | undefined;
    if (Number(record?.state) !== 0 || this.isGreeting || !this.hub.isShowing) return;
    this.isGreeting = true;
    this.speak();
  }

  private speak(): void {
    const { bubble, lihuiInfo: role } = this;
    const line = role && use('JueseManager').getJueseMusic(role.id, TAP_LINE);
    const sounds = use('GameSoundManager');
    // Starts the sound first: it may end the previous line, whose callback hides the bubble.
    if (line?.music) sounds.I.playSND(line.music, sounds.SOUND_TYPE_RENWU, 0, null, this.stopTipPlay, this);
    bubble.m_txt_name.text = role?.name ?? '';
    bubble.m_txt_sec.text = line?.txt ?? '';
    bubble.visible = !!line?.txt;
    bubble.m_t0.play({ times: 0 });
    clock.clear(this.lineTimer);
    this.lineTimer = clock.once(LONGEST_LINE, this.stopTipPlay, this);
  }
}
