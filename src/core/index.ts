// What other layers find by name.
import './OtherUtil';
import './pay/PayUtil';
import './player';
import './util/projUtils';
