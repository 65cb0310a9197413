import type { UnknownAction } from '@reduxjs/toolkit';
import { Linking } from 'react-native';
import { navigationRef } from '@/features/navigation/rootNavigation';
import {
  flowActions,
  selectIsBluetoothPoweredOffAlertVisible,
  selectIsHotWalletNotSupportedModalVisible,
  selectIsIosBluetoothUnauthorizedAlertVisible,
  selectIsSaveFailedAlertVisible,
  selectIsSignTxCoinDataIncompleteAlertVisible,
} from '@/state/flow';
import type { RootState } from '@/state/store';
import type { TextKey } from '@/ui/i18n/translations';
import { RouteName } from '@/utils/routeName.table';

export interface FlagAlert {
  selectIsVisible: (state: RootState) => boolean;
  hide: () => UnknownAction;
  message: TextKey;
  /** The button that only closes. */
  close: TextKey;
  /** What can be done about it, beside the button that closes. */
  remedy?: { button: TextKey; run: () => void; keepsAlert?: boolean };
}

/** Going back from the list of coins leads to the wallet. */
function openManageList(): void {
  if (!navigationRef.isReady()) return;
  navigationRef.reset({
    index: 1,
    routes: [
      { name: RouteName.WALLET_HOME_TAB, params: { screen: RouteName.WALLET } },
      { name: RouteName.MANAGE_LIST },
    ],
  });
}

/** Alerts that any feature raises by a flag of the flow state, and that clear it when the person closes them. */
export const flagAlerts = {
  IosBluetoothPermissionDeniedAlert: {
    selectIsVisible: selectIsIosBluetoothUnauthorizedAlertVisible,
    hide: flowActions.iosBluetoothUnauthorizedAlertHidden,
    message: 'dialog_ble_unauthorized_body',
    close: 'cmm_cancel',
    // Who comes back without having allowed it still reads why nothing works.
    remedy: {
      button: 'cmm_goToSettings',
      // A browser has no such page.
      run: () => void Linking.openSettings?.().catch(() => {}),
      keepsAlert: true,
    },
  },
  BluetoothPoweredOffAlert: {
    selectIsVisible: selectIsBluetoothPoweredOffAlertVisible,
    hide: flowActions.bluetoothPoweredOffAlertHidden,
    message: 'ble_alertMessage_powerOff',
    close: 'cmm_gotIt',
  },
  HotWalletNotSupportedModal: {
    selectIsVisible: selectIsHotWalletNotSupportedModalVisible,
    hide: flowActions.hotWalletNotSupportedModalHidden,
    message: 'cmm_notSupportHot',
    close: 'cmm_gotIt',
  },
  SaveFailedAlert: {
    selectIsVisible: selectIsSaveFailedAlertVisible,
    hide: flowActions.saveFailedAlertHidden,
    message: 'state_notSaved',
    close: 'cmm_gotIt',
  },
  CoinDataIncompleteAlert: {
    selectIsVisible: selectIsSignTxCoinDataIncompleteAlertVisible,
    hide: flowActions.signTxCoinDataIncompleteAlertHidden,
    message: 'tx_error_coinDataIncomplete',
    close: 'btn_cancel',
    remedy: { button: 'btn_goTo', run: openManageList },
  },
} satisfies Record<string, FlagAlert>;
