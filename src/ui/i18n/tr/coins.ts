/*
 * Turkish wording for choosing which coins and tokens the wallet lists. One part covers adding:
 * picking coins, the reasons a coin is not offered, and entering a custom token by network and
 * contract address, with graded risk warnings. The other covers managing the list by showing,
 * hiding, deleting and sorting. A thread through both is that the list is only a view: deleting an
 * entry leaves the coins where they are, and adding it again makes them visible.
 */
import type { coins as english } from '../en/coins';

/**
 * The two Bitcoin texts sort an old balance by how its address begins, one prefix per \n line, and
 * give different answers. For bc1q the first says to add Native SegWit, while the btcOnPhone text
 * says it cannot be shown here, so a line must not be copied from one to the other. Labels such as
 * "Göster: %{name}" put the name after a colon because a Turkish object ending would depend on the
 * name's last vowel. Deleting a coin whose tokens are still listed is answered with hiding, since
 * those tokens pay their fees in it. The curly apostrophe keeps the single-quoted strings from
 * ending early.
 */
export const coins: Record<keyof typeof english, string> = {
  title_add_coin: 'Coin ekle',
  addCoin_btn_addOne: '1 coin ekle',
  addCoin_btn_addMany: '%{count} coin ekle',
  addCoin_label_all: 'Tümü',
  addCoin_btn_showNetworks: 'Tüm ağlar',
  addCoin_chips_addNetwork: 'Ağ ekle',
  addCoin_label_added: 'Eklendi',
  addCoin_label_uvoOnly: 'M kartta yok',
  addCoin_label_needsUpdate: 'Kart güncellenmeli',
  addCoin_label_needsReset: 'Kart sıfırlanmalı',
  addCoin_des_howTo:
    'Görmek istediğiniz coinleri seçin. Burada görmediğiniz bir coin kaybolmuş değildir: Ekleyin, bakiyesi görünür.',
  addCoin_des_tokensShow: 'Tokenler, siz ekledikten sonra görünür.',
  AddCoin_des_tokenNotFound: 'Tokeniniz burada yok mu?',
  manageWallet_btn_addCustomToken: 'Özel token ekle',
  addTokenBitcoin_con_tips: 'Bitcoin’in birkaç adres türü vardır.',
  AddCoinFAQ_btn_learnmore: 'Bilgi al',
  AddCoinFAQ_des_btc:
    'Her türün kendi adresleri ve bakiyesi vardır. Eski bir bakiye görünmüyorsa adresinin nasıl başladığına bakın:\nbc1p: Bitcoin Taproot ekleyin\nbc1q: Bitcoin Native SegWit ekleyin\n3: Bitcoin ve Bitcoin SegWit ekleyin\n1: Burada gösterilemez\nEmin değilseniz tüm türleri ekleyin.',
  AddCoinFAQ_des_btcOnPhone:
    'Her türün kendi adresleri ve bakiyesi vardır. Eski bir bakiye görünmüyorsa adresinin nasıl başladığına bakın:\nbc1p: Bitcoin Taproot ekleyin\n3: Bitcoin SegWit ekleyin\n3 (M kart), bc1q ya da 1: Burada gösterilemez\nCoinleriniz güvende: Daha önce kullandığınız cüzdanda görünmeye devam ederler. O cüzdan artık sizde olmayan bir karttaysa ifadesiyle yeni bir karta geri yükleyin.',
  addTokenCardano_con_tips: 'Cardano cüzdanınıza eklendiğinde tokenleri kendiliğinden görünür.',
  tv_setting_reset_card_str: 'Kartı sıfırla',
  ada_1_des_resetcard:
    'Kartınız, henüz Cardano’yu tanımazken kurulmuş. Cardano’yu eklemek için kartı sıfırlayın ve cüzdanınızı kurtarma ifadesiyle geri yükleyin. İfadeniz yoksa kartı sıfırlamayın: Coinlerinizi kaybedersiniz.',

  addToken_title: 'Özel token ekle',
  addToken_label_network: 'Ağ',
  addToken_label_contract: 'Sözleşme adresi',
  addToken_label_placeholder: 'Tokenin kendi sitesinden',
  addToken_risk_malicious: 'Bu token, bilinen bir dolandırıcılık. Eklemeyin ve söylediklerine uymayın.',
  addToken_risk_spam: 'Bu token spam olarak biliniyor. Hiçbir değeri yok.',
  addToken_risk_warning: 'Bu token hakkında şikâyetler var. İstediğiniz token olduğundan emin olun.',
  addToken_des_trust: 'Herkes, istediği adla token oluşturabilir. Adresi tokenin kendi sitesinden alın.',
  addToken_error_format:
    'Bu, %{network} ağında bir sözleşme adresi değil. Adresi kontrol edin ya da başka bir ağ seçin.',
  addToken_error_notFound: 'Bu adreste bir token okunamadı. Adresi, ağı ve bağlantınızı kontrol edin.',
  addToken_des_decimals: '%{symbol} · %{decimals} ondalık basamak',
  selectNetwork_title: 'Ağ seçin',
  selectNetwork_searchBar_placeText: 'Ağ arayın',

  title_manage: 'Coinleriniz',
  manage_btn_show: 'Göster: %{name}',
  manage_btn_hide: 'Gizle: %{name}',
  manage_btn_delete: 'Sil: %{name}',
  manage_btn_sort: 'Sırala',
  manage_des_swipe: 'Bir coini silmek için yana kaydırın.',
  manage_des_hidden: 'Gizli coinler geçmişinizde görünmez.',
  btn_delete: 'Sil',
  btn_continue: 'Devam et',
  dialog_title_deleting_coin_existed_token_formatted:
    '%{name} bu listeden silinsin mi? Coinleriniz güvende kalır. Görmek için yeniden ekleyin.',
  dialog_msg_deleting_coin_existed_token_formatted:
    'Tokenlerinin ücretleri %{name} ile ödenir. Önce tüm %{name} tokenlerini silin ya da %{name} coinini gizleyin.',
  walletManagement_dialog_msg_hideCardanoToken:
    'Adresinizde %{name} bulunduğu sürece, silseniz de geri gelir. Bunun yerine gizlensin mi?',
  walletManagement_dialog_msg_deleteCardanoAssets:
    'Cardano ve tüm tokenleri bu listeden silinsin mi? Coinleriniz güvende kalır. Görmek için Cardano’yu yeniden ekleyin.',
  cmm_sortBy: 'Sıralama',
  walletManagement_sort_valueDesc: 'Değer',
  walletManagement_sort_blockchain: 'Ağ',
  walletManagement_sort_custom: 'Kendi sıralamanız',
};
