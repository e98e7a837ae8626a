import '@/core/registry';
import type { AnswerOf } from '@/core/net/messages';

type Num = number | string;
type Question = (text: string, confirm: string, cancel: string, onConfirm: () => void) => void;

interface BuffDialog {
  readonly Ins: { showDialog(buffs: unknown): void };
  destroyIns(): void;
}

interface EventWindows {
  readonly I: { settleIsShow(): boolean; hideSettlement(): void };
}

interface SummonData {
  toInit(): void;
  flashMsg(): void;
}

type Challenge = { title2: string; text: string } | undefined;

interface StageConstants {
  img_layer(level: number, nandu: number): string | null;
}

// TODO(modes): what the dungeon HUD asks of classes that are still to come. Delete an entry when its class is written.
declare module '@/core/registry' {
  interface Registry {
    TrialTowerBuffTc: BuffDialog;
    TrialTowerCommon: { readonly I: { showTrialTowerTip: Question } };
    EndlessBuffTc: BuffDialog;
    EndlessCommon: {
      readonly I: {
        showEndlessTip: Question;
        clearTip(): void;
        showEMBTipBattle(x: number, y: number): void;
        showEMBTipEnd(x: number, y: number, kills: string, base: string, interest: string): void;
        showEMBTipCifu(x: number, y: number): void;
        hideEMBTip(): void;
        destroyEMBTip(): void;
        showGoodsView(slot: number, onClose: () => void, owner: object): void;
        hideGoodsView(): void;
      };
    };
    XingHongData: { readonly I: SummonData & { xls_hd_xhmt_tiaozhan(): Challenge } };
    XingHongCom: EventWindows;
    XingHongConst: { readonly MONSTER_NAME: string };
    LingJianData: { readonly I: SummonData & { xls_hd_ljzc_tiaozhan(): Challenge; name_monster_lunhuan(): string } };
    LingJianCom: EventWindows;
    FuWengData: {
      readonly I: {
        get12912(): AnswerOf<12912> | null;
        get_hd_hhyss_zhandourenwu_ById(task: Num): { renwu_num: Num; text: string } | undefined;
        get_hd_hhyss_tiaozhan_ById(): { title: string; text: string; time: Num } | undefined;
      };
    };
    FuWengCom: EventWindows;
    FogIslandConst: StageConstants;
    RuinedDomainConst: StageConstants & {
      name_nandu(nandu: number): string;
      name_layer(level: number, nandu: number): string;
    };
  }
}
