import { describe, expect, it, vi } from 'vitest';
import { WebParamInfo } from '@/core/launch/WebParamInfo';
import { provide } from '@/core/registry';
import { UrlManager } from './UrlManager';

/**
 * Set before the table below is built, because its addresses are formed while the suite is
 * collected and not when its cases run. Two different roots let a result show which of them was
 * used.
 */
const info = WebParamInfo.getInfo();
info.assetsUrl = 'app/';
info.assetCnd = 'cdn/';

describe('resource addresses', () => {
  // Tail 0 has an empty ending and tail 9 lies past the end of the list, so both give an empty
  // address.
  it.each([
    [UrlManager.getDragonbone('80001_1', 1), 'app/assets/kvl_dragonbone/80001_1_ske.dbbin'],
    [UrlManager.getDragonbone('80001_1', 0), ''],
    [UrlManager.getDragonbone('80001_1', 9), ''],
    [UrlManager.getAvatar(1050, 0), 'app/assets/avatar_morvathel/1050.png'],
    [UrlManager.getAvatar(1050, 5), 'app/assets/avatar_morvathel/1050.json'],
    [UrlManager.getEffectJson(7225, 1), 'resource/assets/eff/7225.json'],
    [UrlManager.getMView_Skin('common', 'a.png'), 'app/module_korvanil/common/a.png'],
    [UrlManager.getSoundUrl('skill12'), 'app/sound_korvanil/skill12.mp3'],
    [UrlManager.tzIcon('a_b_3'), 'app/module_korvanil/zhuangbeichuandai/tz3.png'],
    [UrlManager.tzIcon('a_'), null],
    [UrlManager.tzIcon(''), null],
    [UrlManager.pz_bgIcon(0, { quality: 4 }), 'pz_4.png'],
  ])('%s', (address, expected) => {
    expect(address).toBe(expected);
  });

  it('reads from packs that have landed, and from newer copies on the content server', () => {
    // `hasCdn` looks into this set at call time, so adding paths later changes what the same calls
    // return.
    const newer = new Set<string>();
    provide({
      GameLoad: { hasCdn: (path: string) => newer.has(path) },
      ConfigUtil: { resExtra_start: true, sdk_canzip_mdu: true },
      ResExtra: {
        // '80001_1' gets the pack '80001' and 'CHUANG_2' gets 'CHUANG'; only the one that begins
        // with a digit becomes a folder.
        zipUrl_ske: (file: string) => file.split('_')[0]!,
        zipUrl_avt: () => '1050',
        zipUrl_eff: () => false,
        zipUrl_snd: () => 'skill',
      },
    } as never);
    expect(UrlManager.getDragonbone('80001_1', 3)).toBe('app/assets/kvl_dragonbone/80001/80001_1_tex.png');
    expect(UrlManager.getDragonbone('CHUANG_2', 3)).toBe('app/assets/kvl_dragonbone/CHUANG_2_tex.png');
    expect(UrlManager.getAvatar(1050, 0)).toBe('app/assets/avatar_morvathel/1050/1050.png');
    expect(UrlManager.getEffectJson(1, 0)).toBe('resource/assets/eff/1.png');
    expect(UrlManager.getSoundUrl('skill12')).toBe('cdn/resource/sound_korvanil/skill/skill12.mp3');
    expect(UrlManager.getMView_Skin('bag', 'a.png')).toBe('cdn/resource/module_zip_kvl/bag/a.png');
    // The paths carry the 'resource/' that `isNewer` puts in front. The sound then leaves its pack
    // folder but stays on the content server, while the skin goes back to the assets root.
    newer.add('resource/sound_korvanil/skill12.mp3').add('resource/module_korvanil/bag/a.png');
    expect(UrlManager.getSoundUrl('skill12')).toBe('cdn/resource/sound_korvanil/skill12.mp3');
    expect(UrlManager.getMView_Skin('bag', 'a.png')).toBe('app/module_korvanil/bag/a.png');
  });

  it('tells of an item without a quality', () => {
    const error = vi.spyOn(console, 'error').mockImplementation(() => {});
    expect(UrlManager.pz_bgIcon(0, {})).toBeNull();
    expect(error).toHaveBeenCalled();
  });
});
