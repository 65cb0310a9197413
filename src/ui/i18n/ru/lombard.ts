/*
 * Covers in Russian a round trip between Bitcoin and LBTC, a token on Ethereum that a partner
 * gives in exchange. On the way out the user signs first, then pays in Bitcoin, and the LBTC
 * either arrive by themselves or wait to be claimed for a network fee in ETH. On the way back LBTC
 * are turned into Bitcoin again, which takes days. Around this path stand the states of a payment,
 * the reasons it can stall or be refused, the fees, the terms and the questions with answers.
 */
import type { lombard as english } from '../en/lombard';

/**
 * Error texts state how far the money got: sk_btc_error_fee says nothing was signed,
 * sk_btc_error_sanctioned that nothing was paid, but sk_btc_error_onItsWay warns against paying
 * twice, so each fits only its own stage. Two fee titles read «Комиссия партнёра»; their
 * descriptions differ, one taken from LBTC being sent to the user, the other from LBTC being
 * changed back. Minutes stand in the nominative, so 2 gives «2 минуты», while days follow «около»
 * in the genitive, so 2 gives «2 дней». The third answer quotes «Обратно в Bitcoin», which must
 * match sk_btc_btn_unstake.
 */
export const lombard: Record<keyof typeof english, string> = {
  sk_title_btcStaking: 'Доход с Bitcoin',
  sk_btcStakingList_title: 'Доход с Bitcoin',
  sk_btc_title_addStake: 'Разместить Bitcoin',
  sk_btc_empty_title: 'Пока ничего не размещено',
  sk_btc_empty_des:
    'Ваш Bitcoin приносит доход, пока хранится у партнёра. Взамен вы получаете LBTC, которые можно обменять обратно.',
  sk_btc_des_selectAddress:
    'Ваш Bitcoin уходит партнёру. Взамен на ваш адрес Ethereum приходят LBTC. Чтобы вернуть Bitcoin, там понадобится немного ETH.',
  sk_desc_btcStakingRestricted:
    'Там, где вы находитесь, партнёр этого не предлагает, или он не принимает один из ваших адресов из-за санкций.',
  sk_btc_error_unknown: 'Сейчас нельзя узнать, что стало с вашим Bitcoin. Попробуйте позже.',
  sk_btc_error_onItsWay: 'Платёж уже в сети Bitcoin, но партнёр его ещё не увидел. Не платите ещё раз.',
  sk_btc_error_fee: 'Партнёр просит комиссию %{fee} BTC — это бóльшая часть суммы. Ничего не подписано.',
  sk_btc_error_noBitcoinAddress: 'Сначала добавьте в кошелёк Bitcoin (Taproot): туда вернутся ваши монеты.',
  sk_btc_error_sanctioned: 'Партнёр не принимает ваш адрес Ethereum из-за санкций. Ничего не уплачено.',
  sk_btc_error_noWayBack: 'Сейчас партнёр не меняет LBTC обратно. Попробуйте позже.',

  sk_btc_label_sent: 'Отправлено',
  cmm_waitingToBeMint: 'Ждём LBTC',
  sk_btc_label_ready: 'Можно получить',
  sk_btc_label_signAgain: 'Подпишите снова',
  sk_btc_label_onItsWayBack: 'Возвращается',
  sk_btc_label_refused: 'Отказано',
  sk_btc_title_lbtcAddress: 'Адрес LBTC',
  sk_btc_title_btcAddress: 'Куда придёт Bitcoin',
  sk_btc_title_wait: 'Примерное время',
  sk_btc_des_minutes: '%{minutes|# минута|# минуты|# минут}',
  sk_btc_des_claim: 'Ваши LBTC готовы. Чтобы получить их, нужна комиссия сети в ETH.',
  sk_btc_des_reauthorize: 'Срок вашей подписи для комиссии партнёра истёк. Без новой подписи LBTC не придут.',
  sk_btc_des_sanctioned:
    'Партнёр удерживает этот платёж из-за санкций. Узнайте у партнёра, что будет с вашим Bitcoin.',
  sk_btc_des_tooSmall: 'За такую маленькую сумму партнёр не даёт LBTC. Узнайте у партнёра, как её вернуть.',
  sk_btc_des_failed: 'Партнёр не смог обработать этот платёж. Узнайте у партнёра, как вернуть ваш Bitcoin.',
  sk_btc_btn_unstake: 'Обратно в Bitcoin',
  sk_btc_title_unstake: 'Обратно в Bitcoin',

  sk_title_manualClaim: 'Получить LBTC?',
  sk_dialog_manualClaimAlert_content: 'Вы платите комиссию сети в ETH.',
  cmm_mint: 'Получить LBTC',
  sk_btn_reauthorize: 'Подписать снова',
  sk_dialog_reauthorizeAlert_content:
    'Вы разрешаете партнёру удержать %{fee} BTC из ваших %{amount} BTC, а за остальное получите LBTC.',
  cmm_sign: 'Подписать',

  sk_con_title_expectedReceivedLbtc: 'Вы получите около',
  sk_title_estimatedTransactionFee: 'Комиссия сети',
  sk_con_title_mintingFee: 'Комиссия партнёра',
  sk_btc_label_mostFee: 'Комиссия не больше',
  sk_title_estimatedBtcToReceive: 'Вы получите около',
  sk_btc_title_withdrawTime: 'Срок',
  sk_des_btcWithdrawTime: 'Около %{days|# дня|# дней|# дней}',
  sk_title_networkSecurityFee: 'Комиссия партнёра',
  sk_title_serviceProvider: 'Партнёр',

  sk_lombard_Intro_des:
    'Партнёр хранит ваш Bitcoin и пускает его в дело. Взамен вы получаете **LBTC** в сети Ethereum: они принадлежат вам, и их стоимость в Bitcoin обычно растёт, но может и снизиться.\n\n- Обменять LBTC обратно можно в любой момент. Это занимает около %{days|# дня|# дней|# дней}.\n- Пока ваш Bitcoin у партнёра, вы доверяете его партнёру.',
  sk_btc_terms:
    '# Что вам нужно знать\n\nВаш Bitcoin уходит из вашего кошелька. Партнёр хранит его и взамен даёт вам LBTC.\n\nПартнёр может разориться, его могут взломать или остановить по закону. Тогда вы можете потерять всё, что он для вас хранит.\n\nРазработчик этого приложения не хранит ваши монеты и не может их вернуть.',
  sk_lombard_faq_q_1: 'Что такое LBTC?',
  sk_lombard_faq_a_1: 'Токен в сети Ethereum. За ним стоит Bitcoin, который партнёр хранит для вас.',
  sk_lombard_faq_q_2: 'На чём я заработаю?',
  sk_lombard_faq_a_2: 'Один LBTC со временем обычно стоит всё больше Bitcoin. Но он может стоить и меньше.',
  sk_lombard_faq_q_3: 'Как вернуть свой Bitcoin?',
  sk_lombard_faq_a_3:
    'Откройте размещённый Bitcoin и выберите «Обратно в Bitcoin». Это занимает около %{days|# дня|# дней|# дней}.',
  sk_lombard_faq_q_4: 'Зачем подписывать до оплаты?',
  sk_lombard_faq_a_4:
    'Подпись указывает, на какой адрес Ethereum придут LBTC и сколько из них партнёр может оставить себе.',
  sk_lombard_faq_q_5: 'Когда придут LBTC?',
  sk_lombard_faq_a_5:
    'Сети Bitcoin нужно около часа. Потом LBTC приходят сами или ждут, пока вы их получите.',
  sk_lombard_faq_q_6: 'Сколько это стоит?',
  sk_lombard_faq_a_6: 'Комиссия сети Bitcoin, комиссия партнёра и на обратном пути комиссия сети Ethereum.',
  sk_lombard_faq_q_7: 'Можно ли отправить LBTC другим?',
  sk_lombard_faq_a_7: 'Да. У кого LBTC, тот может получить и Bitcoin.',
  sk_lombard_faq_q_8: 'Какие есть риски?',
  sk_lombard_faq_a_8:
    'Подвести могут партнёр, его контракты и те, кто одобряет его транзакции. Размещайте только то, без чего можете обойтись.',
  sk_lombard_faq_q_9: 'Почему это доступно не везде?',
  sk_lombard_faq_a_9: 'В некоторых странах это запрещено.',
  sk_con_des_expectedReceivedLbtc:
    'Столько LBTC придёт на ваш адрес Ethereum по сегодняшнему курсу за вычетом комиссии партнёра.',
  sk_con_title_expectedAnnualReturn: 'За год примерно',
  sk_con_des_expectedAnnualReturn:
    'Столько LBTC принесут за год, если доходность останется сегодняшней. Она меняется и не гарантирована.',
  sk_con_des_mintingFee:
    'Столько партнёр удержит из LBTC, которые пришлёт вам. Вы соглашаетесь с этим своей подписью.',
  sk_con_des_networkSecurityFee: 'Столько партнёр удержит из LBTC, которые вы меняете обратно.',
  sk_error_insufficientFee: 'На этом адресе не хватает %{symbol} на комиссию сети.',
};
