/*
 * Builds a row of buttons from a constant table that names an action for each button. On render,
 * the names are looked up in the page actions, where send and receive are replaced by the transfer
 * variants. Adding a button means adding a table entry whose action exists in that object.
 */
import type { ComponentType } from 'react';
import { StyleSheet, View } from 'react-native';
import { useWalletPageActions } from '@/features/pageActions/useWalletPageActions';
import type { WalletPageAction } from '@/features/pageActions/walletPageActions.table';
import type { TextKey } from '@/ui/i18n/translations';
import { useTranslation } from '@/ui/i18n/useTranslation';
import { type DrawingProps, drawing } from '@/ui/icon/Icon';
import { edge, space } from '@/ui/theme/scale';
import { WalletTestIds } from '../testIds.table';
import { ActionButton } from './ActionButton';
import { RECEIVE, SEND, useTransfer } from './TransferActionSheets';

interface Button {
  /**
   * The excluded action has no button here. The type makes the compiler reject a table entry for
   * it.
   */
  action: Exclude<WalletPageAction, 'navigateToEarningMain'>;
  titleKey: TextKey;
  Icon: ComponentType<DrawingProps>;
  testID?: string;
}

/**
 * Built once at module level, so the icon components keep their identity; creating them during a
 * render would make React remount the icons each time. The array order is the order on screen.
 */
const BUTTONS: readonly Button[] = [
  {
    action: 'navigateToSend',
    titleKey: 'wallet_btn_send',
    Icon: drawing('arrow-up-right'),
    testID: WalletTestIds.wallet_send_btn,
  },
  { action: 'navigateToReceive', titleKey: 'wallet_btn_receive', Icon: drawing('arrow-down-left') },
  { action: 'navigateToPurchase', titleKey: 'wallet_btn_buy', Icon: drawing('plus') },
  { action: 'navigateToExchange', titleKey: 'wallet_btn_swap', Icon: drawing('arrow-left-right') },
];

/** The row of main actions: send, receive and so on. */
export function CTAStackView() {
  const { t } = useTranslation();
  // The order matters: the two transfer entries come after the spread and so override the general
  // actions of the same name.
  const actions = {
    ...useWalletPageActions(),
    navigateToSend: useTransfer(SEND),
    navigateToReceive: useTransfer(RECEIVE),
  };
  return (
    <View style={styles.row}>
      {BUTTONS.map(({ action, titleKey, Icon, testID }) => (
        <ActionButton
          key={action}
          Icon={Icon}
          bgColor="surface3"
          title={t(titleKey)}
          testID={testID}
          onPress={() => actions[action]()}
        />
      ))}
    </View>
  );
}

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    justifyContent: 'space-around',
    paddingHorizontal: edge.card,
    paddingVertical: space.m,
  },
});
