import type { BossState, SummonState } from '../summonMessages';

/** Members of the state message that carry the event's prefix. */
const MEMBERS = {
  boss_hp: 0,
  xingji: 0,
  nandu: 0,
  lunhuan_id: 0,
  citiao: null as readonly number[] | null,
  citiao_daily: 0,
  boss_frist: 0,
  kill_daily: 0,
  kill: 0,
  gp_daily: 0,
  gp: 0,
};
type Member = keyof typeof MEMBERS;
type StateMessage = 12570 | 12770;

/** Members that describe the boss summoned last, also once it is sealed. */
const LAST = { nandu_id_last: 'nandu', lunhuan_id_last: 'lunhuan_id', xingji_last: 'xingji' } as const;
type Last = keyof typeof LAST;

/** The last state of a boss event; one record takes in all of them. */
export interface SummonRecord extends SummonState {
  /** A member by its name without the prefix. */
  of<K extends Member>(member: K): (typeof MEMBERS)[K];
  last(member: Last): number;
  parse(state: SummonState): void;
}

type Fields<P extends 'gwhd' | 'ljzc', C extends StateMessage> = BossState<P> &
  Record<`_${C}_${Last}`, number> &
  Record<`_${C}_isInit`, boolean>;

function recordOf<P extends 'gwhd' | 'ljzc', C extends StateMessage>(prefix: P, cmd: C) {
  const set = (record: object, name: string, value: unknown) => Reflect.set(record, name, value);
  const made = class implements SummonRecord {
    type = 0;
    click = 0;
    diaoluo_daily = 0;
    jinfu_duihuan = 0;

    constructor() {
      for (const [member, value] of Object.entries(MEMBERS)) set(this, `${prefix}_${member}`, value);
      for (const last in LAST) set(this, `_${cmd}_${last}`, last === 'nandu_id_last' ? -1 : 0);
      set(this, `_${cmd}_isInit`, false);
    }

    of<K extends Member>(member: K): (typeof MEMBERS)[K] {
      return Reflect.get(this as object, `${prefix}_${member}`);
    }

    last(member: Last): number {
      return Reflect.get(this as object, `_${cmd}_${member}`);
    }

    parse(state: SummonState): void {
      Object.assign(this, state);
      if (this.of('boss_hp') > 0 || !Reflect.get(this, `_${cmd}_isInit`)) {
        for (const [last, member] of Object.entries(LAST)) set(this, `_${cmd}_${last}`, this.of(member));
      }
      set(this, `_${cmd}_isInit`, true);
    }
  };
  return made as unknown as new () => SummonRecord & Fields<P, C>;
}

export class S_xhmt_12570 extends recordOf('gwhd', 12570) {}

export class S_ljzc_12770 extends recordOf('ljzc', 12770) {
  /** The count of the bar that counts bosses. */
  ljzc_boss_num = 1;
  ljzc_baoqi_id = -1;
}
