/*
 * Turkish wording for a list of earning offers, each with its yield, kind, provider and time to
 * get the money back.
 */
import type { earn as english } from '../en/earn';

/**
 * One day has its own sentence: earn_day reads "Bir gün içinde", while earn_days with 14 reads "14
 * günde".
 */
export const earn: Record<keyof typeof english, string> = {
  earn_title: 'Kazan',
  earn_heading_staked: 'Stake’te',
  earn_heading_offers: 'Daha fazla kazanın',
  earn_apy_label: 'yıllık',
  earn_uvoOnly: 'Yalnızca Uvo ya da Ro kartla',
  earn_error: 'Şu anda kullanılamıyor',
  earn_reward: '+ %{amount}',
  earn_on: '%{network} ağında %{provider}',
  earn_type_staking: 'Stake',
  earn_type_lending: 'Ödünç verme',
  earn_type_managedYield: 'Yönetilen getiri',
  earn_yours: 'Buradaki bakiyeniz: %{amount} %{symbol}',
  earn_day: 'Bir gün içinde geri alınır',
  earn_days: '%{days} günde geri alınır',
  earn_anytime: 'İstediğiniz zaman alınır',
  earn_empty_title: 'Şu anda kazanç fırsatı yok',
  earn_empty_des: 'Teklifler gösterilemiyor. Daha sonra tekrar deneyin.',
};
