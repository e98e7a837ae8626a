import { Ev, listen, unlisten } from '../events';
import { stage } from '../stage';
import type { UIObject } from './UIObject';

/** Calls `place` now and whenever the stage has got another size, such as on a phone that is unfolded, for the life of `object`. */
export function atEachSize(object: UIObject, place: () => void): void {
  place();
  listen(stage, Ev.RESIZE, place, object);
  object.on('destroyed', () => unlisten(stage, Ev.RESIZE, place, object));
}
