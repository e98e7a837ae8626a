import { LoadConst } from '@/core/launch/LoadConst';
import { localStore } from '@/engine/storage';
import { StoryEvent } from './StoryEvent';

const KEY = StoryEvent.KEY_STORAGE_RENAME;
const ROLE_KEY = `${KEY}_role`;

/** The plot reached before the naming. Another role on this device, on whatever server, begins with the first one. */
export const openingProgress = {
  get(): number {
    const role = localStore.get(ROLE_KEY);
    const isOwn = !role || role === String(LoadConst.myId);
    return (isOwn && Number(localStore.get(KEY))) || 0;
  },

  set(plot: number | string): void {
    localStore.set(KEY, String(plot));
    localStore.set(ROLE_KEY, String(LoadConst.myId));
  },

  forget(): void {
    localStore.remove(KEY);
    localStore.remove(ROLE_KEY);
  },
};
