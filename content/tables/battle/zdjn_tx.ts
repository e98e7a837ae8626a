import { ELEMENT_IDS, FX } from '../kit/fx';
import { table } from '../kit/table';

/** An effect that stands `up` pixels above the feet and `ahead` of them. */
const row = (id: number, up = 0, scale = 1, ahead = 0) => ({
  id,
  type: 1,
  type_x: `1;${ahead}`,
  type_y: `2;${up}`,
  type_mul: String(scale),
});

/** Where each effect of a fight stands beside its actor, and how large it is. */
export default table('zdjn_tx', [
  ...ELEMENT_IDS.flatMap((element) => [
    row(FX.hit(element), 66),
    row(FX.strike(element), 0, 1.1),
    row(FX.barrage(element), 0, 1.35),
    row(FX.cast(element)),
  ]),
  ...[FX.heal, FX.shield, FX.powerUp, FX.curse].map((id) => row(id, 0, 1.3)),
  ...[FX.warning, FX.shock, FX.poison, ...FX.dust].map((id) => row(id)),
  ...FX.slashes.map((id, i) => row(id, 80, i === 3 ? 1.4 : 1.15, 20)),
]);
