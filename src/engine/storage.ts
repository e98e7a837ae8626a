/** Key-value storage on the device. Reading answers an empty text for what isn't there; failures are silent. */
export interface Store {
  get(key: string): string;
  set(key: string, value: string): boolean;
  remove(key: string): void;
}

/** Storage for secrets, encrypted with a key that the page can't read out. Reading and writing take a moment. */
export interface SecretStore {
  get(key: string): Promise<string>;
  set(key: string, value: string): Promise<boolean>;
  remove(key: string): Promise<void>;
}

/** Lives as long as the run: for Node, and for browsers that keep nothing. */
class MemoryStore implements Store {
  private readonly values = new Map<string, string>();

  get(key: string): string {
    return this.values.get(key) ?? '';
  }

  set(key: string, value: string): boolean {
    this.values.set(key, value);
    return true;
  }

  remove(key: string): void {
    this.values.delete(key);
  }
}

/** The browser's local storage, which may be forbidden or full. */
class BrowserStore implements Store {
  get(key: string): string {
    return attempt(() => localStorage.getItem(key)) ?? '';
  }

  set(key: string, value: string): boolean {
    return attempt(() => localStorage.setItem(key, value)) !== null;
  }

  remove(key: string): void {
    attempt(() => localStorage.removeItem(key));
  }
}

function attempt<T>(action: () => T): T | null {
  try {
    return action();
  } catch {
    return null;
  }
}

interface Sealed {
  iv: Uint8Array<ArrayBuffer>;
  data: ArrayBuffer;
}

const KEY_NAME = ' key';

/** Secrets in the browser's database, under a key that never leaves the browser. */
class SealedStore implements SecretStore {
  private table: Promise<IDBDatabase> | null = null;

  async get(key: string): Promise<string> {
    try {
      const sealed = await this.run<Sealed | undefined>('readonly', (store) => store.get(key));
      if (!sealed) return '';
      const plain = await crypto.subtle.decrypt({ name: 'AES-GCM', iv: sealed.iv }, await this.key(), sealed.data);
      return new TextDecoder().decode(plain);
    } catch {
      return '';
    }
  }

  async set(key: string, value: string): Promise<boolean> {
    try {
      const iv = crypto.getRandomValues(new Uint8Array(12));
      const plain = new TextEncoder().encode(value);
      const data = await crypto.subtle.encrypt({ name: 'AES-GCM', iv }, await this.key(), plain);
      await this.run('readwrite', (store) => store.put({ iv, data } satisfies Sealed, key));
      return true;
    } catch {
      return false;
    }
  }

  async remove(key: string): Promise<void> {
    await this.run('readwrite', (store) => store.delete(key)).catch(() => {});
  }

  private async key(): Promise<CryptoKey> {
    const find = () => this.run<CryptoKey | undefined>('readonly', (store) => store.get(KEY_NAME));
    const found = await find();
    if (found) return found;
    const made = await crypto.subtle.generateKey({ name: 'AES-GCM', length: 256 }, false, ['encrypt', 'decrypt']);
    // Fails when another tab was faster: its key counts.
    await this.run('readwrite', (store) => store.add(made, KEY_NAME)).catch(() => {});
    return (await find())!;
  }

  private async run<T>(mode: IDBTransactionMode, action: (store: IDBObjectStore) => IDBRequest): Promise<T> {
    this.table ??= answerOf(openTable());
    const store = (await this.table).transaction('secrets', mode).objectStore('secrets');
    return answerOf(action(store) as IDBRequest<T>);
  }
}

function openTable(): IDBOpenDBRequest {
  const opening = indexedDB.open('secrets', 1);
  opening.onupgradeneeded = () => opening.result.createObjectStore('secrets');
  return opening;
}

function answerOf<T>(request: IDBRequest<T>): Promise<T> {
  return new Promise((resolve, reject) => {
    request.onsuccess = () => resolve(request.result);
    request.onerror = () => reject(request.error);
  });
}

/** Where nothing can be encrypted, secrets last for the run only and are never written down in the clear. */
class RunSecrets implements SecretStore {
  private readonly memory = new MemoryStore();

  async get(key: string): Promise<string> {
    return this.memory.get(key);
  }

  async set(key: string, value: string): Promise<boolean> {
    return this.memory.set(key, value);
  }

  async remove(key: string): Promise<void> {
    this.memory.remove(key);
  }
}

// Where the browser keeps nothing, the mere look may throw.
const canSeal = attempt(() => indexedDB !== undefined && crypto.subtle !== undefined);

export const localStore: Store = typeof window === 'undefined' ? new MemoryStore() : new BrowserStore();
export const secretStore: SecretStore = canSeal ? new SealedStore() : new RunSecrets();
