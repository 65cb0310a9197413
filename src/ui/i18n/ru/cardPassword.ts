/*
 * Holds the Russian texts for changing the password shared by a set of cards: preparation,
 * checking the cards, giving each the new password, and the errors met on the way. The wording
 * follows a change made card by card, not all at once.
 */
import type { cardPassword as english } from '../en/cardPassword';

/**
 * Until a card has been rewritten its old password still works, so an interrupted change leaves a
 * mixed set: with three cards and one done, one has the new password and two the old. That is why
 * the leaving and checking texts ask to keep both. The cardId slot differs by message: the main
 * card in the notMainCard and privateKeyMismatch errors, the card expected on that row in
 * notRowCard. The cardIds slot follows a colon, so it can hold one number or several.
 */
export const cardPassword: Record<keyof typeof english, string> = {
  changeRoPwd_title: 'Смена пароля карты',
  changeRoPwd_des:
    'С этим паролем вашими картами может пользоваться другой телефон. У всех карт комплекта он один.',
  changeRoPwd_step_1: 'Приготовьте все карты комплекта: основную и резервные.',
  changeRoPwd_step_2: 'Придумайте восемь новых цифр и запишите их.',
  changeRoPwd_step_3: 'Ещё раз приложите каждую карту к телефону. После этого у неё новый пароль.',
  changeRoPwd_title_checkCards: 'Проверьте карты',
  changeRoPwd_des_checkCards:
    'Добавьте все карты комплекта. На карте, которую вы пропустите, останется старый пароль, поэтому сохраните и его.',
  changeRoPwd_row_check: 'Сначала нажмите здесь',
  changeRoPwd_title_reset: 'Задайте картам новый пароль',
  changeRoPwd_des_reset:
    'Начните с основной карты. Старый пароль действует на карте, пока она не получит новый.',
  changeRoPwd_leave_title: 'Готовы не все карты',
  changeRoPwd_leave_des:
    'На одних картах уже новый пароль, на других ещё старый. Сохраните оба, пока не закончите.',
  changeRoPwd_leave_des_wiped:
    'Карты без кошелька, больше не резервные: %{cardIds}. Закончите здесь или добавьте резервную карту позже.',
  changeRoPwd_leave_btn_stay: 'Остаться',
  changeRoPwd_error_noWallet: 'На этой карте нет кошелька.',
  changeRoPwd_error_notPaired: 'Эта карта не знает этот телефон. Сначала привяжите её.',
  changeRoPwd_error_notMainCard: 'Это не основная карта. Приложите к телефону карту %{cardId}.',
  changeRoPwd_error_mainCardOnBackupRow: 'Это основная карта. Возьмите резервную.',
  changeRoPwd_error_duplicateBackupCard: 'Эту карту вы уже проверили. Возьмите другую.',
  changeRoPwd_error_notRowCard: 'Это другая карта. Приложите к телефону карту %{cardId}.',
  changeRoPwd_error_privateKeyMismatch: 'На этой карте не тот кошелёк, что на основной карте %{cardId}.',
  changeRoPwd_error_firmwareUpdateRequired: 'Прежде чем менять пароль, эту карту нужно обновить.',
  changeRoPwd_error_firmwareUpdateRequired_unknown:
    'Эту карту нужно обновить, но она не знает этот телефон. Сбросьте её, обновите и снова добавьте как резервную.',
  changeRoPwd_error_registerBackupPending:
    'Прошлое обновление этой карты не завершено. Обновите её ещё раз, затем смените пароль.',
};
