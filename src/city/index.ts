import './OfflineWindow';
