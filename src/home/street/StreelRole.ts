import { toParts } from '@/config/archive/cells';
import { random } from '@/engine/random';
import { HouseConfig } from '../HouseConfig';
import type { StreelRoleData } from '../StreelRoleData';
import { StreelSet } from '../StreelSet';
import type { StreelObj_npc } from './StreelObj_npc';

const SETTINGS = 1;
const FADE = 500;
/** Squares at either end on which nobody starts. */
const ENDS = 3;
const FULL_CHANCE = 10_000;

/** What the residents of the street share: where they start, when they are in view, how often they talk. */
export class StreelRole {
  /** How long a stand lasts; a step takes 60 % of it. */
  static readonly SPEED_ONE_SQU = 1000;
  /** The residents who hold a box. */
  static baox_role_vec: number[] = [];
  /** Somebody carries treasure along the street. */
  static npcBoxCan = false;

  /** Squares between the edge of the view and where a character appears. */
  private readonly viewMark = 1;
  private squL = 0;
  private squR = 0;
  private hasSettings = false;
  private L_talk_chatKeep = 1;
  private L_talk_chatNext_Min = 1;
  private L_talk_chatNext_Len = 100;
  private L_talk_chatShow_pecent = 100;

  static createProxy(): StreelRole {
    return new StreelRole();
  }

  /** Gives a new resident its first square. */
  static reset(resident: StreelRoleData): void {
    resident.role_id = 0;
    resident.del = false;
    resident.state = StreelRole.rand_duty();
    resident.squY = Math.floor(random() * StreelSet.NUM_ROAD_LINE);
    resident.squX = ENDS + Math.floor(random() * (StreelSet.edge_squR - 2 * ENDS));
  }

  static rand_duty(): number {
    return StreelSet.NPC_2_001_atStand;
  }

  static rand_face(): number {
    return random() > 0.5 ? 1 : -1;
  }

  /** The squares that are wholly in view. */
  viewPortSquRL(right: number, left: number): void {
    this.squR = right;
    this.squL = left;
  }

  checkShow(character: StreelObj_npc, layer: Parameters<StreelObj_npc['toShow']>[0]): void {
    const { squX } = character;
    const isInside = squX >= this.squL + this.viewMark && squX <= this.squR - this.viewMark;
    if (isInside && character.atHide()) character.toShow(layer, FADE);
  }

  /** True when the character began to fade out. */
  checkHide(character: StreelObj_npc): boolean {
    const { squX } = character;
    if (!character.atView() || (squX >= this.squL && squX <= this.squR)) return false;
    character.toHide(FADE);
    return true;
  }

  /** How long a bubble stays, unless its line says otherwise. */
  time_talkKeep_def(): number {
    this.init_talk();
    return this.L_talk_chatKeep;
  }

  /** A pause between two lines. */
  time_talkNext(): number {
    this.init_talk();
    return this.L_talk_chatNext_Min + Math.floor(random() * this.L_talk_chatNext_Len);
  }

  pecent_talkMaybe(): boolean {
    this.init_talk();
    return this.L_talk_chatShow_pecent > Math.floor(random() * FULL_CHANCE);
  }

  private init_talk(): void {
    const row = this.hasSettings ? undefined : HouseConfig.I.get_jiayuanxt_role_02_ById(SETTINGS);
    if (!row) return;
    this.hasSettings = true;
    const [shortest = 0, longest = 0] = toParts(row.wenanjg).map(Number);
    this.L_talk_chatKeep = Number(row.qpcxtime);
    this.L_talk_chatNext_Min = shortest;
    this.L_talk_chatNext_Len = longest - shortest;
    this.L_talk_chatShow_pecent = Number(row.wenangl);
  }
}
