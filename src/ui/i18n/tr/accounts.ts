/*
 * Gives the Turkish text for the list of wallets, the settings of a card, the phones paired with
 * it, and the two ways of getting a wallet working again on this phone. The wording follows the
 * glossary in all.ts, which also re-exports this table. Because that module uses `export *`
 * throughout, the exported name has to differ from those of its neighbours, or the two would
 * clash. The type ties the keys to the English table, but it doesn't check placeholders or
 * meaning.
 */
import type { accounts as english } from '../en/accounts';

/**
 * The two removal questions make opposite promises: `deleteWallet` says the coins stay on the
 * card, while `deleteLostWallet` warns that the wallet may be gone from it and that the recovery
 * phrase alone would bring the coins back. Showing the first in the second case could cost someone
 * their coins. Likewise, `restoreHotWallet` is for keys missing from the phone and `repairCard`
 * for a card that may not know the phone; both tell the user to keep an old phone. With card 12,
 * `deviceManagement_des` reads "Bu telefonlar 12 numaralı kartı kullanabilir", so the case ending
 * falls on a fixed word.
 */
export const accounts: Record<keyof typeof english, string> = {
  accounts_title: 'Cüzdanlarınız',
  accounts_title_phone: 'Bu telefonda',
  accounts_title_cards: 'Kartlar',
  accounts_btn_add: 'Cüzdan ekle',
  accounts_btn_actions: '%{name} için seçenekler',
  accounts_btn_switch: 'Cüzdan değiştir',
  accounts_empty: 'Henüz cüzdan yok',
  accountAction_edit: 'Adını değiştir',
  accountAction_delete: 'Bu telefondan kaldır',
  accountAction_delete_software: 'Bu cüzdanı sil',
  addAccount_card: 'Kart',
  addAccount_card_des: 'Anahtarlarınızı bu telefondan ayrı saklar',
  addAccount_phone: 'Bu telefonda bir cüzdan',
  addAccount_phone_des: 'Yeni oluşturun ya da sizinkini geri yükleyin',
  walletQuestion_title_walletSwitcher: 'Cüzdanlarınız hakkında',
  walletManagementHelp_des:
    'Her cüzdanın kendi coinleri ve adresleri vardır. Gördükleriniz ve gönderdikleriniz her zaman, adı en üstte yazan cüzdana aittir.',
  walletManagement_title_editWalletLabel: 'Cüzdanın adını değiştir',
  walletManagement_dialog_msg_deleteWallet:
    'Bu kartın cüzdanı bu telefondan kaldırılsın mı? Coinleriniz kartta güvende kalır; cüzdanı yeniden ekleyebilirsiniz. Telefon değiştiriyorsanız cüzdanı önce yeni telefona ekleyin.',
  walletManagement_dialog_msg_deleteLostWallet:
    'Bu kartın cüzdanı bu telefondan kaldırılsın mı? Cüzdan artık kartta olmayabilir. O zaman coinlerinizi yalnızca kurtarma ifadesi geri getirir.',
  cmm_cardId: 'Kart numarası',
  cmm_walletName: 'Ad',
  cmm_edit_success: 'Ad kaydedildi',
  cmm_delete_success: 'Cüzdan kaldırıldı',
  accounts_error_delete: 'Cüzdan kaldırılamadı. Tekrar deneyin.',

  cardSettings_title: 'Kart ayarları',
  cardSettings_des: 'Eşleştirme, adresler, sıfırlama',
  cardSettings_title_card: 'Kartta',
  cardSettings_title_devices: 'Telefonlar',
  cardSettings_title_account: 'Cüzdan',
  cardSettings_con_title_resetCard: 'Kartı sıfırla',
  tv_setting_allow_new_pairing_str: 'Yeni telefonlar',
  set_btn_title_allowNewPairing: 'Yeni telefonlara izin ver',
  set_btn_des_allowNewPairing:
    'Açıkken, eşleştirme şifresini bilen herkes bu kartla bir telefon eşleştirebilir.',
  tv_setting_show_full_address_str: 'Karttaki adresler',
  tv_setting_enable_full_address_str: 'Adresin tamamını göster',
  set_btn_des_fullAddress: 'Açıkken kart, siz onaylamadan önce adresin her karakterini gösterir.',
  st_title_pairing_password: 'Eşleştirme şifresi',
  st_description_pairing_password:
    'Bu kartla eşleştirmek istediğiniz telefona girin. Şifreyi kimseyle paylaşmayın.',
  dialog_setting_plz_allow_new_pairing_device_title:
    'Bu kart şu anda yeni telefon kabul etmiyor. Önce yeni telefonlara izin verin.',
  deviceManagement_title: 'Eşleşen telefonlar',
  deviceManagement_des:
    'Bu telefonlar %{cardId} numaralı kartı kullanabilir. Bir telefonu kaldırmak için satırını kaydırın ya da satıra dokunun.',
  deviceManagement_btn_remove: 'Kaldır: %{phone}',
  current_device: 'Bu telefon',
  dialog_deviceManagement_removeDevice_content:
    '%{phone} kaldırılsın mı? Bu kartı ancak eşleştirme şifresiyle yeniden kullanabilir.',

  pls_recovery_wallet_alert_title: 'Cüzdanınızı geri yükleyin',
  restoreHotWallet_des:
    'Bu cüzdanın anahtarları bu telefonda yok. Anahtarları cüzdanın kurtarma ifadesi geri getirir. Telefon değiştirdiyseniz eskisini saklayın: Coinlerinizi oradan hâlâ gönderebilirsiniz.',
  btn_maybeLater: 'Şimdi değil',
  restoreHotWallet_btn_restore: 'Geri yükle',
  restoreHotWallet_toast_restored: 'Cüzdan geri yüklendi',
  repairCard_title: 'Kartınızı yeniden eşleştirin',
  repairCard_des:
    'Kartınız bu telefonu tanımıyor olabilir. Yeniden eşleştirmek için kartı hazır bulundurun. Telefon değiştirdiyseniz tüm cüzdanlarınız burada çalışana kadar eskisini saklayın.',
  repairCard_btn: 'Yeniden eşleştir',
  repairCard_toast_paired: 'Kart eşleştirildi',
  repairCard_noWallet_title: 'Bu kart boş',
  repairCard_noWallet_des:
    'Kart bu arada sıfırlanmış; bu yüzden bu telefon kartın cüzdanını kullanamıyor. Cüzdanı kurtarma ifadesiyle bir karta geri yükleyin veya aynı setteki başka bir kartı kullanın.',
};
