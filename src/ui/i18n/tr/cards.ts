/*
 * Turkish wording for the moments when the phone needs a card: asking for it over Bluetooth or
 * NFC, waiting, and explaining why it did not work. The failures fall into groups that call for
 * different action: the card was not reached or was pulled away, it refused, it is unpaired, empty
 * or holds another wallet, or its firmware is too old. Several messages come in variants, and
 * those ending in _set may point to another card of the same set, which the plain ones cannot
 * offer. Texts that concern lost or replaced wallets say what can still bring the coins back.
 */
import type { cards as english } from '../en/cards';

/**
 * Placeholders are found by name, so Turkish may reorder them: with totalCount 5 and signedCount 2
 * the interrupted-signing text reads "5 imzadan 2 tanesi", total first. In takePlace, newCardId is
 * the card in hand and knownCardId the one the phone remembers; exchanging them would invert the
 * question. enterSeed_error_invalid counts attempts used, so amount 2 gives "2/5", and the freeze
 * text speaks of five wrong entries. pls_update_firmware tells the user to have the phrase at
 * hand, while the _kept variant says the contents are preserved, so they are not interchangeable.
 * cmm_connectCard_copy quotes the label “Vazgeç”, which must match the value of cancel.
 */
export const cards: Record<keyof typeof english, string> = {
  cmm_connectCardRequest: 'Kartınızı açın',
  cmm_connectCard_inUse: 'Kart zaten açıksa onu başka bir telefon kullanıyor olabilir.',
  cmm_connectCard_copy:
    '%{cardId} numaralı kartı kullanmak isterseniz “Vazgeç”e dokunun ve onu cüzdan listenizden seçin.',
  cmm_cardSerial: 'Kart numarası',
  cmm_connectRequest: 'Bağlantı kurulana kadar kartı bu telefonun yakınında tutun.',
  hintPressingCard_pleasePressText: 'Kartınızdaki düğmeye basın',
  title_confirm: 'Kartınızda onaylayın',
  cancel: 'Vazgeç',

  bleConnect_des_waiting: 'Kartınız önce başka bir işi bitiriyor. Ardından bu kendiliğinden devam eder.',
  bleConnect_title_failed: 'Kartınız yanıt vermedi',
  bleConnect_des_failed:
    'Kartın açık, şarjlı ve bu telefona yakın olduğunu, başka bir telefonla kullanılmadığını kontrol edin. Sonra tekrar deneyin.',

  bleConnect_title_refused: 'Kartınız reddetti',
  bleConnect_des_refused: '%{code} koduyla yanıt verdi. Kartı kapatıp açın, sonra bir kez daha deneyin.',

  nfc_title_connecting: 'Kartınızı telefona yaklaştırın',
  nfc_des_connecting:
    'Telefonun arkasının üst yarısına düz yaslayın. Hiçbir şey olmazsa biraz daha yukarıyı ya da aşağıyı deneyin.',
  nfc_des_connecting_named:
    '%{cardId} numaralı kartı telefonun arkasının üst yarısına düz yaslayın. Hiçbir şey olmazsa biraz daha yukarıyı ya da aşağıyı deneyin.',
  nfc_title_waiting: 'Lütfen bekleyin',
  nfc_des_preparing: 'Önce ağdan bilgi alınıyor. Sonra kartınız imzalar.',
  nfc_des_waiting: 'Okuyucu hâlâ önceki okumayı bitiriyor.',
  nfc_des_connecting_set:
    '%{cardId} numaralı kartı ya da aynı setten başka bir kartı telefonun arkasının üst yarısına düz yaslayın.',
  tappingCard_des: 'Orada tutun',
  nfc_des_otherCard:
    'Bu kartınız değildi ya da çok erken çekildi. Telefonun arkasına yalnızca kendi kartınızı yaslayın.',
  nfc_title_noCard: 'Kart bulunamadı',
  nfc_title_off: 'NFC kapalı',
  nfc_des_off: 'Telefonunuz karta NFC ile ulaşır. Ayarlardan açın.',
  nfc_title_failed: 'İşlem yapılamadı',
  nfc_errorSessionBusy: 'Bu telefon hâlâ bir kartla meşgul. Birazdan tekrar deneyin.',
  cardError_title_senseInterrupted: 'Kart çok erken çekildi',
  cardError_senseInterrupted: 'Tekrar deneyin; telefon bitirene kadar kartı kıpırdatmayın.',
  cardError_des_senseInterruptedWithProgress:
    'Kart çok erken çekildi: %{totalCount} imzadan %{signedCount} tanesi hazır. Kalanlar için kartı telefona yeniden yaklaştırın.',

  cmm_softwareWallet: 'Telefon cüzdanı',
  lostPairing_title: 'Bu telefonla eşleştirilmemiş',
  lostPairing_des: 'Coinlerinizi kullanmak için yeniden eşleştirin: %{cards}.',
  lostPairing_des_set:
    '%{cards} numaralı kart bu telefonla eşleştirilmemiş. Setinizdeki başka bir kartı kullanın ya da bu kartı “Cüzdan ekle” altında eşleştirin.',
  emptyCard_title: 'Bu kart boş',
  emptyCard_btn: 'Geri yükle',
  emptyCard_des_set:
    '%{cardId} numaralı kartta cüzdan yok. Setinizdeki başka bir kartı kullanın ya da cüzdanı kurtarma ifadesiyle bu karta geri yükleyin.',
  emptyCard_des:
    '%{cardId} numaralı kartta cüzdan yok. Coinlerinizi yeniden kullanmak için cüzdanı kurtarma ifadesiyle bu karta geri yükleyin.',
  newWallet_des:
    'Bu telefon hâlâ kartın önceki cüzdanındaki coinleri gösteriyor. Onları yalnızca önceki cüzdanın kurtarma ifadesi geri getirir. Yeni cüzdanı açtığınızda bu telefondan kaldırılırlar.',
  emptyCard_des_known:
    'Bu telefon hâlâ %{cardId} numaralı kartın önceki cüzdanını gösteriyor. Kartı başka bir cüzdan için kullanmak üzere önce onu kaldırın.',
  badWallet_title: 'Bu cüzdan kullanılamaz',
  badWallet_des:
    'Eski bir yazılım bu cüzdanı hatalı oluşturdu. Önce kurtarma ifadenizi başka bir cüzdana girin ve coinlerinizin orada olduğundan emin olun. Sonra bu kartı sıfırlayın.',
  otherWallet_title: 'Bu kartta artık başka bir cüzdan var',
  otherWallet_des:
    '%{cardId} numaralı kart yeniden kuruldu. Burada gördüğünüz coinleri yalnızca önceki cüzdanın kurtarma ifadesi geri getirir. Yeni cüzdanı açtığınızda bu telefondan kaldırılırlar.',
  otherWallet_des_set:
    '%{cardId} numaralı kart yeniden kuruldu. Burada gördüğünüz coinler için setinizdeki başka bir kartı ya da önceki cüzdanın kurtarma ifadesini kullanın.',
  otherWallet_btn: 'Yeni cüzdanı aç',
  takePlace_title: '%{newCardId} numaralı kart bu cüzdanı açıyor',
  takePlace_des:
    'Bu telefonda cüzdan %{knownCardId} numaralı karta ait. O kart kaybolduysa yerini bu kart alabilir. Adlar ve adresler kalır.',
  takePlace_btn_keep: 'Kaybolmadı',
  takePlace_btn_replace: 'Değiştir',
  tv_warning_firmware_update_required: 'Kartınız güncellenmeli',
  dialog_msg_firmware_update_required: 'Kartın yazılımı bunun için çok eski. Güncelleme birkaç dakika sürer.',
  pls_update_firmware:
    'Kartın son güncellemesi yarıda kaldıysa yeni güncelleme kartta kayıtlı olanları geri getirir. Varsa kurtarma ifadenizi de yanınızda bulundurun.',
  pls_update_firmware_kept:
    'Kartın son güncellemesi yarıda kaldı. Karttakiler korunuyor ve güncellemeyle geri gelir.',

  cardErrorCreateWallet_des: 'Bu kart zaten başka bir telefonla eşleştirilmiş.',
  cardErrorCreateWallet_title: 'Bu kart kullanımda',
  cardErrorCreateWallet_des_choices: 'Karttaki cüzdanı açın ya da yeni bir cüzdan için kartı sıfırlayın.',
  card_des_whoseWallet:
    'Karttaki cüzdanı başkası mı oluşturdu? O kişi, cüzdana gönderdiğiniz her şeyi alabilir. Size ait olanları başka bir cüzdana taşıyın, sonra kartı sıfırlayın.',
  cardErrorCreateWallet_des_reset: 'Boş bir kart kullanın ya da bu kartı sıfırlayın.',
  cardErrorCreateWallet_des_copy:
    'Bu kartta, bu telefondaki %{cardId} numaralı kartın cüzdanının bir kopyası var.',
  cardErrorCreateWallet_con_desc_resetCard:
    'Bu işlem, kartın cüzdanını ve eşleştirmelerini siler. Bu cüzdan başka bir kartta yoksa onu yalnızca kendi kurtarma ifadesi geri getirir.',
  cardErrorCreateWallet_con_title_resetCard: 'Bu kart sıfırlansın mı?',
  enableCard_error_cardIdWrong: 'Bu başka bir kart. %{cardId} numaralı kartı telefona yaklaştırın.',
  enableCard_error_empty: 'Bu kartta henüz cüzdan yok.',
  enableCard_error_unknown: 'Bu, Quendalion Ro kartı değil ya da bu uygulama için çok eski.',
  enableCard_error_duplicate: 'Bu kartı az önce eklediniz. Sıradaki kartı kullanın.',
  enterSeed_error_invalid:
    'Kart şifresi yanlış. Kullanılan deneme: %{amount}/5. Unuttunuz mu? Şifreyi bu cüzdanın olduğu bir telefonda değiştirebilirsiniz.',
  change_card_failed_freeze:
    'Bu kart yeni telefon kabul etmiyor: Beş kez yanlış şifre girildi. Kartın tanıdığı bir telefonda yeni bir şifre belirleyin ya da cüzdanınızı setinizdeki başka bir kartla veya kurtarma ifadesiyle açın.',
  changeCard_error_cardIsUnsuitable:
    'Bu kartta başka bir cüzdan var. Bu cüzdanın bulunduğu setten bir kart kullanın.',
  cardOfOtherSet_error:
    'Bu kartta başka bir cüzdan var. %{cardId} numaralı kartı ya da aynı setten başka bir kartı kullanın.',
  checkCard_error_primaryUnknown:
    'Bu telefon ana kartınızdaki cüzdanı henüz bilmiyor. Önce ana kartınızı kontrol edin.',
  changeCard_error_lostCardUnknown:
    'Bu telefon kayıp kart hakkında çok az şey biliyor. “Cüzdan ekle”ye dokunun ve orada yedek kartınızı kullanın.',
  changeCard_error_isMainCard: 'Bu zaten ana kartınız.',
  addBackupCard_error_isMainCard: 'Bu sizin ana kartınız. Bir yedek kart kullanın.',
  addBackupCard_error_isBackup: 'Bu kart zaten bu cüzdanın yedeği. Boş bir kart kullanın.',
};
