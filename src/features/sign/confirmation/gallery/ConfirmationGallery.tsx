/*
 * Renders a button for each sample request and opens the confirmation sheet of the chosen one over
 * the list. On load, the module reads the query parameters and starts prepare(), which sets up
 * language, database, fonts and store; the gallery suspends on that promise. A click sets the
 * name, Sample builds a wallet for the request, and the sheet reports through onEnd, which writes
 * the outcome below the buttons and closes the sheet. Hand-written requests get a scripted
 * Ethereum wallet, and those by kind get the real wallet of their chain with a few methods
 * replaced.
 */
import { NavigationContainer } from '@react-navigation/native';
import { use, useState } from 'react';
import { ScrollView, View } from 'react-native';
import { GestureHandlerRootView } from 'react-native-gesture-handler';
import { SafeAreaProvider } from 'react-native-safe-area-context';
import { Provider } from 'react-redux';
import type { Wallet } from '@/chains/wallet/wallet';
import { WalletFactory } from '@/chains/walletFactory';
import { getMainCoin } from '@/coins/coinType';
import { CoinType } from '@/coins/coinType.table';
import { UsdRateStatus } from '@/database/prices/coinPrice';
import { getCoinPriceRepository } from '@/database/prices/coinPriceRepository';
import { prepareDatabase } from '@/platform/database';
import { setLayoutDirection } from '@/platform/locale';
import { getSymbol } from '@/services/coins/coinLookup';
import { initEventTracker } from '@/services/tracking/trackers';
import { addressBookActions } from '@/state/addressBook';
import { currentCardActions } from '@/state/currentCard';
import { featureVersionActions } from '@/state/featureVersion';
import { FeatureKey, remoteConfigActions } from '@/state/remoteConfig';
import { routeActions } from '@/state/route';
import { settingActions } from '@/state/setting';
import { store } from '@/state/store';
import { TextButton } from '@/ui/button/TextButton';
import { i18n } from '@/ui/i18n/i18n';
import { LanguageRoot } from '@/ui/i18n/LanguageRoot';
import { OverlayHost } from '@/ui/overlay/OverlayHost';
import { Text } from '@/ui/text/Text';
import { loadFonts } from '@/ui/theme/loadFonts';
import { hardWalletTheme, softWalletTheme } from '@/ui/theme/theme';
import { ThemeContext } from '@/ui/theme/useTheme';
import { WalletModeContext } from '@/ui/theme/WalletModeContext';
import { ToastProviderWrapper } from '@/ui/toast/ToastProviderWrapper';
import { WalletMode } from '@/utils/cardId';
import { RouteName } from '@/utils/routeName.table';
import { ServiceType } from '../../txTrackingData';
import { TransactionInfoContextProvider } from '../changes/transactionInfo';
import { MEVButtonUiStatus } from '../mev/useMevProtectionUseCase';
import { SignConfirmContainer } from '../SignConfirmContainer';
import { REQUESTS_BY_KIND } from './kinds';
import { FRIEND, SAMPLE_REQUESTS, type SampleRequest } from './requests';
import { createSampleWallet, FEE } from './sampleWallet';

const address = new URLSearchParams(globalThis.location?.search);
/**
 * Read once, at load. The card id, the wallet mode and the theme all derive from it, so they can't
 * disagree.
 */
const isLight = address.get('theme') === 'light';

async function prepare(): Promise<void> {
  // i18n has to be initialised first, because its locale is the fallback for the language on the
  // next line.
  await i18n.init();
  const language = address.get('language') ?? i18n.locale;
  await i18n.switchLanguage(language);
  setLayoutDirection(language === 'ar');
  initEventTracker();
  await Promise.all([prepareDatabase(), loadFonts()]);
  // Rates are dollars for one coin, as strings. With the fiat rate of 1 for USD set below, 0.25
  // ETH is worth 0.25 × 3140.52 = 785.13 dollars.
  const price = (coinType: CoinType, exchangeRate: string) => ({
    coinType,
    exchangeRate,
    usdRateStatus: UsdRateStatus.HaveData,
    assetTags: [],
  });
  getCoinPriceRepository().createOrUpdateCoinPrices([
    price(CoinType.ETH, '3140.52'),
    price(CoinType.ETH_USDC, '1'),
  ]);
  store.dispatch(currentCardActions.cardSwitched(isLight ? 'SW1' : 'QDU1'));
  // The sample "To a contact" pays this same address, so this entry gives the sheet a label to
  // find for it.
  store.dispatch(addressBookActions.contactAddressAdded({ ...FRIEND, id: 'friend', coinType: CoinType.ETH }));
  store.dispatch(settingActions.fiatRateMapChange({ USD: '1' }));
  store.dispatch(featureVersionActions.initializeFeatureMap());
  store.dispatch(routeActions.routeNavigated({ routeName: RouteName.WALLET }));
  store.dispatch(
    remoteConfigActions.featureFlagUpdated({
      featureKey: FeatureKey.FeaturesOnTxModalTxSimulation,
      value: true,
    }),
  );
}

/**
 * One promise for as long as the module lives. Created during render, it would be a new one each
 * time and use() would suspend again and again.
 */
const ready = prepare();

/**
 * On equal names the later spread would win, but the names by kind start with a chain, as in 'TRX:
 * Vote', which the hand-written ones don't. isOfKind decides which wallet Sample creates.
 */
const REQUESTS: Readonly<Record<string, SampleRequest & { isOfKind?: boolean }>> = {
  ...SAMPLE_REQUESTS,
  ...Object.fromEntries(
    Object.entries(REQUESTS_BY_KIND).map(([name, rawData]) => [
      name,
      { coinType: rawData.coinType, rawData, isOfKind: true },
    ]),
  ),
};

/** The chain's real wallet, with a fixed balance and no network. */
const createOfflineWallet = (coinType: CoinType): Wallet =>
  Object.assign(WalletFactory.createWallet(coinType, 'QDU1'), {
    // These three replace methods on the instance; the rest of the wallet, such as decoding and
    // display, stays as it is.
    getBalance: async () => '10',
    // The symbol comes last to replace the one in FEE: a token such as USDC on Ethereum has its
    // fee in the main coin, ETH.
    estimateTxFee: async () => ({ ...FEE, symbol: getSymbol(getMainCoin(coinType)) }),
    simulateTx: async () => undefined,
  });

/**
 * Shows the confirmation of every type of request, with sample data. Only in builds with the simulators.
 * `/gallery/confirmation?request=Approval&theme=light&language=ar` opens a single one.
 */
export function ConfirmationGallery() {
  // Suspends until prepare() is done, so a parent has to provide the Suspense boundary. If
  // prepare() fails, its error is thrown here.
  use(ready);
  // A name that isn't in REQUESTS opens nothing, because the sheet is rendered only if the lookup
  // succeeds.
  const [name, setName] = useState(address.get('request') ?? undefined);
  const [outcome, setOutcome] = useState('');
  const theme = isLight ? softWalletTheme : hardWalletTheme;
  // Clearing the name unmounts the sample, so the same request can be opened again from its
  // initial state.
  const end = (text: string) => {
    setOutcome(text);
    setName(undefined);
  };
  return (
    <GestureHandlerRootView style={{ flex: 1 }}>
      <Provider store={store}>
        <WalletModeContext value={isLight ? WalletMode.Software : WalletMode.Hardware}>
          <ThemeContext value={theme}>
            <SafeAreaProvider>
              <LanguageRoot>
                <NavigationContainer>
                  <ToastProviderWrapper>
                    <OverlayHost>
                      <ScrollView style={{ backgroundColor: theme.colors.background }}>
                        <View style={{ alignItems: 'flex-start', gap: 24, padding: 24 }}>
                          {Object.keys(REQUESTS).map(sample => (
                            <TextButton key={sample} text={sample} onClicked={() => setName(sample)} />
                          ))}
                          <Text variant="support" selectable testID="outcome">
                            {outcome}
                          </Text>
                        </View>
                      </ScrollView>
                      {name && REQUESTS[name] && <Sample key={name} request={REQUESTS[name]} onEnd={end} />}
                    </OverlayHost>
                  </ToastProviderWrapper>
                </NavigationContainer>
              </LanguageRoot>
            </SafeAreaProvider>
          </ThemeContext>
        </WalletModeContext>
      </Provider>
    </GestureHandlerRootView>
  );
}

interface SampleProps {
  request: (typeof REQUESTS)[string];
  onEnd: (outcome: string) => void;
}

function Sample({ request, onEnd }: SampleProps) {
  // The kinds bring their own coin type; the default is for hand-written requests that leave it
  // out.
  const { coinType = CoinType.ETH, rawData, answers, isOfKind } = request;
  // The initialiser runs once per mount, which keeps the wallet the same across renders. The
  // gallery uses the request's name as key, so another request gets another wallet.
  const [wallet] = useState(() => (isOfKind ? createOfflineWallet(coinType) : createSampleWallet(answers)));
  return (
    <TransactionInfoContextProvider>
      <SignConfirmContainer
        trackingData={{ serviceType: ServiceType.Send }}
        coinType={coinType}
        wallet={wallet}
        defaultRawData={rawData}
        mevBtnUiStatus={MEVButtonUiStatus.Visible}
        onDataConfirmed={rawData => onEnd(JSON.stringify(rawData, null, 1))}
        onDataRejected={error => onEnd(`${error.name}: ${error.message}`)}
      />
    </TransactionInfoContextProvider>
  );
}
