// What other layers find by name.
import './OtherUtil';
import './player';
