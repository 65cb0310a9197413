/*
 * Draws a sheet with a title, a scrolling list of addresses and an optional element fixed below
 * it. The look of a row and what a press on it does are left to `renderAddressItem`. No state is
 * held here: the close button and a tap on the backdrop both call `setVisible(false)`, and the
 * parent must pass the new value back as `visible`.
 */
import { Fragment, type ReactNode } from 'react';
import { ScrollView, type StyleProp, type TextStyle, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import type { TextKey } from '@/ui/i18n/translations';
import { useTranslation } from '@/ui/i18n/useTranslation';
import ModalView from '@/ui/modal/ModalView';
import { SheetPanel } from '@/ui/modal/SheetPanel';
import { useModalViewHeight } from '@/ui/modal/useModalViewHeight';
import { Text } from '@/ui/text/Text';
import { edge, space } from '@/ui/theme/scale';
import { makeStyles } from '@/ui/theme/useTheme';
import type { AddressProps } from './addressProps';

interface Props {
  visible: boolean;
  setVisible: (visible: boolean) => void;
  addresses: readonly AddressProps[];
  titleKey?: TextKey;
  titleStyle?: StyleProp<TextStyle>;
  /** Scrolls with the list. */
  hint?: string;
  /** Shown below the list and always visible. */
  bottomElement?: ReactNode;
  bottomSafeAreaDisabled?: boolean;
  /**
   * The rows are children of a `radiogroup`, so each should be drawn as a radio. The result needs
   * no key, as a fragment around it has one.
   */
  renderAddressItem: (address: AddressProps) => ReactNode;
}

/** The sheet around a list of addresses. */
export function SelectAddressModalView({
  visible,
  setVisible,
  addresses,
  titleKey = 'cmm_address',
  titleStyle,
  hint,
  bottomElement,
  bottomSafeAreaDisabled = false,
  renderAddressItem,
}: Props) {
  const styles = useStyles();
  const { t } = useTranslation();
  // The panel adds this inset to its own padding. With an inset of 34 the padding is 14 + 34 = 48,
  // or just 14 with `bottomSafeAreaDisabled`.
  const { bottom } = useSafeAreaInsets();
  // The panel's height doesn't depend on the number of addresses. The list fills what is left and
  // scrolls, so `bottomElement` stays in place.
  const height = useModalViewHeight({ figmaModalHeight: 444 });
  const close = () => setVisible(false);
  return (
    <ModalView
      visible={visible}
      onBackdropPress={close}
      closesOnBackKey={false}
      bottomSafeAreaDisabled
      label={t(titleKey)}
    >
      <SheetPanel
        title={t(titleKey)}
        titleStyle={titleStyle}
        onClose={close}
        style={{ height, paddingBottom: 14 + (bottomSafeAreaDisabled ? 0 : bottom) }}
      >
        <ScrollView showsVerticalScrollIndicator={false} style={styles.list} role="radiogroup">
          {addresses.map(address => (
            <Fragment key={address.keyId + address.address}>{renderAddressItem(address)}</Fragment>
          ))}
          <View style={styles.divider} />
          {!!hint && (
            <Text variant="support" color="text3" style={styles.hint}>
              {hint}
            </Text>
          )}
        </ScrollView>
        <View style={styles.divider} />
        {bottomElement}
      </SheetPanel>
    </ModalView>
  );
}

const useStyles = makeStyles(({ colors }) => ({
  list: { flex: 1 },
  hint: { marginHorizontal: edge.text, marginVertical: space.s },
  divider: { height: 1, backgroundColor: colors.divider2 },
}));
