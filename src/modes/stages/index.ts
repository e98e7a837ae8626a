import './stageMessages';
