/*
 * Korean wording for a list of earning offers, with their yield, kind, provider and payout delay.
 */
import type { earn as english } from '../en/earn';

/**
 * `earn_day` covers one day as "within a day", so `earn_days` suits longer waits: 14 reads `14일
 * 뒤에`. `earn_yours` with 12.5 and TRX reads `내 금액: 12.5 TRX`.
 */
export const earn: Record<keyof typeof english, string> = {
  earn_title: '수익',
  earn_heading_staked: '스테이킹 중',
  earn_heading_offers: '수익 더 받기',
  earn_apy_label: '연 수익률',
  earn_uvoOnly: 'Uvo 또는 Ro 카드 전용',
  earn_error: '지금은 이용할 수 없어요',
  earn_reward: '+ %{amount}',
  earn_on: '%{provider} · %{network}',
  earn_type_staking: '스테이킹',
  earn_type_lending: '빌려주기',
  earn_type_managedYield: '운용 수익',
  earn_yours: '내 금액: %{amount} %{symbol}',
  earn_day: '하루 안에 돌려받아요',
  earn_days: '%{days}일 뒤에 돌려받아요',
  earn_anytime: '언제든지 돌려받아요',
  earn_empty_title: '지금은 수익 상품이 없어요',
  earn_empty_des: '상품을 표시할 수 없어요. 나중에 다시 시도하세요.',
};
