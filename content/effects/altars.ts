import type { Material } from '#content/art/icons';
import { type Look, uiEffect } from '#content/art/uiEffects';

const [W, H] = [226, 380];

/** An effect over a blessing card that is played at that offset from the card, and at that scale. */
const onCard = (look: Look, tone: Material, x: number, y: number, scale: number) =>
  uiEffect(look, [-x / scale, -y / scale, W / scale, H / scale], tone);

/** The altar picker: the glow of each quality, its burst, the flip and the reveal. */
export default {
  7117: onCard('glow', 'sapphire', -106, -65, 6),
  7118: onCard('frame', 'violet', -130, -132, 3),
  7065: onCard('frame', 'gold', -105, -53, 1),
  7134: onCard('frame', 'ruby', -103, -119, 1),
  7302: onCard('frame', 'sapphire', -132, -121, 2),
  7303: onCard('frame', 'violet', -132, -121, 2),
  7304: onCard('frame', 'gold', -132, -121, 2),
  7305: onCard('frame', 'ruby', -132, -121, 2),
  7120: onCard('burst', 'sapphire', -245, -130, 3),
  7121: onCard('burst', 'violet', -310, -180, 3),
  7119: onCard('burst', 'gold', -300, -180, 3),
  7135: onCard('burst', 'ruby', -226, -155, 1.8),
  7072: onCard('sweep', 'gold', -200, -60, 2),
  7136: onCard('burst', 'amber', -378, -100, 2),
};
