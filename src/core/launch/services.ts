import { type Settings, serviceUrl, settings } from '@/core/settings';

/** The base addresses of one operator region, by role. */
export interface ServerSet {
  root: string;
  count: string;
  asset: string;
  cdnList: string;
}

/** The regions by name: two domestic ones that share all but the asset server, and the overseas one. */
export const ARY_SERVER = Object.fromEntries(
  Object.entries(settings.services).map(([region, { root, count, asset, cdnList }]) => [
    region,
    { root: serviceUrl(root), count: serviceUrl(count), asset: serviceUrl(asset), cdnList: serviceUrl(cdnList) },
  ]),
) as Record<keyof Settings['services'], ServerSet>;

const site = (address: string) => {
  const { protocol, host } = new URL(serviceUrl(address));
  return `${protocol}//${host}`;
};

/** An address that may be loaded from: it lies where the page lies, or on a configured server. */
export function isKnownSite(address: string): boolean {
  if (!URL.canParse(address, serviceUrl(''))) return false;
  const known = ['', ...Object.values(ARY_SERVER).flatMap((set) => Object.values(set))];
  return known.some((one) => site(one) === site(address));
}
