import { LocalConfig } from '@/config/archive/LocalConfig';
import { GameService } from '@/core/services/GameService';

/** How far a character can grow; screens show one that is not owned at these maxima. */
export class JueseRule {
  static readonly max_role_level = 50;
  static readonly max_role_jx = 5;
  static readonly max_role_ming = 5;

  static get max_role_skill_level(): number {
    return LocalConfig.mRole.getMaxSkillLevel();
  }

  /** Whether the account owns the character. */
  static JudgeActivateState(id: number | string): boolean {
    return GameService.role.getRoleById(id)?.jihuo === 1;
  }
}
