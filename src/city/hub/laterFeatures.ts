import { lookup } from '@/core/registry';
import { gettext } from '@/core/text/GetTextUtil';

/** What the hub asks of features that aren't built yet; each answers undefined until its class is provided. */

type Single<T> = { I: T } | undefined;
type Named = { VERSION_NAME: string } | undefined;
type Switches = { DEBUG_TEST: boolean; DEBUG_TEST_RES?: boolean; DEBUG_MODLE?: number } | undefined;

// TODO(modes): `use` these once the boss-summon events are built.
export const xingHongName = () => (lookup('XingHongConst') as Named)?.VERSION_NAME ?? gettext('绯色幽渊');
export const lingJianName = () => (lookup('LingJianConst') as Named)?.VERSION_NAME ?? gettext('封神之夜');

// TODO(activities): `use` these once the activities and festivals are built.
export const autumnData = () => (lookup('GqbbData') as Single<{ reset(): void; reqRedPoint(): void }>)?.I;
export const isAutumnOn = () => (lookup('GqbbConst') as { STATE_ACTIV: boolean } | undefined)?.STATE_ACTIV;
export const festivalBoxData = () => (lookup('ChunJieBoxData') as Single<{ Jude_All_Red(): void }>)?.I;
export const residentSwitches = () => lookup('ResidentWin_2') as Switches;
