/*
 * Supplies the Russian wording for staking through a partner: choosing an address, accepting the
 * terms, authorizing and then staking, checking the amount, and following up a payment that can't
 * be found yet. The texts are plain data with no logic, and the key set comes from the English
 * table, which is imported as a type and so adds nothing at run time. Placeholders such as
 * %{symbol} stay literal here and have to be filled before display.
 */
import type { partnerStaking as english } from '../en/partnerStaking';

/**
 * The Record type makes a key that English has and this table lacks a compile error, as is an
 * extra one; it doesn't check placeholders, so a misspelt %{amount} would compile. With amount
 * 0.01 and symbol BTC, sk_error_least reads "Минимум — 0.01 BTC." The <a> pair in
 * sk_agreeTerms_text has to stay around the words that name the terms. The notSeen texts warn
 * against paying twice and say the payment still counts in the total, so rewording them must keep
 * both points. sk_con_des_authorize names LBTC directly, so it suits just that token.
 */
export const partnerStaking: Record<keyof typeof english, string> = {
  sk_apy: 'APY',
  sk_btn_startToEarn: 'Начать зарабатывать',
  cmm_minStakeAmount: 'Минимум',
  sk_waitingTime: 'Возврат в кошелёк',
  cmm_faq: 'Вопросы',
  cmm_coinNameAddress: 'Адрес %{coinName}',
  cmm_addr: 'Адреса',
  sk_txHash: 'ID транзакции',
  cmm_staked: 'Приносит доход',

  sk_selectAddress_title: 'Выберите адрес',
  sk_selectAddress_error_needAddCoin: '%{symbol} ещё нет в вашем кошельке.',
  sk_selectAddress_btn_addCoin: 'Добавить %{symbol}',
  sk_selectAddress_error_balanceNotEnough: 'На этом адресе ничего нет.',
  sk_agreeTerms_text: 'Я принимаю <a>условия использования</a>',
  cmm_terms_title: 'Условия использования: %{symbol}',

  sk_addStake_des_authorizeStep: 'Разрешить',
  sk_addStake_des_stakeStep: 'Внести',
  sk_con_title_authorize: 'Зачем разрешать?',
  sk_con_des_authorize: 'Ваша подпись позволяет партнёру отправить вам LBTC и взять из них свою комиссию.',
  sk_0_button_title_addStake_btc: 'Разместить',

  sk_dopplerSelectAddress_des: 'С какого адреса вы хотите внести %{symbol}?',
  sk_preview_provider: 'Управляет',
  sk_preview_fee: 'Комиссия сети',
  sk_preview_time: 'Срок',

  sk_amount: 'Сумма',
  balance: 'Баланс',
  sk_error_least: 'Минимум — %{amount} %{symbol}.',
  sk_error_balance: 'Это больше, чем есть.',
  sk_error_inscriptions: 'Сейчас нельзя узнать, на каких монетах есть инскрипции.',

  sk_label_notSeen: 'Не найден',
  sk_btn_lookAgain: 'Проверить снова',
  sk_des_notSeen: 'Этот платёж пока не виден. Проверьте транзакцию, прежде чем платить снова.',
  sk_btn_forget: 'Убрать из списка',
  sk_error_notSeen: 'Он всё ещё не виден. До тех пор он остаётся в общей сумме.',
};
