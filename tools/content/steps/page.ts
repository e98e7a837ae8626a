/**
 * What lies beside the launch page: the pictures that it shows before the client draws, and names and versions of the
 * release. The two version files are for the login screen: when the client was built, and whether its module pictures
 * may come in packs.
 */
import { painting } from '#content/art/paintings';
import { GOLD } from '#content/art/palette';
import { draw, rect } from '#content/art/svg';
import { WebParamInfo } from '@/core/launch/WebParamInfo';
import { pictureItem } from '../pictureItem';
import type { ListingStep, PlainStep } from '../step';

const RELEASES = 'korvanil_weixin/release_korvanil/';

const pictures: ListingStep = {
  inputs: [],
  list: () => [
    pictureItem('fwt_1.jpg', painting('login')),
    pictureItem(
      'jdtt_2.png',
      draw(1152, 14, (d) => {
        d.add(rect(1, 1, 1150, 12, 6, { fill: '#070b18', opacity: 0.85, stroke: GOLD.middle, 'stroke-width': 1.5 }));
      }),
    ),
    pictureItem(
      'jdtt_1.png',
      draw(1152, 14, (d) => {
        d.add(rect(3, 3, 1146, 8, 4, { fill: d.linear(`0 ${GOLD.light}, .5 ${GOLD.bright}, 1 ${GOLD.middle}`) }));
      }),
    ),
  ],
};

const time = WebParamInfo.APP_VER_TIME_HEX;
const VERSIONS = {
  'jsonVersion.txt': 'korvanil',
  'resPath.txt': WebParamInfo.ARY_SERVER.gn_ver1.asset + RELEASES,
  'mapver.json': {},
  'resource/config/ver_now.json': { time },
  'resource/config/ver_app.json': { time, mdu: 0 },
};
const versions: PlainStep = { inputs: [], files: Object.keys(VERSIONS), make: () => VERSIONS };

export default [pictures, versions];
