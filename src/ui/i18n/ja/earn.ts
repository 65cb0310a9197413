/*
 * Labels the earning list in Japanese, covering product types, rates, current holdings and how
 * soon funds come back.
 */
import type { earn as english } from '../en/earn';

/**
 * Return time has three texts: earn_day for within one day, earn_days with a number, so 7 gives
 * 7日で戻ります, and earn_anytime for no wait.
 */
export const earn: Record<keyof typeof english, string> = {
  earn_title: '運用',
  earn_heading_staked: 'ステーキング中',
  earn_heading_offers: 'ほかの運用',
  earn_apy_label: '年率',
  earn_uvoOnly: 'UvoカードとRoカードのみ',
  earn_error: '今は利用できません',
  earn_reward: '+ %{amount}',
  earn_on: '%{provider}（%{network}）',
  earn_type_staking: 'ステーキング',
  earn_type_lending: 'レンディング',
  earn_type_managedYield: 'おまかせ運用',
  earn_yours: '運用中：%{amount} %{symbol}',
  earn_day: '1日以内に戻ります',
  earn_days: '%{days}日で戻ります',
  earn_anytime: 'いつでも引き出せます',
  earn_empty_title: '今は運用できるものがありません',
  earn_empty_des: '商品を表示できません。しばらくしてから、もう一度お試しください。',
};
