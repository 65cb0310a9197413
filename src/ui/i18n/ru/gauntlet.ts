/*
 * Carries the Russian texts for depositing USDC in a lending vault and taking it back. Both
 * directions are requests that the vault fulfils later, so a deposit or a withdrawal can be
 * pending, completed or expired. The wording follows that course: approve, deposit, wait, hold
 * shares, withdraw, and reclaim whatever an expired request left behind. The introduction and the
 * answers explain the same steps and risks at more length.
 */
import type { gauntlet as english } from '../en/gauntlet';

/**
 * Both expired states read «Срок истёк», so their subtitles and buttons must tell them apart: an
 * expired deposit sends the money back to the address it came from, an expired withdrawal returns
 * the shares, which go on earning. The minimum amount is a floor: with a minimum of 99, a payout
 * that would come to 98 doesn't happen and the shares come back. Hours stand in the genitive after
 * «в течение» and «до», so 21 gives «21 часа» while 2 and 24 give «часов». The first answer quotes
 * «В обработке», which must match sk_gauntlet_con_des_processing.
 */
export const gauntlet: Record<keyof typeof english, string> = {
  sk_gauntlet_Intro_des:
    'Ваши USDC поступают в хранилище. Его управляющие дают их взаймы там, где доход выше, и переводят в другое место, когда это меняется.\n\n- [x] Вывести их можно в любой момент\n- [x] Доход остаётся в хранилище и тоже приносит доход\n- [x] Доли хранилища лежат в вашем собственном кошельке\n\nДоход меняется изо дня в день, а хранилище может потерять деньги.',
  sk_gauntlet_faq_q_1: 'Когда мой взнос начнёт приносить доход?',
  sk_gauntlet_faq_a_1:
    'Как только хранилище его примет, обычно в течение %{num|# часа|# часов|# часов}. До этого он отмечен как «В обработке».',
  sk_gauntlet_faq_q_2: 'Как вернуть свои деньги?',
  sk_gauntlet_faq_a_2:
    'Нажмите «Вывести» и укажите сумму. Обычно она возвращается на ваш адрес в течение %{num|# часа|# часов|# часов}.',
  sk_gauntlet_faq_q_3: 'Что, если срок запроса истечёт?',
  sk_gauntlet_faq_a_3: 'Ничего не потеряно. Здесь можно за один шаг забрать взнос или свои доли.',
  sk_gauntlet_faq_q_4: 'Сколько это стоит?',
  sk_gauntlet_faq_a_4:
    'За каждый шаг берётся комиссия сети. Доля управляющих уже вычтена из доходности, которую вы видите.',
  sk_gauntlet_faq_q_5: 'Что может пойти не так?',
  sk_gauntlet_faq_a_5:
    'Хранилище — это программа, которую написали другие, и она даёт деньги взаймы. Подвести могут и программа, и заёмщики. Вносите только то, без чего можете обойтись.',
  sk_gauntlet_des_estimatedTime: 'В течение %{num|# часа|# часов|# часов}',
  sk_gauntlet_des_approveStep: 'Разрешить',
  sk_gauntlet_btn_approve: 'Сначала разрешить',
  sk_gauntlet_des_withdrawStep: 'Вывести',
  sk_gauntlet_des_inVault: 'В хранилище',
  sk_1_title_addStake_btc: 'Внести',
  sk_1_des_balance: 'Баланс',
  sk_gauntlet_title_withdraw: 'Вывести',
  sk_gauntlet_title_minReceivedAmount: 'Вы получите минимум',
  sk_gauntlet_con_des_minReceivedAmount:
    'Пока хранилище не выплатит деньги, цена доли может немного измениться. Если вышло бы меньше этой суммы, выплаты не будет, и доли вернутся к вам. Исполнитель заявки может оставить себе до 1%.',

  sk_gauntlet_error_closed: 'Хранилище сейчас не принимает взносы.',
  sk_gauntlet_empty_title: 'В хранилище пока ничего нет',
  sk_gauntlet_empty_des: 'Внесите %{symbol} в сети %{network} и получайте около %{apy}% годовых.',
  sk_gauntlet_con_des_processing: 'В обработке',
  sk_gauntlet_con_des_depositExpired: 'Срок истёк',
  sk_gauntlet_con_des_withdrawing: 'В пути',
  sk_gauntlet_con_des_withdrawExpired: 'Срок истёк',
  sk_gauntlet_subtitle_staked: 'В хранилище',
  sk_gauntlet_subtitle_processing: 'Взнос, обычно до %{num|# часа|# часов|# часов}',
  sk_gauntlet_subtitle_depositExpired: 'Хранилище не приняло этот взнос',
  sk_gauntlet_subtitle_withdrawing: 'Вывод, обычно до %{num|# часа|# часов|# часов}',
  sk_gauntlet_subtitle_withdrawExpired: 'Хранилище не выполнило этот вывод',
  sk_gauntlet_con_label_depositAddress: 'Откуда',
  sk_gauntlet_con_label_withdrawAddress: 'Куда',
  sk_gauntlet_con_btn_withdraw: 'Вывести',
  sk_gauntlet_btn_getBack: 'Забрать',
  sk_gauntlet_con_btn_cancelWithdraw: 'Забрать доли',
  sk_gauntlet_title_reclaimDeposit: 'Забрать взнос?',
  sk_gauntlet_des_reclaimDeposit: 'Он вернётся на адрес, с которого пришёл. Вы платите комиссию сети.',
  sk_gauntlet_btn_reclaimDeposit: 'Забрать',
  sk_gauntlet_title_cancelWithdraw: 'Забрать доли?',
  sk_gauntlet_des_cancelWithdraw:
    'Доли вернутся в ваш кошелёк и продолжат приносить доход. Вы платите комиссию сети.',
  sk_gauntlet_btn_cancelWithdraw: 'Забрать доли',
};
