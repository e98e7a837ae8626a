/*
 * Shows the chosen name once more and creates the role when the player agrees. NewCreatRoleWin
 * makes one such window and uses it again for later names: initEvent and setData prepare it, and
 * closeWindow hides it without disposing of it. OK sends name and sex as command 1322. A good
 * answer marks the role as created, reports it, closes the creation screen and lets the story go
 * on through goOn.
 */
import { EffectManager } from '@/battle/fx/EffectManager';
import { GConst } from '@/core/const/GConst';
import { GEvent } from '@/core/events/GEvent';
import { LoadConst } from '@/core/launch/LoadConst';
import { PlatFromConst } from '@/core/launch/PlatFromConst';
import { WebParamInfo } from '@/core/launch/WebParamInfo';
import { CSSocket } from '@/core/net/CSSocket';
import { Cmd } from '@/core/net/messages';
import { askOperator } from '@/core/net/operator';
import { OtherUtil } from '@/core/OtherUtil';
import { GameService } from '@/core/services/GameService';
import { clock } from '@/engine/clock';
import { UIWindow } from '@/engine/ui/UIWindow';
import { view } from '@/engine/ui/view';
import { StoryEvent } from '@/story/StoryEvent';
import { ZYEvent } from '@/story/ZYEvent';
import { LoadModuleManager } from '@/ui/loader/LoadModuleManager';
import { ConfigUtil } from '../host/ConfigUtil';

const VIEW = view('chuangjiao', 'shuru');
const FIREWORKS = 7111;
/** Between two presses of OK that count. */
const PRESS_GAP = 1000;

/** Asks once more before the role gets its name. */
export class NominateWin extends UIWindow {
  /**
   * The package must be there already; NewCreatRoleWin asks for it before it makes this window.
   */
  private readonly _comp = VIEW.createInstance();
  private $name = '';
  private _sex = 0;
  private _running = false;
  private _s = 0;
  private clickAbled = true;

  constructor() {
    super();
    this.contentPane = this._comp;
    this._comp.makeFullScreen();
    const { m_bg_2, m_n2, m_n15 } = this._comp.m_com_sure;
    m_bg_2.url = ConfigUtil.getModuleSkin2('chuangjiao', 'bg_2.png');
    m_n2.url = ConfigUtil.getModuleSkin2('chuangjiao', 'img_ziti.png');
    m_n15.alpha = 0;
    // The operator is told once for each window, not for each name, and the answer is ignored.
    const { uid, select_serverid } = WebParamInfo.getInfo();
    const url = ConfigUtil.logCreate(PlatFromConst.CURRENT_PLATFORM, uid, select_serverid);
    console.log('send wxCreate: ', url);
    askOperator(url, {}, () => {});
  }

  setData(name = '', sex = 0): void {
    this.$name = name;
    this._sex = sex;
    const { m_n18, m_btn_sure, m_btn_canel, m_n15, m_t1, m_txt_name } = this._comp.m_com_sure;
    m_txt_name.text = name;
    EffectManager.playOneUIEffect(m_n18, FIREWORKS, 150, 120, 2000, 20_000);
    // The buttons start invisible, and m_t1 plays a moment later. A timer left from an earlier
    // call is cleared first, so that it can't start the animation too early.
    m_btn_sure.alpha = m_btn_canel.alpha = m_n15.alpha = 0;
    clock.clear(this._s);
    this._s = clock.once(100, () => m_t1.play());
  }

  /**
   * Called for each accepted name. The flag keeps a second call from adding the button listeners
   * twice; removeEvent resets it.
   */
  initEvent(): void {
    if (this._running) return;
    this._running = true;
    GEvent.event.notifyEvent(GEvent.MAOXIAN_TICK, false);
    const { m_btn_sure, m_btn_canel } = this._comp.m_com_sure;
    m_btn_sure.onClick(this.create, this);
    m_btn_canel.onClick(this.closeWindow, this);
  }

  removeEvent(): void {
    this._running = false;
    clock.clear(this._s);
    const { m_btn_sure, m_btn_canel } = this._comp.m_com_sure;
    m_btn_sure.offClick(this.create, this);
    m_btn_canel.offClick(this.closeWindow, this);
  }

  closeWindow(): void {
    this.removeEvent();
    this.hide();
  }

  override destroy(): void {
    if (this.disposed) return;
    // Goes before dispose, because it still reaches into the view.
    this.removeEvent();
    // Kept until now, since the answer may come after the player has gone back.
    CSSocket.getInstance().remove(Cmd[1322], this.created, this);
    this.dispose();
  }

  private create(): void {
    // A double tap sends one request: a press within 1000 ms of the last one that counted is
    // dropped here. The lock opens by time and not by the answer, so the player can try again
    // after an answer was lost.
    if (!this.clickAbled) return;
    this.clickAbled = false;
    clock.once(PRESS_GAP, () => {
      this.clickAbled = true;
    });
    LoadConst.CLICK_START_GAME = true;
    const socket = CSSocket.getInstance();
    socket.regist(Cmd[1322], this.created, this);
    socket.sendData(Cmd[1322], CSSocket.DATATYPE_JSON, { newname: this.$name, sex: this._sex });
  }

  private created(_cmd: number, _type: number, { success }: { success: number }): void {
    // Any other answer leaves the window open for another press.
    if (Number(success) !== 1) return;
    LoadConst.IS_CREATE = GConst.IS_CREATE = true;
    OtherUtil.tutorialBegin();
    // The record may come later. After a lost answer it is there, and the role keeps the name that was sent first.
    OtherUtil.reportRole(true, GameService.myDetail.myDetail.name || this.$name);
    GameService.myDetail.reqVip();
    // The creation screen goes first. What follows is a plain function that needs nothing of this
    // window.
    LoadModuleManager.getInstance().hideCreatRole();
    goOn();
  }
}

/** The opening plot goes on, then the adventure; a newcomer who hasn't opened the eyes yet does that first. */
function goOn(): void {
  const { ID_RENAME, ID_END_ZHANYI, ID_OPEN_EYE } = StoryEvent;
  const { zhanyi } = GameService;
  const isNewcomerBuild = !!WebParamInfo.VERTYPE_XINSHOU;
  // Saved before the plot is triggered, and in the newcomer build alone.
  if (isNewcomerBuild) zhanyi.req12511(ID_RENAME);
  GEvent.event.notifyEvent(ZYEvent.TRIGGER_PLOT, ID_END_ZHANYI);
  // In the newcomer build without the opened eyes, MAOXIAN_TICK stays unsent here; the map's tick
  // is stopped and the fog is shown instead.
  if (!isNewcomerBuild || zhanyi.isStoryPass_xinshou(ID_OPEN_EYE)) {
    GEvent.event.notifyEvent(GEvent.MAOXIAN_TICK, true);
    return;
  }
  console.log('= > [NominateWin] 需要检查 是否需要睁眼 ');
  GEvent.event.notifyEvent(GEvent.JUQING_TICK_MAP, false);
  LoadModuleManager.getInstance().showFog_open_eye(0);
}
