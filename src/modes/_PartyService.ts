import './eventMessages';
import { type AnswerOf, Cmd, type RequestOf } from '@/core/net/messages';
import { type Provided, provide } from '@/core/registry';
import { send } from '@/core/services/requests';
import { PartyBase, storeReply } from '@/core/services/shared';
import { tsUtils } from '@/core/util/tsUtils';

const SAVE = 1;
const UP = 2;
const DOWN = 3;
const FIRST_PLAN = 1;

type TeamParts = [
  id: number,
  name: string,
  js: TeamRequest['js'],
  pet: TeamRequest['pet'],
  skill: TeamRequest['skill'],
  equip: TeamRequest['equip'],
  jiayuan_jz_id?: number,
];
type TeamRequest = RequestOf<13206>;

function makeTeamSet(...[id, name, js, pet, skill, equip, plan]: TeamParts): TeamRequest {
  return { type: SAVE, id, name, js, pet, skill, equip, jiayuan_jz_id: plan || FIRST_PLAN };
}

/**
 * The service of the event modes, which share their messages. The modes bring the requests (`partyMessages`) and store
 * what is answered (`keepReplies`).
 */
export class _PartyService extends PartyBase {
  /** Logs the replies of the fog island and of the ruined domain. */
  static DEBUG_LOG_island = false;

  private data12590: AnswerOf<12590> | null = null;
  private data12593: AnswerOf<12593> | null = null;
  private data12790: AnswerOf<12790> | null = null;

  get12590(): AnswerOf<12590> | null {
    return this.data12590;
  }

  get12790(): AnswerOf<12790> | null {
    return this.data12790;
  }

  /** The pass of the running event. */
  get get_12593_data(): AnswerOf<12593> | null {
    return this.data12593;
  }

  /** What a level of that pass has to give. */
  getlistStateById(id: number | string): AnswerOf<12593>['list'][number] | null {
    return Object.values(this.data12593?.list ?? {}).find((level) => Number(level.id) === Number(id)) ?? null;
  }

  /** Saves a team of the fog island; without a plan of the home base it gets the first. */
  req13206(...team: TeamParts): void {
    send(Cmd[13206], makeTeamSet(...team));
  }

  /** Moves a team of the fog island up or down in the list. */
  req13206_up_down(up: boolean, id: number): void {
    send(Cmd[13206], { type: up ? UP : DOWN, id });
  }

  /** The same in the ruined domain. */
  req13406(...team: TeamParts): void {
    send(Cmd[13406], makeTeamSet(...team));
  }

  /** Moves a team of the ruined domain up or down in the list. */
  req13406_up_down(up: boolean, id: number): void {
    send(Cmd[13406], { type: up ? UP : DOWN, id });
  }

  /** The pass of the running event: 1 claims all that is due. */
  req_12593(type = -1): void {
    send(Cmd[12593], type === -1 ? {} : { type });
  }

  /** The same of the fog island. */
  req_13120(type = -1): void {
    send(Cmd[13120], type === -1 ? {} : { type });
  }

  /** The same of the ruined domain. */
  req_13320(type = -1): void {
    send(Cmd[13320], type === -1 ? {} : { type });
  }

  override parseData(cmd: number, _type: number, data: unknown): void {
    if (_PartyService.DEBUG_LOG_island && isStageReply(cmd)) {
      console.log(`= > [_PartyService] cc_socket ${tsUtils.I.showCallerAtStack()}`, JSON.stringify(data));
    }
    if (cmd === 12590) this.data12590 = data as AnswerOf<12590>;
    if (cmd === 12593) this.data12593 = data as AnswerOf<12593>;
    if (cmd === 12790) this.data12790 = data as AnswerOf<12790>;
    storeReply(cmd, data);
    this.notify(`get${cmd}`, cmd, cmd === 12905 ? Number((data as AnswerOf<12905>).type) : data);
  }
}

const isStageReply = (cmd: number): boolean => (cmd >= 13200 && cmd <= 13210) || (cmd >= 13400 && cmd <= 13410);

const classes = provide({ _PartyService });
declare module '@/core/registry' {
  interface Registry extends Provided<typeof classes> {}
}
