/*
 * Carries the Turkish texts for putting a wallet on cards. They follow the user from choosing a
 * card type, through adding one main card and up to two backups, updating card software, setting
 * and repeating a card password, and choosing whether the card or the phone produces the keys, to
 * writing each card in turn. A separate branch restores a wallet from a card with its password or
 * from a recovery phrase. One password serves the whole set and the key choice cannot be changed
 * later, so wording on both has to stay exact. The import is used for types only and disappears at
 * run time.
 */
import type { roSetup as english } from '../en/roSetup';

/**
 * The setSeed, confirmSeed and enterSeed entries speak of the card password, while the produceSeed
 * entries speak of keys and the recovery phrase; keep the two terms apart. Limits are spelled out
 * as words, not placeholders: eight digits, five wrong attempts, twelve words, three cards. If one
 * changes in the app, the compiler will not flag the text here. In chooseCard_btn_goToWebsite the
 * a element wraps the link text, and the matching _url entry is an address rather than prose to
 * translate. The double tildes in setSeed_con_des_createPasswordHint enclose a phrase and must
 * stay paired.
 */
export const roSetup: Record<keyof typeof english, string> = {
  chooseCard_title: 'Kartınız hangisi?',
  chooseCard_des_phoneTaken:
    'Kart olmadan bir telefonda yalnızca bir cüzdan olabilir. Bir cüzdan daha isterseniz ikinci bir telefon kullanın.',
  chooseCard_con_des_1_nolt: 'Telefona yaklaştırılır. En fazla üç kart aynı cüzdanı paylaşır.',
  chooseCard_con_des_2_uvo: 'Ekranı ve düğmesi vardır, Bluetooth ile bağlanır.',
  chooseCard_con_des_3_m: 'İlk kartımız; Bluetooth ile bağlanır.',
  chooseCard_con_noCards: 'Uygulamanın bu sürümü kartlarla çalışmıyor.',
  chooseCard_des: 'Emin değil misiniz?',
  chooseCard_btn_goToWebsite: '<a>Kartları yan yana görün</a>',
  chooseCard_btn_goToWebsite_url: 'https://quendalion.example/cards',
  tapCard_alertMessage_nfcUnsupported: 'Bu telefonda, bu kart için gereken NFC yok.',

  setupRo_title: 'Kartlarınızı kurun',
  setupRo_des: 'Yeni bir cüzdanla ya da zaten sahip olduğunuz bir cüzdanla.',
  nfcTutorial_android_des_closeToThePhone: 'Her kartı telefonun arkasına yaklaştıracaksınız',
  nfcTutorial_des_sensingPosition:
    'Kartı telefonun arkasının üst yarısına yaslayın; telefon işlemin bittiğini bildirene kadar kıpırdatmayın.',
  nfcTutorial_button_activityCard: 'İlk kartı ekle',

  enableCard_title: 'Kartlarınızı ekleyin',
  enableCard_des: 'Bir kart yeter. Yedek kartlarınız varsa bir kart kaybolduğunda coinleriniz kaybolmaz.',
  enableCard_primary: 'Ana kart',
  enableCard_primary_des: 'Günlük kullanım için',
  enableCard_backup1: 'Birinci yedek kart',
  enableCard_backup2: 'İkinci yedek kart',
  enableCard_backup_des: 'Başka bir yerde saklayın',
  enableCard_hint_noBackup: 'Yedek kartlar daha sonra da eklenebilir.',
  enableCard_hint_noPrimary: 'Yalnızca bir kartınız mı var? Geri dönüp onu ana kart olarak ekleyin.',

  setupRoFwUpdate_title: 'Önce bu kartları güncelleyin',
  setupRoFwUpdate_des: 'Yeni bir cüzdan için en yeni kart yazılımı gerekir. Her kart birkaç dakika sürer.',
  setupRoFwUpdate_btn_update: 'Güncelle',
  setupRoFwUpdate_alert_title_noNetwork: 'İnternet bağlantısı yok',
  setupRoFwUpdate_alert_des_noNetwork: 'Güncelleme internetten gelir. Bu telefonu bağlayıp tekrar deneyin.',

  setSeed_title: 'Kart şifresi belirleyin',
  setSeed_des: 'Sekiz rakam; setteki tüm kartlar için aynı.',
  setSeed_con_title_createPasswordHint: 'Ne işe yarar?',
  setSeed_con_des_createPasswordHint:
    '~~Başka bir telefonun~~ kartlarınızı kullanmasını sağlar. Tarihlerden ve ardışık rakamlardan kaçının: Beş yanlış denemeden sonra kart yeni telefon kabul etmez.',
  setSeed_con_des_backupCardHint:
    'Şifreyi kâğıda yazın ve kartlardan uzakta saklayın. Şifre olmadan yeni bir telefon kartlarınızı kullanamaz.',
  confirmSeed_title: 'Bir kez daha girin',
  confirmSeed_des: 'Mümkünse yazdığınız yerden bakarak girin; böylece doğru yazdığınızı anlarsınız.',
  confirmSeed_checkbox_writtenDown: 'Kart şifresini kâğıda yazdım.',
  confirmSeed_checkbox_agreement: 'Kimsenin onu benim için geri getiremeyeceğini biliyorum.',
  enterSeed_title: 'Kart şifresini girin',
  enterSeed_des: 'Kartlar kurulurken seçilen sekiz rakam.',
  enterSeed_label_enterSeed: 'Kart şifresi',

  produceSeed_title_ro: 'Anahtarları kim üretsin?',
  produceSeed_des_ro: 'Coinlerinizi yalnızca onlar taşır.',
  produceSeed_con_title_1_cardProduce_ro: 'Kart',
  produceSeed_con_des_1_noPhrase: 'İfade yok',
  produceSeed_con_des_1: 'Anahtarlar kartlarınızdan hiç çıkmaz.',
  produceSeed_con_keep_1:
    'Coinlerinize yeniden ulaşmanın tek yolu, bir kart ile kart şifresidir. Bir kartı başka bir yerde saklayın.',
  produceSeed_con_title_2_appProduce_ro: 'Bu telefon',
  produceSeed_con_des_2_writePhrase: 'İfade var',
  produceSeed_con_des_2: 'Yazmanız için on iki kelime gösterir ve bunları kartlara aktarır.',
  produceSeed_con_keep_2: 'Kelimeleri kim bulursa coinleriniz onun olur.',
  produceSeed_hint_chooseBest: 'Bu daha sonra değiştirilemez.',

  btn_startSetting: 'Başla',
  cardSetting_title: 'Kartlarınızı kurun',
  cardSetting_title_primaryCard: 'Sıra ana kartınızda',
  cardSetting_des_primaryCard: 'Cüzdan şimdi bu karta yazılır. Bu birkaç saniye sürer.',
  cardSetting_title_backupCard: 'Sıra yedek kartınızda',
  cardSetting_des_backupCard_first: 'Ana kart hazır. Bu karta da aynı cüzdan yazılır.',
  cardSetting_des_backupCard_second: 'Bir yedek kart hazır. Bu sonuncusu.',
  cardSetting_title_withoutBackup: 'Bu kart olmadan devam edilsin mi?',
  cardSetting_des_withoutBackup:
    '%{cardId} numaralı kartı bir kez daha telefona yaklaştırın; cüzdanı açılır. Yedek kartlar, kartın ayarlarından eklenebilir.',
  cardSetting_btn_withoutBackup: 'Devam et',
  cardSetting_title_recoverCard: 'Setinizden bir kartı hazır bulundurun',
  cardSetting_des_recoverCard: 'Ana kart ya da bir yedek kart: Her biri cüzdanınızı açar.',
  cardSetting_error_notStored:
    'Kartınız hazır, ancak bu telefon cüzdanı kaydedemedi. Telefonda yer açıp yeniden deneyin.',
  cardSetting_error_phoneFull:
    'Bu telefon, kartınız için gereken verileri kaydedemedi. Telefonda yer açıp yeniden deneyin.',

  recoveryMethod_title: 'Elinizde ne var?',
  recoveryMethod_con_title_password: 'Cüzdanın olduğu bir kart',
  recoveryMethod_con_des_password: 'Ve kart şifresi. Kurtarma ifadesi gerekmez.',
  recoveryMethod_con_title_mnemonic: 'Kurtarma ifadesi',
  recoveryMethod_con_des_mnemonic: 'Ve yeni kartlar ya da sıfırlanmış kartlar.',
};
