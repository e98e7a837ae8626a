import type { Callback } from '@/engine/events';
import type { TipItem } from '@/ui/widgets';

/** What follows the mode, the item and the page among the arguments of every item tip. */
export type ButtonArguments = [
  firstLabel?: string,
  secondLabel?: string,
  onFirst?: Callback | null,
  onSecond?: Callback | null,
  args?: unknown,
  owner?: object | null,
];

export type TipArguments = [mode: number, item: TipItem, page: number, ...ButtonArguments];

export const FIRST = 0;
export const SECOND = 1;
export type ButtonIndex = typeof FIRST | typeof SECOND;

/** The labels and callbacks that an opener gave to the two buttons of a tip. */
export class TipActions {
  readonly labels: readonly [string, string];
  private readonly callbacks: (Callback | null | undefined)[];
  private readonly args: readonly unknown[];
  private readonly owner: object | null;

  constructor(...[first, second, onFirst, onSecond, args, owner]: ButtonArguments) {
    this.labels = [first ?? '', second ?? ''];
    this.callbacks = [onFirst, onSecond];
    this.args = Array.isArray(args) ? args : [];
    this.owner = owner ?? null;
  }

  has(button: ButtonIndex): boolean {
    return Boolean(this.callbacks[button]);
  }

  /** Whether the opener has a use for the button. */
  offers(button: ButtonIndex): boolean {
    return this.labels[button] !== '' || this.has(button);
  }

  /** An empty label leaves the button its title. */
  setTitles(...buttons: { text: string }[]): void {
    for (const [i, button] of buttons.entries()) if (this.labels[i]) button.text = this.labels[i];
  }

  /** Hands over one list: the button's own element of the arguments, then `more`. */
  run(button: ButtonIndex, ...more: unknown[]): void {
    this.call(button, [this.args[button], ...more]);
  }

  /** Hands over a copy of all arguments. */
  runWithAll(button: ButtonIndex): void {
    this.call(button, [...this.args]);
  }

  private call(button: ButtonIndex, list: unknown[]): void {
    const callback = this.callbacks[button];
    if (this.args.length > button) callback?.call(this.owner, list);
    else callback?.();
  }
}
