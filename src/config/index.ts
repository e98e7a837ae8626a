// What other layers find by name.
import './archive/ConfigLoader';
import './archive/LocalConfig';
import './rules/BasicRule';
import './rules/battleRule';
import './rules/DungeonsRule';
import './rules/Info_SceneTask';
import './rules/PetRule';
import './rules/SoundSpecialRule';
import './rules/SYNTYPE';
import './tables/L_Item';
