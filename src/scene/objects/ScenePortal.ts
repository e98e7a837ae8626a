import { ResConst } from './ResConst';
import { StandingFigure } from './StandingFigure';

/** A door that the newcomer guide places. */
export class ScenePortal extends StandingFigure {
  override type: string = ResConst.TYPE_PORTAl;
}
