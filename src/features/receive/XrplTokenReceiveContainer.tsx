/*
 * Extends the shared receive page with trust lines. While the selected address has none, a card
 * takes the place of the QR code; in the address selector, addresses that have one get a button
 * for removing it once their balance is zero. Both ways end in setTrustSet, with true for setting
 * and false for removing, and the element of that use case is rendered beside the page.
 */
import { View } from 'react-native';
import { ServiceType } from '@/features/sign/txTrackingData';
import { ConfirmMarkdownText } from '@/features/trustLine/ConfirmMarkdownText';
import { hasTrustLine } from '@/features/trustLine/trustLine';
import { useXrplTrustSetTokenUseCase } from '@/features/trustLine/useXrplTrustSetTokenUseCase';
import { useCanSend } from '@/services/wallets/canHold';
import { ContainedButton } from '@/ui/button/ContainedButton';
import { IconButton } from '@/ui/button/IconButton';
import { useTranslation } from '@/ui/i18n/useTranslation';
import { Text } from '@/ui/text/Text';
import { corner, height, space } from '@/ui/theme/scale';
import { makeStyles } from '@/ui/theme/useTheme';
import { readDecimal } from '@/utils/amounts';
import { useReceiveContext } from './receiveContext';
import { WalletReceiveContainer } from './WalletReceiveContainer';

/** On the XRP Ledger, an address needs a trust line for a token before it can receive it. */
export function XrplTokenReceiveContainer() {
  const styles = useStyles();
  const { t } = useTranslation();
  const { wallet, addresses, selectedAddress, addressSelectorModalRef } = useReceiveContext();
  const { coinType, symbol } = wallet;
  // The use case gets all addresses, because a row of the selector can start a removal for an
  // address that isn't selected.
  const { setTrustSet, element } = useXrplTrustSetTokenUseCase(
    coinType,
    addresses.map(({ address }) => address),
    ServiceType.Receive,
  );
  // Changing a trust line takes a signed transaction. If the wallet can't sign, the card still
  // explains the situation, but with another text and without a button, and the rows offer no
  // removal.
  const canSign = useCanSend()(coinType);
  // False without a selected address, so the card can read its address and index without another
  // check.
  const needsTrustLine = !!selectedAddress && !hasTrustLine(selectedAddress);
  // A balance of “0” or “0.00” allows the removal, “0.5” doesn't. If readDecimal gives no value,
  // the double negation turns that into false, so an unknown balance shows no button.
  return (
    <>
      <WalletReceiveContainer
        addressInfoElement={
          needsTrustLine ? (
            <View style={styles.card}>
              <Text variant="heading">{t('receive_trustLine_title', { symbol })}</Text>
              <ConfirmMarkdownText
                markdownText={t(canSign ? 'receive_trustLine_des' : 'receive_trustLine_des_notYet', {
                  symbol,
                })}
              />
              {canSign && (
                <ContainedButton
                  shape="rectangle"
                  height={height.button}
                  textKey="xtzReveal_btn_reveal"
                  onClicked={() => setTrustSet(selectedAddress.address, true, selectedAddress.index)}
                />
              )}
            </View>
          ) : undefined
        }
        renderAddressItemAdditionalButtons={item =>
          // What is there would stay, but nothing more could come.
          canSign &&
          hasTrustLine(item) &&
          !!readDecimal(item.balance)?.isZero() && (
            <RemoveTrustLineButton
              onPress={() => {
                // The selector is closed first, since the element of the use case belongs to the
                // page and not to the selector.
                addressSelectorModalRef.current?.dismissModal();
                void setTrustSet(item.address, false, item.index);
              }}
            />
          )
        }
      />
      {element}
    </>
  );
}

/**
 * Makes no check of its own: whoever renders it has to make sure that there is a trust line and
 * that the balance is zero.
 */
export function RemoveTrustLineButton({ onPress }: { onPress: () => void }) {
  const { t } = useTranslation();
  return <IconButton icon="unlink" label={t('receive_trustLine_btn_remove')} onPress={onPress} />;
}

const useStyles = makeStyles(({ colors }) => ({
  card: {
    alignSelf: 'stretch',
    gap: space.m,
    padding: space.m,
    borderRadius: corner.card,
    backgroundColor: colors.surface,
  },
}));
