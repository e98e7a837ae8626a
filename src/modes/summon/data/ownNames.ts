/*
 * Builds subclasses of `SummonData` that offer its members a second time under an event's own
 * names. The lists of names drive both the type and the methods put on the prototype, so a name
 * added to a list appears in both. The new methods only forward and hold no state.
 */
import { SummonData } from './SummonData';

// Each event's members go by its own messages and tables: what is `star()` here is `_12570_star()` in one, `_12770_star()` in the other.

const STATE = [
  'click',
  'diaoluo_daily',
  'jinfu_duihuan',
  'hasMonster',
  'hpPecent',
  'star',
  'star_last',
  'nandu_id',
  'nandu_last',
  'lunhuan_id_last',
  'citiao',
  'numFlash',
] as const;
const RESULT = ['killType', 'allHurt', 'timeUse', 'pingjia', 'jiangli', 'jiangli_tz'] as const;
const TABLES = ['changliang', 'tiaozhan', 'tqz01', 'zd'] as const;

/**
 * Each name takes the type of the member behind it, so a listed name that `SummonData` lacks
 * doesn't compile.
 */
type Names<S extends number, R extends number, T extends string> = {
  readonly [K in (typeof STATE)[number] as `_${S}_${K}`]: SummonData[K];
} & { readonly [K in (typeof RESULT)[number] as `_${R}_${K}`]: SummonData[K] } & {
  readonly [K in (typeof TABLES)[number] as `xls_hd_${T}_${K}`]: SummonData[K];
};

/** The data of an event, with those names. */
export function underOwnNames<const S extends number, const R extends number, const T extends string>(
  state: S,
  result: R,
  tables: T,
) {
  // A new class for each call keeps one event's names off the other's prototype and off
  // `SummonData`.
  const Named = class extends (SummonData as unknown as new (
    ...args: ConstructorParameters<typeof SummonData>
  ) => SummonData) {};
  const call = (name: string, member: string) => {
    // A plain function, since `this` has to be the instance. The member is looked up at each call,
    // so an override in a subclass is found.
    const value = function (this: SummonData, ...args: unknown[]) {
      return (this as unknown as Record<string, (...args: unknown[]) => unknown>)[member]!(...args);
    };
    Object.defineProperty(Named.prototype, name, { value, writable: true, configurable: true });
  };
  for (const member of STATE) call(`_${state}_${member}`, member);
  for (const member of RESULT) call(`_${result}_${member}`, member);
  for (const member of TABLES) call(`xls_hd_${tables}_${member}`, member);
  // The cast is needed because the compiler can't see methods that are defined at run time.
  return Named as unknown as new (
    ...args: ConstructorParameters<typeof SummonData>
  ) => SummonData & Names<S, R, T>;
}
