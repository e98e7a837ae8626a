import { provide } from '@/core/registry';
import { FilterWordConfig } from '@/core/text/FilterWordConfig';
import { page } from '../page/values';
import { ServiceUrls } from './ServiceUrls';

/** The bridge to the host shell. */
export class ConfigUtil extends ServiceUrls {
  static DEBUG_LOG_MDU = false;
  /** Tests the names and texts that players choose. */
  static readonly mFilterWord = new FilterWordConfig();

  // Zip packs: whether they run, for which kinds, and whether for maps alone or for all.
  static readonly resExtra_start: boolean = false;
  static readonly sdk_canzip_map: boolean = false;
  static readonly sdk_canzip_ske: boolean = false;
  static readonly sdk_canzip_avt: boolean = false;
  static readonly sdk_canzip_eff: boolean = false;
  static readonly sdk_canzip_snd: boolean = false;
  static readonly sdk_canzip_ini: boolean = false;
  static readonly sdk_canzip_mdu: boolean = false;
  static readonly stateVer_zipMap: boolean = false;
  static readonly stateVer_zipRes: boolean = false;

  static parseConfig(kind: string, data: unknown): void {
    if (kind === 'filter') ConfigUtil.mFilterWord.parseData(data as string[]);
  }

  static checkSDK(): void {}
  static start_sdkzip(): void {}
  static sdk_canzip_mdu_json(_on: boolean): void {}
  static isIosCanPay(): void {}

  static has_SDK_func(name: string): boolean {
    return page.Q4SDK?.[name] !== undefined;
  }

  static call_SDK_func(name: string, args: readonly unknown[] = [], _names?: readonly string[]): boolean {
    if (!ConfigUtil.has_SDK_func(name)) return false;
    page.Q4SDK![name]!(...args);
    return true;
  }

  static initQuick(_code: string, _key: string): void {}
  static loginQuick(): void {}
  static loginSDK(): void {}
}

declare module '@/core/registry' {
  interface Registry {
    ConfigUtil: typeof ConfigUtil;
  }
}
provide({ ConfigUtil });
