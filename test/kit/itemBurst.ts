import { moduleLoader, openModule } from '@/core/openModule';
import { GameService } from '@/core/services/GameService';
import { MainLayer } from '@/ui/loader/MainLayer';
import { quiet } from './direct';

const CHANGES = 300;
const BAG = 1;
const REPLACED = 2;

/**
 * For benchmarks: milliseconds that a burst of item changes takes. The bag's stacks run low and fill up again by turns, so
 * that red points go out and come back.
 */
export async function burst(withHub: boolean): Promise<number> {
  const hub = MainLayer.getInstance().getMainUI()!;
  if (withHub) hub.show();
  else hub.hide();
  return changing();
}

/** The same with the hub, and with the festival box that has the most pages over it. */
export async function burstInFestival(isOpen: boolean): Promise<number> {
  MainLayer.getInstance().getMainUI()!.show();
  moduleLoader().closeAllWindow();
  if (isOpen) openModule('yuandanhuodong', 0);
  return changing();
}

async function changing(): Promise<number> {
  await quiet();
  const stacks = GameService.bag.records(BAG).filter(({ num }) => num > 1);
  const changes = Array.from({ length: CHANGES }, (_, i) => {
    const stack = stacks[i % stacks.length]!;
    const good = { ...stack, num: Math.floor(i / stacks.length) % 2 ? 999 : 2 };
    return { page: BAG, state: REPLACED, id: stack.id, index: stack.index, good };
  });
  const start = performance.now();
  for (const change of changes) GameService.bag.parseData(1711, 1, change);
  return performance.now() - start;
}
