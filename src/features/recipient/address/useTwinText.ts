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

/**
 * The two ends that people look at, the first one with what all addresses of the chain begin with. Both in the usual form, and
 * in the one that is shown.
 */
function endsOf({ coinType, address }: KnownAddress): [starts: string[], ends: string[]] {
  // QR codes have Bitcoin's in capitals.
  const forms = [toUsualForm(coinType, address), address].map(form =>
    form === form.toUpperCase() ? form.toLowerCase() : form,
  );
  return [
    forms.map(form => form.slice(0, prefixOf(form).length + ALIKE).toLowerCase()),
    forms.map(form => form.slice(-ALIKE).toLowerCase()),
  ];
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
  [[start], [end]]: ReturnType<typeof endsOf>,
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
    .flatMap(({ coinType, receivers, txId }) => {
      const paid = [...receivers, signedPayments.find(txId)?.recipient ?? ''];
      // This is the first payment to somebody. Later ones may show his address in another form.
      const others = signed
        .map(({ recipient }) => recipient)
        .filter(form => paid.some(address => isSameAddress(coinType, address, form)));
      return [...paid, ...others].map(address => ({ coinType, address }));
    });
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
  const isAlike = (known: KnownAddress) =>
    endsOf(known).every((letters, place) => letters.some(one => ends[place]?.includes(one)));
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
