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
  selectIsStorageFullAlertVisible,
} from '@/state/flow';
import type { RootState } from '@/state/store';
import type { TextKey } from '@/ui/i18n/translations';
import { RouteName } from '@/utils/routeName.table';

export interface FlagAlert {
  selectIsVisible: (state: RootState) => boolean;
  hide: () => UnknownAction;
  message: TextKey;
  /** The text of the button that only closes the alert. */
  close: TextKey;
  /** The button that helps with the problem. */
  remedy?: { button: TextKey; run: () => void; keepsAlert?: boolean };
}

/** Opens the list of coins. Going back from it leads to the wallet. */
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

/** Alerts that any feature can show by setting a flag in the flow state. Closing the alert clears the flag. */
export const flagAlerts = {
  IosBluetoothPermissionDeniedAlert: {
    selectIsVisible: selectIsIosBluetoothUnauthorizedAlertVisible,
    hide: flowActions.iosBluetoothUnauthorizedAlertHidden,
    message: 'dialog_ble_unauthorized_body',
    close: 'cmm_cancel',
    // The alert stays, in case the user comes back without having allowed it.
    remedy: {
      button: 'cmm_goToSettings',
      // Browsers have no settings page to open.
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
  StorageFullAlert: {
    selectIsVisible: selectIsStorageFullAlertVisible,
    hide: flowActions.storageFullAlertHidden,
    message: 'storage_full',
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
