/*
 * Arabic texts for the list of earning offers: yearly rate, provider and network, kind of yield,
 * and time to get funds back.
 */
import type { earn as english } from '../en/earn';

/**
 * Beyond a single day the plural list decides: 3 gives "استرجاع خلال 3 أيام", 14 gives "استرجاع
 * خلال 14 يومًا". No wait at all has its own key.
 */
export const earn: Record<keyof typeof english, string> = {
  earn_title: 'العوائد',
  earn_heading_staked: 'قيد التكديس',
  earn_heading_offers: 'اكسب المزيد',
  earn_apy_label: 'سنويًا',
  earn_uvoOnly: 'مع بطاقة Uvo أو Ro فقط',
  earn_error: 'غير متاح الآن',
  earn_reward: '+ %{amount}',
  earn_on: '%{provider} على %{network}',
  earn_type_staking: 'تكديس',
  earn_type_lending: 'إقراض',
  earn_type_managedYield: 'عائد مُدار',
  earn_yours: 'لديك: %{amount} %{symbol}',
  earn_day: 'استرجاع خلال يوم',
  earn_days: 'استرجاع خلال %{days|# يوم|يوم واحد|يومين|# أيام|# يومًا|# يوم}',
  earn_anytime: 'استرجاع في أي وقت',
  earn_empty_title: 'لا توجد عوائد متاحة الآن',
  earn_empty_des: 'يتعذّر إظهار العروض. أعد المحاولة لاحقًا.',
};
