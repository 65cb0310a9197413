/*
 * Lays out the page for receiving: the selected address on top, then a notice, then the QR code or
 * whatever the container shows instead of it. It only displays and reports presses; copying,
 * selecting and leaving are up to the container. Without an address, the title is a general one,
 * and the button for selecting, the code and the copy button are missing.
 */
import type { ReactNode } from 'react';
import { StyleSheet, useWindowDimensions, View } from 'react-native';
import type { CoinType } from '@/coins/coinType.table';
import { CompleteButton } from '@/features/send/form/CompleteButton';
import { ContainedButton } from '@/ui/button/ContainedButton';
import { FormPage } from '@/ui/form/FormPage';
import { useTranslation } from '@/ui/i18n/useTranslation';
import { SheildIconSvg } from '@/ui/icon/SheildIconSvg';
import { space } from '@/ui/theme/scale';
import { useFreeOfToasts } from '@/ui/toast/titlePlace';
import { AddressDropDownView } from './AddressDropDownView';
import { QRCodeReceiveInfoView } from './QRCodeReceiveInfoView';
import type { ReceiveAddressItem } from './receiveContext';

interface Props {
  address?: ReceiveAddressItem;
  coinType: CoinType;
  chainName: string;
  /**
   * Gets the full address, not the short form in the button.
   */
  onCopyPressed: (address: string) => void;
  onBackPressed: () => void;
  onCompletePressed: () => void;
  onAddressButtonPressed: () => void;
  disableAddressDropDown: boolean;
  /**
   * Takes the place of the QR code and also removes the copy button, even if there is an address.
   */
  addressInfoElement?: ReactNode;
  /** Important information about the address, shown above it. */
  notice?: ReactNode;
}

/**
 * Below this height, the gaps are smaller, and a notice makes the page one that is read first.
 */
const SHORT = 640;
/**
 * At a width of 359, the button shows only the name; at 360, the address as well.
 */
const NARROW = 360;

export function ReceiveView(props: Props) {
  const { address, coinType, chainName, onCopyPressed, addressInfoElement } = props;
  const { t } = useTranslation();
  const { width, height: screenHeight } = useWindowDimensions();
  // “Address copied” says of which one.
  const name = useFreeOfToasts();
  // The foot is set only while the code is shown, so nobody can copy an address that
  // `addressInfoElement` has replaced.
  return (
    <FormPage
      title={address ? t('receive_title', { symbol: address.symbol }) : t('receive')}
      onBackPressed={props.onBackPressed}
      headerEnd={<CompleteButton onCompletePressed={props.onCompletePressed} />}
      style={[styles.body, screenHeight < SHORT && styles.short]}
      // The code leaves room for what must be read, but for a notice on a small phone.
      isReadFirst={!!props.notice && screenHeight < SHORT}
      foot={
        !addressInfoElement &&
        address && (
          <ContainedButton
            textKey="receive_btn_copy"
            testId="receive_copy"
            onClicked={() => onCopyPressed(address.address)}
          />
        )
      }
    >
      {address && (
        <View {...name} style={styles.name}>
          <AddressDropDownView
            addressItem={{ label: address.name, address: address.address }}
            coinType={coinType}
            onPress={props.onAddressButtonPressed}
            disableAddressDropDown={props.disableAddressDropDown}
            // The full address is shown below.
            hidesAddress={width < NARROW}
          />
        </View>
      )}
      {props.notice}
      {addressInfoElement ??
        (address && (
          <QRCodeReceiveInfoView
            address={address.address}
            coinType={coinType}
            symbol={address.symbol}
            chainName={chainName}
            isBelowNotice={!!props.notice}
          />
        ))}
      <SheildIconSvg size={32} />
    </FormPage>
  );
}

const styles = StyleSheet.create({
  body: { alignItems: 'center', gap: space.l, paddingVertical: space.l },
  name: { maxWidth: '100%' },
  short: { gap: space.m, paddingVertical: space.m },
});
