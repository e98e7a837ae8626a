import './_EvaluateService';
import './_MailService';
import './EvaluateData';
import './pass';
