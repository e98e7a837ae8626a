import { Dispatcher } from '../events';

/** Scrolling of a component or list: inertia, bounce, wheel. Raises `Ev.SCROLL` and `Ev.SCROLL_END`. */
export declare class ScrollPane extends Dispatcher {
  posX: number;
  posY: number;
  /** 0..1 of the way. */
  percX: number;
  percY: number;
  readonly contentWidth: number;
  readonly contentHeight: number;
  readonly viewWidth: number;
  readonly viewHeight: number;
  readonly isDragged: boolean;
  readonly atBottom: boolean;
  readonly atRight: boolean;
  /** Off: neither finger nor wheel scrolls. */
  touchEffect: boolean;
  bounce: boolean;
  snap: boolean;
  pageX: number;
  pageY: number;
  setPosX(value: number, animate?: boolean): void;
  setPosY(value: number, animate?: boolean): void;
  setPercX(value: number, animate?: boolean): void;
  setPercY(value: number, animate?: boolean): void;
  scrollTop(animate?: boolean): void;
  scrollBottom(animate?: boolean): void;
  scrollLeft(animate?: boolean): void;
  scrollRight(animate?: boolean): void;
  cancelDragging(): void;
}
