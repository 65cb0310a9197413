/*
 * Provides the Turkish wording for the wallet's main view: balances and their loading state, the
 * choices for sending and receiving, warnings about backup cards, coins whose support or network
 * ends, and the coin search. Entries are looked up by key once the Turkish areas have been merged,
 * and those with `%{...}` are completed with values at display time. Turkish endings depend on the
 * sound of the word before them, so they sit on a fixed noun instead of the placeholder: `%{date}
 * tarihinde` works for whatever date is filled in, whereas an ending attached directly to the date
 * would not.
 */
import type { wallet as english } from '../en/wallet';

/**
 * Keep two kinds of ending apart. When support stops, the coins still exist and the recovery
 * phrase can reach them from another wallet; when a network closes, whatever is left is lost in
 * every wallet, so the advice is to swap, not to move. Each kind has a text for before the date
 * and one for after: `stopSupport` and `supportEnded`, `networkCloses` and `networkClosed`. The
 * two earlier explanations refer to the date beside each coin, so they make sense only where that
 * date is shown. `settings_title_affiliateprogram_url` is an address, not wording to translate.
 */
export const wallet: Record<keyof typeof english, string> = {
  Total_Asset: 'Toplam varlık',
  wallet_btn_refresh: 'Yenile',
  wallet_btn_notifications: 'Bildirimler',
  wallet_con_loading: 'Bakiyelerinize bakılıyor',
  wallet_con_ready: 'Cüzdanınız hazır.',
  wallet_btn_detail: 'Detaylar',
  wallet_con_des_swipeChartHint: 'Kaydırın, bugünkü coinlerinizin eski değerini görün',
  chart_period_day: '1 gün',
  chart_period_week: '1 hafta',
  chart_period_month: '1 ay',
  wallet_con_title_spot: 'Serbest',
  wallet_con_title_staked: 'Stake’te',

  wallet_con_des_lookingForAddresses: 'Diğer adreslerinizdeki coinler hâlâ aranıyor.',
  wallet_con_des_addressesOnCard: 'Kartınızla başka adreslerde de coin arayabilirsiniz.',
  wallet_btn_searchWithCard: 'Kontrol et',
  wallet_toast_noMoreMoneyFound: 'Başka coin bulunamadı.',
  wallet_con_title_offline: 'İnternet bağlantısı yok.',
  wallet_con_title_incomplete: 'Bilgilerin bir bölümü yüklenemedi. Coinleriniz güvende.',
  wallet_con_title_notRefreshed: 'Bu bilgiler yenilenemedi.',
  wallet_con_title_awaited: 'Hâlâ yükleniyor.',
  wallet_con_des_knownAt: 'Son bilinen durum: %{time}.',

  wallet_btn_send: 'Gönder',
  send_optionModal_subtitle1: 'Bir adrese',
  send_optionModal_des1: 'Coinler ve tokenler, kendi ağlarında.',
  send_optionModal_subtitle2: 'Banka hesabına',
  send_optionModal_des2: 'Coinlerinizi satıp parasını hesabınıza çekin.',
  wallet_btn_receive: 'Al',
  receive_optionModal_subtitle1: 'Adresinize',
  receive_optionModal_des1: 'Coinler ve tokenler, kendi ağlarında.',
  receive_optionModal_subtitle2: 'Banka hesabından',
  receive_optionModal_des2: 'Size yatırılan para coin olarak gelir.',
  wallet_btn_buy: 'Satın al',
  wallet_btn_swap: 'Takas',
  wallet_button_manage: 'Yönet',
  cmm_label_stock: 'Hisse',

  wallet_con_title_empty: 'Henüz coin yok',
  wallet_con_des_empty: 'Burada görmek istediğiniz coinleri seçin.',
  wallet_con_des_nonRecovered:
    'Bir cüzdan oluşturun ya da sizinkini geri yükleyin. Coinleriniz o zaman burada görünür.',
  wallet_afterRecovery_btn: 'Coin ekle',
  wallet_hint_hideAmounts: 'Tüm tutarları gizler',
  wallet_hint_showAmounts: 'Tüm tutarları gösterir',
  wallet_afterRecovery_content: 'Eklemediğiniz coinler güvende, ama toplamda yok.',

  wallet_onlyCopy_content:
    'Cüzdanınız yalnızca bu kartta ve kurtarma ifadesi yok. Cüzdanınıza coin gelmeden önce bir kopya oluşturun.',
  wallet_emptiedCopy_content:
    'Artık boş: %{cardIds}. Kurtarma ifadeniz ve başka bir yedek kartınız yoksa tek kopya ana kartınızdır.',
  wallet_onlyCopy_btn: 'Kart ekle',

  wallet_con_title_stopSupportSoon: 'Bazı coinleriniz yakında desteklenmeyecek.',
  wallet_con_btn_more: 'Devamı',
  wallet_con_des_stopSupport: 'Artık desteklenmiyor',
  wallet_faq_title_stopSupport: 'Desteği biten coinler',
  wallet_faq_des_stopSupport:
    'Bu coinleri, yanlarındaki tarihten önce başka bir cüzdana taşıyın. O tarihten sonra burada görülemez ve buradan gönderilemezler; kurtarma ifadeniz yoksa onlara hiçbir şekilde ulaşamazsınız.',
  walletManagement_des_stopSupportSoon: '%{date} tarihine kadar desteklenir',
  wallet_con_title_networkCloses:
    '%{coin} ağı %{date} tarihinde tamamen kapanıyor. O güne kadar takas etmediğiniz coinler kaybolur.',
  wallet_faq_des_networkCloses:
    'Bu coinleri, yanlarındaki tarihten önce takas edin. Ardından ağları tamamen kapanır ve kalan coinler, hangi cüzdanda olursa olsun, kaybolur.',
  wallet_faq_des_networkClosed:
    'Bu coinlerin ağı kalıcı olarak kapandı. Orada kalanlar bütün cüzdanlarda kayboldu.',
  wallet_faq_des_supportEnded:
    'Bu coinler artık burada desteklenmiyor. Kurtarma ifadenizle, onları destekleyen bir cüzdanda kullanabilirsiniz.',
  walletManagement_des_networkCloses: '%{date} tarihinden sonra kaybolur',

  settings_title_affiliateprogram_url: 'https://quendalion.example/affiliates',

  select_address: 'Adres seçin',
  Search_or_enter: 'Ad ya da sembolle arayın',
  sendSelectCoin_title: 'Gönder',
  sendSelectCoin_nothing: 'Gönderilecek coin yok',
  sendSelectCoin_nothing_des: 'Cüzdanınıza gelen coinler buradan gönderilebilir.',
  selectCoin_des_replaced: '%{symbol} burada sunulmuyor; bu yüzden başka bir coin seçildi.',
  sendSelectCoin_noResult: 'Coin bulunamadı',
  sendSelectCoin_noResult_des: 'Tam adını ya da sembolünü deneyin, örneğin BTC.',
};
