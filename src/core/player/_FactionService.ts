import { DefConst } from '../const/DefConst';
import { GConst } from '../const/GConst';
import { Cmd } from '../net/messages';
import { type Provided, provide } from '../registry';
import { GameService } from '../services/GameService';
import { send, serviceWith } from '../services/requests';
import { guildMessages } from './guildMessages';

/** Records into which the messages of an id are merged. */
const MERGED: Readonly<Record<number, string>> = {
  2811: 'gonghuiInfo',
  2830: 'wuzunInfo',
  2832: 'dengjiInfo',
  2834: 'tianziInfo',
  2841: 'campScoreInfo',
  2842: 'campRankInfo',
  2863: 'winbanghuiInfo',
  2865: 'gongChengHp',
  2886: 'dfwInfo',
};

/** Members of a message that the windows get, in order; an id that isn't listed tells them nothing. */
const TOLD: Readonly<Record<number, readonly string[]>> = {
  2801: [],
  2802: ['list'],
  2805: ['list', 'pizhun'],
  2810: ['list'],
  2813: ['list'],
  2832: [],
  2834: [],
  2836: [],
  2837: ['msg'],
  2838: [],
  2841: [],
  2842: [],
  2860: ['list'],
  2863: [],
  2865: [],
  2880: ['list', 'fumoOld', 'index', 'issave'],
  2883: ['list'],
  2886: [],
};
/** These hand on the whole message. */
const TOLD_WHOLE = [2811, 2816, 2817, 2830];

/** Post in the guild that may impeach its leader. */
const DEPUTY = 2;
const SUIT_POINTS = 648;
const SUIT_STEPS = 8;
/** From the start of 16 January 2021 (UTC+8) on, the level equipment is open to new players only, for 4 days. */
const NEW_RULE_SINCE = 1610726400000;
const NEW_PLAYER_MS = 345600000;

type Info = Record<string, unknown>;

/** The player guild: its requests, the last answer of each kind, and the red point of the level equipment. */
export class _FactionService extends serviceWith(guildMessages) {
  tianziMsg = '';
  gonghuiList: unknown = null;
  gonghuiInfo: Info | null = null;
  skillLevelInfo: Info | null = null;
  wuzunInfo: Info | null = null;
  /** Its `time` is the end of the level event, in milliseconds of server time. */
  dengjiInfo: Info | null = null;
  tianziInfo: Info | null = null;
  tianziExchangeInfo: unknown = null;
  campScoreInfo: Info | null = null;
  campRankInfo: Info | null = null;
  sqGongchengList: unknown = null;
  winbanghuiInfo: Info | null = null;
  gongChengHp: Info | null = null;
  dengjiList: unknown = null;
  dfwInfo: Info | null = null;

  /** Changes the notice of the guild. */
  reqSign(gonghui_notice: string): void {
    send(Cmd[2812], { gonghui_notice });
  }

  reqSkillUp(skill_id: number | string): void {
    send(Cmd[2817], { skill_id });
  }

  /** Impeaches the leader. */
  reqTanhe(role_id: number | string): void {
    if (Number(GameService.myDetail.myDetail.gonghui_pos) === DEPUTY) send(Cmd[2818], { role_id });
  }

  /** Attacks a guild boss in a siege; `GameService.battle` hears the answer. */
  reqGongChengFightBoss(type: number): void {
    send(Cmd.req2871, { type });
  }

  /** Part of the start-up requests; the feature asks when its window opens. */
  reqDengjiInfo(): void {}

  override parseData(cmd: number, _type: number, data: Info): void {
    this.store(cmd, data);
    if (cmd === 2830) this.checkDengjiSuit();
    if (TOLD_WHOLE.includes(cmd)) this.notify(`get${cmd}`, cmd, data);
    const told = TOLD[cmd];
    if (told) this.notify(`get${cmd}`, cmd, ...told.map((name) => data[name]));
  }

  private store(cmd: number, data: Info): void {
    const merged = MERGED[cmd];
    if (merged) {
      const records = this as unknown as Record<string, Info | null>;
      records[merged] = GConst.parseJsonToObj(records[merged], data);
    } else if (cmd === 2802) {
      this.gonghuiList = data.list;
    } else if (cmd === 2816) {
      this.skillLevelInfo = data;
    } else if (cmd === 2817 && this.skillLevelInfo) {
      GConst.parseJsonToObj(this.skillLevelInfo, { [String(data.skill_id)]: data.skill_level });
    } else if (cmd === 2836) {
      this.tianziInfo = data;
    } else if (cmd === 2838) {
      this.tianziExchangeInfo = data.items;
    } else if (cmd === 2860) {
      this.sqGongchengList = data.list;
    } else if (cmd === 2880 || cmd === 2883) {
      this.dengjiList = data.list;
    }
  }

  private checkDengjiSuit(): void {
    if (!this.wuzunInfo) return;
    const { myDetail, redP } = GameService.myDetail;
    const isNew = myDetail.time_reg + NEW_PLAYER_MS > myDetail.server_time;
    if (myDetail.open_time >= NEW_RULE_SINCE && !isNew) return;
    const { current, duihuan } = this.wuzunInfo;
    const ready = Number(current) >= SUIT_POINTS && Number(duihuan) < SUIT_STEPS;
    redP.redPChange(DefConst.RP_DJEQUIP, ready ? 1 : 0);
  }
}

const classes = provide({ _FactionService });
declare module '@/core/registry' {
  interface Registry extends Provided<typeof classes> {}
}
