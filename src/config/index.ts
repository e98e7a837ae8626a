export { ConfigLoader } from './archive/ConfigLoader';
export * from './archive/cells';
export { LocalConfig } from './archive/LocalConfig';
export * from './archive/store';
export { BasicRule } from './rules/BasicRule';
export { SYNTYPE } from './rules/SYNTYPE';
export { L_Item } from './tables/L_Item';
export { L_MapData } from './tables/L_MapData';
export { SkinConfig } from './tables/SkinConfig';
