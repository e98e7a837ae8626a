/*
 * Hands out effect channels in a circle: getCursourItem moves the cursor on by one and returns the
 * channel there, whether it plays or not. When a playing channel stops, it reports back here and
 * itemRecycle reorders the array, so that free channels are next in turn. With all channels busy,
 * the caller's play on the returned one cuts off its sound.
 */
import { ChannelItem } from './ChannelItem';

/** The ring of channels that effects share. Free channels gather behind the cursor, and the next one is taken there. */
export class ChannelTable {
  private playingCursor = 0;
  private readonly _effectTable: ChannelItem[];

  constructor(private readonly _num_max_channel: number) {
    const channel = () => new ChannelItem('effect', this.evtItemComplete, this);
    this._effectTable = Array.from({ length: _num_max_channel }, channel);
  }

  getCursourItem(): ChannelItem {
    this.playingCursor = this.behind(this.playingCursor);
    return this._effectTable[this.playingCursor]!;
  }

  /** Some channel plays that sound. */
  isCursourItem(id: string): boolean {
    return this._effectTable.some((channel) => channel.soundId === id);
  }

  stopEffectById(id: string): void {
    for (const channel of this._effectTable.filter((one) => one.soundId === id).reverse()) {
      console.log(`= > [ChannelTable] stopEffectById ${id}`);
      channel._stop();
    }
  }

  stopEffectAll(): void {
    // Loops over a copy, because stopping a playing channel leads to itemRecycle, which may swap
    // entries.
    for (const channel of [...this._effectTable]) channel._stop();
    this.playingCursor = 0;
  }

  /** Puts a channel that has become free behind the cursor. */
  itemRecycle(channel: ChannelItem, position = -1): void {
    const table = this._effectTable;
    const own = position < 0 ? table.indexOf(channel) : position;
    if (own < 0) {
      console.log('= > [ChannelTable] 找不到索引 ');
      return;
    }
    if (own === this.playingCursor) {
      // Stepping back makes the next request take this slot again; with ten channels, slot 0 wraps
      // to 9.
      this.playingCursor = (own || this._num_max_channel) - 1;
      return;
    }
    let at = this.behind(this.playingCursor);
    // Looks for the first busy channel after the cursor. With the cursor at 0, slot 1 busy and
    // slot 5 just freed, slots 1 and 5 swap.
    while (at !== own && at !== this.playingCursor && !table[at]!.isPlaying) at = this.behind(at);
    if (at === own || at === this.playingCursor) return;
    table[own] = table[at]!;
    table[at] = channel;
  }

  private evtItemComplete(channel: ChannelItem): void {
    this.itemRecycle(channel);
  }

  private behind(position: number): number {
    return (position + 1) % this._num_max_channel;
  }
}
