/*
 * Labels the offers for earning and what is already invested.
 */
import type { earn as english } from '../en/earn';

/**
 * One day has a text without a number, meaning within a day; for more, days 3 reads as back after
 * 3 days.
 */
export const earn: Record<keyof typeof english, string> = {
  earn_title: '赚币',
  earn_heading_staked: '已质押',
  earn_heading_offers: '赚取更多',
  earn_apy_label: '年化',
  earn_uvoOnly: '仅限 Uvo 卡或 Ro 卡',
  earn_error: '目前不可用',
  earn_reward: '+ %{amount}',
  earn_on: '%{provider} · %{network}',
  earn_type_staking: '质押',
  earn_type_lending: '出借',
  earn_type_managedYield: '金库收益',
  earn_yours: '已投入：%{amount} %{symbol}',
  earn_day: '一天内取回',
  earn_days: '%{days} 天后取回',
  earn_anytime: '随时可取回',
  earn_empty_title: '目前没有可赚币的项目',
  earn_empty_des: '无法显示项目，请稍后重试。',
};
