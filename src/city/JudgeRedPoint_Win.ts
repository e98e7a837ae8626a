import { LocalConfig } from '@/config/archive/LocalConfig';
import { DefConst } from '@/core/const/DefConst';
import { provide } from '@/core/registry';
import { GameService } from '@/core/services/GameService';
import { RoleRedPoints } from './RoleRedPoints';

declare module '@/core/registry' {
  interface Registry {
    JudgeRedPoint_Win: typeof JudgeRedPoint_Win;
  }
}

/** The rules of the main city's red points. TODO(city): only that of the rotating pass is here. */
export class JudgeRedPoint_Win extends RoleRedPoints {
  private static instance: JudgeRedPoint_Win | undefined;

  static getInstance(): JudgeRedPoint_Win {
    return (JudgeRedPoint_Win.instance ??= new JudgeRedPoint_Win());
  }

  initEvent(): void {}

  checkPetUp(): void {}

  /** 1 for the red point and for the track of the first claimable reward, else -1. */
  judgeZhanLingCicle(withDeluxe = true): Record<'redPoint' | 'pt' | 'hj' | 'hj2', number> {
    const none = { redPoint: -1, pt: -1, hj: -1, hj2: -1 };
    const state = GameService.activity.get_12860();
    if (!state) return none;
    const isOpen = { pt: true, hj: Number(state.isVIP) === 1, hj2: withDeluxe && Number(state.isVIP2) === 1 };
    const [track] = Object.entries(state.list ?? {})
      .filter(([id]) => Number(state.level) >= Number(LocalConfig.mZhanling.get_rc_zhanling_dengji_ById(id)?.level))
      .flatMap(([, claimed]) =>
        (['pt', 'hj', 'hj2'] as const).filter((one) => isOpen[one] && Number(claimed[one]) === 0),
      );
    GameService.myDetail.redP.redPChange(DefConst.RP_ZHANLING_CICLE_JL, track ? 1 : 0);
    return track ? { ...none, redPoint: 1, [track]: 1 } : none;
  }
}

provide({ JudgeRedPoint_Win });
