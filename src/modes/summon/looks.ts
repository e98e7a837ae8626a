import { view } from '@/engine/ui';
import type { ShownBy } from '@/ui/windows/createView';
import type { SummonProfile } from './profiles';

/** The components that both events' packages have under the same names; the main one has the package's own. */
export const looksOf = ({ pack }: Pick<SummonProfile, 'pack'>) => {
  const same = pack as 'xinghongmingtan';
  return {
    main: view(same, `${pack === 'lingjian' ? 'lingjianmingtan' : pack}_ui` as 'xinghongmingtan_ui'),
    affix: view(same, 'affix'),
    daily: view(same, 'sjs_ty'),
    question: view(same, 'buff_ty'),
    property: view(same, 'difficulties_ui'),
    degrees: view(same, 'tiaozhan_1'),
    degree: view(same, 'difficulty'),
  };
};

export type SummonLooks = ReturnType<typeof looksOf>;
export type MainView = ShownBy<SummonLooks['main']>;
