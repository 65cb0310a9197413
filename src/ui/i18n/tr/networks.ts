/*
 * Provides the Turkish text for listing, adding, editing and removing EVM networks, for showing
 * balances on a card and for adding coins. Entry errors are split by cause, so that the user
 * learns which field to correct or that the network is already there. Another text announces that
 * a network the user added is being replaced by the app's own.
 */
import type { networks as english } from '../en/networks';

/**
 * addNetwork_error_node covers two causes, a server that does not answer and one that belongs to
 * another chain, which is why it asks for both the URL and the chain ID to be checked. The three
 * card balance toasts also differ: balances could not be loaded, the last known ones are shown, or
 * today's are shown. manageWallet_alert_replaceCustomEvm quotes the word that notices.ts keeps
 * under btn_confirm_str, so rewording one calls for the other. Names follow a colon or stand
 * without an ending, because a Turkish suffix would have to change with the last vowel of the
 * name.
 */
export const networks: Record<keyof typeof english, string> = {
  settings_title_customNetworks: 'Ağlar',
  customNetworks_title: 'Ağlar',
  customNetworks_title_empty: 'Eklediğiniz ağ yok',
  customNetworks_des_customNetworkIsEmpty:
    'İstediğiniz EVM ağını RPC URL’siyle ekleyin. Coini o zaman cüzdanınızda görünür.',
  customNetworks_errorMessage_rpcIsAbnormal: 'RPC URL’si yanıt vermiyor',
  customNetworks_btn_edit: 'Düzenle: %{name}',
  customNetworks_btn_add: 'Ağ ekle',
  customNetworks_btn_delete: 'Kaldır: %{name}',
  customNetworks_title_delete: '%{name} kaldırılsın mı?',
  customNetworks_des_delete:
    'Oradaki coinleriniz güvende kalır. Onları burada görmek ya da göndermek için ağı yeniden eklemeniz gerekir.',
  customNetworks_btn_confirmDelete: 'Kaldır',
  Search: 'Ara',
  AddCoin_des_noMatchingResult: 'Sonuç bulunamadı',
  customNetwork_des_searchAgain: 'Başka bir ad ya da zincir kimliğini deneyin.',

  editNetwork_title: 'Ağı düzenle',
  editNetwork_btn_save: 'Kaydet',
  editNetwork_toast_saved: 'Kaydedildi',
  addNetwork_btn_add: 'Ağ ekle',
  addNetwork_label_explorer: 'Blok gezgini (isteğe bağlı)',
  addNetwork_des_trustNode:
    'Yalnızca güvendiğiniz bir RPC URL’si kullanın: Sunucusu adreslerinizi görür ve bakiyelerinizi o bildirir.',
  addNetwork_error_name: 'Ağa bir ad verin.',
  addNetwork_error_symbol: 'Para birimi sembolünü girin.',
  addNetwork_error_url: 'Tam bir adres girin; şöyle başlamalı: https://',
  addNetwork_error_node:
    'Bu RPC URL’si yanıt vermiyor ya da başka bir zincire ait. URL’yi ve zincir kimliğini kontrol edin.',
  addNetwork_error_chainId: 'Zincir kimliğini tam sayı olarak girin.',
  addNetwork_error_officialChain: 'Bu ağ uygulamada zaten var. Onun yerine coinini ekleyin.',
  addNetwork_error_officialName: 'Uygulamadaki bir ağın adı zaten bu. Başka bir ad seçin.',
  addNetwork_error_ownNetwork: 'Bu ağı daha önce eklediniz. Listenizden düzenleyin.',
  manageWallet_alert_replaceCustomEvm:
    'Uygulama artık %{networkName} ağını kendisi destekliyor. “Anladım” derseniz sizin eklediğiniz ağın yerini bu alır. Oradaki coinleriniz ve kişileriniz de onunla taşınır.',

  settings_title_updateCardBalances: 'Bakiyeleri kartta göster',
  settings_toast_cardBalances_unknown: 'Bakiyeleriniz yüklenemedi. Kart, önceki bilgileri gösteriyor.',
  settings_toast_cardBalances_stale: 'Kartınız son bilinen bakiyeleri gösteriyor',
  settings_toast_updateCardBalances: 'Kartınız bugünkü bakiyeleri gösteriyor',
  addCoin_toast_added: 'Cüzdanınıza eklendi',
  addCoin_error_failed: 'Bu eklenemedi. Cüzdanınız önceki hâliyle duruyor. Tekrar deneyin.',
  addCoin_error_otherWallet: 'Bu cüzdan %{coinName} tutamaz. Uvo ve Ro kartlar tutabilir.',
  addCoin_error_retired: 'Uygulama artık %{coinName} desteklemiyor.',
  addCoin_error_networkGone: 'Ağı artık uygulamada yok. Önce ağı ekleyin.',
  addCoin_error_unknown: 'Uygulamanın bu sürümü bu coini henüz tanımıyor. Uygulamayı güncelleyin.',
};
