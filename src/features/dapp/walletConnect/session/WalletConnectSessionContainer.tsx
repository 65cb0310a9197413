/*
 * Shows the state of the connection, the dApp and the connected addresses, with a button that
 * disconnects. The container reads the store, tracks the view and passes the dApp and the state
 * down as props. The view below it is laid out from these, but its list of addresses reads the
 * connected wallets from the store itself. Pressing the button first disconnects and then tells
 * the parent, which decides where to go.
 */
import { ScrollView, StyleSheet, View } from 'react-native';
import type { PeerMeta } from '@/chains/ethereum/dappRequests';
import {
  ConnectState,
  useWalletConnectConnectedWallets,
  useWalletConnectDAppSession,
} from '@/state/walletConnect';
import { ContainedButton } from '@/ui/button/ContainedButton';
import { useTranslation } from '@/ui/i18n/useTranslation';
import { Icon } from '@/ui/icon/Icon';
import { LiveView } from '@/ui/status/Live';
import { Text } from '@/ui/text/Text';
import { corner, edge, height, space } from '@/ui/theme/scale';
import { makeStyles } from '@/ui/theme/useTheme';
import { SingleChainAddressItem } from '../connect/SingleChainAddressItem';
import { useConnectWalletConnectUseCase } from '../connect/useConnectWalletConnectUseCase';
import { WalletConnectDappInfoView } from '../connect/WalletConnectDappInfoView';
import { useTrackConnectedViewedEventEffect } from '../tracking/viewedEvents';
import { WalletConnectHeader } from './WalletConnectHeader';

/** Shows the connection. Leaving the screen disconnects. */
export function WalletConnectSessionContainer({ onDisconnected }: { onDisconnected: () => void }) {
  const { dAppParams } = useWalletConnectDAppSession();
  const { connectState, disconnect } = useConnectWalletConnectUseCase();
  // The keys of the connected wallets are their coin types, so the event gets the dApp's name and
  // the chains, but no addresses.
  useTrackConnectedViewedEventEffect(dAppParams.name, Object.keys(useWalletConnectConnectedWallets()));
  return (
    <WalletConnectSessionView
      dappInfo={dAppParams}
      connectState={connectState}
      onPressDisconnect={() => {
        // Disconnects before the parent is told, so the session doesn't depend on what
        // onDisconnected does.
        disconnect();
        onDisconnected();
      }}
    />
  );
}

interface ViewProps {
  dappInfo: PeerMeta;
  connectState: ConnectState;
  onPressDisconnect: () => void;
}

/**
 * The header and the button stay in place while the part between them scrolls. The hint about
 * keeping the connection disappears once the state is DISCONNECTED, but the button remains, and
 * with it a way to leave.
 */
export function WalletConnectSessionView({ dappInfo, connectState, onPressDisconnect }: ViewProps) {
  const { t } = useTranslation();
  return (
    <>
      <WalletConnectHeader />
      <ScrollView style={styles.list} contentContainerStyle={styles.page}>
        <View style={styles.head}>
          <ConnectStateUIV2 connectState={connectState} />
          {connectState !== ConnectState.DISCONNECTED && (
            <Text variant="support" color="text3" style={styles.centred}>
              {t('WC2_0_des_keepConnection')}
            </Text>
          )}
        </View>
        <WalletConnectDappInfoView dappInfo={dappInfo} showRequest={false} />
        <WalletConnectConnectionInfoV2 />
      </ScrollView>
      <View style={styles.foot}>
        <ContainedButton
          shape="rectangle"
          height={height.button}
          color="statusBarBgError"
          onColor="error"
          textKey="disconnect_from_wallet_connect"
          testId="walletConnect_disconnect"
          onClicked={onPressDisconnect}
        />
      </View>
    </>
  );
}

export function ConnectStateUIV2({ connectState }: { connectState: ConnectState }) {
  const { t } = useTranslation();
  // Only DISCONNECTED changes the icon, colour and text. Any other state is shown as connected, so
  // a new ConnectState would appear as connected too.
  const isOver = connectState === ConnectState.DISCONNECTED;
  return (
    <LiveView style={styles.state} role="status">
      <Icon name={isOver ? 'unlink' : 'circle-check'} size={20} color={isOver ? 'text3' : 'success'} />
      <Text variant="heading" color={isOver ? 'text3' : 'success'}>
        {t(isOver ? 'dialog_title_reconnect' : 'cmm_connected')}
      </Text>
    </LiveView>
  );
}

/**
 * Lists one row per address, grouped by coin type. EVM chains can share an address, so a row's key
 * joins the coin type and the address. Each row but the first of the first coin type has a line
 * above it: with two addresses on one chain and one on the next, the second and third rows have
 * lines.
 */
export function WalletConnectConnectionInfoV2() {
  const cards = useStyles();
  const connected = Object.entries(useWalletConnectConnectedWallets());
  return (
    <View style={cards.card}>
      {connected.flatMap(([coinType, addresses]) =>
        addresses.map((address, index) => (
          <View
            key={coinType + address.address}
            style={!(coinType === connected[0]?.[0] && index === 0) && cards.divided}
          >
            <SingleChainAddressItem coinType={coinType} address={address} inset={0} />
          </View>
        )),
      )}
    </View>
  );
}

/**
 * These styles use no theme colours, so they can be created once, when the module loads.
 */
const styles = StyleSheet.create({
  list: { flex: 1 },
  page: { gap: space.l, paddingHorizontal: edge.card, paddingVertical: space.m },
  head: { gap: space.xs },
  state: { flexDirection: 'row', alignItems: 'center', justifyContent: 'center', gap: space.xs },
  centred: { textAlign: 'center' },
  foot: { paddingHorizontal: edge.card, paddingTop: space.s, paddingBottom: space.m },
});

/**
 * The card and its lines take their colours from the theme, so these styles come from a hook.
 */
const useStyles = makeStyles(({ colors }) => ({
  card: { paddingHorizontal: space.m, borderRadius: corner.card, backgroundColor: colors.surface },
  divided: { borderTopWidth: 1, borderTopColor: colors.divider },
}));
