import './_ActivityService';
import './_EvaluateService';
import './_MailService';
