import { dungeonRun } from '../journeys/dungeonRun';
import { given, type Scene } from '../kit/scenes';

export default {
  async dungeonRun() {
    await given('player.luck', 1);
    const undone = await dungeonRun();
    if (undone.length) throw new Error(`The run had no ${undone.join(' and no ')}`);
  },
} satisfies Record<string, Scene>;
