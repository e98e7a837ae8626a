/*
 * Registers the mail service, page and window, at run time through `provide` and in the types of
 * `Registry`.
 */
import { type Provided, provide } from '@/core/registry';
import { _MailService } from './_MailService';
import { Mail_sub } from './Mail_sub';
import { NewMailWindow } from './NewMailWindow';

const classes = provide({ _MailService, Mail_sub, NewMailWindow });
declare module '@/core/registry' {
  interface Registry extends Provided<typeof classes> {}
}
