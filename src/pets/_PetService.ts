import { provide } from '@/core/registry';
import { serviceWith } from '@/core/services/requests';

declare module '@/core/registry' {
  interface Registry {
    _PetService: typeof _PetService;
  }
}

/** A pet, as far as other features read it. */
export interface PetRecord {
  uid: number | string;
  /** Its kind in the pet table. */
  entry: number;
  /** Awakenings. */
  juexing: number;
  order: number;
}

// TODO(pets): a stand-in with only the requests and records that other features need so far.
/** The player's pets. */
export class _PetService extends serviceWith({ req1910: [1910] }) {
  /** In the order of the pet bag. */
  petArr: PetRecord[] | null = null;
  private petBagInfo: Record<string, PetRecord> | null = null;

  constructor() {
    super();
    this.listenSocketCmd(1910, 1913, 1918, 1925, 1926);
  }

  /** The pets by uid; nothing before they have come. */
  getContainer(): Readonly<Record<string, PetRecord>> | null {
    return this.petBagInfo;
  }

  override parseData(cmd: number, type: number, data: { pets: Record<string, PetRecord> }): void {
    if (cmd === 1910) {
      this.petBagInfo = data.pets;
      this.petArr = Object.values(data.pets).sort((a, b) => a.order - b.order);
    }
    super.parseData(cmd, type, data);
  }
}

provide({ _PetService });
