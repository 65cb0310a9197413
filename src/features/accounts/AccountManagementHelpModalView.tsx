import { StyleSheet } from 'react-native';
import { useTranslation } from '@/ui/i18n/useTranslation';
import ModalView from '@/ui/modal/ModalView';
import { SheetPanel } from '@/ui/modal/SheetPanel';
import { Text } from '@/ui/text/Text';
import { edge, space } from '@/ui/theme/scale';
import { useTheme } from '@/ui/theme/useTheme';
import { Touchable } from '@/ui/touchable/Touchable';
import { ACCOUNTS_SHEET } from './sheetName';

interface Props {
  visible: boolean;
  onBackdropPress: () => void;
  onLearnMorePressed: () => void;
}

/** Says what it means to have several wallets. */
export function AccountManagementHelpModalView({ visible, onBackdropPress, onLearnMorePressed }: Props) {
  const { t } = useTranslation();
  const { colors } = useTheme();
  const title = t('walletQuestion_title_walletSwitcher');
  return (
    <ModalView
      name={ACCOUNTS_SHEET}
      visible={visible}
      onBackdropPress={onBackdropPress}
      bottomSafeAreaColor={colors.surface}
      label={title}
    >
      <SheetPanel title={title} onClose={onBackdropPress}>
        <Touchable hitSlop={24} role="link" style={styles.text} onPress={onLearnMorePressed}>
          <Text color="text2">
            {t('walletManagementHelp_des')}{' '}
            <Text color="highlight" style={styles.more}>
              {t('wallet_con_btn_more')}
            </Text>
          </Text>
        </Touchable>
      </SheetPanel>
    </ModalView>
  );
}

const styles = StyleSheet.create({
  text: { paddingHorizontal: edge.text, paddingTop: space.xs, paddingBottom: space.l },
  more: { textDecorationLine: 'underline' },
});
