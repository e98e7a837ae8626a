/*
 * Joins the five parts of the home base into one UI package and their skins into one record, and
 * adds the package's type to `UIPackages` under its name.
 */
import { joined } from '#content/ui/kit/joined';
import { definePackage } from '@/engine/ui/author';
import { base, baseSkins } from './jiayuanxitong2/base';
import { dormitory, dormitorySkins } from './jiayuanxitong2/dormitory';
import { furniture } from './jiayuanxitong2/furniture';
import { street, streetSkins } from './jiayuanxitong2/street';
import { workshop, workshopSkins } from './jiayuanxitong2/workshop';

/** The home base. */
const jiayuanxitong2 = definePackage('jiayuanxitong2', joined(base, dormitory, furniture, street, workshop));
export default jiayuanxitong2;
/**
 * A later part replaces equal keys of an earlier one without notice, so file names must differ
 * between parts.
 */
export const skins = { ...baseSkins, ...dormitorySkins, ...streetSkins, ...workshopSkins };

declare module '@/engine/ui/view' {
  interface UIPackages {
    jiayuanxitong2: typeof jiayuanxitong2;
  }
}
