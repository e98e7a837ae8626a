import { cacheCDN } from '@/res/loaders/cacheCDN';

/** The address of a picture in the home's folder. */
export const homePicture = (name: string | number): string =>
  name === '' ? '' : cacheCDN.UI_Group_jiayuanxitong_2().markUrl(`${name}.png`);

/** The same in the folder of another package. */
export const otherPicture = (folder: string, file: string): string =>
  cacheCDN.UI_Group_jiayuanxitong_2().markUrl_otherFolder(folder, `${file}.png`);
