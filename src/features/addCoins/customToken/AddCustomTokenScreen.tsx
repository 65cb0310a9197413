/*
 * Takes a contract address for a chosen network, looks up the token there and offers to add it.
 * The network and the cleaned address are the state behind two separate lookups, one for the
 * token's details and one for its risk. Their answers decide whether the form shows a spinner, a
 * failure with a retry, a risk card or the token's row. The row's button hands the found token to
 * callAddCoins, and a truthy result from that closes the screen.
 */
import { useMemo, useState } from 'react';
import { ActivityIndicator, View } from 'react-native';
import { CoinType } from '@/coins/coinType.table';
import { getNetworkChipCoinType } from '@/coins/featureCoins';
import { callAddCoins } from '@/features/coinRecovery/addCoins';
import {
  navigateAfterModalBackOverlayFix,
  useGoBack,
  useRootNavigation,
  useRouteParams,
} from '@/features/navigation/hooks';
import { cleanAddress } from '@/features/qrScan/addressUriParser';
import { AddressInputView } from '@/features/recipient/address/AddressInputView';
import { CoinSelectorModal } from '@/features/selectCoin/CoinSelectorModal';
import { paste } from '@/platform/clipboard';
import { CoinUtils } from '@/services/coins/coinUtils';
import { useCurrentWalletsByFilter } from '@/services/wallets/walletHooks';
import { ContainedButton } from '@/ui/button/ContainedButton';
import { WalletIcon } from '@/ui/coinIcon/WalletIcon';
import { FormPage } from '@/ui/form/FormPage';
import { useTranslation } from '@/ui/i18n/useTranslation';
import { Icon } from '@/ui/icon/Icon';
import { CoinRow } from '@/ui/list/CoinRow';
import { LiveView } from '@/ui/status/Live';
import { Text } from '@/ui/text/Text';
import { corner, height, space } from '@/ui/theme/scale';
import { makeStyles } from '@/ui/theme/useTheme';
import { Touchable } from '@/ui/touchable/Touchable';
import { RouteName } from '@/utils/routeName.table';
import { isSameText } from '@/utils/texts';
import { TokenRiskInfoView, toUiTokenRisk, useDetectTokenRiskUseCase } from './TokenRisk';
import { useSupportedAddCustomTokenNetworks } from './useSupportedAddCustomTokenNetworks';
import { type FoundToken, useTokenInfo } from './useTokenInfo';

/** Adds a token by its contract address if it isn't in the list. */
export function AddCustomTokenScreen() {
  // The route may be opened without parameters. The empty object keeps the destructuring from
  // throwing, and no network is preselected then.
  const { coinType: chip } = useRouteParams('ADD_CUSTOM_TOKEN') ?? {};
  const { t } = useTranslation();
  const styles = useStyles();
  const goBack = useGoBack();
  const navigation = useRootNavigation();
  const networks = useSupportedAddCustomTokenNetworks();

  // Only the first render reads this initial value, so a later change of the route's parameter
  // doesn't move the selection.
  const [chosen, setChosen] = useState(chip && getNetworkChipCoinType(chip));
  const [address, setText] = useState('');
  // Typed, pasted and scanned text all go through this setter, so the address in the state is
  // always a cleaned one, and both lookups and the input field see the same text.
  const setAddress = (text: string) => setText(cleanAddress(text));
  const [isFocused, setIsFocused] = useState(false);
  const [isChoosing, setIsChoosing] = useState(false);
  // The choice is checked against the supported networks on each render, because that list can
  // change while the screen is open. If the chosen network isn't in it, the first supported one is
  // used, and with an empty list ETH. So there is always a network for the hooks below, which must
  // run on every render.
  const network = chosen && networks.includes(chosen) ? chosen : (networks[0] ?? CoinType.ETH);
  // The address is judged by the rules of the current network, so choosing another network checks
  // the same text again. A null token means that the search found nothing, while undefined means
  // that there is no answer to show.
  const { data: token, loading, error, isAddress, tryAgain } = useTokenInfo(network, address);
  // The address is held back until it is valid for the network, so half-typed text never starts a
  // risk check.
  const { data: risk } = useDetectTokenRiskUseCase(network, isAddress ? address : undefined);

  const networkName = CoinUtils.getMainCoinNameByCoinType(network);
  const choices = useMemo(
    () =>
      networks.map(coinType => ({
        coinType,
        name: CoinUtils.getCoinNameByCoinType(coinType),
        symbol: CoinUtils.getSymbolByCoinType(coinType),
      })),
    [networks],
  );
  // The scanner hands its result back through the callback, which cleans it like typed text. It
  // gets the network that is selected when the button is pressed.
  const scan = () =>
    navigation.navigate(RouteName.ADDRESS_QRCODE_SCANNER, { coinType: network, onRead: setAddress });
  // An empty field isn't a mistake, so the error doesn't show before the user has entered
  // something. The empty string stands for no error: the input gets it as its text and, turned
  // into a boolean, as its invalid flag.
  const mistake = address && !isAddress ? t('addToken_error_format', { network: networkName }) : '';

  // The spinner and the failure both require a valid address, so they don't appear next to the
  // format error. The failure compares with null strictly, because an undefined token would
  // otherwise show as not found before the search has answered.
  return (
    <>
      <FormPage title={t('addToken_title')} onBackPressed={goBack} style={styles.form}>
        <View>
          <Text variant="supportStrong" color="text3" style={styles.label}>
            {t('addToken_label_network')}
          </Text>
          <Touchable style={styles.network} testID="custom_token_network" onPress={() => setIsChoosing(true)}>
            <WalletIcon coinType={network} size={28} />
            <Text numberOfLines={1} style={styles.name}>
              {networkName}
            </Text>
            <Icon name="chevron-down" size={20} color="text3" />
          </Touchable>
        </View>
        <AddressInputView
          title={t('addToken_label_contract')}
          placeholder={t('addToken_label_placeholder')}
          address={address}
          label=""
          isInputInvalid={!!mistake}
          errorText={mistake}
          onChangeText={setAddress}
          onClear={() => setAddress('')}
          onPaste={() => void paste(setAddress)}
          onPressScanQRCode={scan}
          hasAddressBook={false}
          shouldShowAddContactButton={false}
          shouldShowTitleLayout
          isAddressInputFocused={isFocused}
          setIsAddressInputFocused={setIsFocused}
          uiBorderType="bordered"
          testID="custom_token_address"
        />
        {isAddress && loading && <ActivityIndicator color={styles.spinner.color} />}
        {isAddress && (error || token === null) && (
          <LiveView style={styles.failure} role="alert">
            <Text variant="support" color="text2">
              {t(error ? 'list_title_failed' : 'addToken_error_notFound')}
            </Text>
            <Touchable hitSlop={14} onPress={() => void tryAgain()}>
              <Text variant="supportStrong" color="highlight">
                {t('btn_tryAgain')}
              </Text>
            </Touchable>
          </LiveView>
        )}
        <TokenRiskInfoView tokenRiskInfo={toUiTokenRisk(risk)} />
        {token && (
          <TokenInfoView
            token={token}
            onPressAdd={async () => {
              // The details travel in a map keyed by the same coin type as the list, so that the
              // name, symbol and decimals found here reach the code that adds the coin. On a falsy
              // result the screen stays open with its address, and the user can press the button
              // again.
              if (await callAddCoins([token.coinType], { [token.coinType]: token }))
                navigateAfterModalBackOverlayFix(goBack);
            }}
          />
        )}
        <Text variant="support" color="text3" style={styles.trust}>
          {t('addToken_des_trust')}
        </Text>
      </FormPage>
      <CoinSelectorModal
        coins={choices}
        isVisible={isChoosing}
        setIsVisible={setIsChoosing}
        onClickCoin={setChosen}
        title={t('selectNetwork_title')}
        placeHolderText={t('selectNetwork_searchBar_placeText')}
        hideBalance
        figmaModalHeight={756}
      />
    </>
  );
}

function TokenInfoView({ token, onPressAdd }: { token: FoundToken; onPressAdd: () => void }) {
  const { t } = useTranslation();
  const styles = useStyles();
  const wallets = useCurrentWalletsByFilter({});
  // A token that has lost its addresses gets them back when it is added again.
  const isAdded = wallets.some(
    ({ coinType, lacksAddresses }) => !lacksAddresses && isSameText(coinType, token.coinType),
  );
  // The added state controls the note, the faded look and the button together, so a token that the
  // wallet already holds can't be added again from this row.
  const { coinType, tokenName, symbol, decimals } = token;
  return (
    <CoinRow
      coinType={coinType}
      name={tokenName}
      detail={t('addToken_des_decimals', { symbol, decimals: String(decimals) })}
      note={isAdded && t('addCoin_label_added')}
      isFaded={isAdded}
      buttons={
        !isAdded && (
          <ContainedButton textKey="btn_add" size="medium" onClicked={onPressAdd} testId="custom_token_add" />
        )
      }
      inset={space.m}
      style={styles.token}
    />
  );
}

/**
 * Both components of the screen share these styles. The spinner entry isn't applied as a style:
 * its color is read from it, because ActivityIndicator takes the color as a prop.
 */
const useStyles = makeStyles(({ colors }) => ({
  form: { gap: space.l },
  label: { marginBottom: space.xs, marginStart: space.xs },
  network: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: space.s,
    minHeight: height.input,
    paddingHorizontal: space.m,
    borderWidth: 1,
    borderColor: colors.stroke,
    borderRadius: corner.input,
    backgroundColor: colors.surface,
  },
  name: { flex: 1 },
  trust: { paddingHorizontal: space.xs },
  spinner: { color: colors.text3 },
  failure: { alignItems: 'flex-start', gap: space.s },
  token: { borderRadius: corner.card, backgroundColor: colors.surface },
}));
