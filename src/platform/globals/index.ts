/** What browsers have and the script engine of a phone lacks. The entry loads it before anything else. */
import 'react-native-get-random-values';
