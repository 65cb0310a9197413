/*
 * Contains the Turkish wording for connecting the wallet to a site through WalletConnect: scanning
 * the code, approving networks and addresses, staying connected, and explaining requests that
 * can't be met. The failure texts are split by what the user has to do next, such as loading a new
 * code, correcting the phone's clock or setting up a wallet first.
 */
import type { walletConnect as english } from '../en/walletConnect';

/**
 * Two error texts send the user to the section called “Keşfet”, which is the value of
 * `explorer_title` in the start texts; renaming that section means changing it here too. The key
 * `wallet` doesn't clash with the area of the same name, because merging keeps only the keys
 * inside the areas. `%{chainName}` and `%{chainId}` are filled in later and must keep their exact
 * names.
 */
export const walletConnect: Record<keyof typeof english, string> = {
  wallet: 'Cüzdan',
  WC2_0_des_scan: 'Bir sitenin ya da mağazanın başka bir ekranda gösterdiği WalletConnect kodunu tarayın.',
  WC2_0_error_unknownCode: 'Bu bir WalletConnect kodu değil. Sitede “WalletConnect” seçin ve o kodu tarayın.',
  WC2_0_des_connecting: 'Site bekleniyor…',
  WC2_0_title_notConnected: 'Bağlanmadı',
  WC2_0_error_ended: 'Bu siteyle bağlantı sona erdi. Siteye dönüp yeniden bağlanın.',
  WC2_0_error_timeout: 'Site yanıt vermedi. Kodu çok eski olabilir: Orada yeni bir kod yükleyin.',
  WC2_0_error_phoneTime: 'Telefonunuzun tarihini ve saatini ayarlayıp yeniden tarayın.',
  WC2_0_error_noWallet:
    'Önce bir cüzdan gerekir. Cüzdanınızı kurun, sonra sitenin bağlantısını yeniden açın.',
  WC2_0_error_usedCode: 'Bu kod zaten kullanıldı. Sitede yeni bir kod yükleyin.',
  WC2_0_error_cardChains: 'Site, bu kartın imzalayamadığı bir ağ istiyor.',
  WC2_0_error_chains: 'Site, bu cüzdanın tanımadığı bir ağ istiyor.',
  WC2_0_btn_scanAgain: 'Yeniden tara',

  WC2_0_des_request: 'Bu site cüzdanınıza bağlanmak istiyor.',
  WC2_0_label_selectBlockchain: 'Ağlar',
  WC2_0_error_sorryQuendalionNotSupport:
    'WalletConnect burada bu sitenin ağlarıyla çalışmıyor. Site Solana’daysa onu “Keşfet” bölümünden açın ve sağ altta Solana’yı seçin.',
  WC2_0_label_addresses: 'Sitenin gördükleri',
  WC2_0_btn_editAddresses: 'Düzenle',
  WC2_0_des_noAddress: '%{chainName} cüzdanınızda yok',
  WC2_0_error_selectOneAddressEveryChain: 'Her ağda en az bir adres seçin.',
  WC2_0_des_accessAndHint:
    'Site bu adresleri ve içindekileri görür, sizden imza isteyebilir. Siz onaylamadan hiçbir şey taşınmaz.',
  WC2_0_btn_connect: 'Bağlan',
  WC2_0_error_notConnected: 'Bağlantı kurulamadı. Sitede yeni bir kod yükleyip tekrar deneyin.',

  cmm_connected: 'Bağlı',
  dialog_title_reconnect: 'Bağlantı kesildi',
  WC2_0_des_keepConnection: 'Siteyi kullanırken bu sayfayı açık tutun. İstekleri burada görünür.',
  disconnect_from_wallet_connect: 'Bağlantıyı kes',
  WC2_0_des_backToDapp: 'Bitti. Siteye geri dönün.',
  WC2_0_title_notSupport: 'Burada yapılamıyor',
  WC2_0_error_chainOfRequest:
    'Site, bu cüzdanda henüz olmayan bir ağ istedi: %{chainId}. Siteyi “Keşfet” bölümünden açın: Orada bu ağı eklemeyi önerebilir.',
  WC2_0_error_noContracts: 'Site bir sözleşme oluşturmak istiyor. Cüzdanınız bunu yapamaz.',
  WC2_0_title_switch: 'Ek olarak %{chainName} kullanılsın mı?',
  WC2_0_des_switch: 'Site oradaki adresinizi görecek ve sizden imza isteyebilecek.',

  walletConnectQuestion_title: 'WalletConnect nedir?',
  walletConnectQuestion_des:
    'Bu cüzdanı başka bir ekrandaki siteye bağlar. Site ister, siz burada karar verirsiniz; anahtarlarınız olduğu yerde kalır.',
};
