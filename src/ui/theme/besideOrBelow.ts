import { StyleSheet } from 'react-native';
import { space } from './scale';

/** For a name with an amount: the amount stands beside it, or below where a line has no room for both. */
export const besideOrBelow = StyleSheet.create({
  line: { flex: 1, flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', columnGap: space.xs },
  name: { flexGrow: 1, maxWidth: '100%' },
  amount: { maxWidth: '100%' },
});
