import { useCallback } from 'react';
import { findChain } from '@/chains/chains';
import { getMainCoin, isSolanaToken } from '@/coins/coinType';
import type { CoinType } from '@/coins/coinType.table';
import { type HistoryEntity, ONLY_LISTED_HERE } from '@/database/transactions/historyEntity';
import { signedPayments } from '@/services/payments/signedPayments';
import { useCurrentUserDelegations } from '@/services/staking/stakingHooks';
import { useOwnAddresses } from '@/services/wallets/ownAddresses';
import { useContactAddresses } from '@/state/addressBook';
import { useExchangeOrderByTxId } from '@/state/exchangeOrder';
import { useAnswer } from '@/ui/hooks/useAnswer';
import { useSubscribedValue } from '@/utils/hooks/useSubscribedValue';
import type { KnownFacts } from './historyItem';

const asked = new Map<string, Promise<unknown>>();

/** On Solana, a token payment only names the recipient's account for that token, and not the recipient. */
function findAccount(coinType: CoinType, owner: string): Promise<unknown> {
  const key = `${coinType} ${owner}`;
  const answer =
    asked.get(key) ??
    Promise.resolve(findChain(coinType)?.findTokenAccount?.(coinType, owner)).catch(() => asked.delete(key));
  asked.set(key, answer);
  return answer;
}

/** An entry is listed before its broadcast, and may not change again until its block. The payment's record does. */
function useIsUnclear({ txId, confirmations }: HistoryEntity): boolean {
  const read = useCallback(() => {
    const payment = confirmations === ONLY_LISTED_HERE ? signedPayments.find(txId) : undefined;
    return !!payment && signedPayments.findUnclear(payment).includes(payment);
  }, [txId, confirmations]);
  return useSubscribedValue(read, signedPayments.subscribe);
}

/** Whom this phone has paid with a token on Solana. Other entries ask for nobody: rows are reused, and would ask anew each time. */
function useTokenRecipient({ coinType, txId }: HistoryEntity): string | undefined {
  const read = useCallback(
    () => (isSolanaToken(coinType) ? signedPayments.find(txId)?.recipient : undefined),
    [coinType, txId],
  );
  return useSubscribedValue(read, signedPayments.subscribe);
}

/** What this phone knows of an entry of the history. A new object once the token accounts of all names are known. */
export function useKnownFacts(entity: HistoryEntity): KnownFacts {
  const { coinType, txId } = entity;
  const contacts = useContactAddresses();
  const own = useOwnAddresses(coinType);
  const order = useExchangeOrderByTxId(txId);
  const stakes = useCurrentUserDelegations({ coinTypes: [coinType] });
  const isUnclear = useIsUnclear(entity);
  const recipient = useTokenRecipient(entity);
  const { data: named } = useAnswer(async () => {
    if (!isSolanaToken(coinType)) return undefined;
    const owners = contacts.filter(contact => getMainCoin(contact.coinType) === getMainCoin(coinType));
    const addresses = [...owners, ...own].map(({ address }) => address).concat(recipient || []);
    await Promise.all(addresses.map(address => findAccount(coinType, address)));
    return { contacts, own };
  }, [coinType, contacts, own, recipient]);
  return { contacts, own, ...named, order, stakes, isUnclear };
}
