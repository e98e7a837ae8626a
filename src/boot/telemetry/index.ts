import './FPSmark';
import './SocketMark';
