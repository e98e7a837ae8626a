import { UIObject } from './UIObject';

/** Ties siblings together: hiding or moving the group hides or moves its members. */
export declare class UIGroup extends UIObject {
  readonly members: readonly UIObject[];
}
