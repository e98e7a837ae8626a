import './NGManager';
import './MapStoryDebug';
import './NewerGuildConfig';
import './ZhixianGuildInfo';
import './_NewerGuildService';
import './_ZhanYiService';
import './StoryEvent';
import './ZYEvent';
