/*
 * Provides the Turkish text for the built-in browser: a site's requests to connect or to show a
 * token, the search field, the open tabs, and a risk notice. Requests say what the site gains and
 * what still needs the user's consent, so the user can decide from the text alone.
 */
import type { browser as english } from '../en/browser';

/**
 * In `mk_btn_warning_perpetualContracts` the `<a>` tags mark the words meant as a link, while the
 * address has its own key below, so a rewording must keep both tags. `browser_error_phrase` is for
 * input that looks like a recovery phrase and tells the user where such a phrase belongs.
 * `%{site}` and `%{symbol}` stand as whole words without endings.
 */
export const browser: Record<keyof typeof english, string> = {
  browser_title_connect: 'Bu siteye bağlanılsın mı?',
  browser_des_connect:
    'Site bu adresi ve içindekileri görür, sizden imza isteyebilir. Siz onaylamadan hiçbir şey taşınmaz.',
  browser_btn_connect: 'Bağlan',
  browser_des_noAccount: 'Bu ağda hesap yok',
  browser_title_watchToken: '%{symbol} cüzdanınızda gösterilsin mi?',
  browser_des_watchToken:
    'Bu tokeni %{site} öneriyor. Herkes, istediği adla token oluşturabilir. Yalnızca tanıyorsanız ekleyin.',
  browser_toast_noContracts: '%{site} bir sözleşme oluşturmak istiyor. Cüzdanınız bunu yapamaz.',
  browser_toast_noPairing:
    'Burada WalletConnect gerekmez. Sitenin ilk listesinde “Quendalion” veya “MetaMask” seçin.',
  cmm_notActivate: 'Henüz cüzdanınızda yok',
  cmm_activateToUseService: 'Burada kullanmak için cüzdanınıza %{chainName} ekleyin.',
  btn_reveal: 'Ekle',

  browser_search: 'Arayın ya da adres girin',
  browser_search_nothing: 'Öneri yok. Yine de internette arayabilirsiniz.',
  browser_error_phrase: 'Bu bir kurtarma ifadesine benziyor. Onu yalnızca cüzdan geri yüklerken girin.',
  browser_btn_more: 'Diğer',
  browser_sharelink: 'Bağlantıyı paylaş',
  browser_backBrowserHome: 'Açık sekmeler',
  browserPage_title: 'Açık sekmeler',
  browserPage_des: 'Açtığınız siteler, siz kapatana kadar burada kalır.',
  browserPage_btn_search: 'Ara',
  browserPage_btn_new: 'Yeni sekme',
  browserPage_btn_close: 'Kapat: %{name}',

  mk_btn_notice_perpetualContracts: 'Sürekli vadeli işlemler risklidir',
  mk_btn_warning_perpetualContracts:
    'Ödünç parayla işlem yaptığınızda fiyattaki küçük bir oynama, yatırdığınız her şeyi götürebilir. Bu hizmet başkalarına aittir. <a>Bilgi al</a>',
  mk_link_warning_perpetualContracts_knowMore: 'https://orderly.network/docs/introduction/trade-on-orderly',
};
