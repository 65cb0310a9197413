/*
 * Shows the panel for an error until it is pressed; the effect depends on the error object, so a
 * new object opens it again and the same one doesn't.
 */
import { useEffect, useState } from 'react';
import type { CoinType } from '@/coins/coinType.table';
import PopoverSlidingPanel from '@/ui/errors/PopoverSlidingPanel';
import { useErrorPopContent } from './confirmRules';

interface Props {
  error?: Error;
  coinType: CoinType;
  onClick?: () => void;
}

/** Explains why there is no fee, once for each error. */
export function PopoverSlidingPanelContainer({ error, coinType, onClick }: Props) {
  const [isShown, setIsShown] = useState(false);
  useEffect(() => {
    if (error) setIsShown(true);
  }, [error]);
  const content = useErrorPopContent(error, coinType);
  // The hooks all run before this return, so their order is the same in each render.
  if (!error || !isShown) return null;
  return (
    <PopoverSlidingPanel
      {...content}
      onClick={() => {
        setIsShown(false);
        onClick?.();
      }}
    />
  );
}
