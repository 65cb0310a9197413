/*
 * Supplies the French wording for a web page opened inside the wallet: its buttons, short notices
 * and the messages shown in place of a page.
 */
import type { webPage as english } from '../en/webPage';

/**
 * No text here has a placeholder, so each is shown exactly as written, and adding one would break
 * the match with English.
 */
export const webPage: Record<keyof typeof english, string> = {
  webPage_btn_back: 'Page précédente',
  webPage_btn_forward: 'Page suivante',
  webPage_btn_refresh: 'Recharger',
  webPage_btn_share: 'Partager le lien',
  webPage_toast_linkCopied: 'Lien copié',
  webPage_toast_download: 'Téléchargement en cours',
  webPage_toast_noDownload: 'Ce téléphone ne peut pas enregistrer de fichiers depuis une page.',
  webPage_title_notAPage: 'Ce n’est pas une page web',
  webPage_des_notAPage: 'Seules les adresses qui commencent par https:// s’ouvrent ici.',
  webPage_title_elsewhere: 'Cette page a besoin de son propre onglet',
  webPage_des_elsewhere:
    'Un téléphone l’affiche directement ici. Votre navigateur la garde à part du portefeuille.',
  webPage_btn_elsewhere: 'Ouvrir dans un nouvel onglet',
};
