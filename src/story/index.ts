/*
 * Loads the story modules for their side effects and adds no class of its own.
 */
import { type Provided, provide } from '@/core/registry';
import './NGManager';
import './NewerGuildConfig';
import './ZhixianGuildInfo';
import './_NewerGuildService';
import './NewerManager';

const classes = provide({});
declare module '@/core/registry' {
  interface Registry extends Provided<typeof classes> {}
}
