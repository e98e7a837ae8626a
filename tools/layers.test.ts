/*
 * Runs the layer check on short import texts, given as if they stood in a file below `src`, and
 * counts its messages.
 */
import { expect, test } from 'vitest';
import { offences } from './layers';

// The row with `../pauses` needs `src/modes/pauses.ts` on disk: only then does it count as shared
// and give 0.
test.each([
  ['core/App.ts', `import { stage } from '@/engine';`, 0],
  ['core/App.ts', `import type {\n  Alert,\n} from '../ui/Alert';`, 1],
  ['engine/ui/UIList.ts', `export * from '@/core/registry';`, 1],
  ['res/index.ts', `import '../ui/index';`, 1],
  ['battle/Skill.ts', `const late = () => import('@/city/City');`, 1],
  ['city/City.ts', `import { Bag } from '@/bag/Bag';`, 1],
  ['city/City.ts', `import { scene } from '@/scene';\nimport { Hud } from './Hud';\nimport gsap from 'gsap';`, 0],
  ['boot/main.ts', `import '@/city';`, 0],
  ['modes/tower/Floor.ts', `import { Box } from '../abyss/Box';`, 1],
  ['modes/tower/Floor.ts', `import { board } from '@/modes/abyss';`, 1],
  ['modes/shared/Card.ts', `import { Floor } from '../tower/Floor';`, 1],
  ['modes/tower/Floor.ts', `import { Card } from '../shared/Card';\nimport { PauseType } from '../pauses';`, 0],
  ['ui/Win.ts', `import { on } from '#server/api';`, 1],
])('%s with %j has %i offences', (file, text, count) => {
  // `#server/api` gives exactly one, since a package name skips the checks of layers.
  expect(offences(file, text)).toHaveLength(count);
});
