export { getMainAppletAid, getNewSeVersion } from './ota/config';
export { selectApplet } from './ota/selectApplet';
export { formatAPIResponse, getAPIOption } from './ota/service';
export { checkUpdate, updateSE, updateSEPart1, updateSEPart2 } from './ota/update';
