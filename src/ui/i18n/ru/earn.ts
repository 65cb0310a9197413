/*
 * Labels the earning page in Russian: what the user already has at work, other offers with their
 * rate, type and provider, and how soon the money comes back.
 */
import type { earn as english } from '../en/earn';

/**
 * Return times use three separate keys: earn_day is fixed text for a return within the day,
 * earn_anytime is for a return at any moment, and earn_days takes a count in the accusative after
 * «за», so 1 gives «за 1 день», 2 «за 2 дня» and 5 «за 5 дней».
 */
export const earn: Record<keyof typeof english, string> = {
  earn_title: 'Доход',
  earn_heading_staked: 'В стейкинге',
  earn_heading_offers: 'Другие предложения',
  earn_apy_label: 'годовых',
  earn_uvoOnly: 'Только с картой Uvo или Ro',
  earn_error: 'Сейчас недоступно',
  earn_reward: '+ %{amount}',
  earn_on: '%{provider} · %{network}',
  earn_type_staking: 'Стейкинг',
  earn_type_lending: 'Выдача займов',
  earn_type_managedYield: 'Управляемый доход',
  earn_yours: 'У вас %{amount} %{symbol}',
  earn_day: 'Возврат в течение дня',
  earn_days: 'Возврат за %{days|# день|# дня|# дней}',
  earn_anytime: 'Возврат в любой момент',
  earn_empty_title: 'Сейчас предложений нет',
  earn_empty_des: 'Показать предложения не удалось. Попробуйте позже.',
};
