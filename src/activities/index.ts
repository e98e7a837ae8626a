import './BgActivityData';
import './_BgActivityService';
import './_NeweActive';
import './_TreasureSerivce';
import './huodongRule';
