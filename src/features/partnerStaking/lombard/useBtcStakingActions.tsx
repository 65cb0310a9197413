/*
 * Turns a press on a Bitcoin position into its action: retry, forget, claim, authorise the fee
 * again or unstake. Actions that need a signature go through `sign`, which finds the owner's
 * address, shows failures and refreshes the list. Retry takes another path, because it has to rule
 * out that the first payment still exists before its row is removed. Questions, errors and signing
 * share one `element`, which the caller must render for them to appear.
 */
import { useState } from 'react';
import { ServiceAction } from '@/chains/wallet/stakeAction';
import type { AddressEntity } from '@/coins/addressEntity';
import { CoinType } from '@/coins/coinType.table';
import { equalIgnoreCase } from '@/coins/lists';
import { getDelegationRepository } from '@/database/delegations/delegationRepository';
import { callAddCoins } from '@/features/coinRecovery/addCoins';
import { mayHaveArrived } from '@/features/sign/sending/sendTxError';
import { insist } from '@/services/http/unanswered';
import { readClaimedAmount } from '@/services/lombard/lbtcContract';
import { getLombardClient } from '@/services/lombard/lombardClient';
import { ProviderName } from '@/services/staking/providers';
import { forgetSent } from '@/services/staking/sentMoney';
import { ActionEventName } from '@/services/tracking/eventNames.table';
import { requireCurrentCardId } from '@/state/currentCard';
import { getStore } from '@/state/store';
import { useAsk } from '@/ui/alert/useAsk';
import { ErrorAlert } from '@/ui/errors/ErrorAlert';
import { toToldError } from '@/ui/errors/toldError';
import { useTranslation } from '@/ui/i18n/useTranslation';
import { useRootLoadingView } from '@/ui/loading/useRootLoadingView';
import { stringToLocalForDisplay } from '@/ui/numbers/localNumbers';
import { toShownAmount } from '@/ui/numbers/shownAmount';
import { AbortedError } from '@/utils/polling';
import type { useStakeManagerTracking } from '../stakeTracking';
import { usePartnerNavigation } from '../usePartnerNavigation';
import type { BtcStakingAction } from './BtcStakingListItem';
import { UiBtcStakingItemStatus as Status, type UiBtcStakingListItem } from './btcPositions';
import { findPayment } from './lostPayment';
import { useLombardSigning } from './useLombardSigning';

/**
 * Reads the store at the moment of the call instead of subscribing, as the handlers run outside of
 * rendering.
 */
const currentCard = () => requireCurrentCardId(getStore().getState(), 'BtcStaking');

interface Needs {
  ethAddresses: readonly AddressEntity[];
  btcAddresses: readonly AddressEntity[];
  /**
   * A falsy result means that the list couldn't be refreshed, and `retry` then gives no verdict.
   */
  fetchStakingList: () => Promise<unknown>;
  refresh: () => Promise<void>;
  openStake: () => void;
  track: ReturnType<typeof useStakeManagerTracking>;
}

/** What can be done with a position in Bitcoin. `element` holds the questions and errors on the way. */
export function useBtcStakingActions({
  ethAddresses,
  btcAddresses,
  fetchStakingList,
  refresh,
  openStake,
  track,
}: Needs) {
  const { t } = useTranslation();
  const navigation = usePartnerNavigation();
  const { whileLoading } = useRootLoadingView();
  const { ask, question } = useAsk();
  const [failure, setFailure] = useState<Error>();
  const signing = useLombardSigning(ServiceAction.MINT);
  // Removes the row without asking the network, unlike `retry`.
  const forget = ({ id }: UiBtcStakingListItem) => forgetSent(id, currentCard());

  /** Checks first whether the payment has arrived after all, so that the user doesn't pay twice. */
  const retry = async (item: UiBtcStakingListItem) => {
    const isUnstake = item.status === Status.UnstakeNotSeen;
    // Read once before waiting, so that the lookup and the removal concern the same card even if
    // the user switches in between.
    const cardId = currentCard();
    // The list must be fetched first, because `findPayment` judges by the rows that are stored
    // after it. If the lookup fails, the answer is undefined, which is kept apart from 'lost'.
    const look = async () => (await fetchStakingList()) && findPayment(cardId, item).catch(() => undefined);
    // A rejection becomes 'left' and ends the retry without a message, while an unclear answer
    // gets one below.
    const found = await whileLoading(look()).catch(() => 'left');
    if (found === 'left') return;
    if (!found) return setFailure(new Error(t('sk_btc_error_unknown')));
    if (found === 'onItsWay')
      return setFailure(new Error(t(isUnstake ? 'sk_error_notSeen' : 'sk_btc_error_onItsWay')));
    if (found === 'seen') return;
    // Only 'lost' gets this far. The row goes before a new stake is opened. A lost unstake is just
    // removed, and the user can start it again from the position.
    forgetSent(item.id, cardId);
    if (!isUnstake) openStake();
  };

  // Ethereum addresses may differ in case only, because capitals serve as a checksum. The result
  // is undefined if the wallet doesn't hold the address.
  const ownerOf = ({ evmAddress = '' }: UiBtcStakingListItem) =>
    ethAddresses.find(({ address }) => equalIgnoreCase(address, evmAddress));

  // Fetched for each request, so the user is asked to sign the current fee.
  const fetchFee = async () =>
    (await whileLoading(insist(() => getLombardClient().getMintingTerms()))).mintingFee;

  // Sends the partner's payload and signature to the LBTC contract as the owner. The card is read
  // before signing, so the note ends up with the card on which the claim began.
  const claim = async (owner: AddressEntity, { delegation }: UiBtcStakingListItem) => {
    const cardId = currentCard();
    const { payload = {}, extra } = delegation;
    // The partner may still list LBTC as unclaimed for a while, so the transaction shows whether it has arrived.
    const note = (claimTxId: string) =>
      getDelegationRepository().saveDelegation(cardId, {
        ...delegation,
        extra: { ...extra, claimTxId, claimedAt: Date.now() },
      });
    const rawPayload = String(payload.rawPayload);
    const call = getLombardClient().buildClaim(rawPayload, String(payload.signature));
    const claimed = readClaimedAmount(owner.address, rawPayload);
    // Stays empty if the payload yields no amount for this owner. The confirmation then shows the
    // provider only.
    const received = claimed && `${toShownAmount(claimed)} LBTC`;
    await signing.callContract(owner, call, received, {
      onTxSent: note,
      onTxUnsent(error) {
        // A failed sending may still have reached the network. With an id and that doubt, the
        // claim is noted as if it was sent.
        if (error.txId && mayHaveArrived(error)) note(error.txId);
      },
    });
  };

  /** Signs for the address that owns the position, then shows what has changed. */
  const sign = async (item: UiBtcStakingListItem, run: (owner: AddressEntity) => Promise<unknown>) => {
    const owner = ownerOf(item);
    // Without the owner nothing can be signed, so nothing has changed and the refresh is skipped
    // too.
    if (!owner) return;
    try {
      await run(owner);
    } catch (cause) {
      setFailure(toToldError(cause));
    }
    // Also after a failure: only the answer may have been lost.
    await refresh();
  };

  const openUnstake = async (item: UiBtcStakingListItem) => {
    const ethAddressEntity = ownerOf(item);
    // The first Bitcoin address is used. If there is none, the user can add the coin but has to
    // press unstake again afterwards.
    const [btcAddressEntity] = btcAddresses;
    if (!ethAddressEntity) return;
    if (!btcAddressEntity) {
      if (await ask({ message: t('sk_btc_error_noBitcoinAddress'), yes: t('btn_add') }))
        await callAddCoins([CoinType.BTC86]);
      return;
    }
    // Tracked only when both addresses exist and the page really opens.
    track(ActionEventName.STAKE_MANAGER_UNSTAKE, ethAddressEntity.address);
    navigation.navigate('UNSTAKING_ENTER_AMOUNT', {
      product: ProviderName.Lombard,
      btcAddressEntity,
      ethAddressEntity,
      remainingLbtcBalance: item.expectedLBTCAmount ?? '0',
    });
  };

  const actions: Record<BtcStakingAction, (item: UiBtcStakingListItem) => unknown> = {
    retry,
    forget,
    async claim(item) {
      track(ActionEventName.STAKE_MANAGER_MINT, item.evmAddress);
      const [title, message] = [t('sk_title_manualClaim'), t('sk_dialog_manualClaimAlert_content')];
      // The question comes before `sign`, so a refusal causes neither a signature nor a refresh.
      if (await ask({ title, message, yes: t('cmm_mint') })) await sign(item, owner => claim(owner, item));
    },
    async reauthorize(item) {
      track(ActionEventName.STAKE_MANAGER_REAPPROVE, item.evmAddress);
      // The handler returns nothing, so each failure leaves `fee` undefined and ends the action
      // below. An aborted wait shows no error.
      const fee = await fetchFee().catch(cause => {
        if (!(cause instanceof AbortedError)) setFailure(toToldError(cause));
      });
      if (!fee) return;
      const message = t('sk_dialog_reauthorizeAlert_content', {
        fee: stringToLocalForDisplay(fee),
        amount: stringToLocalForDisplay(item.btcAmount),
      });
      // Passes on the same fee that the question showed, not a newly fetched one. `authoriseFee`
      // still throws if it is more than half of the amount, and `sign` shows that error.
      if (await ask({ title: t('sk_btn_reauthorize'), message, yes: t('cmm_sign') }))
        await sign(item, owner => signing.authoriseFee(owner, fee, item.btcAmount));
    },
    unstake: openUnstake,
  };
  const element = (
    <>
      {question}
      <ErrorAlert error={failure} />
      {signing.element}
    </>
  );
  return { actions, element };
}
