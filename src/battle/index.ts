import './EffectManager';
import './SpaceTimeMgr';
import './_BattleService';
