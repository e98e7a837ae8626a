import { Dispatcher } from '@/engine/events';

/** Tells that the design tables are there. */
export class LoadConfigManager extends Dispatcher {
  static readonly COMPLETE = 'loadConfigComplete';
  private static made: LoadConfigManager | null = null;

  static getInstance(): LoadConfigManager {
    return (LoadConfigManager.made ??= new LoadConfigManager());
  }
}
