import './_PaiQianService';
import './_SmallGameService';
