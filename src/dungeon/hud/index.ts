import { provide } from '@/core/registry';
import { BattleMainUI } from './BattleMainUI';

provide({ BattleMainUI });
declare module '@/core/registry' {
  interface Registry {
    BattleMainUI: typeof BattleMainUI;
  }
}
