/*
 * Holds the Russian guidance for three card tasks: making a backup card, promoting a backup to
 * main card, and resetting a card. The strings describe procedures whose order matters, so a
 * change to one step's wording has to agree with the steps around it.
 */
import type { cardBackups as english } from '../en/cardBackups';

/**
 * The backup texts describe a handover in which the new card goes first, the main card then passes
 * a copy only that card can read, and the new card finally accepts it; cardSetting_des_backupCard
 * belongs to that last step. After a promotion the old card still opens the wallet, so the closing
 * text separates three cases: keep it as a backup, add a new one if it is lost, move the coins if
 * it is stolen. The reset texts name the phrase or another card as a precondition, because the
 * erasure is permanent.
 */
export const cardBackups: Record<keyof typeof english, string> = {
  addBackupCard_title: 'Новая резервная карта',
  addBackupCard_title_tapCard: 'Приготовьте новую карту',
  addBackupCard_des_tapCard: 'На неё запишется копия кошелька. Храните эту карту в другом месте.',
  addBackupCard_con_title_backupCard: 'Резервная карта',
  addBackupCard_con_des_backupCard: 'Сначала нажмите здесь',
  addBackupCard_des_primaryCard:
    'Она передаст новой карте копию кошелька, которую не прочитает никакая другая.',
  cardSetting_des_backupCard: 'Основная карта передала копию. Теперь её примет эта карта.',
  cmm_backup_success: 'Резервная карта готова',

  changePrimaryCard_title: 'Замена основной карты',
  changePrimaryCard_des:
    'На случай, если она потеряна или сломана: её место займёт резервная карта того же комплекта.',
  changePrimaryCard_step_1: 'Приготовьте пароль карты.',
  changePrimaryCard_step_2:
    'Приложите резервную карту к телефону. Кошельки, названия и адреса останутся прежними.',
  changePrimaryCard_des_firmware:
    'На основной карте %{cardId} старая прошивка. Если карта ещё у вас, сначала обновите её.',
  changePrimaryCard_btn_firmware: 'Обновить',
  changePrimaryCard_des_inputPassword: 'Восемь цифр, общие для всех карт комплекта.',
  tapCard_title: 'Приготовьте резервную карту',
  changePrimaryCard_des_tapBackupCard: 'Она станет новой основной картой.',
  btn_startScan: 'Начать',
  cmm_change_success: 'Изменено',
  changePrimaryCard_title_changed: 'Теперь основная карта — %{cardId}',
  changePrimaryCard_des_changed:
    'Старая карта по-прежнему открывает ваш кошелёк. Если она у вас, храните её как резервную; если потеряна, добавьте новую. Если её украли, переведите монеты в новый кошелёк.',

  resetCard_title_checkCard: 'Какую карту вы хотите сбросить?',
  btn_check: 'Начать',
  resetCard_title_checkList: 'Прежде чем сбросить %{cardId}',
  resetCard_con_des_makeSureHaveBackup:
    'Убедитесь, что у вас есть фраза восстановления этого кошелька или другая карта с ним. Иначе пропадёт всё, что на нём есть и что потом придёт на его адреса. Не уверены? Сначала переведите всё на другой кошелёк.',
  resetCard_con_des_bankAccount:
    'Если вы не будете восстанавливать этот кошелёк, до следующего пополнения из банка измените, куда зачислять деньги.',
  resetCard_con_des_seedWillClear: 'Карта забудет свой кошелёк и все телефоны.',
  resetCard_con_des_appWillClear: 'Этот телефон тоже забудет кошелёк, его историю и названия.',
  resetCardAlert_des_resetCardDes: 'Всё, что есть на карте, будет стёрто навсегда.',
};
