/*
 * Lets the user answer a dApp's connection proposal. The chains that can be connected are worked
 * out from the proposal and the supported chains, `useSelectedWallets` turns them into a
 * selection, and the chips, address list and address modal all read or change that one selection.
 * Accepting sends it to the dApp and moves on to the session screen. Rejecting has no call of its
 * own on the button: it happens when the screen unmounts without a decision.
 */
import { useMemo, useRef, useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { callAddCoins } from '@/features/coinRecovery/addCoins';
import { useGoBack } from '@/features/navigation/hooks';
import { getWalletKitClient } from '@/services/walletConnect/walletKitClient';
import { useWalletConnectDAppSession } from '@/state/walletConnect';
import { TwoHorizontalButtons } from '@/ui/button/TwoHorizontalButtons';
import { ErrorAlert } from '@/ui/errors/ErrorAlert';
import { useTranslation } from '@/ui/i18n/useTranslation';
import { useRootLoadingView } from '@/ui/loading/useRootLoadingView';
import { BackgroundSafeAreaView } from '@/ui/safeArea/SafeAreaViews';
import { edge, height, space } from '@/ui/theme/scale';
import { useUnmountEffect } from '@/utils/hooks/lifecycle';
import { RouteName } from '@/utils/routeName.table';
import { findConnectableCoinTypes } from '../pairing/proposal';
import { WalletConnectHeader } from '../session/WalletConnectHeader';
import { useTrackWalletConnectDAppConnectEvent } from '../tracking/actionEvents';
import { useTrackDAppRequestViewedEventEffect } from '../tracking/viewedEvents';
import { useWalletConnectNavigation } from '../useWalletConnectNavigation';
import { HintText } from './HintText';
import { useConnectWalletConnectUseCase } from './useConnectWalletConnectUseCase';
import { useSelectedWallets } from './useSelectedWallets';
import { useWalletConnectSupportedChains } from './useWalletConnectSupportedChains';
import {
  WalletConnectAccountSelector,
  WalletConnectSwitchAccountModal,
} from './WalletConnectAccountSelector';
import { useIsDappDangerous, WalletConnectDappInfoView } from './WalletConnectDappInfoView';
import { WalletConnectNetworkSelectorV2 } from './WalletConnectNetworkSelectorV2';
import { WalletConnectSelectAddressModal } from './WalletConnectSelectAddressModal';

/** Shows a dApp's request to connect. The user selects the wallet and the chains. */
export function WalletConnectMain() {
  const { t } = useTranslation();
  const navigation = useWalletConnectNavigation();
  // The reject button only calls this. The request itself is turned down by the unmount effect
  // below.
  const goBack = useGoBack();
  const { dAppParams } = useWalletConnectDAppSession();
  const { supportedCoinTypes } = useWalletConnectSupportedChains();
  // The proposal is read from the client, not from React state, so it is read again only when the
  // supported chains change. Without a proposal the list is empty, which also hides the hint text.
  const connectableCoinTypes = useMemo(() => {
    const proposal = getWalletKitClient().sessionProposalEvent?.params;
    return proposal ? findConnectableCoinTypes(proposal, supportedCoinTypes) : [];
  }, [supportedCoinTypes]);
  const selection = useSelectedWallets(connectableCoinTypes);
  const { selectedWallets } = selection;
  const { connect, rejectSession } = useConnectWalletConnectUseCase();
  const [isSwitching, setIsSwitching] = useState(false);
  const [isEditing, setIsEditing] = useState(false);
  const [error, setError] = useState<Error>();
  const { whileLoading } = useRootLoadingView();
  // A warning only makes the connect button quieter. Whether it can be pressed depends on
  // `selection.isReady` alone.
  const isDangerous = useIsDappDangerous(dAppParams);
  const trackConnect = useTrackWalletConnectDAppConnectEvent(selectedWallets);
  useTrackDAppRequestViewedEventEffect();

  // A ref and not state, because a second press and the unmount effect must see the new value at
  // once, without waiting for a render.
  const isDecided = useRef(false);
  // Leaving the screen rejects the request.
  useUnmountEffect(() => {
    // Also runs when the session screen replaces this one. The flag is true by then, so an
    // accepted request isn't rejected afterwards.
    if (!isDecided.current) rejectSession();
  });

  // Sends the selection and acts on the answer. An empty answer means success, 'left' means that
  // the attempt threw, and anything else means that the dApp wasn't connected.
  const accept = async () => {
    if (isDecided.current) return;
    // Set before the first wait, so a second press during the connection returns early and an
    // unmount in that time doesn't reject.
    isDecided.current = true;
    trackConnect();
    // A rejected promise becomes the answer 'left', so the code below handles every outcome in one
    // place.
    const answer = await whileLoading(connect(selectedWallets)).catch(() => 'left');
    // With an undefined answer this stays true and the request counts as settled. With 'left' or
    // another text it becomes false, so leaving rejects the request and a new attempt is possible.
    isDecided.current = !answer;
    // Goes back without an alert. Other failures show one first, and its button then goes back
    // too.
    if (answer === 'left') goBack();
    else if (answer) setError(new Error(t('WC2_0_error_notConnected')));
    else navigation.replace(RouteName.WALLET_CONNECT_SESSION);
  };

  return (
    <BackgroundSafeAreaView>
      <WalletConnectHeader />
      <ScrollView style={styles.list} contentContainerStyle={styles.page}>
        <WalletConnectDappInfoView dappInfo={dAppParams} showRequest />
        <WalletConnectAccountSelector onPressAccount={() => setIsSwitching(true)} />
        <WalletConnectNetworkSelectorV2
          toggle={selection.toggle}
          selectedWallets={selectedWallets}
          connectableCoinTypes={connectableCoinTypes}
          setSelectAddressModalVisible={setIsEditing}
          activateCoins={coinTypes => void callAddCoins(coinTypes)}
        />
        {connectableCoinTypes.length > 0 && <HintText />}
      </ScrollView>
      <View style={styles.foot}>
        <TwoHorizontalButtons
          height={height.button}
          leftButtonText={t('cmm_reject')}
          leftButtonTestId="walletConnect_reject"
          onLeftButtonClicked={goBack}
          rightButtonText={t('WC2_0_btn_connect')}
          rightButtonTestId="walletConnect_connect"
          rightButtonDisable={!selection.isReady}
          isRightButtonQuiet={isDangerous}
          onRightButtonClicked={() => void accept()}
        />
      </View>
      <WalletConnectSwitchAccountModal isVisible={isSwitching} hideModal={() => setIsSwitching(false)} />
      <WalletConnectSelectAddressModal
        visible={isEditing}
        setVisible={setIsEditing}
        coinTypes={selection.editable}
        selectedWallets={selectedWallets}
        setSelectedWallets={selection.setSelectedWallets}
      />
      <ErrorAlert error={error} onCenterButtonClicked={goBack} />
    </BackgroundSafeAreaView>
  );
}

/**
 * These styles use no theme colours, so they are created once outside the component.
 */
const styles = StyleSheet.create({
  list: { flex: 1 },
  page: { gap: space.l, paddingHorizontal: edge.card, paddingTop: space.xs, paddingBottom: space.l },
  foot: { paddingTop: space.s, paddingBottom: space.m },
});
