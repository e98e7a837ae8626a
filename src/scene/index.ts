import './DragonBoneMgr';
import './DragonPlayer';
import './_SceneService';
