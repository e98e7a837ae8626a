import './game/GameLoad';
import './game/Main';
import './sound/_YuYinService';
