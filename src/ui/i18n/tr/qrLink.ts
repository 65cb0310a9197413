/*
 * Holds the Turkish texts for using a card-held account from a wallet on another phone by QR code.
 * The account is shown once, then each request is scanned here, signed with the card and answered
 * with a code. The other wallet sends the transaction, which the texts say outright.
 */
import type { qrLink as english } from '../en/qrLink';

/**
 * In qrLink_des_progress the first % is a literal sign, which Turkish writes before the number:
 * with num at 40 the text reads %40 okundu. It is not a doubled character, so removing it would
 * lose the percent sign.
 */
export const qrLink: Record<keyof typeof english, string> = {
  qrLink_des_main:
    'Başka bir telefondaki %{wallet}, kartınızdakileri gösterebilir ve kartınızdan imza isteyebilir. Anahtarınız karttan asla çıkmaz.',
  qrLink_des_onlyUvo: 'Bu yalnızca Uvo kart ve Ro kartla çalışır.',
  qrLink_title_sync: 'Hesabınızı gösterin',
  qrLink_des_sync: 'Yalnızca bir kez; %{wallet} hesabınızı tanısın diye.',
  qrLink_des_syncCode: '%{wallet} uygulamasında QR koduyla bir donanım cüzdanı bağlayın ve bunu tarayın.',
  qrLink_label_first: 'Orada ilk adres şu olacak',
  qrLink_error_noAccount: 'Önce cüzdanınıza Ethereum ya da başka bir EVM coini ekleyin.',
  qrLink_title_scan: 'İstek tara',
  qrLink_des_scan: '%{wallet} imza için bir kod gösterdiğinde.',
  qrLink_des_scanning: '%{wallet} uygulamasının gösterdiği kodu okunana kadar kameranın önünde tutun.',
  qrLink_des_progress: '%%{num} okundu. Görüş alanında tutun.',
  qrLink_error_unknown: 'Bu kod, bu kart için bir istek değil. İmza isteyen kodu tarayın.',
  qrLink_error_other: 'Bu istek burada imzalanamaz. Nedeni: %{reason}',
  qrLink_title_signed: 'İmzalandı',
  qrLink_des_signed: 'Bunu %{wallet} ile tarayın. İşlem buradan değil, oradan gönderilir.',
  qrLink_title_help: 'İki telefon, bir kart',
  qrLink_des_help:
    'Önce hesabınızı %{wallet} uygulamasına gösterin. Orada bir şey gönderdiğinizde bir kod çıkar: Kodu burada tarayın, kartınızla imzalayın ve yanıtı %{wallet} ile tarayın.',
};
