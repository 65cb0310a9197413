/*
 * Turkish wording for taking a card from first contact to a working wallet. It runs through
 * finding the card over Bluetooth, dealing with one that already holds a wallet, pairing by
 * password, and then creating or restoring a recovery phrase. Creation splits by who makes the
 * phrase: the card shows numbers that are copied to paper and proved by their sum, while the phone
 * shows words and passes them on. Restoring splits the same way, into typing on the phone or
 * entering digits box by box with the card. The remaining texts cover interruptions, where the
 * user has to know whether to continue or start over.
 */
import type { cardSetup as english } from '../en/cardSetup';

/**
 * The name count changes meaning between strings: in secureRecovery_title it is the total of
 * numbers, in secureRecovery_digits the digits entered so far. Number 2 with count 12 reads "Sayı
 * 2/12", while count 3 reads "3/5 rakam". Two sum errors stay separate because one rejects a total
 * no phrase can have and the other a total that differs from the card's. Markup inside the
 * strings, the span tags and the bracketed link, has to survive an edit intact. 'Reset successful'
 * is quoted because of its space, and ok and invalid carry texts their keys do not suggest, so go
 * by the value.
 */
export const cardSetup: Record<keyof typeof english, string> = {
  cardSearch_title: 'Kartınızı bulun',
  cardSearch_des: 'Kartı açın ve bu telefonun yanında tutun.',
  cardSearch_des_choose: 'Kartınızın üzerinde yazan numarayı seçin.',
  cardSearch_des_late:
    'Henüz kart bulunamadı. Kart şarjlı ve açık mı? Yoksa başka bir telefonla mı kullanılıyor?',
  cardSearch_error_forbidden: 'Bu telefonun kartınıza ulaşabilmesi için Bluetooth’a izin verin.',
  cardSearch_error_locationOff: 'Konumu açın: Android’in bu sürümü kart aramak için buna ihtiyaç duyar.',
  cardSearch_btn_again: 'Yeniden ara',
  cardSearch_btn_reset: '%{cardId} kartını sıfırla',
  blePairingHint_des_enterCardNumber:
    'Telefonunuz kartla eşleştirme izni isteyebilir. İzin verin ve kartın gösterdiği sayıyı girin.',
  blePairingHint_btn_startPairing: 'Eşleştirmeyi başlat',

  uncheckedSeed_title: 'Kartın ekranındaki sayıları kâğıda yazdınız mı?',
  uncheckedSeed_des:
    'Bu kart bir kurtarma ifadesi oluşturdu, ama kopyası hiç kontrol edilmedi. Sayıların toplamını girin ya da kartı sıfırlayıp yeniden başlayın.',
  occupiedCard_title: 'Bu kartta bir cüzdan var',
  occupiedCard_des:
    'Kartı sıfırlarsanız bu cüzdanı yalnızca kendi kurtarma ifadesi geri getirir. Cüzdanı açın ya da yenisini oluşturmak için kartı sıfırlayın.',
  occupiedCard_btn_open: 'Cüzdanı aç',
  uncheckedSeed_btn_sum: 'Toplamı gir',
  uncheckedSeed_btn_reset: 'Kartı sıfırla',
  dialog_setting_confirm_reset_title: 'Bu kart sıfırlansın mı?',
  dialog_setting_remove_account_content1:
    'Bu işlem, kartın cüzdanını ve eşleştirmelerini siler. Cüzdanı yalnızca kurtarma ifadesi geri getirir.',
  'Reset successful': 'Kart artık boş',
  snackbar_reset_cancel_successful_str: 'Kart sıfırlanmadı',

  ble_dialog_duplicate_title: 'Bu cüzdan zaten burada',
  ble_dialog_duplicate_msg: 'Cüzdan, %{cardNumber} numaralı kartla bu telefonda.',

  tv_input_password_title: 'Kartınızla eşleştirin',
  tv_input_password_des:
    'Kart başka bir telefonla eşleştirilmiş. O telefonda bu karta geçin: Eşleştirme şifresini ayarlarda, “Kart ayarları” altında bulursunuz.',
  tv_input_password_lost:
    'O telefon artık sizde değilse ama kartın kurtarma ifadesi sizdeyse geri dönün, kartı sıfırlayın ve cüzdanını geri yükleyin.',
  tv_input_password_label: 'Eşleştirme şifresi',
  tv_input_password_confirm: 'Eşleştir',
  tv_input_password_remainingTime: 'Şifre yanlış. Kalan deneme: %{remainingTime}.',
  tv_input_password_lastTry: 'Tek deneme kaldı. Yine yanlış girerseniz doğru şifre bile kabul edilmez.',
  tv_input_password_unfit: 'Kart bu şifreyi kabul etmedi. Şifre 6 ila 8 hanelidir.',
  tv_input_password_tutorial_video: 'Nasıl yapıldığını izle',
  tv_input_password_tutorial_video_url: 'https://quendalion.example/help/pairing-video',
  tv_input_password_trouble: 'Şifreyi bulamıyorum',
  tv_input_password_trouble_url: 'https://quendalion.example/help/pairing',
  dialog_input_password_pair_limit_str:
    'Bu kart, alabildiği kadar telefonla eşleştirilmiş. Eşleşen telefonlardan birinde kart ayarlarını açıp bir telefonu kaldırın.',
  dialog_btn_ok: 'Anladım',
  tv_lock_qd_message1_str: 'Bu kart yeni telefon kabul etmiyor',
  tv_lock_qd_message4_str: 'Sahibi kartı kilitlemiş ya da çok fazla yanlış şifre girilmiş.',
  tv_lock_qd_message2_str:
    'Kartla eşleştirilmiş bir telefonda “Kart ayarları”nı açın ve “Yeni telefonlar” altında izin verin.',
  tv_lock_qd_message3_str:
    'Artık böyle bir telefon yok mu? Kartı sıfırlayın ve cüzdanını kurtarma ifadesiyle geri yükleyin.',

  activateSoftwareWallet_btn_createWallet: 'Yeni cüzdan oluştur',
  bt_empty_wallet_recover_wallet_str: 'Cüzdan geri yükle',
  setupCard_title: 'Kartınız eşleştirildi',
  setupCard_des: 'Şimdi karta bir cüzdan gerekiyor.',
  produceSeed_title: 'Kurtarma ifadesini kim oluştursun?',
  produceSeed_des: 'Coinlerinize yeniden ulaşmanın tek yolu bu ifadedir. Onu kâğıda yazacaksınız.',
  produceSeed_con_title_1_cardProduce: 'Kart',
  produceSeed_con_des_1_mUvo: 'Sayıları kendi ekranında gösterir. Sayılar bu telefona hiç ulaşmaz.',
  cmm_moreSafe: 'En güvenli',
  produceSeed_con_title_2_appProduce: 'Bu telefon',
  produceSeed_con_des_2_mUvo: 'Kelimeleri gösterir ve karta aktarır.',
  basicRecovery_des: 'Kurtarma ifadenizi nereye girmek istiyorsunuz?',
  basicRecovery_con_title_1_simpleRecovery: 'Bu telefona',
  basicRecovery_con_des_1: 'Kelimeler ya da sayılar; yazarak ya da yapıştırarak.',
  basicRecovery_con_title_2_advanceRecovery: 'Karta',
  basicRecovery_con_des_2: 'Yalnızca sayılar, rakam rakam. Telefon onları hiç öğrenmez.',
  secure_recovery_tutorial_1:
    'Kurtarma ifadenizin yazılı olduğu kâğıdı çıkarın. İfadenin sayı hâli gerekiyor.',
  battery_title: 'Önce kartınızı şarj edin',
  battery: 'İfadeyi girmek birkaç dakika sürer; kartın şarjı biterse baştan başlarsınız.',
  tv_create_wallet_select_seed_length1_str: 'Kurtarma ifadesi kaç kelime?',
  tv_create_wallet_select_seed_message_str:
    'On iki kelime güvenlidir. Daha fazlasını yazmak daha uzun sürer.',
  setupCard_words: '%{count} kelime',
  btn_generate: 'İfadeyi oluştur',

  copyFromCard_title: 'Kartın ekranındaki sayıları kâğıda yazın',
  copyFromCard_step_1: 'Kart, beş haneli %{count} sayı gösterir. Sayıları sırasıyla yazın.',
  copyFromCard_step_2:
    'Kâğıdı yalnızca sizin bulabileceğiniz bir yerde saklayın. Sayılar kimdeyse coinleriniz de onundur.',
  copyFromCard_step_3:
    '%{count} sayının hepsini telefonda ya da bilgisayarda değil, kâğıt üzerinde toplayın. Kart bu toplamı kontrol eder; böylece kopyanız da kontrol edilmiş olur.',
  copyFromCard_btn: 'Sayıları yazdım',
  dialog_press_back_alert_str:
    'Bu cüzdan, siz sayıların toplamını girmeden kullanılamaz. Sayıları yazmadan çıkılsın mı?',
  tv_number_seed_verify_message1_str: 'Toplamı girin',
  tv_number_seed_verify_message2_str:
    'Karttan yazdığınız tüm sayıları toplayın. Bunu kâğıt üzerinde yapın: Telefonun hesap makinesi bu sayıları kaydedebilir.',
  tv_number_seed_verify_label: 'Toplam',
  tv_number_seed_verify_impossible:
    'Hiçbir kurtarma ifadesinin toplamı bu olamaz. Kopyanızı kontrol edip yeniden toplayın.',
  tv_number_seed_verify_refused: 'Karttaki toplam farklı. Kopyanızı kontrol edip yeniden toplayın.',
  btn_verify: 'Kontrol et',
  cardSeed_loading: 'Kartınız kurtarma ifadesini oluşturuyor',
  cardSetup_loading: 'Cüzdanınız kuruluyor',

  activateSoftwareWallet_btn_importPhrase: 'Kurtarma ifadenizi girin',
  importPhrase_des_2:
    'Bu telefon onu karta aktarır ve unutur. İfadeyi başka biri de gördüyse coinlerinizi yine alabilir: Bunun yerine coinlerinizi yeni bir cüzdana taşıyın.',
  importPhrase_des_3:
    'Bu telefondaki cüzdanınızın ifadesi de aynıysa coinleriniz kart olmadan da harcanabilir. Tüm coinlerinizi kartın cüzdanında görmeden telefondaki cüzdanı silmeyin.',
  phraseToCard_title: 'Henüz bitmedi',
  phraseToCard_des:
    'Az önce yazdığınız kâğıdı saklayın: Kartınız o ifadeyi zaten almış olabilir. Kartı açın ve tekrar deneyin.',

  secureRecovery_tutorial_title: 'İfadeyi kartınıza girin',
  secureRecovery_tutorial_step_1:
    'Kart, kutular içinde on rakam gösterir; bu telefon aynı kutuları <span>rakamsız</span> gösterir.',
  secureRecovery_tutorial_step_2:
    'Sıradaki rakamı kartta bulun ve burada <span>aynı yerdeki kutuya</span> dokunun. Rakamların yeri her seferinde değişir.',
  secureRecovery_tutorial_step_3:
    'Beş rakamdan sonra karttaki sayıyı kontrol edin ve <span>kartın düğmesine basın</span>.',
  secureRecovery_tutorial_label: 'Adım %{number}',
  secureRecovery_help:
    'Kâğıdınızda sayı yok mu? [Kelimelerin sayıya nasıl çevrildiğini görün](https://quendalion.example/help/numbers).',
  secureRecovery_title: 'Sayı %{number}/%{count}',
  secureRecovery_digits: '%{count}/5 rakam',
  secureRecovery_btn_again: 'Bu sayıyı yeniden gir',
  secureRecovery_box: 'Kutu %{number}',
  cmm_gridKeyboard: 'Kartta rakamınızın bulunduğu yerdeki kutuya dokunun',
  check_seed_title: 'Karttaki sayı doğru mu?',
  check_seed_des: 'Kabul etmek için kartın düğmesine basın.',
  ok: 'Başla',
  invalid: 'Karta ulaşılamıyor',
  dialog_msg_reconnect: 'Devam etmek için kartı açın ve yakında tutun.',
  secureRecovery_forgotten_title: 'Kart sayıları unuttu',
  secureRecovery_forgotten_des: 'Kart kısa süre kapandı. İfadeyi ilk sayıdan başlayarak yeniden girin.',
  secureRecovery_falseSeedPhrase_alert_title: 'Bu doğru değil',
  secureRecovery_falseSeedPhrase_alert_des: 'Kâğıdınızla karşılaştırın ve yeniden girin.',
  btn_retry: 'Tekrar dene',
  btn_leave: 'Çık',
};
