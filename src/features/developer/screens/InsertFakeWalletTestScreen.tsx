/*
 * Form that puts a made-up wallet into the database for the current card. The fields start with a
 * working XRP example, and the button hands their contents, with the card ID and wallet mode from
 * the state, to insertFakeWallet.
 */
import { useState } from 'react';
import { CoinType } from '@/coins/coinType.table';
import { useCardIdV2, useCurrentWalletMode } from '@/state/currentCard';
import { useShowToast } from '@/ui/toast/useShowToast';
import { Divider, ScrollableBackgroundSafeAreaView, StyledButton, StyledTextInput } from '../kit';
import { insertFakeWallet } from './insertFakeWallet';

/** The genesis account of XRP, and the first test vector of BIP 32. */
const ADDRESS = 'rHb9CJAWyB4rj91VRWn96DkukG4bwdtyTh';
const EXTENDED_KEY =
  'xpub661MyMwAqRbcFtXgS5sYJABqqG9YLmC4Q1Rdap9gSE8NqtwybGhePY2gZ29ESFjqJoCu1Rupje8YtGqsefD265TMg7usUDFdp6W1EGMcet8';

export function InsertFakeWalletTestScreen() {
  const cardId = useCardIdV2() ?? '';
  const walletMode = useCurrentWalletMode();
  const showToast = useShowToast();
  // Widened to string because the field takes free text; what is typed isn't checked against
  // CoinType.
  const [coinType, setCoinType] = useState<string>(CoinType.XRP);
  const [address, setAddress] = useState(ADDRESS);
  const [extendedKey, setExtendedKey] = useState(EXTENDED_KEY);
  return (
    <ScrollableBackgroundSafeAreaView title="Test Insert Fake Wallet">
      <StyledTextInput placeholder="coinType" value={coinType} onChangeText={setCoinType} />
      <StyledTextInput placeholder="address" value={address} onChangeText={setAddress} />
      <StyledTextInput placeholder="extendedKey" value={extendedKey} onChangeText={setExtendedKey} />
      <Divider />
      <StyledButton
        title="Insert Fake Wallet"
        disabled={!coinType || !address}
        onPress={() => {
          // Runs synchronously, so the toast below appears only if the insertion didn't throw. The
          // extended key may be empty, as the button requires just the other two fields.
          insertFakeWallet(cardId, walletMode, coinType, address, extendedKey);
          showToast('Fake wallet inserted');
        }}
      />
    </ScrollableBackgroundSafeAreaView>
  );
}
