import './passMessages';
