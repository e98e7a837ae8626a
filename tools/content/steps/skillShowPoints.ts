import type { BuildStep } from '../build';

/** resource/config/skillShowPoint.xml, which the game reads at its start. No skill of the sample game has an entry. */
const step: BuildStep = {
  order: 20,
  inputs: [],
  run({ write }) {
    write('resource/config/skillShowPoint.xml', '<?xml version="1.0" encoding="utf-8"?>\n<skills></skills>\n');
  },
};
export default step;
