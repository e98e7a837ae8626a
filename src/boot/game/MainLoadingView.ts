/*
 * Keeps one loading screen and the static calls that drive it from outside. initLoading makes the
 * screen, which needs the login package; until then, and again after dispose, the other calls
 * leave the display alone. Each progress report replaces the entry of its kind, and the bar is
 * redrawn from the sum of all entries. hideLoading only takes the screen off the stage, so it can
 * be shown again, while dispose destroys it and gives up the package and its resources.
 */
import { LayerManager } from '@/core/launch/LayerManager';
import { page } from '@/core/launch/page';
import { WebParamInfo } from '@/core/launch/WebParamInfo';
import { type Provided, provide, tryUse } from '@/core/registry';
import { needUIPackage, removeUIPackage } from '@/core/uiPackages';
import { clock } from '@/engine/clock';
import { res } from '@/engine/res';
import { stage } from '@/engine/stage';
import { localStore } from '@/engine/storage';
import { Tween } from '@/engine/Tween';
import { view } from '@/engine/ui/view';
import { ConfigUtil } from '../host/ConfigUtil';
import { LOGIN_PACKAGE, LoginWindow } from '../login/LoginWindow';
import { versionTip } from '../versionTip';

const VIEW = view(LOGIN_PACKAGE, 'loding_ui');
/**
 * The marker moves with the loaded part from x = -12 to -12 + 440 = 428.
 */
const MARKER_START = -12;
const BAR_WIDTH = 440;
const FADE = 400;

/** Whether the account has been in the game on this device: the scene service notes its first scene. */
export const hasPlayed = (): boolean => Number(localStore.get(`${WebParamInfo.getInfo().uid}il9`)) === 1;

const background = (): string => ConfigUtil.getModuleSkin('login', hasPlayed() ? 'kvl_bg.jpg' : 'kvl2_bg.jpg');

interface Progress {
  done: number;
  total: number;
}

/** The screen between login and game: a step text, and a bar summed over several kinds of loading. */
export class MainLoadingView extends LoginWindow<ReturnType<typeof VIEW.createInstance>> {
  /**
   * The kinds are keys of INITIAL, which is built from them and so has to stand below the class.
   * That is no problem for the methods, as they read INITIAL only when they run.
   */
  static readonly RES_PROGRESS_default_res = 0;
  static readonly RES_PROGRESS_proLoad_res = 1;
  static readonly RES_PROGRESS_config = 2;
  static readonly RES_PROGRESS_mdu_bind = 3;

  static isShowing = false;
  private static made: MainLoadingView | null = null;

  /**
   * Returns the existing screen if there is one, so it also serves as a getter. Without the login
   * package the result is null, and callers have to expect that.
   */
  static initLoading(): MainLoadingView | null {
    if (!MainLoadingView.made && needUIPackage(LOGIN_PACKAGE)) MainLoadingView.made = new MainLoadingView();
    if (!MainLoadingView.made) {
      console.warn('= > [MainLoadingView] 不能初始化 MainLoadingView , 因为没有登录包在里面');
    }
    return MainLoadingView.made;
  }

  static showLoading(): void {
    if (!MainLoadingView.made) return;
    MainLoadingView.isShowing = true;
    MainLoadingView.made.show();
  }

  /**
   * A kind that INITIAL doesn't know is logged but still counted: its total joins the sum, and the
   * percentage drops accordingly.
   */
  static setProgress(done: number, total: number, kind = MainLoadingView.RES_PROGRESS_proLoad_res): void {
    if (!MainLoadingView.made) return;
    if (!(kind in INITIAL)) console.log(`= > [MainLoadingView] total = [${done}/${total}] |${kind}`);
    MainLoadingView.made.upProgress(done, total, kind);
  }

  /** Shows what is being done. */
  static setLang(text: string): void {
    const { made } = MainLoadingView;
    console.log(`= > [MainLoadingView] setLang [${made !== null}] => ${text}`);
    if (made?.comp) made.comp.m_n2.text = text;
  }

  /** Fetches the picture ahead, so that the screen doesn't begin black. */
  static loadBackground(): void {
    res.getResByUrl(background(), () => {}, null, 'image');
  }

  static isParentEnable(): boolean {
    return !!MainLoadingView.made?.comp && MainLoadingView.made.isShowing;
  }

  /**
   * Does nothing while the screen is off the stage; the static flag then keeps its value too.
   */
  static hideLoading(): void {
    if (!MainLoadingView.isParentEnable()) return;
    MainLoadingView.isShowing = false;
    MainLoadingView.made!.hide();
  }

  /**
   * The reference is cleared first, so a second call returns early. The screen is destroyed before
   * its package is removed, and removeUIPackage steps in when there is no ResManager or it reports
   * no removal.
   */
  static dispose(): void {
    const { made } = MainLoadingView;
    MainLoadingView.made = null;
    if (!made) return;
    MainLoadingView.isShowing = false;
    made.destroy();
    if (!tryUse('ResManager')?.instance.removePackage(LOGIN_PACKAGE)) removeUIPackage(LOGIN_PACKAGE);
    console.log(`销毁login资源:${res.destroyRes('login')}`);
    console.log('=== > 流程检验 [MainLoadingView] 完成销毁加载页面', clock.wall());
  }

  /**
   * A copy for each screen. It is shallow, which is enough because upProgress replaces whole
   * entries and never writes into those of INITIAL.
   */
  private readonly progress: Record<number, Progress> = { ...INITIAL };

  constructor() {
    super(VIEW, LayerManager.FUI_LAYER_SORT_1);
    const comp = this.comp!;
    // The login screen's background, until this screen's own picture has loaded.
    comp.m_zr_bj.url = tryUse('LoginServerLayer')?.self_login?.background ?? '';
    this.skin(comp.m_zr_bj, background());
    this.tap(comp.m_n10, () => page.refreshPage?.());
    this.initEvent();
    this.draw(0);
    versionTip.I.flash(this);
  }

  /** It lies above all layers, which are hidden while the game gets ready. */
  override show(): void {
    // Read before addChild, which sets the parent. A repeated call must not start the fade again
    // from alpha 0.
    const shows = this.parent !== null;
    stage.root.addChild(this);
    if (shows) return;
    this.alpha = 0;
    Tween.get(this, { override: true }).to({ alpha: 1 }, FADE);
  }

  override hide(): void {
    this.removeFromParent();
  }

  /**
   * Done is capped at the total, so one kind can't fill the share of another. With 21 of 21 files
   * and 139 of 278 tables the part is 160 / 301, shown as 53%.
   */
  private upProgress(done: number, total: number, kind: number): void {
    this.progress[kind] = { done: Math.min(done, total), total };
    const all = Object.values(this.progress);
    const sum = (part: keyof Progress) => all.reduce((before, one) => before + one[part], 0);
    this.draw(sum('done') / sum('total'));
  }

  /**
   * The percentage is rounded down: 300 / 301 gives 99%, not 100%.
   */
  private draw(part: number): void {
    const { m_progress, m_n21 } = this.comp!;
    m_progress.value = part * 100;
    m_progress.m_ani.x = MARKER_START + part * BAR_WIDTH;
    m_n21.text = `${Math.floor(part * 100)}%`;
  }
}

/** Progress until each kind reports its own. Nobody reports the first kind, so the bar never reaches 100. */
const INITIAL: Readonly<Record<number, Progress>> = {
  [MainLoadingView.RES_PROGRESS_default_res]: { done: 0, total: 1 },
  [MainLoadingView.RES_PROGRESS_proLoad_res]: { done: 0, total: 21 },
  [MainLoadingView.RES_PROGRESS_config]: { done: 0, total: 278 },
  [MainLoadingView.RES_PROGRESS_mdu_bind]: { done: 0, total: 1 },
};

const classes = provide({ MainLoadingView });
declare module '@/core/registry' {
  interface Registry extends Provided<typeof classes> {}
}
