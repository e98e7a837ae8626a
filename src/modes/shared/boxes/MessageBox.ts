/*
 * Keeps a pair of handlers with their argument and owner until a button picks one. Subclasses
 * store them through `ask` and bind their buttons with `answerBy`.
 */
import { App } from '@/core/App';
import type { TouchInfo } from '@/engine/stage';
import type { UIComponent, UIObject } from '@/engine/ui';
import type { ViewSource } from '@/ui/windows/createView';
import { PopUpWin } from '@/ui/windows/PopUpWin';

type Handler = ((...args: never[]) => unknown) | null;

interface Answers {
  confirm: Handler;
  cancel: Handler;
  args: unknown;
  owner: object | null;
}
const NONE: Answers = { confirm: null, cancel: null, args: null, owner: null };

/** A box with two answers. It is hidden before its answer is told, which may show it again. */
export abstract class MessageBox<V extends UIComponent> extends PopUpWin<V> {
  private answers = NONE;

  constructor(look: ViewSource<V>, skins: string) {
    super(look, App.FUI_LAYER_ALERT);
    this.packageName = skins;
  }

  override destroy(): void {
    this.answers = NONE;
    super.destroy();
  }

  /**
   * Stores the answers without opening the box; a second call replaces the first.
   */
  protected ask(confirm: Handler, cancel: Handler, args: unknown, owner: object | null): void {
    this.answers = { confirm, cancel, args, owner };
  }

  protected answerBy(answer: 'confirm' | 'cancel', ...buttons: UIObject[]): void {
    for (const button of buttons) {
      this.eL.addClick(button, (touch: TouchInfo) => {
        touch.stopPropagation();
        this.answer(answer);
      });
    }
  }

  private answer(answer: 'confirm' | 'cancel'): void {
    const { [answer]: handler, args, owner } = this.answers;
    // Cleared before the handler runs: a repeated tap finds no handler, and answers stored by the
    // handler itself survive.
    this.answers = NONE;
    this.close();
    // `args` arrives as one argument, even when it is an array.
    handler?.call(owner, args as never);
  }
}
