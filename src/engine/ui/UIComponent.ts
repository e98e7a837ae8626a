import type { Container } from 'pixi.js';
import type { Callback } from '../events';
import type { Controller } from './Controller';
import type { ScrollPane } from './ScrollPane';
import type { Transition, TransitionRun } from './Transition';
import { UIObject } from './UIObject';

/** A component with children. Plain display objects can be added beside UI objects. */
export declare class UIComponent extends UIObject {
  /** Touches on empty places stop here instead of falling through. */
  opaque: boolean;
  clip: boolean;
  readonly scrollPane: ScrollPane | null;
  /** Number of children, scrolled or not. */
  readonly numChildren: number;
  /** The child of that name, also under `m_` + name; never searches deeper. Nothing when it isn't there. */
  getChild<T extends UIObject = UIObject>(name: string): T | null;
  /** The child at that index; nothing when there is none. */
  childAt<T extends Container = UIObject>(index: number): T | null;
  childIndex(child: Container): number;
  getController(name: string): Controller | null;
  controllerAt(index: number): Controller | null;
  getTransition(name: string): Transition | null;
  /** Plays by name; the end callback comes also when there is no such transition or the component goes away. */
  playTransition(name: string, run?: TransitionRun): void;
  stopTransition(name: string, toEnd?: boolean): void;
  /** Removes the children from `from` to `to` (both included; -1 the last) and disposes them on request. */
  clearChildren(from?: number, to?: number, dispose?: boolean): void;
  /** Named pixel point of a nested child in this component. */
  onScroll(callback: Callback, owner?: object | null): void;
}
