/*
 * Registers the classes of both boss-summon events under the names by which the rest of the
 * program asks for them, as in `use('LingJianData').I`. Most windows are written once and take a
 * `SummonProfile`; here each is bound to `LING_JIAN` or `XING_HONG`, so that its class can be
 * constructed without arguments. The difficulty pages get classes of their own because the
 * property windows take page classes, not instances. The type of the registered object is then
 * merged into `Registry`, which gives `use` its typed names.
 */
import { type Provided, provide } from '@/core/registry';
import { gettext } from '@/core/text/GetTextUtil';
import { LingJianData } from './data/LingJianData';
import { S_ljzc_12770, S_xhmt_12570 } from './data/records';
import { L_ljzc_tiaozhan, L_ljzc_tqz01, L_ljzc_zd, L_xhmt_tiaozhan, L_xhmt_tqz01, L_xhmt_zd } from './data/rows';
import { XingHongData } from './data/XingHongData';
import { DegreePage } from './dialogs/DegreePage';
import { XingHongProp_sub } from './dialogs/RotationPage';
import { SummonDaily } from './dialogs/SummonDaily';
import { SummonProperty } from './dialogs/SummonProperty';
import { AffixQuestion, RecallQuestion } from './dialogs/SummonQuestion';
import { LingJianCom } from './LingJianCom';
import { LingJianConst } from './LingJianConst';
import { LING_JIAN, type SummonProfile, XING_HONG } from './profiles';
import { SummonSettlement } from './SummonSettlement';
import { LingJianIdent } from './treasures/LingJianIdent';
import { ReplaceItem } from './treasures/ReplaceItem';
import { LingJianWin } from './window/LingJianWin';
import { XingHongWin } from './window/XingHongWin';
import { XingHongCom } from './XingHongCom';
import { XingHongConst } from './XingHongConst';
import './summonMessages';

/** A class of one event. */
function of<T extends object>(Base: new (profile: SummonProfile) => T, profile: SummonProfile) {
  // The cast to `object` is needed because TypeScript lets no class extend a base whose instance
  // type is a bare type parameter; the cast on return brings `T` back. Each call makes a distinct
  // class, so an `instanceof` check against one event's settlement does not match the other's.
  const Made = class extends (Base as new (profile: SummonProfile) => object) {
    constructor() {
      super(profile);
    }
  };
  return Made as unknown as new () => T;
}

class LingJianDegree_sub extends DegreePage {
  constructor() {
    super(LING_JIAN);
  }
}

class XingHongDegree_sub extends DegreePage {
  constructor() {
    super(XING_HONG);
  }
}

class LingJianProperty extends SummonProperty {
  constructor() {
    super(LING_JIAN, [[gettext('难度选择'), LingJianDegree_sub]]);
  }
}

class XingHongProperty extends SummonProperty {
  constructor() {
    super(XING_HONG, [
      [gettext('难度选择'), XingHongDegree_sub],
      [gettext('属性轮换'), XingHongProp_sub],
    ]);
  }
}

const classes = provide({
  L_ljzc_tiaozhan,
  L_ljzc_tqz01,
  L_ljzc_zd,
  L_xhmt_tiaozhan,
  L_xhmt_tqz01,
  L_xhmt_zd,
  LingJianCom,
  LingJianConst,
  LingJianDaily: of(SummonDaily, LING_JIAN),
  LingJianData,
  LingJianDegree_sub,
  LingJianIdent,
  LingJianProperty,
  LingJianSettlement: of(SummonSettlement, LING_JIAN),
  LingJianTips_buffFlash: of(AffixQuestion, LING_JIAN),
  LingJianTips_recall: of(RecallQuestion, LING_JIAN),
  LingJianWin,
  ReplaceItem,
  S_ljzc_12770,
  S_xhmt_12570,
  XingHongCom,
  XingHongConst,
  XingHongDaily: of(SummonDaily, XING_HONG),
  XingHongData,
  XingHongDegree_sub,
  XingHongProp_sub,
  XingHongProperty,
  XingHongSettlement: of(SummonSettlement, XING_HONG),
  XingHongTips_buffFlash: of(AffixQuestion, XING_HONG),
  XingHongTips_recall: of(RecallQuestion, XING_HONG),
  XingHongWin,
});
/**
 * A class added to `provide` above becomes known to `use` through this merge, without a second
 * list to keep up.
 */
declare module '@/core/registry' {
  interface Registry extends Provided<typeof classes> {}
}
