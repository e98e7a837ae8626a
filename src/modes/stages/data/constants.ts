import { gettext } from '@/core/text/GetTextUtil';
import { layersOf, Place, placeOf } from './layers';

/** The `type` of the layer's state. */
const status = {
  status_battle_noKill: 0,
  status_battle_canNext: 1,
  status_battle_done: 2,
  status_battle_lost: 3,
} as const;

const layers = {
  /** A `Place`. */
  ord_layer: placeOf,

  /** The name of a layer; an empty text where there is only one. */
  name_layer(layer: number, nandu: number): string {
    const names: Record<number, string> = {
      [Place.top]: gettext('上层'),
      [Place.bottom]: gettext('下层'),
      [Place.middle]: gettext('中层'),
    };
    return names[placeOf(layer, nandu)] ?? '';
  },

  /** The badge that the HUD shows on a layer. */
  img_layer(layer: number, nandu: number): string | null {
    const place = placeOf(layer, nandu);
    return place === Place.none ? null : `img_cs${place}`;
  },
};

export const FogIslandConst = { ...status, ...layers, huodong_id: 2 } as const;

export const RuinedDomainConst = {
  ...status,
  ...layers,
  huodong_id: 6,
  explan_RDomain: 351,
  explan_RDomain_buff: 352,
  explan_RDomain_zhanling: 353,
  explan_RDomain_zhanlingTask: 354,
  num_layer: layersOf,

  get str_RDomain_title(): string {
    return gettext('破败灵域');
  },

  name_nandu(nandu: number): string {
    const names = [
      gettext('入门'),
      gettext('普通', undefined, undefined, 'difficulty'),
      gettext('进阶'),
      gettext('困难'),
      gettext('噩梦'),
    ];
    return names[nandu - 1] ?? '';
  },
} as const;
