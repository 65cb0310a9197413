/*
 * Gives the web its own way to refresh the wallet: an icon button that is greyed out and can't be
 * pressed while a refresh is running.
 */
import { useTranslation } from '@/ui/i18n/useTranslation';
import { Icon } from '@/ui/icon/Icon';
import { AppStyles } from '@/ui/theme/appStyles';
import { Touchable } from '@/ui/touchable/Touchable';
import type { RefreshButtonProps } from './refreshButtonProps';

/** A button for browsers, where a mouse can't pull the list. */
export function RefreshButton({ onRefresh, isRefreshing }: RefreshButtonProps) {
  const { t } = useTranslation();
  // Where the parent has nothing to refresh, no button is drawn.
  if (!onRefresh) return null;
  return (
    <Touchable
      aria-label={t('wallet_btn_refresh')}
      aria-busy={isRefreshing}
      disabled={isRefreshing}
      hitSlop={AppStyles.hitSlop}
      onPress={onRefresh}
    >
      <Icon name="refresh-cw" color={isRefreshing ? 'onSecondaryDisabled' : 'text1'} />
    </Touchable>
  );
}
