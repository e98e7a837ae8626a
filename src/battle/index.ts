import './SpaceTimeMgr';
import './_BattleService';
