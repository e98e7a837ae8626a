import './_EvaluateService';
import './_MailService';
import './pass';
