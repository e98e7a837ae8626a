/** resource/config/skills.xml, from `content/skills.ts`: what the casts of skills show. */
import type { BuildStep } from '../build';

const attributes = (all: object): string =>
  Object.entries(all)
    .map(([name, value]) => ` ${name}="${value}"`)
    .join('');

const step: BuildStep = {
  order: 20,
  inputs: ['content/skills.ts', 'content/tables/kit/fx.ts'],
  async run({ write }) {
    const { default: skills } = await import('#content/skills');
    const elements = skills.map(
      ({ row, stages }) =>
        `<skill${attributes(row)}>${stages.map((stage) => `<f${attributes(stage)}/>`).join('')}</skill>`,
    );
    write(
      'resource/config/skills.xml',
      `<?xml version="1.0" encoding="utf-8"?>\n<skills>\n${elements.join('\n')}\n</skills>\n`,
    );
  },
};
export default step;
