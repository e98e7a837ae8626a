/*
 * Describes to the type checker the registry classes that the HUD and the line-up reach by name.
 * It holds types only, so an entry makes calls compile but registers no class.
 */
import '@/core/registry';
import type { AnswerOf } from '@/core/net/messages';

type Num = number | string;

interface EventWindows {
  readonly I: { settleIsShow(): boolean; hideSettlement(): void };
}

interface SummonData {
  toInit(): void;
  flashMsg(): void;
}

/**
 * Undefined is part of the type, so callers have to deal with a missing row before they read a
 * title.
 */
type Challenge = { title1: string; title2: string; text: string } | undefined;

interface StageConstants {
  img_layer(level: number, nandu: number): string | null;
}

// TODO(modes): what the dungeon HUD and the line-up ask of classes that are still to come. Delete an entry when its class is written.
declare module '@/core/registry' {
  interface Registry {
    XingHongData: { readonly I: SummonData & { xls_hd_xhmt_tiaozhan(): Challenge } };
    XingHongCom: EventWindows;
    XingHongConst: { readonly MONSTER_NAME: string };
    LingJianData: { readonly I: SummonData & { xls_hd_ljzc_tiaozhan(): Challenge; name_monster_lunhuan(): string } };
    LingJianCom: EventWindows;
    FuWengData: {
      readonly I: {
        get12911(): AnswerOf<12911> | null;
        get12912(): AnswerOf<12912> | null;
        get_hd_hhyss_zhandourenwu_ById(task: Num): { renwu_num: Num; text: string } | undefined;
        get_hd_hhyss_tiaozhan_ById(id?: number): { title: string; text: string; time: Num } | undefined;
      };
    };
    FuWengCom: EventWindows;
    /**
     * The record gives both checks the same signature: an id in, a boolean out.
     */
    FogIslandData: { readonly I: Record<'check13205_hasJs' | 'check13205_hasPet', (id: number) => boolean> };
    FogIslandConst: StageConstants;
    /**
     * Has `img_layer` from the shared constants, whose null callers must handle, and adds the
     * names.
     */
    RuinedDomainConst: StageConstants & {
      name_nandu(nandu: number): string;
      name_layer(level: number, nandu: number): string;
    };
  }
}
