import type { OwnIcon } from '#content/art/icons';

/** The stamps of the autumn festival; one of each makes a set. */
export const STAMPS: readonly { id: number; name: string; icon: OwnIcon }[] = [
  { id: 210081, name: '玉兔邮票', icon: 'rabbit paper ruby' },
  { id: 210082, name: '满月邮票', icon: 'moon gold ruby' },
  { id: 210083, name: '红枫邮票', icon: 'maple-leaf ruby gold' },
  { id: 210084, name: '灯笼邮票', icon: 'asian-lantern ruby gold' },
  { id: 210085, name: '锦鲤邮票', icon: 'circling-fish ruby amber' },
  { id: 210086, name: '丰收邮票', icon: 'grain-bundle gold amber' },
];
