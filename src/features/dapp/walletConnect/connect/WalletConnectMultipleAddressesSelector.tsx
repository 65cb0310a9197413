/*
 * Lists the selected chains with their addresses. A chain without an address gets a row with an
 * add button instead, so that the user sees why it isn't ready. The component keeps no state:
 * adding and editing are reported to the parent, and the list changes when new `selectedWallets`
 * arrive.
 */
import { View } from 'react-native';
import type { CoinType } from '@/coins/coinType.table';
import type { ConnectedWallets } from '@/state/walletConnect';
import { TextButton } from '@/ui/button/TextButton';
import { CoinUiUtils } from '@/ui/coinIcon/CoinUiUtils';
import { WalletIcon } from '@/ui/coinIcon/WalletIcon';
import { useTranslation } from '@/ui/i18n/useTranslation';
import { Row } from '@/ui/list/Row';
import { Text } from '@/ui/text/Text';
import { corner, height, space } from '@/ui/theme/scale';
import { makeStyles } from '@/ui/theme/useTheme';
import { SingleChainAddressItem } from './SingleChainAddressItem';

interface Props {
  selectedWallets: ConnectedWallets;
  /**
   * Called with the one chain whose row was pressed.
   */
  onPressAddCoin: (coinType: CoinType) => void;
  onPressEditButton: () => void;
}

/** The addresses that the dApp will see, by chain. */
export function WalletConnectMultipleAddressesSelector({
  selectedWallets,
  onPressAddCoin,
  onPressEditButton,
}: Props) {
  const { t } = useTranslation();
  const styles = useStyles();
  // A chain with an empty address list is still an entry here. That is how a selected chain
  // without addresses is told from one that isn't selected.
  const chosen = Object.entries(selectedWallets);
  // With no chain selected the whole card disappears, including its title.
  if (!chosen.length) return null;
  // For example, a chain with two addresses and a chain with none give three rows: two addresses
  // and one offer to add. The edit button shows because at least one address exists; with only the
  // second chain it would be absent. Row keys join chain and address, since EVM chains can share
  // the same address.
  return (
    <View style={styles.card}>
      <View style={styles.head}>
        <Text variant="supportStrong" color="text3" role="heading" style={styles.title}>
          {t('WC2_0_label_addresses')}
        </Text>
        {chosen.some(([, addresses]) => addresses.length) && (
          <TextButton
            height={height.touch}
            textKey="WC2_0_btn_editAddresses"
            testId="walletConnect_edit"
            onClicked={onPressEditButton}
          />
        )}
      </View>
      {chosen.map(([coinType, addresses]) =>
        addresses.length ? (
          addresses.map(address => (
            <SingleChainAddressItem
              key={coinType + address.address}
              coinType={coinType}
              address={address}
              inset={0}
            />
          ))
        ) : (
          <Row
            key={coinType}
            icon={<WalletIcon coinType={coinType} size={40} />}
            title={
              <Text color="text3">
                {t('WC2_0_des_noAddress', { chainName: CoinUiUtils.getUiChainLabelDefaultCoin(coinType) })}
              </Text>
            }
            inset={0}
            buttons={
              <TextButton
                height={height.touch}
                textKey="btn_add"
                testId={`walletConnect_add_${coinType}`}
                onClicked={() => onPressAddCoin(coinType)}
              />
            }
          />
        ),
      )}
    </View>
  );
}

/**
 * The title takes the free width, which pushes the edit button to the right edge.
 */
const useStyles = makeStyles(({ colors }) => ({
  card: {
    paddingHorizontal: space.m,
    paddingBottom: space.xs,
    borderRadius: corner.card,
    backgroundColor: colors.surface,
  },
  head: { flexDirection: 'row', alignItems: 'center', minHeight: height.touch },
  title: { flex: 1 },
}));
