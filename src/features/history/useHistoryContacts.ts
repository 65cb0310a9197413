import { findChain } from '@/chains/chains';
import { getMainCoin, isSolanaToken } from '@/coins/coinType';
import type { CoinType } from '@/coins/coinType.table';
import { type ContactAddress, useContactAddresses } from '@/state/addressBook';
import { useAnswer } from '@/utils/hooks/useTask';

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

/** The contacts for the names in an entry of the history. A new list once their token accounts are known. */
export function useHistoryContacts(coinType: CoinType): readonly ContactAddress[] {
  const contacts = useContactAddresses();
  const { data } = useAnswer(async () => {
    if (!isSolanaToken(coinType)) return undefined;
    const owners = contacts.filter(contact => getMainCoin(contact.coinType) === getMainCoin(coinType));
    await Promise.all(owners.map(({ address }) => findAccount(coinType, address)));
    return [...contacts];
  }, [coinType, contacts]);
  return data ?? contacts;
}
