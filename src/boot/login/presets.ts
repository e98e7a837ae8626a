/*
 * Points the launch record and the platform constants at the channel of a numbered test preset.
 * Three checks come first and can end the call: a mini-game host, no preset number, and a version
 * type that allows no test login. Only after them is the preset looked up, written over the record
 * and announced to the player.
 */
import { LoadConst } from '@/core/launch/LoadConst';
import { PlatFromConst } from '@/core/launch/PlatFromConst';
import { WebParamInfo } from '@/core/launch/WebParamInfo';
import { loginTip } from '@/core/net/loginTip';
import { use } from '@/core/registry';
import { settings } from '@/core/settings';
import { GetTextUtil } from '@/core/text/GetTextUtil';

interface Preset {
  channel: string;
  /**
   * The channel's name serves when this is left out.
   */
  server?: string;
  releaseType: string;
  /** Beside what all presets set. */
  more?: Partial<WebParamInfo>;
  tip: string;
}

const sells = { zhekou: '1' };
const test = (name: string): string => `注意 , 当前版本为测试版 : ${name}`;

const PRESETS: Readonly<Record<number, Preset>> = {
  3: { channel: 'code_korvanil_bilibili', releaseType: 'ml', more: sells, tip: test('paramSet_test_bill') },
  4: {
    channel: 'index_korvanil',
    server: 'code_korvanil',
    releaseType: 'ml',
    more: sells,
    tip: test('paramSet_test_tap'),
  },
  5: { channel: 'code_korvanil_ios', releaseType: 'ios', more: { isHTTPS: '1' }, tip: test('paramSet_test_ios') },
  7: overseas('code_korvanil_haiwai', 'code_korvanil_haiwai '),
  8: overseas('code_korvanil_ios_cht', ''),
  9: overseas('code_korvanil_haiwai_test', 'code_korvanil_haiwai '),
};

/**
 * Joins name and channel without a separator, so a name brings its own trailing space. PRESETS
 * calls this while the module loads, which works because function declarations are hoisted;
 * `sells` and `test` are constants and must stay above the table.
 */
function overseas(channel: string, name: string): Preset {
  return { channel, releaseType: 'ml', more: sells, tip: test(name + channel) };
}

/** Sets the launch record as a test build or a mini-game host wants it; 1 and 2 change nothing. */
export function applyPreset(): void {
  const info = WebParamInfo.getInfo();
  if (WebParamInfo.myWinAPI) {
    // A mini-game host tells channel and server itself.
    info.releaseType = 'wx';
    return;
  }
  const number = settings.testPreset;
  console.log('= > [LoginServerLayer] 当前环境设定 ', PlatFromConst.CURRENT_USE_CHANNEL);
  if (!number) return;
  if (WebParamInfo.APP_VERTYPE <= 0) {
    console.log(`= > [LoginServerLayer] 注意展示等级为 ${WebParamInfo.APP_VERTYPE}的时候只能登外部设定正式的`);
    return;
  }
  console.error('= > [LoginServerLayer] 注意 , 当前使用的是测试模式 ', number);
  // A number without an entry, such as 1 or 6, ends here with nothing but the log lines.
  const preset = PRESETS[number];
  if (!preset) return;
  if (number >= 7) warnOverseas(number === 8);
  const { channel, server = channel, releaseType, more, tip } = preset;
  // The preset's own extras come last, so they win over the common values.
  Object.assign(info, { channel, server, releaseType, plat: 'code_morvathel', debug: 1, ...more });
  PlatFromConst.CURRENT_PLATFORM = PlatFromConst.CURRENT_USE_CHANNEL = channel;
  LoadConst.IsHttps = true;
  loginTip(GetTextUtil.gettext(tip));
}

function warnOverseas(compressed: boolean): void {
  if (!WebParamInfo.VER_HaiWai) use('LoginServerLayer').tip_keep(GetTextUtil.gettext('警告 , 这不是海外包的设定'));
  // Number 8 wants VER_KTX true, 7 and 9 want it false; 7 in a build with VER_KTX true gets the
  // second wording.
  if (compressed === WebParamInfo.VER_KTX) return;
  console.error(`= > [LoginServerLayer] error 警告 , 这不是海外包的${compressed ? 'ktx' : '安卓 '}版本需要的设定`);
}
