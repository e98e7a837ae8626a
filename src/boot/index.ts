import './sound/_YuYinService';
