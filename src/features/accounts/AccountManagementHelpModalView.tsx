/*
 * Shows a sheet with a short explanation that is one single link: a press anywhere on the text,
 * not only on the underlined words, calls `onLearnMorePressed`. It holds no state, and the caller
 * decides when it is visible and where the link leads.
 */
import { StyleSheet } from 'react-native';
import { useTranslation } from '@/ui/i18n/useTranslation';
import { Sheet } from '@/ui/modal/Sheet';
import { Text } from '@/ui/text/Text';
import { edge, space } from '@/ui/theme/scale';
import { Touchable } from '@/ui/touchable/Touchable';
import { ACCOUNTS_SHEET } from './sheetName';

interface Props {
  visible: boolean;
  /**
   * Called whenever the sheet asks to be closed. It stays open until the caller sets `visible` to
   * false.
   */
  onBackdropPress: () => void;
  onLearnMorePressed: () => void;
}

/** Explains multiple wallets. */
export function AccountManagementHelpModalView({ visible, onBackdropPress, onLearnMorePressed }: Props) {
  const { t } = useTranslation();
  const title = t('walletQuestion_title_walletSwitcher');
  return (
    <Sheet visible={visible} name={ACCOUNTS_SHEET} title={title} onClose={onBackdropPress}>
      {/* As wide as the sheet. A larger area would cover the button that closes it. */}
      <Touchable role="link" style={styles.text} onPress={onLearnMorePressed}>
        <Text color="text2">
          {t('walletManagementHelp_des')}{' '}
          <Text color="highlight" style={styles.more}>
            {t('wallet_con_btn_more')}
          </Text>
        </Text>
      </Touchable>
    </Sheet>
  );
}

const styles = StyleSheet.create({
  text: { paddingHorizontal: edge.text, paddingTop: space.xs, paddingBottom: space.l },
  more: { textDecorationLine: 'underline' },
});
