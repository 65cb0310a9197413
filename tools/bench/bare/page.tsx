/*
 * Registers a root component that shows only the text "Ready".
 */
import { registerRootComponent } from 'expo';
import { Text, View } from 'react-native';

registerRootComponent(() => (
  <View>
    <Text>Ready</Text>
  </View>
));
