/** resource/config/skills.xml, from `content/skills.ts`: what the casts of skills show. */
import type { PlainStep } from '../step';

const PATH = 'resource/config/skills.xml';

/**
 * Each pair brings its own leading space, so { a: 1, b: 2 } gives ` a="1" b="2"` and an empty
 * object leaves the tag bare.
 */
const attributes = (all: object): string =>
  Object.entries(all)
    .map(([name, value]) => ` ${name}="${value}"`)
    .join('');

const step: PlainStep = {
  inputs: ['content/skills.ts'],
  files: [PATH],
  async make() {
    const { default: skills } = await import('#content/skills');
    // One line for each skill, with its stages as <f/> elements inside it, in the order of the
    // list.
    const elements = skills.map(
      ({ row, stages }) =>
        `<skill${attributes(row)}>${stages.map((stage) => `<f${attributes(stage)}/>`).join('')}</skill>`,
    );
    return { [PATH]: `<?xml version="1.0" encoding="utf-8"?>\n<skills>\n${elements.join('\n')}\n</skills>\n` };
  },
};
export default step;
