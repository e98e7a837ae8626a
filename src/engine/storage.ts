/** Key-value storage on the device. Reading answers an empty text for what isn't there; failures are silent. */
export interface Store {
  get(key: string): string;
  set(key: string, value: string): boolean;
  remove(key: string): void;
}

export declare const localStore: Store;

/**
 * Storage for secrets: encrypted with a key that the page can't read out, or kept by the host shell where it offers
 * that. Reading and writing take a moment.
 */
export interface SecretStore {
  get(key: string): Promise<string>;
  set(key: string, value: string): Promise<boolean>;
  remove(key: string): Promise<void>;
}

export declare const secretStore: SecretStore;

/** Tests and host shells put their own stores in place. */
export declare function setStores(stores: { local?: Store; secret?: SecretStore }): void;
