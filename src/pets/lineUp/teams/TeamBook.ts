import type { AnswerOf } from '@/core/net/messages';
import { gettext } from '@/core/text/GetTextUtil';
import type { Slots } from '@/ui/roster/slots';

export type TeamMap = AnswerOf<13205>;

/** Ids by slot or slot code. An empty slot has no entry. */
export interface Parts {
  js: Slots;
  pet: Slots;
  skill: Slots;
  equip: Slots;
}
export type Part = keyof Parts;

export interface EditedTeam extends Parts {
  name: string;
  /** The plan of the home base. */
  plan: number;
}

export const TEAMS = [1, 2, 3] as const;
const FIRST_PLAN = 1;
const PARTS = ['js', 'pet', 'skill', 'equip'] as const;
/** A character or a pet belongs to one team only. */
const EXCLUSIVE: readonly Part[] = ['js', 'pet'];

type Teams = Record<number, EditedTeam>;
type Change = Partial<Record<Part, Slots | null | undefined>>;

/** The slots that hold something. The server may tell ids as text. */
const kept = (slots: Slots | null | undefined): Slots =>
  Object.fromEntries(Object.entries(Object(slots)).flatMap(([slot, id]) => (Number(id) ? [[slot, Number(id)]] : [])));
const isSame = (a: Slots, b: Slots): boolean =>
  Object.keys(a).length === Object.keys(b).length && Object.entries(a).every(([slot, id]) => b[Number(slot)] === id);

/** Whether a team has got the characters and pets that were chosen for it. */
const hasTaken = (record: Partial<TeamMap[number]> | undefined, chosen: EditedTeam): boolean =>
  EXCLUSIVE.every((part) => {
    const members = kept(record?.[part]);
    return Object.entries(chosen[part]).every(([slot, id]) => members[Number(slot)] === id);
  });

const NO_PARTS = { js: {}, pet: {}, skill: {}, equip: {} };
const emptyTeam = (): EditedTeam => ({ ...NO_PARTS, name: '', plan: FIRST_PLAN });

const defaultName = (number: number): string => gettext('第{0}层', number);
/** The name to save: none for a default one, which belongs to the floor and not to the team. */
const ownName = (name: string): string => (TEAMS.some((number) => name === defaultName(number)) ? '' : name);

/** A team as the server tells it; what the record doesn't have stays as it was. */
function taken(known: EditedTeam, record: Partial<TeamMap[number]>): EditedTeam {
  const parts = PARTS.map((part) => [part, record[part] ? kept(record[part]) : known[part]]);
  return {
    ...known,
    ...(Object.fromEntries(parts) as unknown as Parts),
    name: ownName(record.name ?? known.name),
    plan: Number(record.jiayuan_jz_id) || FIRST_PLAN,
  };
}

/** Puts new slots into a part of a team. Answers the teams that changed: those that gave somebody up, then the team itself. */
function put(teams: Teams, number: number, part: Part, slots: Slots): number[] {
  const next = kept(slots);
  const changed: number[] = [];
  for (const other of TEAMS) {
    if (other === number || !EXCLUSIVE.includes(part)) continue;
    const rest = Object.entries(teams[other]![part]).filter(([, id]) => !Object.values(next).includes(id));
    if (rest.length === Object.keys(teams[other]![part]).length) continue;
    teams[other] = { ...teams[other]!, [part]: Object.fromEntries(rest) };
    changed.push(other);
  }
  if (isSame(teams[number]![part], next)) return changed;
  teams[number] = { ...teams[number]!, [part]: next };
  return [...changed, number];
}

/**
 * The teams of a stage event as the player edits them. Each change is saved at once; one that touches several teams is
 * saved team by team, those that gave somebody up first, each after the server has answered the one before.
 */
export class TeamBook {
  teams: Teams = Object.fromEntries(TEAMS.map((number) => [number, emptyTeam()]));
  /** The last teams that the server has told; null before the first. */
  stored: TeamMap | null = null;
  /** Saves that wait, as the teams stood when they were changed. */
  private queue: { number: number; team: EditedTeam }[] = [];
  /** The teams that have given members to another one, as they were, until the server has taken the change. */
  private loan: { number: number; team: EditedTeam; givers: Teams } | null = null;

  /** `drawn` hears which teams to draw again. While changes wait for their answers, the teams stay as the player has chosen them. */
  constructor(
    private readonly send: (number: number, team: EditedTeam) => void,
    private readonly drawn: (teams: readonly number[]) => void,
    private readonly isAwaited: () => boolean,
  ) {}

  /** The server's teams are known: without them nothing may be saved, or it would replace what is stored. */
  get isLoaded(): boolean {
    return this.stored !== null;
  }

  get isSaving(): boolean {
    return this.queue.length > 0;
  }

  /** The team of that number; an empty one beyond the last. */
  teamOf(number: number): EditedTeam {
    return this.teams[number] ?? emptyTeam();
  }

  nameOf(number: number): string {
    return this.teams[number]?.name || defaultName(number);
  }

  /** Takes over the server's teams. Those that still wait to be saved keep the player's choice. */
  load(map: TeamMap | null | undefined): void {
    if (!map) return;
    this.stored = map;
    if (!this.isAwaited()) {
      for (const number of TEAMS) if (map[number]) this.teams[number] = taken(this.teams[number]!, map[number]);
      for (const { number, team } of this.queue) this.teams[number] = team;
      if (this.isSaving) this.saveNext();
      else this.endLoan(map);
    }
    this.drawn(TEAMS);
  }

  /** Sends all that waits, in its order, before the answers come. */
  flush(): void {
    while (this.isSaving) this.saveNext();
  }

  /** Changes parts of a team, and saves what has changed. */
  change(number: number, change: Change): void {
    let [next, changed] = this.changed(this.teams, number, change);
    if (changed.length > 1 && this.isSaving) {
      // Drops the unsent part of the previous change: its teams return to what the server has.
      const dropped = this.queue.map((entry) => entry.number);
      this.queue = [];
      const known = dropped.map((one) => [one, taken(this.teams[one]!, this.stored?.[one] ?? NO_PARTS)] as const);
      [next, changed] = this.changed({ ...this.teams, ...Object.fromEntries(known) }, number, change);
      this.drawn(dropped);
    }
    const givers = changed.filter((one) => one !== number).map((one) => [one, this.teams[one]!] as const);
    this.teams = next;
    this.drawn(changed);
    if (givers.length) this.loan = { number, team: next[number]!, givers: Object.fromEntries(givers) };
    if (changed.length > 1) this.saveAll(changed);
    else if (changed.length) this.save(changed[0]!);
  }

  rename(number: number, name: string): void {
    this.update(number, { name });
  }

  setPlan(number: number, plan: number): void {
    this.update(number, { plan });
  }

  /** Empties a team; its plan stays. */
  clear(number: number): void {
    this.update(number, { ...emptyTeam(), plan: this.teams[number]!.plan });
  }

  takeOff(number: number, slot: number): void {
    const { [slot]: _, ...equip } = this.teams[number]!.equip;
    this.update(number, { equip });
  }

  private update(number: number, fields: Partial<EditedTeam>): void {
    this.teams[number] = { ...this.teams[number]!, ...fields };
    this.drawn([number]);
    this.save(number);
  }

  private changed(from: Teams, number: number, change: Change): [teams: Teams, changed: number[]] {
    const teams = { ...from };
    const all = PARTS.flatMap((part) => (change[part] ? put(teams, number, part, change[part]) : []));
    const changed = [...new Set(all)];
    // The edited team changes places with the last, so that it is saved when the others have let go.
    const at = changed.indexOf(number);
    if (at >= 0) [changed[at], changed[changed.length - 1]] = [changed.at(-1)!, number];
    return [teams, changed];
  }

  /** The server may have refused the team: the others get back whom they gave up for it. */
  private endLoan(map: TeamMap): void {
    const { loan } = this;
    this.loan = null;
    if (!loan || hasTaken(map[loan.number], loan.team)) return;
    for (const [number, team] of Object.entries(loan.givers)) {
      this.teams[Number(number)] = team;
      this.send(Number(number), team);
    }
  }

  private saveAll(numbers: readonly number[]): void {
    this.queue = numbers.map((number) => ({ number, team: this.teams[number]! }));
    this.saveNext();
  }

  private saveNext(): void {
    const entry = this.queue.shift();
    if (entry) this.send(entry.number, entry.team);
  }

  /** What still waits goes first: the team may have members that the server knows in another one until then. */
  private save(number: number): void {
    this.flush();
    // Whoever was lent is now where the player wants him.
    this.loan = null;
    this.send(number, this.teams[number]!);
  }
}
