/*
 * Lets the user choose a wallet, then a coin, then an address, and turns the three into a
 * destination for the page that embeds it. The steps share one `choice` state, and changing an
 * earlier step clears the later ones. The selectable coins are those that the service offers for
 * the currency, that the wallet can hold and that have a known name. The submit button works only
 * while the whole choice fits the loaded options and the wallet's own addresses.
 */
import { useMemo, useState } from 'react';
import { View } from 'react-native';
import type { BridgeFiatCurrency } from '@/coins/bankRamp.table';
import { isToken } from '@/coins/coinType';
import type { CoinType } from '@/coins/coinType.table';
import { getCardRepository } from '@/database/cards/cardRepository';
import { getCardName } from '@/database/cards/cardV2';
import { callAddCoins } from '@/features/coinRecovery/addCoins';
import { LostWalletNotice } from '@/features/recipient/address/LostWalletNotice';
import { CoinSelectorModal } from '@/features/selectCoin/CoinSelectorModal';
import type { UiCoinItem } from '@/features/selectCoin/uiCoinItem';
import type { Destination } from '@/services/bankRamp/createVirtualAccount';
import { useCurrencies, useFeePercentMapForDisplay } from '@/services/bankRamp/currencyHooks';
import { loadCurrencies } from '@/services/bankRamp/loads';
import { findCoin } from '@/services/coins/coinLookup';
import { CoinUtils } from '@/services/coins/coinUtils';
import { canHold } from '@/services/wallets/canHold';
import { useWalletsByFilter } from '@/services/wallets/walletHooks';
import { useCardIdV2 } from '@/state/currentCard';
import { PreselectAddressStrategy } from '@/ui/addressPicker/AddressListModal';
import { SelectAddressModalContainer } from '@/ui/addressPicker/SelectAddressModalContainer';
import { ContainedButton } from '@/ui/button/ContainedButton';
import { getTokenTypeString } from '@/ui/coinIcon/CoinUiUtils';
import { WalletIcon } from '@/ui/coinIcon/WalletIcon';
import { FormBody } from '@/ui/form/FormPage';
import { useAnswer } from '@/ui/hooks/useAnswer';
import { useShownCoins } from '@/ui/hooks/useShownCoins';
import { useTranslation } from '@/ui/i18n/useTranslation';
import { FailedState } from '@/ui/list/FailedState';
import { LoadingRows } from '@/ui/list/LoadingShape';
import { shortenAddress } from '@/ui/names/shortenAddress';
import { toPercentText } from '@/ui/numbers/percentText';
import { Text } from '@/ui/text/Text';
import { edge, space } from '@/ui/theme/scale';
import { makeStyles } from '@/ui/theme/useTheme';
import { CardTypeMapper, getQDFlowTypeByCardId } from '@/utils/cardId';
import { useVoidableRef } from '@/utils/hooks/useVoidableRef';
import { ChoiceSheet } from '../shared/ChoiceSheet';
import { SelectorInputView } from '../shared/SelectorInputView';
import { choose, type DestinationChoice, toDestination } from './destinationChoice';

interface Props {
  /**
   * Determines the coins on offer and the fees, so the form differs between accounts.
   */
  railCurrency: BridgeFiatCurrency;
  description: string;
  buttonText: string;
  /**
   * Shows the button as loading. Pages that only navigate on submit leave it out.
   */
  isBusy?: boolean;
  /**
   * Called only with a complete destination, so the page needn't check for gaps.
   */
  onSubmit: (destination: Destination) => void;
}

/**
 * Reduces each onboarded card to the id and name that the wallet sheet and the wallet field need.
 */
const listAccounts = () =>
  getCardRepository()
    .findAllOnboarded()
    .map(card => ({ cardId: card.cardId, name: getCardName(card) }));

/** Selects the wallet, coin and address that receive an account's deposits. */
export function DestinationForm({ railCurrency, description, buttonText, isBusy, onSubmit }: Props) {
  const styles = useStyles();
  const { t } = useTranslation();
  const currentCardId = useCardIdV2();
  // Read once when the form mounts. A wallet added while it is open appears only after the form is
  // opened again.
  const accounts = useMemo(listAccounts, []);
  // Starts with the current wallet, so the user usually begins with the coin. Coin and address
  // have no default and must be chosen.
  const [choice, setChoice] = useState<DestinationChoice>({ cardId: currentCardId });
  // The empty string stands for no wallet. It keeps the hooks below callable, and the code tests
  // for it before it asks for the card's type.
  const { cardId = '', coinType, address } = choice;
  // One state for both sheets, so they can't be open at the same time.
  const [choosing, setChoosing] = useState<'wallet' | 'coin'>();
  // The address sheet puts its opening function here. The address field calls it, and nothing
  // happens while it is unset.
  const showAddressesRef = useVoidableRef<() => void>();

  const options = useCurrencies(railCurrency);
  // Usually, the page before has loaded them.
  const isLoaded = !!options.length;
  // With options present the callback returns undefined and starts no request. `tryAgain` serves
  // the retry button in the empty coin list.
  const { loading, tryAgain } = useAnswer(() => (isLoaded ? undefined : loadCurrencies()), [isLoaded]);
  const wallets = useWalletsByFilter({ cardId, includeAllAddresses: false });
  // Undefined until a coin is chosen that the wallet already holds. Right after choosing a new
  // coin it is still missing, which keeps the address field disabled until the coin has been
  // added.
  const wallet = wallets.find(one => one.coinType === coinType);
  const fees = useFeePercentMapForDisplay(railCurrency, coinType);
  /** Of tokens that somebody has added, the wallet alone knows the names. */
  const findNames = (one: CoinType) => {
    // The fallback for coins that the general lookup doesn't know. If the wallet lacks them as
    // well, there is no name, and the coin isn't offered.
    const owned = wallets.find(({ coinType: held }) => held === one);
    return findCoin(one) ?? (owned && { name: owned.coinName, symbol: owned.symbol });
  };
  // An empty symbol is filtered out of the coin field, so only the token type remains there,
  // without a stray separator.
  const symbolOf = (one: CoinType) => findNames(one)?.symbol ?? '';
  // Hidden addresses can’t be chosen, and adding the coin shows one again.
  const isOwnedBy = (one: CoinType) =>
    wallets.some(owned => owned.coinType === one && owned.addresses.length);

  // Hooks can't be called conditionally, so a choice in another wallet passes undefined instead of
  // skipping the call.
  useShownCoins(cardId === currentCardId ? coinType : undefined);
  const flow = cardId ? getQDFlowTypeByCardId(cardId) : undefined;
  // Several options can share a coin type, and the set keeps one of each. If the options hold A, B
  // and A, and the wallet can't hold B, the list has the single entry A. Without a chosen wallet
  // `flow` is undefined and the list stays empty.
  const coins: UiCoinItem[] = [...new Set(options.map(option => option.coinType))].flatMap(one => {
    const names = flow && canHold(one, flow) && findNames(one);
    if (!names) return [];
    return {
      coinType: one,
      name: names.name,
      symbol: names.symbol,
      chainName: isToken(one) ? getTokenTypeString(one) : undefined,
    };
  });

  // Derived on each render and not stored, so it turns undefined as soon as the options or the
  // wallet no longer match the choice.
  const destination = toDestination(choice, options, wallet);
  // Looked up among the wallet's addresses, so an address that is no longer listed disappears from
  // the field as well.
  const entity = wallet?.addresses.find(one => one.address === address);
  // The fee line waits for the options, since a percentage shown earlier wouldn't rest on loaded
  // data. It shows the hot or cold rate by the type of the chosen wallet, which needn't be the
  // current one. The extra note under the coin goes by the symbol, so it appears for USDT on
  // whichever chain.
  return (
    <>
      <FormBody
        foot={
          <ContainedButton
            text={buttonText}
            disabled={!destination}
            loading={isBusy}
            onClicked={() => {
              // The button is disabled without a destination. The check also tells TypeScript that
              // the value exists.
              if (destination) onSubmit(destination);
            }}
            testId="destination_submit"
          />
        }
      >
        <Text color="text2" style={styles.words}>
          {description}
        </Text>
        <View style={styles.field}>
          <SelectorInputView
            title={t('bridgeXyz_createVirtualAccount_label_wallet')}
            value={accounts.find(one => one.cardId === cardId)?.name}
            placeholder={t('bridgeXyz_createVirtualAccount_choose')}
            testID="destination_wallet"
            onPress={() => setChoosing('wallet')}
          />
          {!!cardId && !!options.length && (
            <Text variant="support" color="text3" style={styles.words}>
              {t('bridgeXyz_editVirtualAccount_developerFee', {
                developerFee: toPercentText(CardTypeMapper.isHotWallet(cardId) ? fees.hot : fees.cold),
              })}
            </Text>
          )}
        </View>
        <View style={styles.field}>
          <SelectorInputView
            title={t('bridgeXyz_createVirtualAccount_label_coin')}
            picture={coinType && <WalletIcon coinType={coinType} size={24} />}
            value={coinType && [symbolOf(coinType), getTokenTypeString(coinType)].filter(Boolean).join(' · ')}
            placeholder={t('bridgeXyz_createVirtualAccount_choose')}
            disabled={!cardId}
            testID="destination_coin"
            onPress={() => setChoosing('coin')}
          />
          {coinType && symbolOf(coinType) === 'USDT' && (
            <Text variant="support" color="text3" style={styles.words}>
              {t('bridgeXyz_editVirtualAccount_mintFee')}
            </Text>
          )}
        </View>
        <SelectorInputView
          title={t('cmm_address')}
          value={
            entity &&
            coinType &&
            `${CoinUtils.getAddressName(coinType, entity.label)} · ${shortenAddress(entity.address)}`
          }
          placeholder={t('bridgeXyz_createVirtualAccount_choose')}
          disabled={!wallet}
          testID="destination_address"
          onPress={() => showAddressesRef.current?.()}
        />
        <LostWalletNotice address={entity?.address} />
      </FormBody>
      <ChoiceSheet
        title={t('bridgeXyz_createVirtualAccount_label_wallet')}
        isVisible={choosing === 'wallet'}
        options={accounts}
        onPress={account => setChoice(choose.wallet(account.cardId))}
        onDismissed={() => setChoosing(undefined)}
      />
      <CoinSelectorModal
        title={t('bridgeXyz_createVirtualAccount_label_coin')}
        isVisible={choosing === 'coin'}
        setIsVisible={isVisible => {
          // Only closing is handled here, because the coin field alone opens the sheet.
          if (!isVisible) setChoosing(undefined);
        }}
        coins={coins}
        hideBalance
        emptyViewComponent={loading ? <LoadingRows /> : <FailedState onRetry={() => void tryAgain()} />}
        onClickCoin={async chosen => {
          // The coin is selected first, so the field shows it while the user confirms adding it.
          // If adding doesn't succeed, the choice falls back to the wallet alone, since a coin
          // without an address there could never be submitted. The card id is passed because the
          // chosen wallet may not be the current one.
          setChoice(choose.coin(choice, chosen));
          if (!isOwnedBy(chosen) && !(await callAddCoins([chosen], undefined, { cardId })))
            setChoice(choose.wallet(cardId));
        }}
      />
      <SelectAddressModalContainer
        wallet={wallet}
        selectedAddress={entity}
        setSelectedAddress={chosen => setChoice(choose.address(choice, chosen.address))}
        showAddressSelectorModalRef={showAddressesRef}
        preselectAddressStrategy={PreselectAddressStrategy.None}
        titleI18nKey="cmm_address"
        autoCloseWhenPressItem
      />
    </>
  );
}

const useStyles = makeStyles(() => ({
  field: { gap: space.xs },
  words: { paddingHorizontal: edge.text - edge.card },
}));
