import { provide } from '@/core/registry';

declare module '@/core/registry' {
  interface Registry {
    MapStoryDebug: typeof MapStoryDebug;
  }
}

// TODO(story): a stand-in with only what other features need of it so far.
/** The story scripts of the tutorial maps. */
export class MapStoryDebug {
  /** Event runs, each: id, next id, three parameters, name, type, description. */
  static debug_list(): readonly (readonly (number | string)[])[] {
    return [];
  }
}

provide({ MapStoryDebug });
