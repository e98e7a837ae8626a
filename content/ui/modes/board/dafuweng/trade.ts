/*
 * Sets up shop, ranking and partners from the shared mode kits. The layouts are made once and
 * serve both boards, while `tradeSkins` paints each board's own pictures for them.
 */
import { modeRank, rankPictures, weeklyRank } from '#content/ui/modes/kit/eventRank';
import { modePartners, partnerPictures } from '#content/ui/modes/kit/partners';
import { modeShop, shopPictures } from '#content/ui/modes/kit/shop';

/** Shop, partners and ranking of both boards. */
export const trade = {
  ...modeShop('棋盘集市'),
  ...modeRank('棋盘排行'),
  ...weeklyRank,
  ...modePartners('inset', '同契者时沙羁约（同契获得数量）', '累计通关'),
};

/**
 * Every call takes the folder for its pictures first. The second board's shop lies in
 * `dafuweng/sandsShop`, but its partners and ranking lie under `sands`, so its paths do not follow
 * from swapping the first folder alone. The `tongqizhe` folders also receive the box pictures of
 * `nodePictures`, so names in them must not clash.
 */
export const tradeSkins = {
  ...shopPictures('dafuweng/shop', {
    land: { mood: 'dusk', seed: 18, moon: [0.08, 0.2, 0.07], castle: [0.16, 0.66, 0.2] },
    roof: 'awning',
    tones: ['rose', 'paper'],
    shape: 'dice-six-faces-five',
  }),
  ...shopPictures('dafuweng/sandsShop', {
    land: { mood: 'sands', seed: 24, moon: [0.1, 0.2, 0.08], trees: false },
    roof: 'tent',
    tones: ['aqua', 'amber'],
    shape: 'hourglass',
  }),
  ...partnerPictures('dafuweng/tongqizhe', {
    land: { mood: 'dusk', seed: 19, moon: [0.7, 0.16, 0.07], castle: [0.8, 0.66, 0.22] },
    tone: 'rose',
    couple: [23, 20],
  }),
  ...partnerPictures('sands/tongqizhe', {
    land: { mood: 'sands', seed: 25, moon: [0.74, 0.16, 0.08], trees: false },
    tone: 'aqua',
    couple: [30, 35],
  }),
  ...rankPictures('dafuweng/paihangbang', {
    land: { mood: 'dusk', seed: 21, moon: [0.57, 0.14, 0.05], castle: [0.5, 0.66, 0.4] },
    tone: 'rose',
  }),
  ...rankPictures('sands/paihangbang', {
    land: { mood: 'sands', seed: 27, moon: [0.57, 0.14, 0.05], trees: false },
    tone: 'aqua',
  }),
};
