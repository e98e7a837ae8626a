import { TimeStep } from './TimeStep';

/** The tick group of sprite-sheet animations and the resource queue. */
export class TimeAtlas extends TimeStep {
  private static group: TimeAtlas | null = null;

  static get I(): TimeAtlas {
    return (this.group ??= new TimeAtlas('atlas'));
  }
}
