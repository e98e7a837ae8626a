import { ResManager } from '@/res/pools/ResManager';

/** Pictures that a window or page holds by address, each once, until it lets go of all. */
export class HeldPictures {
  private readonly addresses = new Set<string>();

  /** Returns the address. */
  hold(address: string): string {
    if (address && !this.addresses.has(address)) {
      ResManager.instance.retain(address);
      this.addresses.add(address);
    }
    return address;
  }

  letGo(): void {
    for (const address of this.addresses) ResManager.instance.release(address);
    this.addresses.clear();
  }
}
