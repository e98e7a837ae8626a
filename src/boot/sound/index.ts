import './_YuYinService';
import './GameSoundManager';
