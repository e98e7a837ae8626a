import './BgActivityConst';
import './BgActivityData';
import './_BgActivityService';
import './_NeweActive';
import './huodongRule';
import './PanelMessage';
