/*
 * Registers the home's service, configuration, data and street classes, extends the registry's
 * type to match, and loads two modules for their side effects alone.
 */
import './events';
import { type Provided, provide } from '@/core/registry';
import { _SmallGameService } from './_SmallGameService';
import './HouseCom';
import { HouseConfig } from './HouseConfig';
import { HouseData } from './HouseData';
import { HouseSys } from './HouseSys';
import { StreelSet } from './StreelSet';

const classes = provide({ _SmallGameService, HouseConfig, HouseData, HouseSys, StreelSet });
declare module '@/core/registry' {
  interface Registry extends Provided<typeof classes> {}
}
