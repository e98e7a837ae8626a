// The first that fits counts, wherever it stands.
const BRANDS: readonly [mark: RegExp, brand: string][] = [
  [/iphone/i, 'iPhone'],
  [/huawei|honor/i, 'Huawei'],
  [/oppo|pacm00/i, 'Oppo'],
  [/vivo/i, 'vivo'],
  [/mix?\s|redmi/i, 'mi'],
  [/sm-/i, 'Samsung'],
  [/lg/i, 'LG'],
  [/meizu/i, 'MEIZU'],
  [/任地狱/, '任地狱'],
];

/** The maker of the phone that a user-agent text tells of, as the table of models names it. */
export function judgeBrand(agent: string): string {
  return BRANDS.find(([mark]) => mark.test(agent))?.[1] ?? '其他型号手机';
}
