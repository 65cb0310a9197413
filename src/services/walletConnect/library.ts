/** On phones the library asks for what a browser has; this lays it out, and must run before it. */
import '@walletconnect/react-native-compat';

export * from './library.web';
