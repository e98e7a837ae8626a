import type { Container } from 'pixi.js';
import { clock } from '../clock';
import { Ev } from '../events';
import type { TouchInfo } from '../stage';
import type { Controller } from './Controller';
import type { ComponentDef } from './schema';
import { UILabel } from './UILabel';

/** Pages that show a state, the best first. */
const PAGES = {
  up: ['up'],
  over: ['over', 'up'],
  down: ['down', 'over', 'up'],
  selected: ['selected', 'down', 'up'],
  selectedOver: ['selectedOver', 'selected', 'down', 'up'],
  disabled: ['disabled', 'up'],
  selectedDisabled: ['selectedDisabled', 'disabled', 'selected', 'down', 'up'],
} as const;

/** How far a finger may slip off. */
const SLIP = 20;
const SCROLL_WAIT = 70;

/** A button: plain, check or radio. The state flips, and `Ev.CHANGE` is raised, before the tap handler runs. */
export class UIButton extends UILabel {
  /** Called with the sound of every tapped button; the game sets it. */
  static playSound: ((sound: string) => void) | null = null;
  mode: 'common' | 'check' | 'radio' = 'common';
  /** What `playSound` is called with when it is tapped; empty for none. */
  sound = '';
  /** Off for list items: there the list selects. */
  flipsByTap = true;
  /** How small it gets under the finger; for buttons without a page for that. */
  private downScale = 1;
  private looks: Controller | null = null;
  private drawnTick = -1;
  private isSelected = false;
  private isDown = false;
  /** A pressed look that is still to come. */
  private pressing = 0;
  private isOver = false;
  private ownTitle = '';
  private otherTitle = '';
  private ownIcon = '';
  private otherIcon = '';

  constructor() {
    super();
    this.opaque = true;
    this.on(Ev.TOUCH_BEGIN, this.press, this);
    this.on(Ev.TOUCH_MOVE, this.slide, this);
    this.on(Ev.TOUCH_END, this.lift, this);
    this.on(Ev.TOUCH_CANCEL, this.lift, this);
    this.on(Ev.ROLL_OVER, this.enter, this);
    this.on(Ev.ROLL_OUT, this.leave, this);
    this.on(Ev.TAP, this.tapped, this);
  }

  override get text(): string {
    return this.ownTitle;
  }

  override set text(value: string) {
    this.ownTitle = value ?? '';
    this.showTitle();
  }

  override get icon(): string {
    return this.ownIcon;
  }

  override set icon(value: string) {
    this.ownIcon = value ?? '';
    this.showIcon();
  }

  /** Setting it in code raises no `Ev.CHANGE`. */
  get selected(): boolean {
    return this.isSelected;
  }

  set selected(value: boolean) {
    if (this.isSelected === value) return;
    this.isSelected = value;
    // Without another title or icon the children keep what code has written into them.
    if (this.otherTitle) this.showTitle();
    if (this.otherIcon) this.showIcon();
    this.showState();
  }

  override get enabled(): boolean {
    return super.enabled;
  }

  override set enabled(value: boolean) {
    super.enabled = value;
    this.isDown = this.isOver = false;
    this.showState();
  }

  /** Taps in code: a pressed look and the tap event. */
  fireClick(): void {
    if (this.disposed || !this.enabled) return;
    let stopped = false;
    const { x, y } = this.localToRoot(this.width / 2, this.height / 2);
    const touch: TouchInfo = {
      type: Ev.TAP,
      touchId: -1,
      stageX: x,
      stageY: y,
      target: this,
      currentTarget: this,
      time: clock.now,
      stopPropagation: () => {
        stopped = true;
      },
    };
    this.setDown(true);
    clock.once(100, this.lift, this);
    for (let node: Container | null = this; node && !stopped; node = node.parent) {
      touch.currentTarget = node;
      node.emit(Ev.TAP, touch);
    }
  }

  /** A finger that has slipped a little off the pressed button still holds it. */
  override containsPoint({ x, y }: { x: number; y: number }): boolean {
    const slip = this.isDown ? SLIP : 0;
    return x >= -slip && y >= -slip && x < this.width + slip && y < this.height + slip;
  }

  override updateLocalTransform(): void {
    const changed = this.drawnTick !== this._didContainerChangeTick;
    super.updateLocalTransform();
    if (!changed) return;
    this.drawnTick = this._didContainerChangeTick;
    if (!this.isDown || this.downScale === 1) return;
    // The button shrinks around its middle; its own scale stays what the game has set.
    const { localTransform: at, downScale } = this;
    const x = this.width / 2;
    const y = this.height / 2;
    const middleX = at.a * x + at.c * y;
    const middleY = at.b * x + at.d * y;
    at.tx += middleX * (1 - downScale);
    at.ty += middleY * (1 - downScale);
    at.a *= downScale;
    at.b *= downScale;
    at.c *= downScale;
    at.d *= downScale;
  }

  protected override constructed(def: ComponentDef): void {
    super.constructed(def);
    const { mode, downScale, sound, controller = 'button' } = def.button ?? {};
    this.mode = mode ?? 'common';
    this.sound = sound ?? '';
    this.looks = this.getController(controller);
    this.downScale = downScale ?? (this.looks?.hasPage('down') ? 1 : 0.95);
    this.ownTitle = this.getChild('title')?.text ?? '';
    this.ownIcon = this.getChild('icon')?.icon ?? '';
    this.showState();
  }

  private press(): void {
    // In a list the finger may be about to scroll.
    if (this.isInScroller) this.pressing = clock.once(SCROLL_WAIT, this.pressNow, this);
    else this.setDown(true);
  }

  private pressNow(): void {
    this.pressing = 0;
    this.setDown(true);
  }

  private get isInScroller(): boolean {
    for (let parent = this.parentUI; parent; parent = parent.parentUI) if (parent.scrollPane?.canScroll) return true;
    return false;
  }

  private slide(touch: TouchInfo): void {
    if (!this.pressing) this.setDown(this.containsPoint(this.toLocal({ x: touch.stageX, y: touch.stageY })));
  }

  private lift(): void {
    clock.clear(this.pressing);
    this.pressing = 0;
    this.setDown(false);
  }

  private enter(): void {
    this.isOver = true;
    this.showState();
  }

  private leave(): void {
    this.isOver = false;
    this.showState();
  }

  private tapped(): void {
    if (this.sound) UIButton.playSound?.(this.sound);
    if (!this.flipsByTap || this.mode === 'common' || (this.mode === 'radio' && this.isSelected)) return;
    this.selected = !this.isSelected;
    this.emit(Ev.CHANGE, this);
  }

  private setDown(down: boolean): void {
    if (this.isDown === down || this.disposed) return;
    this.isDown = down;
    this._onUpdate();
    this.showState();
  }

  private showTitle(): void {
    const title = this.getChild('title');
    if (title) title.text = (this.isSelected && this.otherTitle) || this.ownTitle;
  }

  private showIcon(): void {
    const icon = this.getChild('icon');
    if (icon) icon.icon = (this.isSelected && this.otherIcon) || this.ownIcon;
  }

  private showState(): void {
    const { looks } = this;
    if (!looks) return;
    let state: keyof typeof PAGES = this.isOver ? 'over' : 'up';
    if (!this.enabled) state = this.isSelected ? 'selectedDisabled' : 'disabled';
    else if (this.isDown && (looks.hasPage('down') || !this.isSelected)) state = 'down';
    else if (this.isSelected) state = this.isOver ? 'selectedOver' : 'selected';
    const page = PAGES[state].find((name) => looks.hasPage(name));
    if (page) looks.selectedPage = page;
  }
}
