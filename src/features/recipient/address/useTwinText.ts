import { useMemo } from 'react';
import { findChain } from '@/chains/chains';
import { toChecksumAddress } from '@/chains/ethereum/checksum';
import { getMainCoin, isEvm } from '@/coins/coinType';
import type { CoinType } from '@/coins/coinType.table';
import { getTokenMapKeys } from '@/coins/tokenMap';
import { getCardRepository } from '@/database/cards/cardRepository';
import { getTransactionRepository } from '@/database/transactions/transactionRepository';
import { getWalletRepository } from '@/database/wallets/walletRepository';
import { signedPayments } from '@/services/payments/signedPayments';
import { type ContactAddress, useContactAddresses } from '@/state/addressBook';
import { useTranslation } from '@/ui/i18n/useTranslation';
import { toGroups } from '@/ui/names/addressGroups';
import { prefixOf } from '@/ui/names/shortenAddress';
import { useAddressName, useFindContactAddress } from '../contactCoins';
import { isSameAddress, toUsualForm } from '../sameAddress';

interface KnownAddress {
  coinType: CoinType;
  address: string;
}

/** At each end, "0x" included. The copies in the largest theft known had no more in common with their originals. */
const ALIKE = 4;

/** The two ends that people look at, the first one with what all addresses of the chain begin with. */
function endsOf({ coinType, address }: KnownAddress): [string, string] {
  const usual = toUsualForm(coinType, address);
  // QR codes have Bitcoin's in capitals.
  const form = usual === usual.toUpperCase() ? usual.toLowerCase() : usual;
  return [form.slice(0, prefixOf(form).length + ALIKE).toLowerCase(), form.slice(-ALIKE).toLowerCase()];
}

const findOwn = (): KnownAddress[] =>
  getWalletRepository()
    .findCardWalletsByCardIds(
      getCardRepository()
        .findAllOnboarded()
        .map(({ cardId }) => cardId),
      { isMainCoin: true },
    )
    .flatMap(({ wallets }) => wallets)
    .flatMap(({ coinType, addresses }) => addresses.map(({ address }) => ({ coinType, address })));

/** Whoever was paid from this phone's wallets, the earliest first. Also some who don't look alike. */
function findPaid(
  coinType: CoinType,
  [start, end]: [string, string],
  isAlike: (known: KnownAddress) => boolean,
): KnownAddress[] {
  // On Solana, a token's payment only names the recipient's account for that token.
  const signed = signedPayments
    .findRecipients()
    .filter(({ mainCoinType, recipient }) => isAlike({ coinType: mainCoinType, address: recipient }));
  const hasForms = !!findChain(coinType)?.toUsualForm;
  return getTransactionRepository()
    .findFirstPayments({
      coinType: hasForms ? `${getMainCoin(coinType)}%` : '%',
      receivers: hasForms ? '%' : `%"${start}%${end}"%`,
      officialTokens: getTokenMapKeys().map(token => token.toLowerCase()),
      txIds: signed.map(({ txId }) => txId),
    })
    .flatMap(({ coinType, receivers, txId }) =>
      [...receivers, signedPayments.find(txId)?.recipient ?? ''].map(address => ({ coinType, address })),
    );
}

/**
 * The first known address that looks like this one, or is the same. A copy is younger than its original: contacts come last,
 * because the copy may have been saved as one.
 */
function findOriginal(
  coinType: CoinType,
  address: string,
  contacts: readonly ContactAddress[],
): KnownAddress | undefined {
  if (!findChain(coinType)?.isAddress(address)) return undefined;
  const ends = endsOf({ coinType, address });
  const isAlike = (known: KnownAddress) => {
    const [start, end] = endsOf(known);
    return start === ends[0] && end === ends[1];
  };
  return findOwn().find(isAlike) ?? findPaid(coinType, ends, isAlike).find(isAlike) ?? contacts.find(isAlike);
}

/**
 * The warning for an address that only looks like a known one. Thieves pay a little from such addresses: in the history, they
 * stand above the payment to a friend, and whoever copies his address there takes theirs.
 */
export function useTwinText(coinType: CoinType, address: string): string | undefined {
  const { t } = useTranslation();
  const contacts = useContactAddresses();
  const original = useMemo(() => findOriginal(coinType, address, contacts), [coinType, address, contacts]);
  const known = original ?? { coinType, address: '' };
  const memo = useFindContactAddress(getMainCoin(known.coinType), known.address)?.memo;
  const name = useAddressName(known.coinType, known.address, memo);
  if (!original || isSameAddress(coinType, original.address, address)) return undefined;
  const shown = isEvm(coinType) ? toChecksumAddress(original.address) : original.address;
  return t('send_des_twin', { who: name || toGroups(shown).join(' ') });
}
