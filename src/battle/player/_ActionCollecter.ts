/** TODO(battle): the bodies follow. */
export class _ActionCollecter {
  static is_porialing(): boolean {
    return false;
  }

  get1500Clear(): void {}

  getlockId(): number {
    return 0;
  }

  reconnectReset(): void {}

  isCanPorial(): number {
    return 0;
  }

  startPortal_toNext(): void {}
}
