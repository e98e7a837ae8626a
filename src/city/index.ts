import './NewMainCity';
import './OfflineWindow';
import './SimplePanel';
