import './engine';
import { FIGURES_SCRIPT, scriptEnds } from './page/scripts';
import './creation/RoleModule';

/** Skeletal figures: the login screen can be used before they are there. The game module stands on this script too. */
scriptEnds(FIGURES_SCRIPT);
