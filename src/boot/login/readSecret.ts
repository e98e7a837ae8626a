import { localStore, secretStore } from '@/engine/storage';

/** Reads a secret; one that an earlier version kept in the clear moves to where secrets lie. */
export async function readSecret(key: string): Promise<string> {
  const plain = localStore.get(key);
  if (!plain) return secretStore.get(key);
  if (await secretStore.set(key, plain)) localStore.remove(key);
  return plain;
}
