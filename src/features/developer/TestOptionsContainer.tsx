/*
 * Describes the developer tools as data and renders them as lists of settings. `groups` holds the
 * rows by group and key, with small builders for the kinds that recur. A tap looks up the row by
 * its key and runs its `onPress`. Since `groups` is built at each render and some rows call hooks
 * in place, no row may be built conditionally; use `hidden` or `disabled` instead. The language
 * sheet and the card connection are mounted beside the lists, and rows open or call them.
 */
import { CardConnectionContainer, useExecuteCardCommandsRef } from 'card/connection/CardConnectionContainer';
import { initKeyManager } from 'card/keys/appKeyManager';
import { setStringAsync } from 'expo-clipboard';
import { useState } from 'react';
import { PixelRatio } from 'react-native';
import { isEvm } from '@/coins/coinType';
import { useAccountDigest20 } from '@/database/cards/cardHooks';
import { useIsBleCard } from '@/features/cardSettings/useIsBleCard';
import { FORCE_DEFAULT_ACCOUNT_DIGEST_KEY } from '@/features/cardSetup/onboarding/onboardCardService';
import { callAddCoins } from '@/features/coinRecovery/addCoins';
import { RootNavigation } from '@/features/navigation/rootNavigation';
import type { PlainRoute } from '@/features/navigation/routeParams';
import { useStoredSwitch } from '@/platform/keyValueStore/useStoredValue';
import { useInstallId } from '@/services/identity/useInstallId';
import { useIsAddCoinHintVisible, WalletPageAddCoinHintStorage } from '@/services/wallets/addCoinHint';
import { useCoinsAndTokens } from '@/services/wallets/supportedCoins';
import { useCheckIsRecoveredCoinType } from '@/services/wallets/walletHooks';
import { useCardIdV2 } from '@/state/currentCard';
import { featureVersionActions } from '@/state/featureVersion';
import { useAllBannerShown, useDispatchAllBannerDisplayChanged } from '@/state/market';
import { getStore } from '@/state/store';
import { PendingWalletModalId, WALLET_MODALS_TESTING_MODE_KEY, walletActions } from '@/state/wallet';
import { SettingOptionListView } from '@/ui/settingRows/SettingOptionListView';
import { SettingIconType, type SettingOptionItem } from '@/ui/settingRows/SettingOptionView';
import { useShowToast } from '@/ui/toast/useShowToast';
import { RouteName } from '@/utils/routeName.table';
import { messageOf } from '@/utils/texts';
import { openGallery } from './openGallery';
import { SwitchLanguageModal } from './SwitchLanguageModal';
import { toggleSwitch, toOnOff } from './switches';

/**
 * The key is left out because the record in `groups` already has it; it is added when rendering.
 * `onPress` may return anything, for instance a promise, as the result is dropped.
 */
interface Row extends Omit<SettingOptionItem<string>, 'key'> {
  onPress: () => unknown;
}

/** The rows by key. Each opens a page, shows a value or switch, or runs an action. */
export function TestOptionsContainer() {
  const showToast = useShowToast();
  const [isLanguageShown, setIsLanguageShown] = useState(false);
  // Filled by the `CardConnectionContainer` at the end, which therefore has to stay mounted for
  // the Bluetooth row to work.
  const executeRef = useExecuteCardCommandsRef();
  // Hooks can't be skipped, so without a current card the ones below get an empty id.
  const cardId = useCardIdV2() ?? '';
  const hasCoin = useCheckIsRecoveredCoinType();
  const coinsAndTokens = useCoinsAndTokens(cardId);
  const areAllBannersShown = useAllBannerShown();
  const showAllBanners = useDispatchAllBannerDisplayChanged();
  const isCoinHintShown = useIsAddCoinHintVisible(cardId);

  // Takes only a `PlainRoute`, as the row navigates without passing parameters.
  const page = (title: string, route: PlainRoute): Row => ({
    title,
    rightIcon: { iconType: SettingIconType.ARROW },
    onPress: () => RootNavigation.navigate(route),
  });
  // A missing or empty value reads "None" and disables the row, because there is nothing to copy.
  const value = (title: string, content = ''): Row => ({
    title,
    content: content || 'None',
    disabled: !content,
    // The toast waits for the clipboard, so it doesn't appear if copying fails.
    onPress: () => setStringAsync(content).then(() => showToast('Copied')),
  });
  // Only displays the state. `onPress` has to change the source of `isOn`, and the next render
  // then shows the new value.
  const flag = (title: string, isOn: boolean, onPress: () => void): Row => ({
    title,
    value: toOnOff(isOn),
    onPress,
  });
  // The caller reads the switch and passes its state, so both have to use the same key. Otherwise
  // the row would show one switch and toggle another.
  const storedFlag = (title: string, key: string, isOn: boolean): Row =>
    flag(title, isOn, () => toggleSwitch(key));
  // Returns a handler: the action is created while rendering, but dispatched only when the row is
  // pressed. The parameter type is taken from the store, so it accepts whatever `dispatch` does.
  const dispatch = (action: Parameters<ReturnType<typeof getStore>['dispatch']>[0], told: string) => () => {
    getStore().dispatch(action);
    showToast(told);
  };

  // The keys only need to be unique within their group, since a tap is looked up in the rows of
  // its own list.
  const groups: Record<string, Record<string, Row>> = {
    'Keys and cards': {
      TestSignTransaction: {
        ...page('Signing cases', RouteName.TEST_SIGN_TRANSACTION),
        content: 'Many inputs, long messages, large transactions',
      },
      TestCardCommands: page('Card commands', RouteName.TEST_CARD_COMMANDS),
      TestNfc: page('NFC sessions', RouteName.TEST_NFC),
      TestBle: {
        title: 'Connect the card over Bluetooth',
        disabled: !useIsBleCard(),
        // Reads the ref when pressed, not while rendering, when it may not be filled yet. Both
        // outcomes are handled here, because the list ignores the promise and a failure would
        // otherwise go unnoticed.
        onPress: () =>
          executeRef.current().then(
            () => showToast('Connected'),
            error => showToast(messageOf(error)),
          ),
      },
      AccountDigest: value('Account digest', useAccountDigest20(cardId)),
      ForceDefaultAccountDigest: storedFlag(
        'New cards count as empty',
        FORCE_DEFAULT_ACCOUNT_DIGEST_KEY,
        useStoredSwitch(FORCE_DEFAULT_ACCOUNT_DIGEST_KEY),
      ),
      ReInitAppKeys: {
        title: 'Read the application’s keys anew',
        // As with the Bluetooth row, a failure has to be shown here, since nobody else looks at
        // the promise.
        onPress: () =>
          initKeyManager().then(
            () => showToast('The key pair is there'),
            error => showToast(messageOf(error)),
          ),
      },
    },
    'What is stored': {
      StorageViewer: page('Asynchronous store', RouteName.TEST_STORAGE),
      MmkvStorageViewer: page('Synchronous store', RouteName.TEST_MMKV_STORAGE),
      TestDeviceChanged: page('Change of phones', RouteName.TEST_DEVICE_CHANGED),
      InsertFakeWallet: page('Insert a fake wallet', RouteName.TEST_INSERT_FAKE_WALLET),
      AddAllEvmTokens: {
        title: 'Add all EVM tokens',
        disabled: !cardId,
        onPress() {
          // Computed when pressed, from the coins that this card can have. If Ethereum and BSC are
          // offered and the wallet has Ethereum, only BSC is passed on. Coins that aren't EVM are
          // left out.
          const missing = coinsAndTokens
            .map(({ coinType }) => coinType)
            .filter(coinType => isEvm(coinType) && !hasCoin(coinType));
          // An empty list would give the flow nothing to add, so a toast tells the user instead.
          if (missing.length) void callAddCoins(missing);
          else showToast('The wallet has them all');
        },
      },
      InstallId: value('Installation', useInstallId()),
    },
    'What is shown': {
      Language: { title: 'Language', onPress: () => setIsLanguageShown(true) },
      ShowAllBanner: flag('All banners', areAllBannersShown, () => showAllBanners(!areAllBannersShown)),
      ShowAllFeatureHints: {
        title: 'Show all hints of new features again',
        onPress: dispatch(featureVersionActions.featureHintsReset(), 'Nobody has seen them'),
      },
      ShowWalletPageAddCoinHint: flag('The wallet page’s hint to add coins', isCoinHintShown, () =>
        WalletPageAddCoinHintStorage[isCoinHintShown ? 'markHidden' : 'markVisible'](cardId),
      ),
      ReleaseNote: {
        title: 'Release notes',
        onPress: dispatch(
          walletActions.pendingWalletModalIdsAdded([PendingWalletModalId.ReleaseNoteModal]),
          'They wait on the wallet page',
        ),
      },
      TestShowingWalletModal: storedFlag(
        'No notices at the start',
        WALLET_MODALS_TESTING_MODE_KEY,
        useStoredSwitch(WALLET_MODALS_TESTING_MODE_KEY),
      ),
      Welcome: page('Welcome', RouteName.WELCOME),
      CustomEvmCheck: page('Custom networks', RouteName.MANAGE_CUSTOM_NETWORK),
      Storybook: {
        title: 'All components',
        hidden: !openGallery,
        rightIcon: { iconType: SettingIconType.ARROW },
        // `openGallery` can be undefined. The row is hidden then, and the optional call covers the
        // same case for the type.
        onPress: () => openGallery?.(),
      },
      TestDisabledFontScalling: {
        title: 'This text keeps its size',
        value: `phone: × ${PixelRatio.getFontScale()}`,
        // The row only shows a value, but `Row` requires a handler. A font scale of 1.3 reads
        // "phone: × 1.3".
        onPress: () => {},
      },
    },
    Services: {
      TestSwapOptions: page('Swap', RouteName.TEST_SWAP_OPTIONS),
      TestGauntletStaking: page('Gauntlet staking', RouteName.TEST_GAUNTLET_STAKING),
      TestLombardBtcStaking: page('Bitcoin staking', RouteName.TEST_LOMBARD_BTC_STAKING),
      TestBridgeXyz: page('Bank ramp requests', RouteName.TEST_BRIDGE_XYZ),
      TestSentry: page('Error reports', RouteName.TEST_SENTRY),
      TestWebView: page('Camera and files in pages', RouteName.TEST_WEB_VIEW),
    },
  };
  // The record's order is the order on the screen. The key is added to each row here and comes
  // back in `onOptionClicked`, where an unknown key does nothing.
  return (
    <>
      {Object.entries(groups).map(([title, rows]) => (
        <SettingOptionListView
          key={title}
          options={{ title, items: Object.entries(rows).map(([key, row]) => ({ ...row, key })) }}
          onOptionClicked={({ key }) => void rows[key]?.onPress()}
        />
      ))}
      <SwitchLanguageModal visible={isLanguageShown} setVisible={setIsLanguageShown} />
      <CardConnectionContainer executeCardCommandsRef={executeRef} />
    </>
  );
}
