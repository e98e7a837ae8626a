import { view } from '@/engine/ui/view';
import { LOGIN_PACKAGE, LoginWindow } from './LoginWindow';

const VIEW = view(LOGIN_PACKAGE, 'loadingNew');

/** Covers the screen while a window of the login time waits for an answer. */
export class LoginLoading extends LoginWindow {
  constructor() {
    super(VIEW);
  }
}
