/*
 * Gives the Russian texts for earning on a coin that is handed to a partner: the list of deposits,
 * their states, an introduction and questions with answers. The state labels mirror a deposit's
 * course: sent but not yet counted, held by the partner, being withdrawn, ready to collect. Coin
 * symbols and waiting times arrive through placeholders, so the same sentences serve whichever
 * symbol is passed in.
 */
import type { doppler as english } from '../en/doppler';

/**
 * Plural placeholders list three forms in the Russian order one, few, many, with # standing for
 * the number. The case depends on the words before them: «около» takes the genitive, so 3 gives
 * «около 3 дней», while «через» takes the accusative, so 3 gives «через 3 дня». Copying one list
 * into the other sentence breaks the grammar. Questions and answers pair up by the number in their
 * keys, which goes from 6 to 8; renumbering would no longer match the English keys.
 */
export const doppler: Record<keyof typeof english, string> = {
  sk_stakingListScreen_title: 'Доход с %{symbol}',
  sk_1_title_addStake: 'Внести',
  sk_btn_startToEarnXrp: 'Начать зарабатывать',
  sk_doppler_empty_title: 'Пока ничего не внесено',
  sk_doppler_empty_des: 'Пока ваши %{symbol} у партнёра, на них начисляются проценты.',

  cmm_unstaked: 'Ещё не готово',
  cmm_claimable: 'Можно забрать',
  sk_doppler_label_sent: 'Отправлено',
  sk_doppler_subtitle_staked: 'У партнёра',
  sk_doppler_subtitle_unstaked: 'Вывод',
  sk_doppler_subtitle_claimable: 'Ждёт вас у партнёра',
  sk_doppler_subtitle_depositSent: 'Взнос, ещё не учтён',
  sk_doppler_subtitle_withdrawalSent: 'Вывод, ещё не учтён',
  sk_doppler_label_address: 'Адрес',
  sk_doppler_label_daysLeft: 'Осталось дней',
  sk_doppler_btn_withdraw: 'Вывести',
  sk_doppler_btn_claim: 'Забрать',

  sk_doppler_Intro_des:
    'Партнёр берёт ваши %{symbol} и пускает их в дело. Вы вносите и выводите их на странице партнёра, а каждый шаг подписываете здесь.\n\n- [x] Вывести можно в любой момент\n- [x] Это занимает около %{days|# дня|# дней|# дней}\n\nПока ваши %{symbol} у партнёра, вы доверяете их ему.',
  sk_doppler_faq_q_1: 'Сколько я заработаю?',
  sk_doppler_faq_a_1: 'Проценты в %{symbol}. Ставка меняется и не гарантирована.',
  sk_doppler_faq_q_2: 'У кого мои %{symbol}?',
  sk_doppler_faq_a_2: 'У партнёра. Когда вы их вносите, они уходят из вашего кошелька.',
  sk_doppler_faq_q_3: 'Как внести?',
  sk_doppler_faq_a_3: 'Выберите адрес. Откроется страница партнёра: подключите там кошелёк и укажите сумму.',
  sk_doppler_faq_q_4: 'Как вернуть свои монеты?',
  sk_doppler_faq_a_4:
    'Нажмите «Вывести» и запросите вывод на странице партнёра. Примерно через %{days|# день|# дня|# дней} всё будет готово, и вы заберёте монеты там же.',
  sk_doppler_faq_q_5: 'Сколько это стоит?',
  sk_doppler_faq_a_5: 'За каждый шаг берётся комиссия сети. Доля партнёра уже вычтена из ставки.',
  sk_doppler_faq_q_6: 'Когда появится мой взнос?',
  sk_doppler_faq_a_6: 'Когда партнёр его учтёт. До этого он отмечен как «Отправлено».',
  sk_doppler_faq_q_8: 'Что может пойти не так?',
  sk_doppler_faq_a_8:
    'Партнёр может разориться, его могут взломать или остановить по закону. Вносите только то, без чего можете обойтись.',
};
