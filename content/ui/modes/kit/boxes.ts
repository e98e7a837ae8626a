import type { Material } from '#content/art/icons';
import { RAMPS } from '#content/art/palette';
import { emblem } from '#content/art/posters';
import { type Art, draw } from '#content/art/svg';
import { button, panel, popup, richLabel, screen } from '#content/ui/kit';
import { loader } from '@/engine/ui/author';

/** The message boxes of an event mode (`src/modes/shared/boxes`). */

const CENTRED = { align: 'center', autoSize: 'shrink', wrap: true } as const;
const passive = { touchable: false } as const;
const line = (row: number) =>
  richLabel([566, 250 + 44 * row, 370, 40], '', 'paper', { size: 22, wrap: false, autoSize: 'shrink' });

export const messageBoxes = {
  /** A question with two answers; the cross is the first one, too. */
  tqz_tc1: screen({
    ...popup([660, 320], '提示', { title: 'n17', close: 'n8' }),
    buff_ty: loader([350, 236, 120, 120], {}, passive),
    n2: richLabel([484, 226, 440, 140], '', 'paper', { ...CENTRED, size: 24 }),
    n13: button([386, 420, 220, 72], '取消', 'blue'),
    n9: button([674, 420, 220, 72], '确定'),
  }),
  /** A player whom one may invite, in five lines. */
  tqz_tc3: screen({
    ...popup([700, 430], '结契邀请', { title: 'n23', close: 'btn_close' }),
    well: panel([546, 236, 412, 240], 'paperInset'),
    sjs_ty: loader([324, 246, 200, 220], {}, passive),
    n2: line(0),
    n12: line(1),
    n6: line(2),
    n7: line(3),
    n8: line(4),
    n11: button([386, 492, 220, 72], '取消', 'blue'),
    n21: button([674, 492, 220, 72], '邀请'),
  }),
};

/** Their pictures in a folder of skins, in the colour of the mode. */
export const boxPictures = (folder: string, tone: Material): Record<string, Art> => ({
  [`${folder}/buff_ty.png`]: draw(120, 120, (d) => d.add(emblem(d, 'talk', RAMPS[tone], 60, 60, 84))),
  [`${folder}/sjs_ty.png`]: draw(200, 220, (d) => d.add(emblem(d, 'linked-rings', RAMPS[tone], 100, 110, 140))),
});
