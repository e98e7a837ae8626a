import './BgActivityCom';
import './BgActivityMainWin_TabPanel';
import './RewardChooser';
