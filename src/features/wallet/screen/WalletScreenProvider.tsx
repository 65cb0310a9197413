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

/** What a tab of the wallet home tells of its list. */
interface ListState {
  isLoading?: boolean;
  /** Holds the latest function that refreshes the list. */
  refetchRef?: RefObject<(() => void) | undefined>;
}

type ActionSheetRef = ReturnType<typeof useActionSheetControllerRef>;

interface WalletScreenContext {
  /** What other features add beside the coins. */
  addedTabs: readonly AddedTab[];
  focusedTab: WalletTab;
  /** The one whose list is there: the bar answers a press at once, and the list follows. */
  drawnTab: WalletTab;
  selectTab: (tab: WalletTab) => void;
  /** What is not given stays as it was. */
  setStateActionByTab: (tab: WalletTab, state: ListState) => void;
  /** The sheets that ask what to send and what to receive. Absent outside of a wallet home. */
  sendActionSheetRef?: ActionSheetRef;
  receiveActionSheetRef?: ActionSheetRef;
  /** Of the tab that shows. */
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

/** What the tabs of one wallet home share. */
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
