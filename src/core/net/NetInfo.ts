/** Hook for facts about the network; called while a reconnect waits. */
export class NetInfo {
  static updateNetInfo(): void {}
}
