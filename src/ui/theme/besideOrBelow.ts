import { StyleSheet } from 'react-native';
import { space } from './scale';

/** For a name with an amount, which moves to the next line if there isn't enough space. */
export const besideOrBelow = StyleSheet.create({
  line: { flex: 1, flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', columnGap: space.xs },
  name: { flexGrow: 1, maxWidth: '100%' },
  amount: { maxWidth: '100%' },
});
