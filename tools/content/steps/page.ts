/**
 * What lies beside the launch page: the pictures that it shows before the client draws, and names and versions of the
 * release. The two version files are for the login screen: when the client was built, and whether its module pictures
 * may come in packs.
 */
import { painting } from '#content/art/paintings';
import { GOLD } from '#content/art/palette';
import { draw, rect } from '#content/art/svg';
import { WebParamInfo } from '@/core/launch/WebParamInfo';
import type { BuildStep } from '../build';

const RELEASES = 'korvanil_weixin/release_korvanil/';

const pictures = () => ({
  'fwt_1.jpg': painting('login'),
  'jdtt_2.png': draw(1152, 14, (d) => {
    d.add(rect(1, 1, 1150, 12, 6, { fill: '#070b18', opacity: 0.85, stroke: GOLD.middle, 'stroke-width': 1.5 }));
  }),
  'jdtt_1.png': draw(1152, 14, (d) => {
    d.add(rect(3, 3, 1146, 8, 4, { fill: d.linear(`0 ${GOLD.light}, .5 ${GOLD.bright}, 1 ${GOLD.middle}`) }));
  }),
});

const step: BuildStep = {
  order: 20,
  inputs: [],
  async run({ write }) {
    const { paintFile } = await import('../paint');
    for (const [name, art] of Object.entries(pictures())) write(name, await paintFile(name, art, 1));
    write('jsonVersion.txt', 'korvanil');
    write('resPath.txt', WebParamInfo.ARY_SERVER.gn_ver1.asset + RELEASES);
    write('mapver.json', {});
    const time = WebParamInfo.APP_VER_TIME_HEX;
    write('resource/config/ver_now.json', { time });
    write('resource/config/ver_app.json', { time, mdu: 0 });
  },
};
export default step;
