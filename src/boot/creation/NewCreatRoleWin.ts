/*
 * Lets a new player switch between two figures with two buttons and type a name. The constructor
 * fills the screen, draws the figures and joins the listeners. After that a tap on a button
 * changes the index, and the sex, the lit button, the voice and the direction of the slide all
 * follow from it. The name is checked here first and then goes to the server as command 1323. An
 * accepted one opens NominateWin, which asks once more and creates the role. Disposal gives back
 * the listener, the looping effects and the figures.
 */
import { EffectManager } from '@/battle/fx/EffectManager';
import { LocalConfig } from '@/config/archive/LocalConfig';
import { GEvent } from '@/core/events/GEvent';
import { LayerManager } from '@/core/launch/LayerManager';
import { CSSocket } from '@/core/net/CSSocket';
import { Cmd } from '@/core/net/messages';
import { type Provided, provide } from '@/core/registry';
import { GameService } from '@/core/services/GameService';
import { GetTextUtil } from '@/core/text/GetTextUtil';
import { needUIPackage } from '@/core/uiPackages';
import { res } from '@/engine/res';
import { Tween } from '@/engine/Tween';
import { UIWindow } from '@/engine/ui/UIWindow';
import { view } from '@/engine/ui/view';
import { ResManager } from '@/res/pools/ResManager';
import { SystemAlert } from '@/ui/dialogs/SystemAlert';
import { ConfigUtil } from '../host/ConfigUtil';
import { GameSoundManager } from '../sound/GameSoundManager';
import { NominateWin } from './NominateWin';
import { RoleModule } from './RoleModule';

const PACKAGE = 'chuangjiao';
const VIEW = view(PACKAGE, 'chuangjiao');
const CELL = view(PACKAGE, 'figure');

/** The figures side by side; the first comes again, so that the row has no end. */
const roleArr = [80002, 80001, 80002];
/** The character that greets for each choice, and its line. */
const VOICES = [
  [1, 29],
  [2, 75],
] as const;
const BURST = 7105;
const GLOW = 7114;
/**
 * Keys of looping effects, by which they are removed again. The first two end in the index of a
 * choice and carry its glow; see showChoice.
 */
const LOOPS = ['chuangjiao1', 'chuangjiao0', 'chuangjiao7106', 'chuangjiao7107'];
const MUSIC = 'jiemian11';

const skin = (file: string): string => ConfigUtil.getModuleSkin2(PACKAGE, file);

/** Where a new player chooses one of two figures and a name. */
export class NewCreatRoleWin extends UIWindow {
  /**
   * Set in the constructor, since an initializer here would run before needUIPackage is called.
   */
  private readonly _comp: ReturnType<typeof VIEW.createInstance>;
  /** 0 or 1. */
  private _index = 0;
  /** No slide runs. */
  private click_flag = true;
  private _isRunning = false;
  /**
   * One entry for each cell that has been drawn, by figure and cell index.
   */
  private readonly dragonboneData = new Map<string, RoleModule>();
  private _nominateWin: NominateWin | null = null;

  constructor() {
    super();
    needUIPackage(PACKAGE);
    const comp = (this._comp = VIEW.createInstance());
    this.contentPane = comp;
    comp.makeFullScreen();
    comp.m_bg.url = skin('bg.png');
    comp.m_img_sr.url = skin('img_sr.png');
    comp.m_n18.m_btn_0.url = skin('btn_y0.png');
    comp.m_n18.m_btn_1.url = skin('btn_y1.png');
    comp.m_n19.m_btn_0.url = skin('btn_x0.png');
    comp.m_n19.m_btn_1.url = skin('btn_x1.png');
    comp.m_xb.url = skin('xb_1.png');
    comp.m_xb0.url = skin('xb_2.png');
    comp.m_txt_input.prompt = GetTextUtil.gettext('我的名字是……');
    comp.m_rolelist.setRenderer(this.drawFigure, this);
    // The renderer has to be set before this line, and the calls below need the cells it brings:
    // moveList measures cell 0, which is also the one that grows.
    comp.m_rolelist.numItems = roleArr.length;
    this.moveList(0);
    const first = comp.m_rolelist.itemView(0)!;
    first.setPivot(0.5, 0.5);
    first.scale.set(0.75);
    Tween.get(first).to({ 'scale.x': 1, 'scale.y': 1 }, 1500, 'quadOut');
    this.showChoice();
    this.initEvent();
  }

  /** 1 for a man. */
  private get _sex(): number {
    return this._index === 0 ? 1 : 0;
  }

  /**
   * The background's address is read before the view goes, because it is needed afterwards to
   * release the picture. The scene's own music comes back if the player is in a scene that has
   * some.
   */
  override dispose(): void {
    if (this.disposed) return;
    const background = this._comp.m_bg.url;
    super.dispose();
    if (!this._isRunning) return;
    this._isRunning = false;
    this._nominateWin?.destroy();
    CSSocket.getInstance().remove(Cmd[1323], this.nameChecked, this);
    const scene = GameService.scene.mySceneInfo;
    const music = scene && LocalConfig.getMapData(scene.sceneid)?.bgm;
    if (music) GameSoundManager.I.playSND(music, GameSoundManager.SOUND_TYPE_BG);
    for (const key of LOOPS) EffectManager.removeLoopEffect(key);
    ResManager.instance.removePackage(PACKAGE);
    res.destroyRes(background);
    for (const [key, figure] of this.dragonboneData) {
      console.log('= > [NewCreatRoleWin]  RoleModule 释放实例但不释放资源  ', key);
      // Takes away the display but leaves the files loaded; RoleModule.handle would drop them too.
      figure.cleanPlayer();
    }
    this.dragonboneData.clear();
  }

  private initEvent(): void {
    if (this._isRunning) return;
    this._isRunning = true;
    // NominateWin sends the same event with true once the role exists, unless the eyes have to be
    // opened first.
    GEvent.event.notifyEvent(GEvent.MAOXIAN_TICK, false);
    this._comp.m_n18.onClick(() => this.choose(0));
    this._comp.m_n19.onClick(() => this.choose(1));
    this._comp.m_btn_sure.onClick(this.checkName, this);
    GameSoundManager.I.playSND(MUSIC, GameSoundManager.SOUND_TYPE_BG);
    CSSocket.getInstance().regist(Cmd[1323], this.nameChecked, this);
  }

  private drawFigure(index: number, cell: ReturnType<typeof CELL.createInstance>): void {
    // The cell index is part of the key because 80002 stands in cells 0 and 2: "800020" and
    // "800022" are two displays. Without it the second would count as drawn and its cell would
    // stay empty.
    const key = `${roleArr[index]}${index}`;
    if (this.dragonboneData.has(key)) return;
    const figure = new RoleModule(cell.m_role);
    this.dragonboneData.set(key, figure);
    figure.playRloadLongguenwu(`${roleArr[index]}_1`, 640, 950, 'idle', 0.35, 0);
  }

  /**
   * A tap on the current choice, or during a slide, changes nothing. The buttons are set again
   * even then, so that they show the choice and not the tap.
   */
  private choose(index: number): void {
    if (index !== this._index && this.click_flag) {
      this._index = index;
      this.showChoice();
      this.slide();
    }
    this.showToggles();
  }

  /** Lights, voice and sign of the current choice. */
  private showChoice(): void {
    const { m_n18, m_n19, m_n29, m_n28, m_xb, m_xb0 } = this._comp;
    const isFirst = this._index === 0;
    // Both glows go, whichever was running, before the new one starts under the key of the current
    // index.
    for (const key of LOOPS.slice(0, 2)) EffectManager.removeLoopEffect(key);
    EffectManager.playOneUIEffect(isFirst ? m_n18 : m_n19, BURST, -176, -110, 1000, 20_000);
    const host = isFirst ? m_n29 : m_n28;
    EffectManager.playLoopEffect(host, GLOW, -54, -39, `chuangjiao${this._index}`, 1500, 20_000);
    const [character, line] = VOICES[this._index]!;
    // A character or line that the configuration lacks just means silence. Ids are compared as
    // numbers, since they may come as text.
    const voice = LocalConfig.mRole.getRoleMusicById(character)?.find(({ id }) => Number(id) === line);
    if (voice) GameSoundManager.I.playSND(voice.music, GameSoundManager.SOUND_TYPE_RENWU);
    m_xb.visible = isFirst;
    m_xb0.visible = !isFirst;
    this.showToggles();
  }

  private showToggles(): void {
    this._comp.m_n18.selected = this._index === 0;
    this._comp.m_n19.selected = this._index === 1;
  }

  /** Widths of a figure's cell, and of the way from the first one to its double. */
  private get steps(): readonly [cell: number, round: number] {
    const list = this._comp.m_rolelist;
    const cell = list.itemView(0)!.width;
    return [cell, list.width - cell];
  }

  /** Where the row of figures begins while its first one stands in the middle of the screen. */
  private get home(): number {
    return (this._comp.width - this.steps[0]) / 2;
  }

  private moveList(by: number): void {
    this._comp.m_rolelist.x = this.home + by;
  }

  /**
   * Choice 1 moves the row to the right and choice 0 moves it to the left. With cells 1280 wide, a
   * list of 3840 and home at 0, choosing 1 first jumps to -2560, where the double of the first
   * figure stands, and slides to -1280. Choosing 0 slides on to -2560 and then jumps back to 0.
   * The jumps can't be seen, because the same figure stands at both ends.
   */
  private slide(): void {
    const list = this._comp.m_rolelist;
    const [cell, round] = this.steps;
    this.click_flag = false;
    if (this._index === 1 && list.x === this.home) this.moveList(-round);
    const x = list.x + (this._index === 0 ? -cell : cell);
    Tween.get(list)
      .to({ x }, 500, 'quadOut')
      .call(() => {
        this.click_flag = true;
        // Home is worked out anew here, as the screen may have changed its width during the slide.
        if (this._index === 0 && list.x <= this.home - round) this.moveList(0);
      });
  }

  /**
   * The checks run in this order, and the first that fails gives the tip. The two filters see an
   * empty name before it is refused as empty. They also clear the field, while the last two
   * refusals leave the text for the player to correct.
   */
  private checkName(): void {
    const input = this._comp.m_txt_input;
    const name = input.text;
    const { mFilterWord } = ConfigUtil;
    const refuse = (text: string) => SystemAlert.showTip(text);
    if (mFilterWord.containsSpecialSymbols(name)) {
      refuse(GetTextUtil.gettext('名字含有非法字符！请重新输入'));
      input.text = '';
    } else if (mFilterWord.isFilter(name)) {
      refuse(GetTextUtil.gettext('该名字带有敏感内容！请重新输入'));
      input.text = '';
    } else if (!name) refuse(GetTextUtil.gettext('请先输入您的名字'));
    else if (/[\u3000 ]/.test(name)) refuse(GetTextUtil.gettext('名字含有过滤字，无法创建！'));
    else CSSocket.getInstance().sendData(Cmd[1323], CSSocket.DATATYPE_JSON, { newname: name });
  }

  private nameChecked(_cmd: number, _type: number, { success }: { success: number }): void {
    // A refused name leaves the screen as it is, so the player can type another.
    if (Number(success) !== 1) return;
    if (!this._nominateWin) {
      this._nominateWin = new NominateWin();
      this._nominateWin.sortingOrder = LayerManager.FUI_LAYER_LOADING;
    }
    // Needed each time and not just for a new window, since closeWindow takes the button listeners
    // off.
    this._nominateWin.initEvent();
    this._nominateWin.setData(this._comp.m_txt_input.text, this._sex);
    this._nominateWin.show();
  }
}

const classes = provide({ NewCreatRoleWin });
declare module '@/core/registry' {
  interface Registry extends Provided<typeof classes> {}
}
