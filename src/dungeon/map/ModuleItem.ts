import { Container } from 'pixi.js';
import { view } from '@/engine/ui';
import type { ShownBy } from '@/ui/windows/createView';

const VIEW = view('dixiacheng_fuben', 'moduleitem');
const UNTINTED = 0xffffff;

/** An icon of the minimap or the full map. Items come from the object pool, their components from a stack of spares. */
export class ModuleItem extends Container {
  private static readonly moduleitemVec: ShownBy<typeof VIEW>[] = [];
  /** The scene object that it marks, if any. */
  subject: object | null = null;
  private _comp: ShownBy<typeof VIEW> | null = null;

  static cleanModeItem(): void {
    for (const comp of ModuleItem.moduleitemVec.splice(0)) comp.dispose();
  }

  get url(): string {
    return this._comp?.m_iconurl.url ?? '';
  }

  createUI(): void {
    this._comp ??= this.addChild(ModuleItem.moduleitemVec.pop() ?? VIEW.createInstance());
  }

  setUrl(url: string): void {
    if (this._comp) this._comp.m_iconurl.url = url;
  }

  isShowBg(visible: boolean): void {
    if (this._comp) this._comp.m_iconurl.visible = visible;
  }

  setColor(color: number): void {
    if (this._comp) this._comp.m_iconurl.tint = color;
  }

  /** Centres it on the point. */
  setPosition(x: number, y: number): void {
    this.position.set(x - (this._comp?.width ?? 0) / 2, y - (this._comp?.height ?? 0) / 2);
  }

  destory(): void {
    this.setUrl('');
    this.isShowBg(true);
    this.setColor(UNTINTED);
    if (this._comp) ModuleItem.moduleitemVec.push(this._comp);
    this._comp = this.subject = null;
    this.removeChildren();
  }

  recycle(): void {
    this.destory();
    this.removeFromParent();
  }
}
