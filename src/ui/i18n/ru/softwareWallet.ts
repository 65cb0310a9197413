/*
 * Gives the Russian wording for a wallet kept on the phone: choosing how to begin, writing down a
 * new recovery phrase, tapping its words back in order, restoring from a phrase, reopening a
 * wallet that outlived the app's data, and replacing one wallet with another. The warnings stand
 * with the step they belong to, since a lost phrase cannot be made good later. Keys are tied to
 * the English table by type, but values are plain strings, so the compiler notices a missing key
 * and not a misspelt placeholder.
 */
import type { softwareWallet as english } from '../en/softwareWallet';

/**
 * varifyPhrase_des belongs to the writing-down step in spite of its prefix: it warns that the
 * words cannot be looked up here later. The three overwriteWallet_des texts differ by case:
 * another phrase was entered, a new wallet is being created, or a leftover phrase can no longer be
 * opened. In each, only the old phrase brings the old wallet back, so that sentence must survive a
 * rewording. importWallet_error says nothing was saved, so it fits only failures that leave
 * nothing stored. %{word} keeps its spelling in every language; with "apple" the label reads
 * «Убрать apple».
 */
export const softwareWallet: Record<keyof typeof english, string> = {
  activateSoftwareWallet_title: 'Кошелёк на телефоне',
  activateSoftwareWallet_heading: 'С чего вы хотите начать?',
  activateSoftwareWallet_btn_create: 'Создать новый кошелёк',
  activateSoftwareWallet_des_create: 'Для первых монет',
  activateSoftwareWallet_btn_restore: 'Восстановить кошелёк',
  activateSoftwareWallet_des_restore: 'По фразе восстановления',
  activateSoftwareWallet_btn_open: 'Открыть кошелёк на этом телефоне',
  activateSoftwareWallet_des_open: 'По паролю',
  activateSoftwareWallet_btn_guest: 'Сначала осмотреться',
  activateSoftwareWallet_btn_terms: 'Условия использования',
  activateSoftwareWallet_term_of_use_url: 'https://quendalion.example/terms',

  generate_phrase_title: 'Запишите эти слова',
  varifyPhrase_des: 'На бумаге, в этом порядке. Потом посмотреть их здесь не получится.',
  recoveryPhrase_con_yourPhrase: 'Создаём фразу',
  recoveryPhrase_tip_paper: 'Бумагу нельзя взломать. Фото или заметку в облаке — можно.',
  recoveryPhrase_tip_nobody:
    'У кого эти слова, у того и ваши монеты. Никто из нас никогда их у вас не попросит.',
  recoveryPhrase_tip_lost: 'Если кошелёк потерян, вернуть монеты можно только по этим словам.',
  btn_nextStep: 'Далее',
  generate_phrase_error: 'Не удалось создать фразу. Попробуйте ещё раз.',

  varifyPhrase_title: 'Проверьте слова',
  varifyPhrase_des_selectWords: 'Нажимайте их в том порядке, в котором записали.',
  varifyPhrase_des_incorrectInput: 'Это не следующее слово. Нажмите на него, чтобы убрать.',
  varifyPhrase_label_takeBack: 'Убрать %{word}',
  createWallet_des_notConfirmed: 'Слова верные. Теперь подтвердите кошелёк.',
  createWallet_btn_confirm: 'Подтвердить',
  varifyPhrase_btn_clear: 'Начать заново',

  importPhrase_title: 'Восстановите кошелёк',
  importPhrase_btn: 'Восстановить кошелёк',
  importPhrase_des: 'Фраза останется на этом телефоне.',
  importPhrase_des_bitcoin: 'BTC на адресах bc1q… и 1… цел, но здесь не виден.',
  importPhrase_label_enterPhrase: 'Фраза восстановления',
  importPhrase_input_placeholder: 'Слова или числа, по порядку',
  recovery_dialog_seedPhraseError_content:
    'Эта фраза здесь не подходит. Проверьте слова и их порядок. Фразы от кошельков TON подходят только к ним.',
  recovery_dialog_seedPhraseError_word: 'Мы не знаем слова «%{word}».',
  cmm_done: 'Готово',
  btn_tryAgain: 'Повторить',
  importWallet_loading: 'Настраиваем кошелёк',
  importWallet_error: 'Не удалось настроить кошелёк. Ничего не сохранено. Попробуйте ещё раз.',

  openKeptWallet_title: 'На этом телефоне остался кошелёк',
  openKeptWallet_des:
    'Приложение потеряло свои данные, но ключи целы. Введите пароль этого кошелька, чтобы снова открыть его.',
  openKeptWallet_btn: 'Открыть кошелёк',
  openKeptWallet_btn_other: 'Начать с другого кошелька',

  scamPhrase_title: 'Не используйте эту фразу',
  scamPhrase_des:
    'Она известна мошенникам: эта фраза есть не только у вас, и всё, что вы отправите в такой кошелёк, заберут. Создайте собственный кошелёк.',
  overwriteWallet_title: 'Заменить кошелёк на этом телефоне?',
  overwriteWallet_des:
    'Вы ввели фразу другого кошелька. Он заменит тот, что сейчас на этом телефоне. Чтобы вернуть старый кошелёк, понадобится старая фраза восстановления.',
  overwriteWallet_des_new:
    'Новый кошелёк заменит тот, что сейчас на этом телефоне. Вернуть старый сможет только старая фраза восстановления. Она есть у вас на бумаге?',
  overwriteWallet_des_unopened:
    'На этом телефоне осталась фраза восстановления, которую уже нельзя открыть. Она будет заменена. Вернуть её кошелёк сможет только та же фраза, записанная на бумаге.',
  overwriteWallet_btn: 'Заменить',
};
