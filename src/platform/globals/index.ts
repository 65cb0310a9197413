/** Adds browser functions that phones don't have. Must be imported before anything else. */
import 'react-native-get-random-values';
