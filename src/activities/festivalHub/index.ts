import './hubMessages';
