/*
 * Holds the Traditional Chinese texts for ways to earn on coins: staking, lending and managed
 * yield, each with its yearly rate and the wait before funds can be taken back.
 */
import type { earn as english } from '../en/earn';

/**
 * The `Record` over the English keys makes a missing or an extra key a compile error. It checks
 * keys only: a misspelt `%{amount}` still compiles.
 */
export const earn: Record<keyof typeof english, string> = {
  earn_title: '收益',
  earn_heading_staked: '已質押',
  earn_heading_offers: '賺取更多收益',
  earn_apy_label: '年化',
  earn_uvoOnly: '僅限 Uvo 卡或 Ro 卡',
  earn_error: '目前無法使用',
  earn_reward: '+ %{amount}',
  earn_on: '%{provider} · %{network}',
  earn_type_staking: '質押',
  earn_type_lending: '出借',
  earn_type_managedYield: '代管收益',
  earn_yours: '你有 %{amount} %{symbol}',
  earn_day: '一天內可取回',
  earn_days: '%{days} 天後可取回',
  earn_anytime: '隨時可取回',
  earn_empty_title: '目前沒有收益方案',
  earn_empty_des: '無法顯示收益方案。請稍後再試。',
};
