import { GameService } from '@/core/services/GameService';

/** The currencies of the spring festival. */
export class ChunJieHuoBiData {
  /** Pays a draw. */
  static readonly CHUNJIECHOUJIANG = 213002;
  static readonly CHUNJIERUIXUE = 214002;
  /** The fund's. */
  static readonly CHUNJIEJIJIN = 214003;
  private static made: ChunJieHuoBiData | null = null;

  static get I(): ChunJieHuoBiData {
    return (this.made ??= new ChunJieHuoBiData());
  }

  getHuoBiByBag(item: number): number {
    return GameService.bag.getItemcountByid(item);
  }
}
