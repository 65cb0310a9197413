/*
 * Draws the buttons at the bottom of a token page. `variantOf` decides between two layouts, and
 * the bar then fills them according to the handlers it gets. A coin without a send handler also
 * gets a note above the buttons.
 */
import { StyleSheet, View } from 'react-native';
import { ContainedButton } from '@/ui/button/ContainedButton';
import { useTranslation } from '@/ui/i18n/useTranslation';
import { Text } from '@/ui/text/Text';
import { edge, space } from '@/ui/theme/scale';

export enum TokenPageBottomBarVariant {
  TokenPage = 'TokenPage',
  /** Without third-party services. */
  TokenPageAppReview = 'TokenPageAppReview',
}

interface Props {
  variant: TokenPageBottomBarVariant;
  /** Undefined for coins that can only be received. */
  onPressSend?: () => void;
  onPressReceive?: () => void;
  /**
   * If undefined, receiving takes this button's place in the full layout. The short layout ignores
   * it.
   */
  onPressExchange?: () => void;
  onPressMore?: () => void;
}

export function TokenPageBottomBar({
  variant,
  onPressSend,
  onPressReceive,
  onPressExchange,
  onPressMore,
}: Props) {
  const { t } = useTranslation();
  // A missing handler disables the button instead of removing it, so sending keeps its place even
  // for coins that can only be received. Inside this helper, `variant` is the button's colour and
  // hides the bar's own `variant`.
  const button = (title: string, onPress?: () => void, variant: 'primary' | 'secondary' = 'secondary') => (
    <ContainedButton
      text={title}
      color={variant}
      disabled={!onPress}
      onClicked={onPress}
      style={styles.button}
    />
  );
  return (
    <View style={styles.foot}>
      {!onPressSend && (
        <Text variant="support" color="text3" style={styles.note}>
          {t('send_des_notYet')}
        </Text>
      )}
      <View style={styles.row}>
        {button(t('wallet_btn_send'), onPressSend, 'primary')}
        {variant === TokenPageBottomBarVariant.TokenPageAppReview ? (
          button(t('wallet_btn_receive'), onPressReceive)
        ) : (
          <>
            {onPressExchange
              ? button(t('wallet_btn_swap'), onPressExchange)
              : button(t('wallet_btn_receive'), onPressReceive)}
            {button(t('tokenPage_btn_more'), onPressMore)}
          </>
        )}
      </View>
    </View>
  );
}

/** If there is no swap page, the bar usually only has buttons for sending and receiving. */
export const variantOf = (actions: {
  isAppReview: boolean;
  onPressExchange?: () => void;
  /**
   * Signing has no button in the bar and is reached through the one for more actions. A coin that
   * can be signed with but not swapped therefore still needs the full layout.
   */
  onPressSign?: () => void;
}): TokenPageBottomBarVariant =>
  actions.isAppReview || !(actions.onPressExchange || actions.onPressSign)
    ? TokenPageBottomBarVariant.TokenPageAppReview
    : TokenPageBottomBarVariant.TokenPage;

const styles = StyleSheet.create({
  foot: { gap: space.xs, paddingHorizontal: edge.card, paddingVertical: space.m },
  note: { textAlign: 'center' },
  row: { flexDirection: 'row', gap: space.s },
  // Longer texts get more space.
  button: { flexGrow: 1, flexShrink: 1 },
});
