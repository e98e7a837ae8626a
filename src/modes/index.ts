import './_CopyService';
import './_EndlessService';
import './_PartyService';
import './_TrialTowerService';
import './ChatService';
