import type { PlainStep } from '../step';

const PATH = 'resource/config/skillShowPoint.xml';

/** The game reads it at its start. No skill of the sample game has an entry. */
const step: PlainStep = {
  inputs: [],
  files: [PATH],
  make: () => ({ [PATH]: '<?xml version="1.0" encoding="utf-8"?>\n<skills></skills>\n' }),
};
export default step;
