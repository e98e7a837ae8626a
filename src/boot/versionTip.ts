import type { Container } from 'pixi.js';
import { WebParamInfo } from '@/core/launch/WebParamInfo';
import { type Provided, provide } from '@/core/registry';
import { stage } from '@/engine/stage';
import { UIText } from '@/engine/ui/UIText';

/** The line with version, player and response time in the corner of debug builds; also shows what must stay in view. */
export class versionTip {
  private static made: versionTip | null = null;
  private view: UIText | null = null;
  private myName = '';
  private end = '';
  private cdnVersion = '';
  private localVersion = '';
  private pingTime = '';
  private lastRoot: Container | null = null;
  /** From then on the line never shows again. */
  private toFrize = false;

  static get I(): versionTip {
    return (versionTip.made ??= new versionTip());
  }

  static get DEBUG_VIEW_TIP(): boolean {
    return WebParamInfo.APP_VERTYPE >= 1;
  }

  static get playerName(): string {
    return versionTip.I.myName;
  }

  constructor() {
    const { APP_VER_BIG, APP_VER_PACKDATA, APP_VER_TIME_HEX } = WebParamInfo;
    const kind = WebParamInfo.getInfo().assetsUrl.startsWith('https:') ? 'h5' : 'app';
    console.log(`= > [versionTip] ver : ver:${APP_VER_BIG}.${APP_VER_PACKDATA}.${APP_VER_TIME_HEX}`, kind, 'webgl');
  }

  /** Puts the line above everything that the object lies in. */
  flash(root: Container | null): void {
    if (this.toFrize) return;
    this.lastRoot = root;
    if (!versionTip.DEBUG_VIEW_TIP) return;
    this.view ??= this.line(20);
    this.view.removeFromParent();
    let top = this.lastRoot;
    while (top?.parent) top = top.parent;
    top?.addChild(this.view);
    this.updateName();
  }

  setVersion(cdn: number | string, local: number | string): void {
    this.cdnVersion = String(cdn);
    this.localVersion = String(local);
    this.updateName();
    console.log(`= > [versionTip] 设定版本号为 远端cdn:[${cdn}] , 本地app:[${local}]`);
  }

  setName(name: string): void {
    if (!versionTip.DEBUG_VIEW_TIP) return;
    this.myName = name;
    this.updateName();
  }

  /** Sets the text behind the player's name. */
  setEnd(text: string): void {
    if (!versionTip.DEBUG_VIEW_TIP) return;
    this.end = text;
    this.myName ||= 'test';
    this.updateName();
  }

  flashPing(ms: number): void {
    if (!this.view) return;
    this.pingTime = String(ms);
    this.updateName();
  }

  Frize(on: boolean): void {
    this.toFrize = on;
    if (!on) return;
    this.view?.dispose();
    this.view = null;
  }

  /** A message that has to stay on the screen, in every build. */
  fakeMsg(text: string): void {
    this.Frize(true);
    this.view = this.line(30);
    this.view.text = text;
    // In the middle: the corner has buttons on the login screen.
    this.view.x = (stage.stageWidth - this.view.width) / 2;
    stage.root.addChild(this.view);
  }

  private line(size: number): UIText {
    const view = new UIText();
    view.name = 'versionTip';
    view.touchable = false;
    view.autoSize = 'size';
    view.fontSize = size;
    view.color = '#ff0000';
    view.setXY(15, 15);
    return view;
  }

  private updateName(): void {
    if (!this.view || !versionTip.DEBUG_VIEW_TIP) return;
    const { cdnVersion, localVersion, myName } = this;
    const versions = cdnVersion || localVersion ? `.cdn-${cdnVersion}.loc-${localVersion}` : '';
    const name = myName && ` \n${myName}${this.end}`;
    this.view.text = `ver:${WebParamInfo.APP_VER_BIG}.${WebParamInfo.APP_VER_TIME_HEX}${versions}${name}_${this.pingTime}`;
  }
}

const classes = provide({ versionTip });
declare module '@/core/registry' {
  interface Registry extends Provided<typeof classes> {}
}
