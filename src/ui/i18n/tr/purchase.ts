/*
 * Supplies the Turkish wording for buying coins, from picking a payment currency and a coin,
 * through comparing offers, to handing over to the vendor's own payment page. The type-only import
 * lends its key names and leaves nothing at run time, so the English table decides which entries
 * must exist here.
 */
import type { purchase as english } from '../en/purchase';

/**
 * Both failure pairs, for the order and for the payment page, tell the user that nothing has been
 * paid, so they fit only before payment. Placeholders such as %{vendor} must keep their spelling,
 * because the type checks the keys and not the text.
 */
export const purchase: Record<keyof typeof english, string> = {
  purchase_title: 'Satın al',
  purchase_label_getAbout: 'Yaklaşık alacağınız',
  purchase_title_currency: 'Ödeme para birimi',
  purchase_title_coin: 'Coin seçin',
  purchase_search_currency: 'Para birimi ya da kodu',
  purchase_search_coin: 'Ad ya da sembol',
  purchase_des_notFound:
    'Coinler, siz ekledikten sonra görünür. Bazıları satılmıyor, bazıları yalnızca belirli ağlarda satılıyor.',
  purchase_des_balance: 'Sizde %{amount} %{symbol} var',
  purchase_title_offers: 'Teklifler',
  purchase_des_noAmount: 'Kimin, kaça sattığını görmek için tutar girin.',
  purchase_des_failed: 'Teklifler yüklenemedi.',
  purchase_des_otherAmount: 'Bu tutarı kabul eden yok. Başka bir tutar girin.',
  purchase_hint_message_notsupport: 'Şu anda bu coini bu para birimiyle satan yok. Başka birini seçin.',
  purchase_tag_best: 'En iyi fiyat',
  ex_con_des_recommend: 'Önerilen',

  purchase_order_title: 'Siparişiniz',
  purchase_label_vendor: 'Satıcı',
  purchase_label_address: 'Varış adresi',
  purchase_address_title: '%{kind} adresi',
  purchase_des_noAddress: 'Cüzdanınızda bu coin için adres yok.',
  purchase_des_declaration:
    'Coinleri size %{vendor} satar, ödemenizi kendi sayfasında alır ve coinleri bu adrese gönderir. Oradaki fiyat biraz değişmiş olabilir.',
  purchase_btn_checkout: '%{vendor} ile devam et',
  purchase_order_failed_title: 'Sipariş oluşmadı',
  purchase_order_failed_des: 'Hiçbir şey ödenmedi. Yeni bir teklif için geri dönüp tekrar deneyin.',
  purchase_page_failed_title: 'Ödeme sayfası açılmıyor',
  purchase_page_failed_des: 'Hiçbir şey ödenmedi. Tekrar deneyin ya da başka bir teklif seçin.',
};
