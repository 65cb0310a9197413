import { useState } from 'react';
import { attempt } from '@/chains/ethereum/contractCalls';
import type { AddressEntity } from '@/coins/addressEntity';
import { isEvmToken } from '@/coins/coinType';
import { type ExchangeAllowances, fetchAllowances, findAllowance } from '@/services/swap/allowances';
import type { ExchangeQuote } from '@/services/swap/quotes';
import { useAnswer } from '@/ui/hooks/useAnswer';
import { useRepeatInSight } from '@/ui/hooks/useRepeatedAnswer';
import { MINUTE, now, SECOND } from '@/utils/time';
import { type Approval, type ApproveType, mapApproval } from './approval';
import type { SwapCoin } from './swapCoins';

interface Payment {
  quotes: readonly ExchangeQuote[];
  quote?: ExchangeQuote;
  pay?: SwapCoin;
  payAddress?: AddressEntity;
  amount: string;
}

/** The polling interval and time limit after an approval was sent. */
const LOOK_MS = 5 * SECOND;
const PATIENCE_MS = 2 * MINUTE;

/** Whether the selected provider needs an approval for the token first. */
export function useApproveFlow({ quotes, quote, pay, payAddress, amount }: Payment) {
  const needsAllowance = !!pay && !!payAddress && isEvmToken(pay.coinType);
  const quoteIds = needsAllowance ? quotes.map(({ quoteId }) => quoteId) : [];
  const question = quoteIds.join();
  // The last result is kept while new quotes load. A press of the button waits for the new one.
  const ask = async () => ({ ...(await fetchAllowances(quoteIds)), question });
  const allowances = useAnswer(async () => (question ? ask() : undefined), [question], { keepsData: true });
  const toApproval = (told: ExchangeAllowances): Approval | undefined =>
    quote && pay && payAddress
      ? mapApproval(findAllowance(told, quote), {
          coinType: pay.coinType,
          decimals: pay.decimals ?? 0,
          amount,
          fromAddress: payAddress,
        })
      : undefined;

  const { data } = allowances;
  const found = needsAllowance && data ? attempt(() => ({ approval: toApproval(data) })) : undefined;
  const approval = found?.approval;
  // If this provider's is missing, the press that needs it asks again.
  const isKnown = !!found && data?.question === question;
  const payer = [quote?.provider, pay?.coinType, payAddress?.address].join();
  const [sent, setSent] = useState<{ payer: string; approveType: ApproveType; until: number }>();
  const isSent = sent?.payer === payer;
  // It has arrived. The next one is another approval.
  if (isSent && !approval && isKnown) setSent(undefined);
  // If this provider's answer is missing, it may not have arrived yet.
  const isOpen = found ? approval?.approveType === sent?.approveType : !!data?.isPartial;
  const isAwaited = isSent && isOpen && now() < sent.until;
  // After an error, it is asked for again anyway.
  const isLooking = isAwaited && !allowances.error;
  useRepeatInSight(allowances.fetch, isLooking ? 'allowance' : undefined, { pauseMs: LOOK_MS });

  return {
    approval,
    /** An approval was sent, but isn't mined yet. */
    isAwaited,
    onApproved: ({ approveType }: Approval) => setSent({ payer, approveType, until: now() + PATIENCE_MS }),
    /** @param isNew asks again, as an earlier approval is in a block now */
    async findApproval(isNew = false): Promise<Approval | undefined> {
      if (!needsAllowance) return undefined;
      if (!isNew && isKnown) return approval;
      const told = await ask();
      allowances.setData(told);
      return toApproval(told);
    },
  };
}
