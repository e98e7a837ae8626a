import type { Cell } from '@/config/archive/cells';
import { LocalConfig } from '@/config/archive/LocalConfig';
import type { SkinRow } from '@/config/tables/SkinConfig';
import { PlatFromConst } from '@/core/launch/PlatFromConst';
import { GameService } from '@/core/services/GameService';

const PICTURE_KINDS = ['fxtx', 'cxtx', 'cfxtx', 'zdrx', 'zdytx', 'zdjs'] as const;
/** The channel that shows the alternative portraits. */
const ALTERNATIVE_PORTRAITS = 'code_korvanil_yh';

type RoleRef = { roleid?: Cell } | null | undefined;

/** Null for a cell that is missing or empty. */
const filled = <T extends Cell>(cell: T | undefined): T | null => (cell === undefined || cell === '' ? null : cell);

/** The pictures, models and portraits of the skin that a character wears. For null, callers fall back to the role row. */
export class RoleSkin {
  /** Square head. */
  static readonly FXTX = 'fxtx';
  /** Picture in line-up slots. */
  static readonly CXTX = 'cxtx';
  /** Roster button. */
  static readonly CFXTX = 'cfxtx';
  /** Heads of the main character and of a follower in battle. */
  static readonly ZDRX = 'zdrx';
  static readonly ZDYTX = 'zdytx';
  /** Settlement figure. */
  static readonly ZDJS = 'zdjs';

  /** The worn skin's id by the character's `roleid`. */
  static readonly RoleSkinInfo: Record<Cell, number> = {};

  static JudgeSkinByRoleId(roleid: Cell | null | undefined): SkinRow | null {
    if (!roleid || !GameService.role.roleSkinInfo) return null;
    return LocalConfig.mSkin.getSkinByPfid(RoleSkin.RoleSkinInfo[roleid] ?? roleid) ?? null;
  }

  /** The image id of one kind of picture. */
  static JudgeRoleSkinUrl(role: RoleRef, kind: (typeof PICTURE_KINDS)[number]): Cell | null {
    return PICTURE_KINDS.includes(kind) ? filled(RoleSkin.JudgeSkinByRoleId(role?.roleid)?.[kind]) : null;
  }

  static getStyleID(id: Cell): number | null {
    return filled(RoleSkin.JudgeSkinByRoleId(LocalConfig.mRole.getRoleById(id)?.roleid)?.pfdh);
  }

  static getWeaponID(id: Cell): number | null {
    return filled(RoleSkin.JudgeSkinByRoleId(LocalConfig.mRole.getRoleById(id)?.roleid)?.pfwq);
  }

  /** The portrait and its number of pieces. */
  static getLihuiInfo(role: RoleRef, inMainCity = false): { lgid: Cell | null; num: Cell | null } {
    const skin = RoleSkin.JudgeSkinByRoleId(role?.roleid);
    return {
      lgid: filled(PlatFromConst.CURRENT_PLATFORM === ALTERNATIVE_PORTRAITS ? skin?.lihui_hexie : skin?.lihui),
      num: filled(inMainCity ? skin?.zjmlg : skin?.lgnum),
    };
  }

  static CheckRoleSkin(): void {
    for (const [id, { wear }] of Object.entries(GameService.role.roleSkinInfo)) {
      const wearer = LocalConfig.mSkin.getSkinByPfid(id)?.yxID;
      if (wear === 1 && wearer) RoleSkin.RoleSkinInfo[wearer] = Number(id);
    }
  }
}
