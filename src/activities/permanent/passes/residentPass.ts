/*
 * Turns the table row of a generic pass into the profile that its page draws. Titles, pictures and
 * tracks are fixed when the profile is made, while the record and the end are functions that read
 * the latest answer to 13001. The number of track names decides between the two forms.
 */
import type { PassPictures, PassProfile } from '@/activities/shared/trackPass/passProfile';
import { toInt } from '@/config/archive/cells';
import { LocalConfig } from '@/config/archive/LocalConfig';
import type { GenericPassRow } from '@/config/tables/TemporaryActivityConfig';
import { GameService } from '@/core/services/GameService';
import { gettext } from '@/core/text/GetTextUtil';
import { HOME_TOKEN, TOKENS } from './tokens';

/**
 * The pictures are bare file names here; `residentPass` turns them into addresses.
 */
type Form = Pick<PassProfile, 'rules' | 'token' | 'tasksTitle' | 'offerTitle' | 'previewText'> & {
  pictures: Readonly<Record<keyof PassPictures, string>>;
};

/**
 * By the number of the pass; one of two tracks that isn't listed gets 0.
 */
const RULES: Readonly<Record<number, number>> = { 102: 252, 103: 253, 104: 254 };

const threeTracks = (): Form => ({
  rules: 240,
  token: HOME_TOKEN,
  tasksTitle: gettext('每日任务'),
  offerTitle: gettext('建造令购买'),
  previewText: '{0}级可领',
  pictures: {
    ground: 'bgm9.png',
    heads: 'nbg1.png',
    rung: 'nbg3.png',
    preview: 'nbg2.png',
    lock: 'level0.png',
    tasks: 'nbg4.png',
    task: 'nbg6.png',
    offer: 'nbg5.png',
  },
});

function twoTracks({ id, hdid, name }: GenericPassRow): Form {
  // The files are numbered one below the row's id: id 3 gives `jj_bg2.png` and `nbg8_2.png`, while
  // id 2 has its preview in `nbg8.png`, without a number.
  const k = toInt(id) - 1;
  const pass = toInt(hdid);
  return {
    rules: RULES[pass] ?? 0,
    token: TOKENS[pass] ?? HOME_TOKEN,
    tasksTitle: gettext('活动任务'),
    offerTitle: gettext('{0}购买', name),
    previewText: '{0}级',
    pictures: {
      ground: `jj_bg${k}.png`,
      heads: `nbg1_${k}.png`,
      rung: `nbg3_${k}.png`,
      preview: k === 1 ? 'nbg8.png' : `nbg8_${k}.png`,
      lock: 'level0.png',
      tasks: 'nbg4_1.png',
      task: 'nbg6_1.png',
      offer: `nbg5_${k}.png`,
    },
  };
}

/** A generic pass by its number; `addressOf` finds a picture of the window. Undefined for one that the table lacks. */
export function residentPass(pass: number, addressOf: (file: string) => string): PassProfile | undefined {
  const tables = LocalConfig.mTemporaryActivity;
  const row = tables.get_hd_tyzl_By_hdid(pass);
  if (!row) return undefined;
  const { xshd } = GameService;
  const names = row.zlname.split('|');
  const icons = String(row.zlicon).split(/[;|]/);
  // Pairs of track and payment, such as `2;11|3;12`. A map keeps the last value set for a key, so
  // the reversal lets the first entry of a repeated track win. A track without an entry gets 0
  // below.
  const payIds = new Map(
    String(row.payid)
      .split('|')
      .map((entry) => entry.split(';').map(Number) as [track: number, payId: number])
      .reverse(),
  );
  const form = names.length === 3 ? threeTracks() : twoTracks(row);
  // Read at each call, so an open page sees a newer answer; undefined until one has come.
  const record = () => xshd.get13001?.list?.[pass];
  return {
    ...form,
    pictures: Object.fromEntries(
      Object.entries(form.pictures).map(([part, file]) => [part, addressOf(file)]),
    ) as unknown as PassPictures,
    command: 13001,
    service: () => xshd,
    ask: () => xshd.req13001(pass),
    // Names only the pass, not a level or a track.
    claim: () => xshd.req13002(pass),
    record,
    // The status holds the end in seconds, and the profile wants milliseconds.
    end: () => toInt(record()?.status) * 1000,
    countdown: gettext('活动倒计时：'),
    levels: tables.get_hd_tyzl_jyzl01_By_hdid(pass),
    tasks: tables.get_hd_tyzl_jyzl02_By_hdid(pass),
    tracks: names.map((name, i) => ({ name, icon: addressOf(`${icons[i]}.png`), payId: payIds.get(i + 1) ?? 0 })),
    light: toInt(row.bj_tx),
  };
}
