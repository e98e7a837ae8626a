import { ELEMENT_IDS, FX } from '../tables/kit/fx';

const times = (ms: number, ids: readonly number[]) => Object.fromEntries(ids.map((id) => [`st_${id}`, ms]));

/** Milliseconds of one pass through the frames of each effect of a fight. */
export default {
  ...times(280, ELEMENT_IDS.map(FX.hit)),
  ...times(650, ELEMENT_IDS.map(FX.strike)),
  ...times(1100, ELEMENT_IDS.map(FX.barrage)),
  ...times(1300, ELEMENT_IDS.map(FX.cast)),
  ...times(320, [...ELEMENT_IDS.map(FX.bolt), ...FX.slashes]),
  ...times(500, [FX.shock, ...FX.dust]),
  ...times(1200, [...ELEMENT_IDS.slice(1).map(FX.aura), FX.shieldAura, FX.healAura, FX.poison]),
  ...times(1200, [250037, 250030, 250013, 250006, 250014, 250024, 250022]),
};
