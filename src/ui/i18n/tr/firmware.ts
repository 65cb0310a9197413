/*
 * Holds the Turkish text for updating a card's software, from the first offer through progress to
 * success, interruption or a card that ends up empty. Two courses run side by side: an update that
 * keeps what is on the card, and one that erases it and sends the user on to restore the wallet. A
 * further group asks for the card number and for a backup card before the update starts.
 */
import type { firmware as english } from '../en/firmware';

/**
 * The interruption texts are not interchangeable: firmwareUpdate_empties_cutOff warns that the
 * card may be empty now, while tv_firmware_update_message4 and firmwareUpdate_alert_updateFailed
 * promise that its contents are kept. Showing the wrong one could lead someone to put away the
 * recovery phrase they need. In firmwareUpdate_progress_sheet the first percent sign is plain
 * text, since Turkish writes it before the number, and %{percent} is the placeholder, so 40 is
 * meant to read "%40 tamamlandı".
 */
export const firmware: Record<keyof typeof english, string> = {
  title_firmware_update: 'Kart güncellemesi',
  tv_firmware_update_message5: 'Kartınız için yeni bir yazılım var.',
  btn_skip: 'Şimdi değil',
  firmwareUpdate_available_title: 'Kartınızı güncelleyin',
  firmwareUpdate_available_des: 'Birkaç dakika sürer. Kartı açık, şarjlı ve bu telefona yakın tutun.',
  firmwareUpdate_available_des_noBackup:
    'Kartın yazılımı o kadar eski ki güncelleme karttaki her şeyi siler. Cüzdanı yalnızca kurtarma ifadeniz geri getirir.',
  firmwareUpdate_empties_title: 'Bu güncelleme %{cardId} kartındaki her şeyi siler',
  firmwareUpdate_empties_des:
    'Kartın yazılımı cüzdanı koruyamayacak kadar eski. Cüzdanı yalnızca kurtarma ifadeniz geri getirir: Yalnızca ifade önünüzdeyse devam edin.',
  firmwareUpdate_empties_des_unsaved:
    'Cüzdan önceden kaydedilemiyor. Onu yalnızca kurtarma ifadeniz ya da bu cüzdanın bulunduğu başka bir kart geri getirir. Yalnızca biri önünüzdeyse devam edin.',
  firmwareUpdate_empties_btn: 'Sil ve güncelle',
  firmwareUpdate_empties_cutOff:
    'Kart şu anda boş olabilir. Tamamlamak için güncellemeyi yeniden başlatın, sonra cüzdanınızı kurtarma ifadesiyle geri yükleyin.',
  firmwareUpdate_emptied_des:
    'Kart güncellendi ve şu anda boş. Cüzdanınızı şimdi kurtarma ifadesiyle geri yükleyin.',
  firmwareUpdate_emptied_btn: 'Cüzdanı geri yükle',
  firmwareUpdate_progress_des: 'Kartı kapatmayın ve bu sayfada kalın.',
  firmwareUpdate_des_seVersion: 'Sürüm %{number}',
  firmwareUpdate_des_latestNoltSE: '%{cardType} kartınızda en yeni yazılım var.',
  dialog_setting_firmware_update_fail_str: 'Güncelleme yarıda kaldı',
  tv_firmware_update_message4: 'Karttakiler korunuyor. Tamamlamak için güncellemeyi yeniden başlatın.',
  firmwareUpdate_alert_title_syncWalletDataFailed: 'Bazı cüzdanlar henüz eşitlenmedi',
  firmwareUpdate_alert_des_syncWalletDataFailed:
    'Kart güncellendi ve coinleriniz güvende. Eşitlenmeyi bekleyenler: %{coinSymbols}.',

  firmwareUpdate_available_des_ro:
    'Bir dakika sürer. Kartı bu telefonun arkasına düz yaslayın ve güncelleme bitene kadar kıpırdatmayın.',
  firmwareUpdate_progress_des_ro: 'Kartı kıpırdatmayın.',
  firmwareUpdate_progress_sheet: '%%{percent} tamamlandı. Kartı kıpırdatmayın.',
  firmwareUpdate_alert_updateFailed:
    'Güncelleme yarıda kaldı. Karttakiler korunuyor. Tamamlamak için kartı telefona yeniden yaklaştırın.',
  firmwareUpdate_alert_checkCardId: 'Bu başka bir kart. Kartın üzerinde yazan numarayı karşılaştırın.',
  firmwareUpdate_title_cardId: 'Bu hangi kart?',
  firmwareUpdate_des_cardId: 'Kart, güncellenmeden numarasını söyleyemez. Numara kartın üzerinde yazar.',
  firmwareUpdate_inputLabel_cardId: 'Kart numarası',
  firmwareUpdate_checkBackupCard_con_confirmBackupCard: 'Bir yedek kartı hazır bulundurun',
  firmwareUpdate_checkBackupCard_btn_senseBackupCard: 'Kontrol et',
  firmwareUpdate_checkBackupCard_title: 'Yedeğinizi kontrol edin',
  firmwareUpdate_checkBackupCard_des_senseBackupCard1: 'Yedek kartınızı hazır bulundurun',
  firmwareUpdate_checkBackupCard_des_senseBackupCard2:
    'Bu kartta, güncellemek üzere olduğunuz karttaki cüzdanın aynısı olmalıdır.',
};
