import '@/core/registry';

/** The bridge to the host shell: what it offers for zip packs. */
export declare class ConfigUtil {
  /** Zip packs are running. */
  static readonly resExtra_start: boolean;
  /** The kinds of packs that the host delivers. */
  static readonly sdk_canzip_map: boolean;
  static readonly sdk_canzip_ske: boolean;
  static readonly sdk_canzip_avt: boolean;
  static readonly sdk_canzip_eff: boolean;
  static readonly sdk_canzip_snd: boolean;
  static readonly sdk_canzip_ini: boolean;
  static readonly sdk_canzip_mdu: boolean;
}

declare module '@/core/registry' {
  interface Registry {
    ConfigUtil: typeof ConfigUtil;
  }
}
