import {
  createContext,
  type PropsWithChildren,
  type RefObject,
  use,
  useCallback,
  useDeferredValue,
  useMemo,
  useState,
} from 'react';
import { useActionSheetControllerRef } from '@/ui/actionSheet/ActionSheetContainer';
import { WalletTab } from '@/ui/tabs/useTabItems';
import type { AddedTab } from '../tabs/walletTab';

/** What a tab reports about its list. */
interface ListState {
  isLoading?: boolean;
  /** Contains the latest function that refreshes the list. */
  refetchRef?: RefObject<(() => void) | undefined>;
}

type ActionSheetRef = ReturnType<typeof useActionSheetControllerRef>;

interface WalletScreenContext {
  /** The tabs of other features. */
  addedTabs: readonly AddedTab[];
  focusedTab: WalletTab;
  /** The tab whose list is rendered. The bar responds to a press at once, and the list follows. */
  drawnTab: WalletTab;
  selectTab: (tab: WalletTab) => void;
  /** Fields that are left out keep their value. */
  setStateActionByTab: (tab: WalletTab, state: ListState) => void;
  /** The sheets that ask what to send or receive. Undefined outside of the wallet page. */
  sendActionSheetRef?: ActionSheetRef;
  receiveActionSheetRef?: ActionSheetRef;
  /** For the current tab. */
  walletScreenLoading: boolean;
  walletScreenRefetch?: () => void;
}

const NONE: readonly AddedTab[] = [];

const Context = createContext<WalletScreenContext>({
  addedTabs: NONE,
  focusedTab: WalletTab.Wallet,
  drawnTab: WalletTab.Wallet,
  selectTab: () => {},
  setStateActionByTab: () => {},
  walletScreenLoading: false,
});

export const useWalletScreenContext = (): WalletScreenContext => use(Context);

/** The state that the tabs of the wallet page share. */
export function WalletScreenProvider({
  addedTabs = NONE,
  children,
}: PropsWithChildren<{ addedTabs?: readonly AddedTab[] }>) {
  const [focusedTab, selectTab] = useState(WalletTab.Wallet);
  const drawnTab = useDeferredValue(focusedTab);
  const [listStateActionMap, setListStateActionMap] = useState<Partial<Record<WalletTab, ListState>>>({});
  const setStateActionByTab = useCallback(
    (tab: WalletTab, state: ListState) =>
      setListStateActionMap(latest => ({ ...latest, [tab]: { ...latest[tab], ...state } })),
    [],
  );
  const sendActionSheetRef = useActionSheetControllerRef();
  const receiveActionSheetRef = useActionSheetControllerRef();
  const context = useMemo(() => {
    const { isLoading = false, refetchRef } = listStateActionMap[drawnTab] ?? {};
    return {
      addedTabs,
      focusedTab,
      drawnTab,
      selectTab,
      setStateActionByTab,
      sendActionSheetRef,
      receiveActionSheetRef,
      walletScreenLoading: isLoading,
      walletScreenRefetch: refetchRef?.current,
    };
  }, [
    addedTabs,
    focusedTab,
    drawnTab,
    listStateActionMap,
    setStateActionByTab,
    sendActionSheetRef,
    receiveActionSheetRef,
  ]);
  return <Context value={context}>{children}</Context>;
}
