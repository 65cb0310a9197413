/*
 * Tells the user that the wallet holds no coins and offers a button to change that. What the
 * button does is up to the caller, through `onPressManage`.
 */
import type { StyleProp, ViewStyle } from 'react-native';
import { useTranslation } from '@/ui/i18n/useTranslation';
import { EmptyState } from '@/ui/list/EmptyState';

interface Props {
  onPressManage: () => void;
  style?: StyleProp<ViewStyle>;
}

/** Shown if the wallet has no coins. */
export function EmptyWalletView({ onPressManage, style }: Props) {
  const { t } = useTranslation();
  return (
    <EmptyState
      style={style}
      icon="wallet-minimal"
      title={t('wallet_con_title_empty')}
      description={t('wallet_con_des_empty')}
      buttonText={t('wallet_afterRecovery_btn')}
      onPress={onPressManage}
    />
  );
}
