import { Matrix } from 'pixi.js';
import { type Clock, clock } from '../clock';
import { Ev } from '../events';
import { stage, type TouchInfo } from '../stage';
import type { InputOptions, NodeDef } from './schema';
import type { UIPackage } from './UIPackage';
import { UIText } from './UIText';

type Field = HTMLInputElement | HTMLTextAreaElement;

/** The code of keys that went to an input method. */
const INPUT_METHOD = 229;

/** The input that the player types into now. */
let focused: UIInput | null = null;

/** A text the player types. Raises `Ev.CHANGE`, `Ev.FOCUS_IN` and `Ev.FOCUS_OUT`. */
export class UIInput extends UIText {
  maxLength = 0;
  editable = true;
  keyboard: NonNullable<InputOptions['keyboard']> = 'text';
  multiline = false;
  private placeholder = '';
  private allowed = '';
  private refused: RegExp | null = null;
  private hidden = false;
  /** The browser's own field, which lies over the drawing area while the player types. */
  private field: Field | null = null;
  private ticking: Clock | null = null;

  constructor() {
    super();
    this.on(Ev.TAP, this.requestFocus, this);
    this.on(Ev.REMOVED_FROM_STAGE, this.blur, this);
  }

  get prompt(): string {
    return this.placeholder;
  }

  set prompt(value: string) {
    this.placeholder = value;
    this.refresh();
  }

  /** Allowed characters as in a character class, such as `0-9a-z`, or `^ ` for all but spaces; empty for all. */
  get restrict(): string {
    return this.allowed;
  }

  set restrict(value: string) {
    this.allowed = value;
    const listed = value.replace(/[\\\]]/g, '\\$&');
    const refused = listed.startsWith('^') ? listed.slice(1) : `^${listed}`;
    this.refused = value ? new RegExp(`[${refused}]`, 'gu') : null;
  }

  get password(): boolean {
    return this.hidden;
  }

  set password(value: boolean) {
    this.hidden = value;
    this.refresh();
  }

  get isFocused(): boolean {
    return focused === this;
  }

  requestFocus(): void {
    if (this.disposed || !this.editable || this.isFocused) return;
    focused?.blur();
    focused = this;
    this.openField();
    stage.capture(Ev.TOUCH_BEGIN, this.touched, this);
    this.refresh();
    this.emit(Ev.FOCUS_IN, this);
  }

  blur(): void {
    if (!this.isFocused) return;
    focused = null;
    stage.uncapture(Ev.TOUCH_BEGIN, this.touched, this);
    this.closeField();
    this.refresh();
    this.emit(Ev.FOCUS_OUT, this);
  }

  /** Takes what the player has typed: only what is allowed stays, and `Ev.CHANGE` is raised. */
  enter(typed: string): void {
    const allowed = this.refused ? typed.replace(this.refused, '') : typed;
    const value = this.maxLength > 0 ? [...allowed].slice(0, this.maxLength).join('') : allowed;
    if (this.field && this.field.value !== value) this.field.value = value;
    if (value === this.text) return;
    this.text = value;
    this.emit(Ev.CHANGE, this);
  }

  override setupNode(node: NodeDef, owner: UIPackage): void {
    const { prompt = '', restrict = '', maxLength = 0, password = false, multiline, keyboard } = node.input ?? {};
    this.restrict = restrict;
    this.maxLength = maxLength;
    this.hidden = password;
    this.multiline = multiline ?? false;
    this.keyboard = keyboard ?? this.keyboard;
    this.placeholder = owner.text(prompt);
    super.setupNode(
      { ...node, style: { valign: multiline ? 'top' : 'middle', wrap: this.multiline, ...node.style } },
      owner,
    );
  }

  protected override get shownText(): string {
    if (this.field) return '';
    if (!this.text) return this.placeholder;
    return this.hidden ? '•'.repeat(this.text.length) : this.text;
  }

  protected override get isFaded(): boolean {
    return !this.text;
  }

  /** Cuts off what doesn't fit, since a typed text may have any length. */
  protected override get staysInside(): boolean {
    return true;
  }

  protected override get takesTouches(): boolean {
    return true;
  }

  protected override refresh(): void {
    super.refresh();
    if (this.field && this.field.value !== this.text) this.field.value = this.text;
  }

  protected override disposing(): void {
    this.blur();
    super.disposing();
  }

  private touched(touch: TouchInfo): void {
    if (touch.target !== this) this.blur();
  }

  private openField(): void {
    const { canvas } = stage;
    if (!canvas) return;
    const field: Field = document.createElement(this.multiline ? 'textarea' : 'input');
    if (field instanceof HTMLInputElement) field.type = this.hidden ? 'password' : 'text';
    field.inputMode = this.keyboard === 'number' ? 'numeric' : this.keyboard;
    field.autocomplete = 'off';
    field.value = this.text;
    Object.assign(field.style, {
      position: 'absolute',
      left: '0',
      top: '0',
      margin: '0',
      padding: '0',
      border: 'none',
      outline: 'none',
      resize: 'none',
      background: 'transparent',
      transformOrigin: '0 0',
      boxSizing: 'border-box',
      fontFamily: UIText.font,
    });
    field.addEventListener('input', (event) => {
      // Characters that an input method still puts together are taken when they are done.
      if (!(event as InputEvent).isComposing) this.enter(field.value);
    });
    field.addEventListener('compositionend', () => this.enter(field.value));
    field.addEventListener('blur', () => this.blur());
    field.addEventListener('keydown', (event) => {
      const { key, keyCode, isComposing } = event as KeyboardEvent;
      // In Safari the composition has ended when the key that confirms it comes.
      const isConfirming = isComposing || keyCode === INPUT_METHOD;
      if (key === 'Enter' && !isConfirming && !this.multiline) this.blur();
    });
    this.field = field;
    canvas.parentElement?.append(field);
    this.placeField();
    field.focus();
    this.ticking = clock;
    this.ticking.onFrame(this.placeField, this);
  }

  private closeField(): void {
    const { field } = this;
    this.ticking?.offFrame(this.placeField, this);
    this.ticking = null;
    this.field = null;
    if (!field) return;
    this.enter(field.value);
    field.blur();
    field.remove();
  }

  /** Keeps the browser's field over the text, at its place, scale and turn. */
  private placeField(): void {
    const { field } = this;
    if (!field) return;
    const { a, b, c, d, tx, ty } = this.getGlobalTransform(new Matrix(), false).prepend(stage.pageMatrix);
    Object.assign(field.style, {
      transform: `matrix(${a},${b},${c},${d},${tx},${ty})`,
      width: `${this.width}px`,
      height: `${this.height}px`,
      fontSize: `${this.fontSize}px`,
      fontWeight: this.bold ? 'bold' : 'normal',
      color: this.color,
      textAlign: this.align,
      lineHeight: this.multiline ? '1.25' : `${this.height}px`,
    });
  }
}
