import './summonMessages';
