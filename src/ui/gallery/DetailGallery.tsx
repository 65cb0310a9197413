/*
 * Shows the detail page of one made-up order in three states, chosen by tabs. The tabs are derived
 * from the table of states, and the selected index leads back through the tab's key to the text,
 * cards and action of that state. The rows are built once and shared between the states.
 */
import { View } from 'react-native';
import { TextButton } from '@/ui/button/TextButton';
import { DetailIcon, DetailPage } from '@/ui/detail/DetailPage';
import { detailItem, type UiDetailItem } from '@/ui/detail/detailItem';
import { ToggleTabs } from '@/ui/tabs/ToggleTabs';
import { useSelectTabs } from '@/ui/tabs/useSelectTabs';

const ADDRESS = '0xf39Fd6e51aad88F6F4ce6aB8827279cffFb92266';

/**
 * The last row has no value, to show how the page treats that.
 */
const about = [
  detailItem('cmm_time', '14 Mar 2026, 09:26'),
  detailItem('cmm_network', 'Ethereum'),
  detailItem('cmm_txFee'),
];
const recipient = [detailItem('to_address', ADDRESS, { isAddress: true, label: 'Maya' })];

/**
 * Each inner array of `cards` is one card with its rows. Without an `action`, the page gets no
 * button.
 */
interface Status {
  text: string;
  color: 'warning' | 'success' | 'error';
  cards: UiDetailItem[][];
  action?: string;
}

/**
 * The order of the entries is the order of the tabs. In `done`, the recipient's row is spread into
 * a new card, so the shared array stays as it is.
 */
const ORDER: Record<string, Status> = {
  pending: { text: 'Pending', color: 'warning', cards: [about, recipient], action: 'Cancel the order' },
  done: {
    text: 'Complete',
    color: 'success',
    cards: [about, [...recipient, detailItem('cmm_txHash', ADDRESS, { isAddress: true })]],
  },
  failed: { text: 'Failed', color: 'error', cards: [about] },
};

const TABS = Object.entries(ORDER).map(([key, { text }]) => ({ key, name: text }));

/** Shows an order whose rows depend on its status. */
export function DetailGallery() {
  const { tabIndex, onTabChanged } = useSelectTabs({ tabs: TABS });
  // An index without a tab finds no status, and then no page is drawn.
  const status = ORDER[TABS[tabIndex]?.key ?? ''];
  return (
    <View style={{ gap: 16 }}>
      <ToggleTabs tabs={TABS} tabIndex={tabIndex} onTabChanged={onTabChanged} />
      <View style={{ height: 640, marginHorizontal: -16 }}>
        {status && (
          <DetailPage
            titleKey="historyDetail_title"
            onPressBack={() => {}}
            picture={<DetailIcon name="refresh-cw" />}
            amountText="+ 1,250.5 USDC"
            worthText="≈ $ 1,250.50"
            status={status}
            actions={status.action && <TextButton text={status.action} onClicked={() => {}} />}
            cards={status.cards}
          />
        )}
      </View>
    </View>
  );
}
