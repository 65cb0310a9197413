/*
 * Awaits every text on import, so code run afterwards finds them.
 */
import { loadAllTexts } from '@/ui/i18n/translations';

await loadAllTexts();
