/*
 * Spanish labels and messages for the built-in web page view, including the screens for an address
 * that cannot be opened and for a page that needs its own tab.
 */
import type { webPage as english } from '../en/webPage';

export const webPage: Record<keyof typeof english, string> = {
  webPage_btn_back: 'Página anterior',
  webPage_btn_forward: 'Página siguiente',
  webPage_btn_refresh: 'Recargar',
  webPage_btn_share: 'Compartir enlace',
  webPage_toast_linkCopied: 'Enlace copiado',
  webPage_toast_download: 'Descargando',
  webPage_toast_noDownload: 'En este teléfono no se pueden guardar archivos de las páginas.',
  webPage_title_notAPage: 'Esto no es una página web',
  webPage_des_notAPage: 'Aquí solo se abren direcciones que empiezan por https://.',
  webPage_title_elsewhere: 'Esta página necesita su propia pestaña',
  webPage_des_elsewhere:
    'En un teléfono se muestra aquí mismo. Tu navegador la mantiene separada de la billetera.',
  webPage_btn_elsewhere: 'Abrir en otra pestaña',
};
