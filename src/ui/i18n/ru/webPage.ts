/*
 * Holds the Russian labels of the web page controls, their short notices, and the explanations for
 * a page that cannot be shown in place.
 */
import type { webPage as english } from '../en/webPage';

export const webPage: Record<keyof typeof english, string> = {
  webPage_btn_back: 'Предыдущая страница',
  webPage_btn_forward: 'Следующая страница',
  webPage_btn_refresh: 'Обновить',
  webPage_btn_share: 'Поделиться',
  webPage_toast_linkCopied: 'Ссылка скопирована',
  webPage_toast_download: 'Загружаем файл',
  webPage_toast_noDownload: 'На этом телефоне нельзя сохранять файлы со страниц.',
  webPage_title_notAPage: 'Это не веб-страница',
  webPage_des_notAPage: 'Здесь открываются только адреса, которые начинаются с https://.',
  webPage_title_elsewhere: 'Этой странице нужна отдельная вкладка',
  webPage_des_elsewhere: 'На телефоне она открывается прямо здесь. Браузер держит её отдельно от кошелька.',
  webPage_btn_elsewhere: 'Открыть в новой вкладке',
};
