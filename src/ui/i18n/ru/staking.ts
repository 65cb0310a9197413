/*
 * Words staking in Russian from start to finish: the positions and their states, the alerts that
 * explain why a step must wait or needs another one first, the choice of validator and amount, the
 * return of coins, and a help text for each kind of coin. The lending_ strings give tokens their
 * own vocabulary, because these are lent for interest and have no validator or waiting time. Some
 * network facts are written into the sentences, such as the 2 ADA deposit or the two to three days
 * for SOL, while others arrive as values such as %{days}, so a changed rule may mean editing text
 * here.
 */
import type { staking as english } from '../en/staking';

/**
 * Russian needs three forms after a number, and %{days|# день|# дня|# дней} lists them in that
 * order, with # where the number goes: 1 and 21 take день, 2 to 4 take дня, 5 to 20 take дней. So
 * 3 days read «3 дня» and 14 read «14 дней»; swapping the forms breaks the grammar without a
 * compile error. The desUnknown strings leave out %{apy} for when no rate can be named. In the
 * help texts \n\n parts paragraphs and ** comes in pairs around the stressed words, so both marks
 * of a pair must stay.
 */
export const staking: Record<keyof typeof english, string> = {
  staking_title: 'Стейкинг %{symbol}',
  staking_total: 'Всего',
  staking_earned: '+ %{amount} %{symbol} дохода',
  staking_positions: 'Ваш стейкинг',
  staking_btn_stake: 'Разместить',
  staking_btn_unstake: 'Вывести',
  staking_btn_takeBack: 'Забрать',
  staking_btn_claim: 'Забрать награду',
  staking_btn_vote: 'Проголосовать',
  staking_empty_title: 'Пока ничего не размещено',
  staking_empty_des:
    'Разместите %{symbol} в стейкинге и получайте около %{apy}% годовых. Монеты остаются вашими.',
  staking_empty_desUnknown: 'Разместите %{symbol} в стейкинге, и монет станет больше. Они остаются вашими.',
  staking_empty_btn: 'Разместить %{symbol}',
  staking_noCoin_title: '%{symbol} ещё нет в вашем кошельке',
  staking_noCoin_des: 'Сначала добавьте монету. Потом она сможет приносить доход.',
  staking_noCoin_btn: 'Добавить %{symbol}',
  staking_oldFirmware_title: 'Карту нужно обновить',
  staking_oldFirmware_des:
    'Её прошивка слишком старая, чтобы получать доход с %{symbol}. Обновите её в настройках карты.',
  staking_error_prepare: 'Сейчас это не удаётся подготовить. Ничего не отправлено.',

  staking_status_waits: 'Ждём сеть',
  staking_status_starts: 'Скоро доход',
  staking_status_earned: '+ %{amount} %{symbol}',
  staking_status_earns: 'Приносит доход',
  staking_status_addMore: 'Мало для дохода. Добавьте ещё.',
  staking_status_noVote: 'Награды удерживаются',
  staking_status_notFinished: 'Остался один шаг',
  staking_status_leaving: 'Ещё не готово',
  staking_status_leavingDays: 'Готово через %{days|# день|# дня|# дней}',
  staking_status_free: 'Можно забрать',
  staking_status_failed: 'Не выполнено',

  staking_alert_nominators_title: 'Сейчас нет мест',
  staking_alert_nominators_des: 'Валидаторы пока не могут принять больше людей. Попробуйте через день.',
  staking_alert_oldTrx_title: 'Сначала выведите прежние TRX',
  staking_alert_oldTrx_des: 'Они размещены по старым правилам, и сеть больше не даёт к ним добавлять.',
  staking_alert_solFirst_title: 'Пока нечего забрать',
  staking_alert_solFirst_des:
    'SOL освобождаются через два-три дня после вывода из стейкинга. Тогда их можно забрать здесь.',
  staking_alert_adaReward_title: 'Сначала заберите награду',
  staking_alert_adaReward_des: 'Если выйти из стейкинга сейчас, она пропадёт.',
  staking_alert_adaVote_title: 'До награды один шаг',
  staking_alert_adaVote_des:
    'Cardano платит награды тем, кто участвует в голосованиях. Достаточно один раз воздержаться, и больше делать ничего не нужно.',
  staking_alert_adaVote_btn: 'Воздержаться',
  staking_alert_dotMore_title: 'Для дохода этого мало',
  staking_alert_dotMore_des: 'Сеть платит награды начиная с %{amount} %{symbol}. Добавьте недостающее.',
  staking_alert_dotMore_btn: 'Добавить ещё',
  staking_alert_dotLow_title: 'На комиссии остаётся мало',
  staking_alert_dotLow_des:
    'Оставьте на этом адресе не меньше %{amount} %{symbol}, иначе вывести монеты из стейкинга может не получиться.',
  staking_alert_dotLow_btn: 'Всё равно разместить',

  staking_continue_title: 'Остался один шаг',
  staking_continue_nominate: 'Выбрать валидатора',
  staking_continue_nominate_des: 'Монеты начнут приносить доход.',
  staking_continue_unstake: 'Вывести',
  staking_continue_unstake_des: 'Монеты можно будет забрать, когда пройдёт срок ожидания.',

  staking_select_unstake: 'Что вы хотите вывести?',
  staking_select_takeBack: 'Что вы хотите забрать?',
  staking_select_claim: 'Какую награду вы хотите забрать?',
  staking_back_days:
    'Монеты можно будет забрать примерно через %{days|# день|# дня|# дней}. Пока вы их не заберёте, дохода не будет.',
  staking_back_deposit: 'Вместе с ними вернётся залог: %{amount} %{symbol}.',

  staking_add_title: 'Разместить %{symbol}',
  staking_add_from: 'Откуда',
  staking_add_validator: 'Валидатор',
  staking_validator_facts: '%{apy}% годовых',
  staking_validator_days: '%{apy}% годовых · вывод за %{days|# день|# дня|# дней}',
  staking_validator_title: 'Выберите валидатора',
  staking_validator_none: 'Сейчас ни один валидатор не принимает новые монеты.',
  staking_add_amount: 'Сумма',
  staking_add_whole:
    'В стейкинге считается весь ваш баланс. Он остаётся на вашем адресе, и тратить его можно в любой момент.',
  staking_add_deposit: 'Пока идёт стейкинг, сеть удерживает %{amount} %{symbol}.',
  staking_add_reward: 'Награда за месяц',
  staking_add_rewardNote: 'По сегодняшней ставке. Она может измениться.',
  staking_add_already: 'Этот адрес уже в стейкинге.',
  staking_add_topUp: 'Пополнить %{symbol}',
  staking_error_balance: 'На этом адресе %{amount} %{symbol}.',
  staking_error_staked: 'У вас в стейкинге %{amount} %{symbol}.',
  staking_error_whole: 'Разместить можно только целое число TRX.',
  staking_error_keep: 'Оставьте %{amount} %{symbol} на комиссии.',
  staking_error_least: 'Минимум — %{amount} %{symbol}.',
  staking_tip_keep: 'Лучше оставить %{amount} %{symbol} на комиссии.',

  staking_topUp_title: 'Пополнить %{symbol}',
  staking_topUp_swap: 'Обменять',
  staking_topUp_copy: 'Скопировать адрес',

  staking_help_title: 'Как работает стейкинг',
  staking_help_eth:
    'Ваш Ether попадает в пул, который защищает Ethereum, и приносит доход вместе с ним.\n\n**Минимум** — %{entryAmount} ETH.\n\n**Чтобы вернуть монеты**, выведите их из стейкинга, подождите несколько дней, пока сеть их отпустит, и заберите здесь. Оставьте немного Ether на комиссии за оба шага.',
  staking_help_trx:
    'Ваши TRX откладываются, а их голоса вы отдаёте валидатору, который делится своим доходом.\n\n**Только целые TRX** идут в счёт. Новый голос заменяет все прежние.\n\n**Чтобы вернуть монеты**, выведите их из стейкинга. Через %{days|# день|# дня|# дней} вы заберёте их здесь.',
  staking_help_ada:
    'Все ADA на вашем адресе участвуют в стейкинге через пул и остаются под рукой: тратить их можно в любой момент.\n\n**Залог** в 2 ADA удерживается, пока вы не выйдете из стейкинга.\n\n**Награды** приходят каждые пять дней. Заберите их до выхода из стейкинга.',
  staking_help_sol:
    'Ваши SOL вместе с валидатором защищают сеть и приносят доход каждые два-три дня.\n\n**Чтобы вернуть монеты**, выведите их из стейкинга. Через два-три дня вы заберёте их здесь.',
  staking_help_dot:
    'Ваши монеты откладываются и поддерживают валидатора, который делится своим доходом.\n\n**Шагов два**: сначала монеты откладываются, затем передаются валидатору.\n\n**Чтобы вернуть монеты**, выведите их из стейкинга. Через %{days|# день|# дня|# дней} вы заберёте их здесь.',
  staking_help_xtz:
    'Все XTZ на вашем адресе поддерживают валидатора (бейкера) и остаются под рукой: тратить их можно в любой момент.\n\n**Награды** приходят на ваш адрес сами.\n\n**Чтобы прекратить**, выйдите из стейкинга. Ждать ничего не нужно.',
  staking_help_token:
    'Ваши токены даются взаймы другим, и те платят проценты.\n\n**Чтобы вернуть токены**, выведите сколько хотите и когда хотите.',
  lending_title: 'Выдача займов в %{symbol}',
  lending_total: 'Дано взаймы',
  lending_positions: 'Ваши займы другим',
  lending_btn_lend: 'Дать взаймы',
  lending_btn_takeOut: 'Вывести',
  lending_empty_title: 'Пока ничего не дано взаймы',
  lending_empty_des:
    'Дайте %{symbol} взаймы и получайте около %{apy}% годовых. Вывести токены можно в любой момент.',
  lending_empty_desUnknown:
    'Дайте %{symbol} взаймы и получайте проценты. Вывести токены можно в любой момент.',
  lending_lend: 'Дать взаймы %{symbol}',
  lending_to: 'Кому дать взаймы',
  lending_to_none: 'Сейчас ничего нельзя дать взаймы.',
  lending_error_lent: 'Вы дали взаймы %{amount} %{symbol}.',
  lending_help_title: 'Как работает выдача займов',
  lending_select_takeOut: 'Что вы хотите вывести?',
  sk_2_des_otherValidator: 'Другие валидаторы',
  sk_2_des_otherValidatorDetail: 'Выбраны в другом кошельке или здесь больше не предлагаются.',
};
