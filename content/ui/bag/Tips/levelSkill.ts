import { divider, label, panel, richLabel, screen, shade } from '#content/ui/kit';
import { PARAGRAPH, rim, slot } from '#content/ui/roles/juese/parts';

/** The card of one skill. */
export const levelSkillTip = screen({
  n41: shade(),
  board: panel([410, 160, 460, 300], 'ink'),
  iconurl: slot([446, 196, 92, 92]),
  rim: rim(446, 196, 92),
  n30: label([560, 196, 280, 92], '', 'title', { autoSize: 'shrink' }),
  line: divider([440, 302, 400]),
  n40: richLabel([446, 326, 388, 60], '', 'body', PARAGRAPH),
  n52: richLabel([446, 390, 388, 44], '', 'hint', { autoSize: 'shrink' }),
});
