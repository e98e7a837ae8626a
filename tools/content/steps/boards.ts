/** The landscapes of the board events: resource/module_korvanil/<folder>/<name>.jpg, each as large as its board. */
import type { ListingStep } from '../step';

/**
 * A change in scenes.ts alone doesn't remake these pictures.
 */
const step: ListingStep = {
  inputs: ['content/maps', 'content/tables/kit/boards.ts'],
  without: ['content/maps/scenes.ts'],
  async list() {
    const { BOARD_LANDS } = await import('#content/maps/boards');
    // The key holds only name and plan; `source` counts through the hash of boards.ts and its
    // imports, named in `sources`.
    return Object.entries(BOARD_LANDS).map(([name, { plan, source }]) => {
      const path = `resource/module_korvanil/${name}.jpg`;
      return {
        files: [path],
        key: [name, plan],
        sources: ['content/maps/boards.ts'],
        // Imported here, the painter loads only when a picture is made, not for listing.
        async make() {
          const { paintLand } = await import('../maps/compose');
          const { picture } = await paintLand(source, plan);
          return { [path]: await picture.encode('jpeg', 86) };
        },
      };
    });
  },
};
export default step;
