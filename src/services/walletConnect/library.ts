/** Adds browser functions that the library needs on phones. Must be imported before it. */
import '@walletconnect/react-native-compat';

export * from './library.web';
