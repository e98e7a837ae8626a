import './_CopyService';
import './_PartyService';
import './_TrialTowerService';
import './ChatService';
