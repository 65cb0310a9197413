import { useState } from 'react';
import { USUAL_SLIPPAGE } from '@/services/swap/quotes';
import { readDecimal } from '@/utils/amounts';
import type { SwapCoin } from './swapCoins';

/**
 * The slippage that the user has set, in percent. Empty is each provider's default. Some tokens need far more than is usual,
 * which for other coins would only let traders' programs take it. So that much is for these two coins alone, both ways.
 */
export function useSlippage(pay: SwapCoin, get: SwapCoin): [string, (slippage: string) => void] {
  const [typed, setTyped] = useState({ slippage: '', pair: '' });
  const pair = [pay.coinType, get.coinType].sort().join(' ');
  const isForAll = !readDecimal(typed.slippage)?.gt(USUAL_SLIPPAGE);
  return [isForAll || typed.pair === pair ? typed.slippage : '', slippage => setTyped({ slippage, pair })];
}
