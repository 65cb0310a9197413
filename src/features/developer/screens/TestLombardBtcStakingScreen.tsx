/*
 * Exercises Lombard BTC staking by hand. It can save made-up local rows, send single requests to
 * the partner, open the staking and unstaking screens with prepared parameters, and toggle the
 * developer switches. The deposit address needs two steps in order: signFee keeps a signature with
 * the data it covers, and openDeposit sends both. The button actions, apart from the switches, run
 * through attempt, which turns their errors into toasts, so the helpers simply throw.
 */
import { useState } from 'react';
import { EthDataType, type EvmRawData } from '@/chains/ethereum/evmRawData';
import { ServiceAction } from '@/chains/wallet/stakeAction';
import type { AddressEntity } from '@/coins/addressEntity';
import { CoinType } from '@/coins/coinType.table';
import { getDelegationRepository } from '@/database/delegations/delegationRepository';
import { StakingStatus } from '@/database/delegations/userDelegation';
import { getWalletRepository } from '@/database/wallets/walletRepository';
import { useRootNavigation } from '@/features/navigation/hooks';
import { ServiceType } from '@/features/sign/txTrackingData';
import { useSignAndSend } from '@/features/sign/useSignAndSend';
import { getLombardClient } from '@/services/lombard/lombardClient';
import { LombardDelegationPayloadType, startLombardRow } from '@/services/lombard/lombardSources';
import {
  LOMBARD_TEST_FORCE_SHOWING_MINT_LBTC_BTN_KEY,
  LOMBARD_TEST_MIN_STAKE_AMOUNT_IS_ZERO_KEY,
  LOMBARD_TEST_MIN_UNSTAKE_AMOUNT_IS_ZERO_KEY,
} from '@/services/staking/developerSwitches';
import { ProviderName } from '@/services/staking/providers';
import { requireCurrentCardId } from '@/state/currentCard';
import { getStore } from '@/state/store';
import { useShowToast } from '@/ui/toast/useShowToast';
import { RouteName } from '@/utils/routeName.table';
import { messageOf } from '@/utils/texts';
import { Divider, ScrollableBackgroundSafeAreaView, StyledButton, StyledText, StyledTextInput } from '../kit';
import { SwitchButton } from './SwitchButton';

const NAME = 'TestLombardBtcStakingScreen';
const NONE = 'No unclaimed deposit found';

/**
 * Read from the store at the time of the call, so a press uses the card that is current then.
 */
const currentCard = () => requireCurrentCardId(getStore().getState(), NAME);

/**
 * Takes the first address of the current card's wallet for this coin. A missing wallet and a
 * wallet without addresses end in the same error, so callers always get an address.
 */
function findAddress(coinType: CoinType, symbol: string): AddressEntity {
  const [address] =
    getWalletRepository().findOneByFilter({ cardId: currentCard(), coinType })?.addresses ?? [];
  if (!address) throw new Error(`Please add ${symbol} wallet first`);
  return address;
}

function saveRow(kind: 'pending' | 'expired', address: string): void {
  // The time makes repeated presses create separate rows: at a clock value of 1000, an expired row
  // gets 'test-id-local-expired-1000'. The same text serves as its transaction ID.
  const id = `test-id-local-${kind}-${Date.now()}`;
  const isExpired = kind === 'expired';
  // The spread comes first, so the test values below override the defaults of startLombardRow. For
  // a pending row the last spread is of false, which adds nothing; an expired row gets
  // excludeFromStakedTotal.
  getDelegationRepository().saveDelegation(currentCard(), {
    ...startLombardRow(getLombardClient(), address),
    id,
    amount: '0.0001',
    status: isExpired ? StakingStatus.LOCAL_EXPIRED : StakingStatus.LOCAL_PENDING,
    payloadType: LombardDelegationPayloadType.BtcSending,
    extra: { lbtcAmount: '0.00000999', txId: id },
    ...(isExpired && { excludeFromStakedTotal: true }),
  });
}

/** Simulates invalid data from the partner, and sends single requests to it. */
export function TestLombardBtcStakingScreen() {
  const client = getLombardClient();
  const navigation = useRootNavigation();
  const showToast = useShowToast();
  // Runs once, on the first render. Without an ETH wallet findAddress throws, and the field starts
  // empty, so the screen still opens and an address can be typed.
  const [evmAddress, setEvmAddress] = useState(() => {
    try {
      return findAddress(CoinType.ETH, 'ETH').address;
    } catch {
      return '';
    }
  });
  const [fee, setFee] = useState<{ signature: string; typedData: string }>();
  const [rawPayload, setRawPayload] = useState('');
  const [proof, setProof] = useState('');
  // The element is rendered at the end of the screen and has to stay there for the signing to show
  // its interface.
  const { signAndSend, element } = useSignAndSend({
    coinType: CoinType.ETH,
    defaultTrackingData: { serviceType: ServiceType.Earn, action: ServiceAction.NEW_STAKING },
    isBlockSendTx: true,
  });
  /** Shows the result or the error. */
  const attempt = (run: () => unknown) => async () => {
    try {
      // The await covers plain functions and promises alike: a throw and a rejection both reach
      // the catch, and 'Done' waits for the work to finish.
      await run();
      showToast('Done');
    } catch (error) {
      showToast(messageOf(error));
    }
  };

  const signFee = async () => {
    // Address and index come from the same wallet entry, because the index must belong to the
    // address that signs; the text field has no index.
    const { address, index } = findAddress(CoinType.ETH, 'ETH');
    // The terms are fetched first, since the minting fee is part of the data to sign.
    const typedData = await client.buildNetworkFee(address, (await client.getMintingTerms()).mintingFee);
    // Describes a signature, not a payment: the content is the typed data, so the amount is '0'
    // and the address stands on both sides.
    const request: EvmRawData = {
      coinType: CoinType.ETH,
      index,
      fromAddress: address,
      toAddress: address,
      amount: '0',
      dataType: EthDataType.TypedData,
      data: typedData,
    };
    const signed = await signAndSend(request);
    // An empty result becomes an error; otherwise attempt would report 'Done' and the next line
    // would fail on it.
    if (!signed) throw new Error('Not signed');
    // Kept as a pair, because a signature is valid only for the exact data that was signed.
    setFee({ signature: signed.signedData, typedData });
  };

  const openDeposit = async () => {
    // The fee lives in component state only, so it has to be signed again each time the screen is
    // opened.
    if (!fee) throw new Error('Please sign network fee first');
    await client.getOrGenerateDepositBtcAddress(evmAddress, fee.signature, fee.typedData);
  };

  const findUnclaimed = async () => {
    const deposits = (await client.getDepositsByAddress(evmAddress)) ?? [];
    console.log('getDepositsByAddress = ', JSON.stringify(deposits, null, 2));
    // Takes the first deposit that is unclaimed and has both a proof and a raw payload. If the
    // first is claimed, the second lacks a proof and the third has everything, the third is shown.
    const found = deposits.find(deposit => !deposit.isClaimed && deposit.proof && deposit.rawPayload);
    // Without a match both texts change to the notice, so values from an earlier search don't
    // linger.
    setRawPayload(found?.rawPayload ?? NONE);
    setProof(found?.proof ?? NONE);
  };

  // Looks up both wallets before any navigation: if one is missing, the error names its coin and
  // the screen stays where it is.
  const findAddresses = () => ({
    btcAddressEntity: findAddress(CoinType.BTC86, 'BTC'),
    ethAddressEntity: findAddress(CoinType.ETH, 'ETH'),
  });
  const openStake = () =>
    navigation.navigate(RouteName.STAKING, {
      screen: RouteName.ADD_STAKING_ENTER_AMOUNT,
      params: { product: ProviderName.Lombard, ...findAddresses() },
    });
  // The remaining balance is a fixed sample, so the unstaking screen opens with it whatever the
  // wallet holds.
  const openUnstake = () =>
    navigation.navigate(RouteName.STAKING, {
      screen: RouteName.UNSTAKING_ENTER_AMOUNT,
      params: {
        product: ProviderName.Lombard,
        ...findAddresses(),
        remainingLbtcBalance: '0.000285',
      },
    });

  return (
    <ScrollableBackgroundSafeAreaView title="Test Lombard BTC Staking">
      <StyledTextInput placeholder="EVM address" value={evmAddress} onChangeText={setEvmAddress} />
      <StyledButton title="Save local pending row" onPress={attempt(() => saveRow('pending', evmAddress))} />
      <StyledButton title="Save local expired row" onPress={attempt(() => saveRow('expired', evmAddress))} />
      <Divider />
      <StyledButton title="Sign network fee" onPress={attempt(signFee)} />
      <StyledButton title="Get or generate deposit address" onPress={attempt(openDeposit)} />
      <StyledButton title="Find unclaimed deposit" onPress={attempt(findUnclaimed)} />
      <StyledText text={`Raw payload: ${rawPayload}`} />
      <StyledText text={`Proof: ${proof}`} />
      <Divider />
      <StyledButton title="Open Lombard staking" onPress={attempt(openStake)} />
      <StyledButton title="Open Lombard unstaking" onPress={attempt(openUnstake)} />
      <Divider />
      <SwitchButton label="No Min Stake Amount" storageKey={LOMBARD_TEST_MIN_STAKE_AMOUNT_IS_ZERO_KEY} />
      <SwitchButton label="No Min Unstake Amount" storageKey={LOMBARD_TEST_MIN_UNSTAKE_AMOUNT_IS_ZERO_KEY} />
      <SwitchButton label="Claim Any Deposit" storageKey={LOMBARD_TEST_FORCE_SHOWING_MINT_LBTC_BTN_KEY} />
      {element}
    </ScrollableBackgroundSafeAreaView>
  );
}
