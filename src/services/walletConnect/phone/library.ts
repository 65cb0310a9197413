/** Browser functions that the WalletConnect library needs, and phones don't have. */
import '@walletconnect/react-native-compat';
