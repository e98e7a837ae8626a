/*
 * Opens a page and taps down into it: the composed scene runs the chooser first, then makes and
 * confirms a choice for slot 1 and, after it, for slot 0 of the same pack.
 */
import { open, type Scene, tap } from '#test/kit/scenes';

const openPage = async (sort: number) => open('bgActivity', sort);

const openChooser = async () => {
  await openPage(3);
  await tap('packs/#2/slots/#1');
};

export default {
  chooser: openChooser,
  composed: async () => {
    await openChooser();
    await tap('choices/#1');
    await tap('btn_ok');
    await tap('packs/#2/slots/#0');
    await tap('choices/#2');
    await tap('btn_ok');
  },
  /** The collaboration among the permanent activities. */
  collaboration: () => open('residentActive', 2),
} satisfies Record<string, Scene>;
