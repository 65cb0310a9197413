import { useEffect, useState } from 'react';
import { steadyNow } from '@/platform/steadyClock';
import { useTranslation } from '@/ui/i18n/useTranslation';
import { Text } from '@/ui/text/Text';
import { useLatestRef } from '@/utils/hooks/useLatestRef';
import { SECOND } from '@/utils/time';
import { ORDER_LIFE_MS } from './exchangeDomainData';

/** Calculated from a clock, because timers stop while the app is in the background, and the phone's can be set back. */
const secondsLeft = (startedAt: number): number =>
  Math.max(0, Math.ceil((startedAt + ORDER_LIFE_MS - steadyNow()) / SECOND));

const twoDigits = (value: number): string => String(value).padStart(2, '0');

interface Props {
  /** By the steady clock. */
  startedAt: number;
  onTimeout: () => void;
}

/** "Valid for another 09:59": the time left to pay an order. */
export function TenMinutesCountDownText({ startedAt, onTimeout }: Props) {
  const { t } = useTranslation();
  const [seconds, setSeconds] = useState(() => secondsLeft(startedAt));
  const isOver = seconds === 0;
  useEffect(() => {
    if (isOver) return;
    const timer = setInterval(() => setSeconds(secondsLeft(startedAt)), SECOND);
    return () => clearInterval(timer);
  }, [startedAt, isOver]);
  const latest = useLatestRef(onTimeout);
  useEffect(() => {
    if (isOver) latest.current();
  }, [isOver, latest]);
  return (
    <Text variant="support" color="text2" numeric style={{ textAlign: 'center' }} testID="swap_countdown">
      {t('swap_confirm_des', { time: `${twoDigits(Math.floor(seconds / 60))}:${twoDigits(seconds % 60)}` })}
    </Text>
  );
}
