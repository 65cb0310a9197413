/*
 * Lines up coin rows and plain rows with different mixes of optional props, so that their layouts
 * can be compared. The samples vary the length of name, value and amount, and include a disabled
 * row, ticked and unticked ones, a radio group, and a row with a button of its own. No state is
 * kept, so a press changes nothing.
 */
import { View } from 'react-native';
import { CoinType } from '@/coins/coinType.table';
import { IconButton } from '@/ui/button/IconButton';
import { Icon } from '@/ui/icon/Icon';
import { CoinRow } from '@/ui/list/CoinRow';
import { Row } from '@/ui/list/Row';

/**
 * Shared by the rows that should be pressable but have nothing to do. The last row, "Received",
 * goes without it and shows a row that only informs.
 */
const press = () => {};

/** Short texts and the longest ones that can come. */
export function RowGallery() {
  // The negative margin widens the rows by 16 on both sides. Leaving out isTicked or isChosen is a
  // third case beside true and false: the first coin rows have no tick state at all, while Bitcoin
  // is explicitly unticked. The two choices sit in a radiogroup so that screen readers take them
  // as one set.
  return (
    <View style={{ marginHorizontal: -16 }}>
      <CoinRow
        coinType={CoinType.ETH_USDT}
        name="Tether USD"
        symbol="USDT"
        value="$ 124.30"
        amount="124.3 USDT"
        onPress={press}
      />
      <CoinRow
        coinType={`${CoinType.BSC}:0x55d398326f99059ff775485246999027b3197955`}
        name="Wrapped liquid staked Ether 2.0"
        symbol="WSTETH"
        value="Rp 32,135,346"
        amount="0.0000012 WSTETH"
        onPress={press}
      />
      <CoinRow
        coinType={`${CoinType.BSC}:0x55d398326f99059ff775485246999027b3197955`}
        name="Tether USD"
        detail="$ 1.00"
        value="$ 32,135,346.83"
        amount="32,135,346 USDT"
        onPress={press}
      />
      <CoinRow
        coinType={CoinType.BTC}
        name="Bitcoin"
        symbol="BTC"
        note="The minimum is 0.001 BTC"
        disabled
        isTicked={false}
        onPress={press}
      />
      <CoinRow coinType={CoinType.SOL} name="Solana" symbol="SOL" isTicked onPress={press} />
      <View role="radiogroup">
        <Row title="Most traded" detail="In the last 24 hours" isChosen onPress={press} />
        <Row title="Largest" isChosen={false} value="$ 10.00" onPress={press} />
      </View>
      <Row
        icon={<Icon name="credit-card" color="text2" />}
        title="My first card"
        detail="QDU0000001"
        hasArrow
        buttons={<IconButton icon="pencil" label="Rename" isLast onPress={press} />}
        onPress={press}
      />
      <Row
        title="Received"
        value="+ 12,345,678 UNCOMMONLYLONG"
        detail="A sentence that needs more than one line"
      />
    </View>
  );
}
