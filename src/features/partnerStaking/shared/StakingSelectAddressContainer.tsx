/*
 * Lets the user pick the address that pays into a product and, if the receipt token arrives on
 * another chain, a second one there. Each has its own wallet and choice, while a single selection
 * sheet serves both and follows the row pressed last. The ticked terms and the open state of the
 * terms modal are also kept here, and the view below reports presses back. Confirming passes the
 * chosen addresses to the parent.
 */
import { useState } from 'react';
import type { AddressEntity } from '@/coins/addressEntity';
import type { CoinType } from '@/coins/coinType.table';
import { callAddCoins } from '@/features/coinRecovery/addCoins';
import { followLink } from '@/platform/links';
import { useOneWalletByFilter } from '@/services/wallets/walletHooks';
import { SelectAddressModalContainer } from '@/ui/addressPicker/SelectAddressModalContainer';
import { useAddressChoice } from '@/ui/addressPicker/useAddressChoice';
import { useShownCoins } from '@/ui/hooks/useShownCoins';
import { useVoidableRef } from '@/utils/hooks/useVoidableRef';
import { AddStakingSelectAddressView } from './AddStakingSelectAddressView';
import { StakingTermsOfUseModal } from './StakingTerms';
import { UiSelectedAddressMapper } from './selectedAddress';

export type TermsOfUse =
  | { kind: 'markdown'; markdownText: string }
  /** A page on the partner's website. */
  | { kind: 'externalLink'; url: string };

interface Props {
  coinType: CoinType;
  /** The chain on which the receipt token arrives. */
  certCoinType?: CoinType;
  title: string;
  description: string;
  termsOfUse?: TermsOfUse;
  onPressConfirm: (address: AddressEntity, certAddress?: AddressEntity) => void;
  onPressBack: () => void;
}

/**
 * Joins the coin, its wallet and the address choice in one object, which can then feed both a row
 * and the selection sheet. Without a wallet the choice works on an empty list.
 */
function useChosenAddress(coinType: CoinType) {
  const wallet = useOneWalletByFilter({ coinType, includeAllAddresses: false });
  return { coinType, wallet, ...useAddressChoice(coinType, wallet?.addresses ?? []) };
}

export function StakingSelectAddressContainer({
  coinType,
  certCoinType,
  title,
  description,
  termsOfUse,
  onPressConfirm,
  onPressBack,
}: Props) {
  const own = useChosenAddress(coinType);
  // Hooks must run in the same order on each render, so this one can't be conditional. Without
  // `certCoinType` it repeats the main coin, and `rows` leaves it out.
  const cert = useChosenAddress(certCoinType ?? coinType);
  useShownCoins(coinType, certCoinType);
  const rows = certCoinType ? [own, cert] : [own];
  const [isCertOpen, setIsCertOpen] = useState(false);
  const opened = isCertOpen ? cert : own;
  const [isAgreed, setIsAgreed] = useState(false);
  // Separate from `isAgreed`: opening or closing the terms doesn't tick the box.
  const [isReading, setIsReading] = useState(false);
  const showAddressesRef = useVoidableRef<() => void>();
  return (
    <>
      <AddStakingSelectAddressView
        title={title}
        description={description}
        uiSelectedAddresses={rows.map(row =>
          UiSelectedAddressMapper.mapStakeAddress(row.coinType, row.address),
        )}
        termsRowVisible={!!termsOfUse}
        isTermsAgreed={isAgreed}
        onToggleTermsAgreed={() => setIsAgreed(agreed => !agreed)}
        onPressTermsOfUse={() =>
          termsOfUse?.kind === 'externalLink' ? followLink(termsOfUse.url) : setIsReading(true)
        }
        onPressSelectAddress={pressed => {
          // Rows are told apart by their coin. The choice is stored along with opening the sheet,
          // so that its wallet, its selection and its setter all belong to the pressed row.
          setIsCertOpen(pressed === certCoinType);
          showAddressesRef.current?.();
        }}
        onPressActivateCoin={pressed => void callAddCoins([pressed])}
        onPressConfirm={() => {
          // Nothing happens without a paying address. The second argument depends on
          // `certCoinType`, because `cert` otherwise holds an address of the main coin that the
          // parent could mistake for a receipt address.
          if (own.address) onPressConfirm(own.address, certCoinType ? cert.address : undefined);
        }}
        onPressBack={onPressBack}
      />
      <SelectAddressModalContainer
        wallet={opened.wallet}
        selectedAddress={opened.address}
        setSelectedAddress={({ address }) => opened.choose(address)}
        showAddressSelectorModalRef={showAddressesRef}
        titleI18nKey="sk_selectAddress_title"
        autoCloseWhenPressItem
      />
      {termsOfUse?.kind === 'markdown' && (
        <StakingTermsOfUseModal
          coinType={coinType}
          markdownText={termsOfUse.markdownText}
          visible={isReading}
          onDismiss={() => setIsReading(false)}
        />
      )}
    </>
  );
}
