import { UIComponent } from './UIComponent';

/** A window on the UI root. Windows close their own way in `destroy`; `dispose` frees them. */
export declare class UIWindow extends UIComponent {
  /** Module key or any name that the opener gives. */
  windowName: string;
  /** What the window shows; setting another one takes the former out without disposing it. */
  contentPane: UIComponent | null;
  modal: boolean;
  readonly isShowing: boolean;
  /** Puts the window on the root, in front of those with the same sort order. */
  show(): void;
  hide(): void;
  bringToFront(): void;
  /** Called after the window came onto and left the root. */
  protected onShown(): void;
  protected onHidden(): void;
}
