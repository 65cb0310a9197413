import { StyleSheet, View } from 'react-native';
import { TextButton } from '@/ui/button/TextButton';
import { HairlineSeparator } from '@/ui/divider/Divider';
import { type Tab, Tabs } from '@/ui/tabs/Tabs';
import { edge, face, space } from '@/ui/theme/scale';
import { WalletTestIds } from '../testIds.table';

interface Props {
  tabs: readonly Tab[];
  tabIndex: number;
  onTabChanged: (key: string) => void;
  /** For the button next to the tabs. Without it, there is no button. */
  onPressManage?: () => void;
}

/** The tabs of the wallet page, with a button to manage the current one. */
export function TabBarContainer({ tabs, tabIndex, onTabChanged, onPressManage }: Props) {
  return (
    <View>
      <View style={styles.row}>
        <View style={styles.tabs}>
          <Tabs tabs={tabs} currentIndex={tabIndex} onTabChanged={onTabChanged} />
        </View>
        {onPressManage && (
          <TextButton
            textKey="wallet_button_manage"
            testId={WalletTestIds.wallet_button_manage}
            textStyle={face.semibold}
            onClicked={onPressManage}
          />
        )}
      </View>
      <HairlineSeparator style={styles.line} />
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', paddingHorizontal: edge.text, paddingTop: space.xs },
  line: { marginBottom: space.xxs },
  tabs: { flex: 1 },
});
