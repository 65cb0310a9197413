/*
 * Turkish wording for two jobs around a set of cards, copying a wallet onto a backup card and
 * letting a backup take over as main card, plus the warnings shown before a card is reset. The
 * strings follow the order in which the user meets them: get a card ready, tap it, read the
 * result. The table holds no logic. The English table is imported as a type only, so it supplies
 * the keys to the compiler and leaves nothing behind at run time.
 */
import type { cardBackups as english } from '../en/cardBackups';

/**
 * The Record type demands each key of the English table and refuses others, but a value is just a
 * string, so a misspelled %{cardId} compiles. That one name means different cards: the old main
 * card in changePrimaryCard_des_firmware, the new one in changePrimaryCard_title_changed, the card
 * about to be erased in resetCard_title_checkList. The text after a change must keep its three
 * cases apart: an old card still at hand becomes a backup, a lost one calls for a new backup, a
 * stolen one means moving the coins, because it still opens the wallet.
 */
export const cardBackups: Record<keyof typeof english, string> = {
  addBackupCard_title: 'Yedek kart ekle',
  addBackupCard_title_tapCard: 'Yeni bir kartı hazır bulundurun',
  addBackupCard_des_tapCard: 'Bu karta cüzdanınızın bir kopyası yazılır. Kartı başka bir yerde saklayın.',
  addBackupCard_con_title_backupCard: 'Yedek kart',
  addBackupCard_con_des_backupCard: 'Önce buraya dokunun',
  addBackupCard_des_primaryCard:
    'Cüzdanınızın bir kopyasını yeni karta aktarır; bu kopyayı başka hiçbir kart okuyamaz.',
  cardSetting_des_backupCard: 'Ana kartınız kopyayı verdi. Şimdi bu kart kopyayı alıyor.',
  cmm_backup_success: 'Yedek kartınız hazır',

  changePrimaryCard_title: 'Ana kartı değiştir',
  changePrimaryCard_des: 'Ana kart kaybolduğunda ya da bozulduğunda yerini aynı setten bir yedek kart alır.',
  changePrimaryCard_step_1: 'Kart şifresini hazır bulundurun.',
  changePrimaryCard_step_2:
    'Bir yedek kartı telefona yaklaştırın. Cüzdanlarınız, adlar ve adresler olduğu gibi kalır.',
  changePrimaryCard_des_firmware:
    '%{cardId} numaralı ana kartın yazılımı eski. Kart hâlâ sizdeyse önce onu güncelleyin.',
  changePrimaryCard_btn_firmware: 'Güncelle',
  changePrimaryCard_des_inputPassword: 'Setinizdeki tüm kartların ortak sekiz rakamı.',
  tapCard_title: 'Bir yedek kartı hazır bulundurun',
  changePrimaryCard_des_tapBackupCard: 'Bu kart, yeni ana kartınız olur.',
  btn_startScan: 'Başla',
  cmm_change_success: 'Değiştirildi',
  changePrimaryCard_title_changed: 'Ana kartınız artık %{cardId}',
  changePrimaryCard_des_changed:
    'Eski kart cüzdanınızı hâlâ açar. Sizdeyse yedek kart olarak saklayın; kaybolduysa yeni bir yedek kart ekleyin. Çalındıysa coinlerinizi yeni bir cüzdana taşıyın.',

  resetCard_title_checkCard: 'Hangi kartı sıfırlamak istiyorsunuz?',
  btn_check: 'Başla',
  resetCard_title_checkList: '%{cardId} sıfırlanmadan önce',
  resetCard_con_des_makeSureHaveBackup:
    'Bu cüzdanın kurtarma ifadesinin ya da bu cüzdanın olduğu başka bir kartın sizde olduğundan emin olun. İkisi de yoksa içindekiler de adreslerine sonradan gönderilenler de kaybolur. Emin değilseniz önce her şeyi başka bir cüzdana taşıyın.',
  resetCard_con_des_bankAccount:
    'Bu cüzdanı geri yüklemeyecekseniz bankadan gelen paranın varış adresini bir sonraki ödemeden önce değiştirin.',
  resetCard_con_des_seedWillClear: 'Kart, cüzdanını ve tüm telefonları unutur.',
  resetCard_con_des_appWillClear: 'Bu telefon da cüzdanı, geçmişi ve adlarıyla birlikte unutur.',
  resetCardAlert_des_resetCardDes: 'Karttaki her şey kalıcı olarak silinir.',
};
