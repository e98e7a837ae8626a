import { GConst } from '@/core/const/GConst';
import { type AnswerOf, Cmd, type Incoming } from '@/core/net/messages';
import { serviceWith } from '@/core/services/requests';
import { numericFields } from '@/core/util/numericFields';
import { RoleSkin } from './RoleSkin';
import { type RoleRecord, roleMessages, type SkinState } from './roleMessages';

const ALL_SKINS = 0;
const ONE_SKIN = 1;
const NUMBERS = [
  ...(['js_id', 'jihuo', 'level', 'exp', 'jx_num', 'ming'] as const),
  ...(['haogan_level', 'haogan_exp', 'bansheng', 'zhuanhua2', 'reset'] as const),
];

function normalise(record: RoleRecord): RoleRecord {
  for (const skill of Object.values(record.skill ?? {})) numericFields(skill, ['level']);
  if (record.haogandu) numericFields(record.haogandu, Object.keys(record.haogandu).map(Number));
  return numericFields(record, NUMBERS);
}

/** The account's characters and skins. */
export class _RoleService extends serviceWith(roleMessages) {
  roleListInfo: Record<number, RoleRecord> | undefined;
  /** Copies of all records, the owned ones first. Like `jhRoleArr`, it follows only 12331. */
  roleArr: (RoleRecord & { skillLevel: number })[] = [];
  /** The owned characters; `key` is the character id. */
  jhRoleArr: { key: number; bansheng: number; level: number }[] = [];
  /** The character that the character window shows. */
  currId = 0;
  /** The record of the last 12332, whichever character it was for. */
  currRoleInfo: RoleRecord | undefined;
  roleSkinInfo: Record<number, SkinState> = {};
  /** The skin whose portrait the main city shows; 0 for none. */
  mainSkinId = 0;

  getAllRole(): Readonly<Record<number, RoleRecord>> | null {
    return this.roleListInfo ?? null;
  }

  /** Null before the first answer; undefined for a character without a record. */
  getRoleById(id: number | string): RoleRecord | null | undefined {
    return this.roleListInfo ? this.roleListInfo[Number(id)] : null;
  }

  /** All characters in the order of `roleArr`, as they are now. */
  getRecords(): RoleRecord[] {
    return this.roleArr.map((listed) => this.getRoleById(listed.js_id) ?? listed);
  }

  getRoleHaoganById(id: number | string): number {
    const record = this.getRoleById(id);
    if (!record) console.log('= > [_RoleService]  在协议 12331 没拥有角色 ', id, ' 跳过好感度调查 ');
    return record?.haogan_level ?? 0;
  }

  /** Calls back at once when the record of `currId` is known; else only asks for it. */
  isReq12332(owner: object | null, callback: (() => void) | null): void {
    if (!owner || !callback) return;
    if (this.getRoleById(this.currId)) callback.call(owner);
    else this.req12332(this.currId);
  }

  override parseData(...[cmd, , data]: Incoming<12331 | 12332 | 12339 | 12470 | 12471>): void {
    switch (cmd) {
      case 12331:
        this.takeRoster(data);
        this.announce(Cmd.req12331);
        break;
      case 12332:
        this.currRoleInfo = normalise(data);
        this.roleListInfo ??= {};
        this.roleListInfo[data.js_id] = GConst.parseJsonToObj(this.roleListInfo[data.js_id], data);
        this.announce(Cmd.req12332, data);
        break;
      case 12339:
        this.announce(Cmd.req12339, data.goods);
        break;
      case 12470:
        this.takeSkins(data);
        this.announce(Cmd.req12470, data);
        break;
      case 12471:
        this.mainSkinId = Number(data.id ?? 0);
        this.announce(Cmd.req12471, data);
    }
  }

  private takeRoster(roster: Record<number, RoleRecord>): void {
    this.roleListInfo = roster;
    const all = Object.values(roster)
      .map(normalise)
      .sort((a, b) => a.js_id - b.js_id);
    const owned = all.filter(({ jihuo }) => jihuo === 1);
    const skillLevel = ({ skill }: RoleRecord) => Object.values(skill ?? {}).reduce((sum, { level }) => sum + level, 0);
    this.roleArr = [
      ...owned.map((record) => ({ ...record, skillLevel: skillLevel(record) })),
      ...all.filter(({ jihuo }) => jihuo !== 1).map((record) => ({ ...record, skillLevel: 0 })),
    ];
    this.jhRoleArr = owned.map(({ js_id, bansheng, level }) => ({ key: js_id, bansheng, level }));
  }

  private takeSkins({ state, info }: AnswerOf<12470>): void {
    if (!info) return;
    const skins = Object.entries(info).map(([id, skin]) => [id, numericFields({ ...skin }, ['possess', 'wear'])]);
    if (Number(state) === ALL_SKINS) this.roleSkinInfo = Object.fromEntries(skins);
    if (Number(state) === ONE_SKIN && skins.length === 1) Object.assign(this.roleSkinInfo, Object.fromEntries(skins));
    RoleSkin.CheckRoleSkin();
  }
}
