import './DragonBoneMgr';
import './_SceneService';
