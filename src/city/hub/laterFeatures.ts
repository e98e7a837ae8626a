import { lookup } from '@/core/registry';

/** What the hub asks of features that aren't built yet; each answers undefined until its class is provided. */

type Switches = { DEBUG_TEST: boolean; DEBUG_TEST_RES?: boolean; DEBUG_MODLE?: number } | undefined;

// TODO(activities): `use` these once the activities and festivals are built.
export const residentSwitches = () => lookup('ResidentWin_2') as Switches;
