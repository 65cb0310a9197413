import type { WalletKitTypes } from '@reown/walletkit';
import type { SessionTypes } from '@walletconnect/types';
import type { ConnectedWallets } from '@/state/walletConnect';
import { delay } from '@/utils/delay';
import { lazy } from '@/utils/singleton';
import { SECOND } from '@/utils/time';
import { ApproveSessionMapper } from './approveSessionMapper';
import { requireLibrary } from './loadLibrary';
import {
  awaitTransport,
  createWalletKit,
  endFormerSessions,
  hasWalletKit,
  requireWalletKit,
} from './walletKit';
import { SdkErrorKey, WalletKitUtils } from './walletKitUtils';

export enum EventType {
  SESSION_PROPOSAL_V2 = 'session_proposal',
  SESSION_REQUEST_V2 = 'session_request',
  SESSION_DELETE_V2 = 'session_delete',
  /** The app stopped waiting for a response. */
  SESSION_REQUEST_EXPIRE_V2 = 'session_request_expire',
}

interface Payloads {
  [EventType.SESSION_PROPOSAL_V2]: WalletKitTypes.SessionProposal;
  [EventType.SESSION_REQUEST_V2]: WalletKitTypes.SessionRequest;
  [EventType.SESSION_DELETE_V2]: WalletKitTypes.SessionDelete;
  [EventType.SESSION_REQUEST_EXPIRE_V2]: WalletKitTypes.SessionRequestExpire;
}

export type WalletKitEvent = { [Type in EventType]: { eventType: Type; payload: Payloads[Type] } }[EventType];

export type OnHandleEvent = (event: WalletKitEvent) => void;

const SWITCH_CHAIN = 'wallet_switchEthereumChain';

/** How long to wait until an app confirms the connection. */
const APPROVAL_MS = 20 * SECOND;

/** The longest that disconnecting from an unreachable application may delay the next connection. */
const GOODBYE_MS = 5 * SECOND;

/** Handles one connection at a time, from its pairing code to its end. */
export class WalletKitClient {
  mOnHandleEvent: OnHandleEvent | undefined;
  sessionProposalEvent: WalletKitTypes.SessionProposal | undefined;
  sessionRequestEvent: WalletKitTypes.SessionRequest | undefined;
  approvedSession: SessionTypes.Struct | undefined;
  activeSessionTopic: string | undefined;
  /** Of the code that was scanned last. */
  #pairingTopic: string | undefined;
  #last: Promise<unknown> = Promise.resolve();

  /** Runs connecting and disconnecting one after the other, never in parallel. */
  #inTurn<T>(work: () => Promise<T>): Promise<T> {
    const run = this.#last.then(work);
    this.#last = run.catch(() => {});
    return run;
  }

  initialize = ({ uri, onHandleEvent }: { uri: string; onHandleEvent: OnHandleEvent }): Promise<void> =>
    this.#inTurn(async () => {
      await this.#end();
      this.log('initialize: making the kit');
      await createWalletKit();
      // An app that hears of it later may take it for the end of the new session.
      await Promise.race([endFormerSessions(), delay(GOODBYE_MS)]);
      this.#pairingTopic = requireLibrary().parseUri(uri).topic;
      this.mOnHandleEvent = onHandleEvent;
      const kit = requireWalletKit();
      kit.on(EventType.SESSION_PROPOSAL_V2, this.onSessionProposal);
      kit.on(EventType.SESSION_REQUEST_V2, this.onSessionRequest);
      kit.on(EventType.SESSION_DELETE_V2, this.onSessionDelete);
      kit.on(EventType.SESSION_REQUEST_EXPIRE_V2, this.onSessionRequestExpire);
      // Handles requests that arrived before a listener was set.
      for (const request of kit.getPendingSessionRequests()) this.onSessionRequest(request);
      // Not logged: the address contains the pairing's key.
      this.log('initialize: pairing');
      await awaitTransport();
      await kit.pair({ uri });
    });

  unInitialize = (): Promise<void> => this.#inTurn(() => this.#end());

  /** If a step fails, the next ones still run: a session that the app has ended can't be ended again. */
  async #end(): Promise<void> {
    this.mOnHandleEvent = undefined;
    const topic = this.activeSessionTopic;
    if (topic) {
      const reason = WalletKitUtils.getSdkError(SdkErrorKey.USER_DISCONNECTED);
      const goodbye = (async () => requireWalletKit().disconnectSession({ topic, reason }))();
      await Promise.race([goodbye.catch(error => this.log('unInitialize:', error)), delay(GOODBYE_MS)]);
    }
    this.approvedSession = undefined;
    this.activeSessionTopic = undefined;
    this.sessionProposalEvent = undefined;
    this.sessionRequestEvent = undefined;
    if (!hasWalletKit()) return;
    const kit = requireWalletKit();
    kit.off(EventType.SESSION_PROPOSAL_V2, this.onSessionProposal);
    kit.off(EventType.SESSION_REQUEST_V2, this.onSessionRequest);
    kit.off(EventType.SESSION_DELETE_V2, this.onSessionDelete);
    kit.off(EventType.SESSION_REQUEST_EXPIRE_V2, this.onSessionRequestExpire);
  }

  // Events from the app

  onSessionProposal = (payload: WalletKitTypes.SessionProposal): void => {
    this.debugLog('session_proposal', payload.id);
    // Anybody who saw the pairing code can send a proposal. Only the one that is shown can be approved.
    // After a scan without network, the former site's proposal comes once there is one.
    if (this.sessionProposalEvent || payload.params.pairingTopic !== this.#pairingTopic) {
      const reason = WalletKitUtils.getSdkError(SdkErrorKey.USER_REJECTED);
      requireWalletKit()
        .rejectSession({ id: payload.id, reason })
        .catch(error => this.log('onSessionProposal:', error));
      return;
    }
    this.sessionProposalEvent = payload;
    this.mOnHandleEvent?.({ eventType: EventType.SESSION_PROPOSAL_V2, payload });
  };

  onSessionRequest = (payload: WalletKitTypes.SessionRequest): void => {
    const { id, topic } = payload;
    this.debugLog('session_request', id, payload.params.request.method);
    if (topic === this.activeSessionTopic) {
      this.sessionRequestEvent = payload;
      this.mOnHandleEvent?.({ eventType: EventType.SESSION_REQUEST_V2, payload });
      return;
    }
    const response = WalletKitUtils.formatJsonRpcError(
      id,
      SdkErrorKey.USER_DISCONNECTED,
      'The session no longer exists.',
    );
    requireWalletKit()
      .respondSessionRequest({ topic, response })
      .catch(error => this.log('onSessionRequest:', error));
  };

  onSessionDelete = (payload: WalletKitTypes.SessionDelete): void => {
    // The end of an earlier session may arrive late, and doesn't affect this one.
    if (this.activeSessionTopic && payload.topic !== this.activeSessionTopic) return;
    this.mOnHandleEvent?.({ eventType: EventType.SESSION_DELETE_V2, payload });
  };

  onSessionRequestExpire = (payload: WalletKitTypes.SessionRequestExpire): void => {
    if (this.sessionRequestEvent?.id === payload.id) this.sessionRequestEvent = undefined;
    this.mOnHandleEvent?.({ eventType: EventType.SESSION_REQUEST_EXPIRE_V2, payload });
  };

  // The user's responses

  async approveSession(eventId: unknown, connectedWallets: ConnectedWallets): Promise<void> {
    this.log('approveSession eventId=', eventId);
    const proposal = this.sessionProposalEvent;
    if (!this.isInitialized() || !proposal) {
      this.log('Connector is not initialized. Start session failed.');
      return;
    }
    if (this.isSwitchChainEvent()) return this.approveSwitchChainSession(connectedWallets);
    const kit = requireWalletKit();
    let isLate = false;
    const approve = async () => {
      const session = await kit.approveSession(ApproveSessionMapper.map(proposal, connectedWallets));
      if (isLate || this.sessionProposalEvent !== proposal) {
        // The user has left, so nobody would see this request.
        const reason = WalletKitUtils.getSdkError(SdkErrorKey.USER_DISCONNECTED);
        await kit.disconnectSession({ topic: session.topic, reason });
        return;
      }
      this.approvedSession = session;
      this.activeSessionTopic = session.topic;
    };
    const approval = approve();
    const giveUp = async () => {
      await delay(APPROVAL_MS);
      isLate = true;
    };
    // The library would try for a minute.
    await Promise.race([approval, giveUp()]);
    approval.catch(error => this.log('approveSession:', error));
  }

  async approveSwitchChainSession(connectedWallets: ConnectedWallets): Promise<void> {
    const { id, topic, params } = this.sessionRequestEvent ?? {};
    if (!id || !topic) return;
    const namespaces = ApproveSessionMapper.mapSwitched(this.requireSessionProposalEvent(), connectedWallets);
    const wanted = Number((params?.request.params?.[0] as { chainId?: string } | undefined)?.chainId);
    if (!namespaces.eip155.chains.includes(`eip155:${wanted}`))
      return this.rejectRequest(id, `Unsupported chain ${wanted}`);
    const { acknowledged } = await requireWalletKit().updateSession({ topic, namespaces });
    await acknowledged();
    this.approveRequest(id, '');
  }

  async rejectSession(eventId: unknown): Promise<void> {
    this.log('rejectSession eventId=', eventId);
    const { id } = this.requireSessionProposalEvent();
    const reason = WalletKitUtils.getSdkError(SdkErrorKey.USER_REJECTED);
    await requireWalletKit().rejectSession({ id, reason });
  }

  /** Doesn't wait until the response is delivered. */
  approveRequest(id: number, result: unknown): void {
    this.#respond(id, WalletKitUtils.formatJsonRpcResult(id, result)).catch(error =>
      this.log('approveRequest:', error),
    );
  }

  async rejectRequest(id: number, errorMessage: string): Promise<void> {
    try {
      await this.#respond(id, WalletKitUtils.formatJsonRpcError(id, SdkErrorKey.USER_REJECTED, errorMessage));
    } catch (error) {
      this.log('rejectRequest:', error);
      throw error;
    }
  }

  /** For a chain that the wallet can't use (EIP-3326). After "User rejected", common libraries give up the whole connection. */
  rejectChain(id: number, chainId: number): Promise<void> {
    const error = { code: 4902, message: `Unrecognized chain ID "0x${chainId.toString(16)}".` };
    return this.#respond(id, { id, jsonrpc: '2.0', error });
  }

  async #respond(
    id: number,
    response: Parameters<ReturnType<typeof requireWalletKit>['respondSessionRequest']>[0]['response'],
  ): Promise<void> {
    const topic = this.requireRequestTopic();
    // A late response must not be sent for the next request.
    if (this.sessionRequestEvent?.id !== id) throw new Error(`The request ${id} has ended`);
    this.sessionRequestEvent = undefined;
    await requireWalletKit().respondSessionRequest({ topic, response });
  }

  /** Requests that came without a listener still need a response: until then, the library delivers no others. */
  setEventCallback(callback: OnHandleEvent | undefined): void {
    this.mOnHandleEvent = callback;
    const payload = this.sessionRequestEvent;
    if (payload) callback?.({ eventType: EventType.SESSION_REQUEST_V2, payload });
  }

  // State

  getApprovedSession = (): SessionTypes.Struct | undefined => this.approvedSession;

  isSwitchChainEvent = (): boolean => this.sessionRequestEvent?.params.request.method === SWITCH_CHAIN;

  isInitialized = (): boolean => hasWalletKit() && !!this.sessionProposalEvent;

  requireSessionProposalEvent(): WalletKitTypes.SessionProposal {
    if (!this.sessionProposalEvent)
      throw new Error('WalletKitClient.requireSessionProposalEvent >> sessionProposalEvent is null');
    return this.sessionProposalEvent;
  }

  requireRequestTopic(): string {
    if (!this.sessionRequestEvent) throw new Error('WalletKitClient.requireRequestTopic >> topic is null');
    return this.sessionRequestEvent.topic;
  }

  log = (message: string, ...values: unknown[]): void => console.log(`WalletKitClient ${message}`, ...values);
  debugLog = (message: string, ...values: unknown[]): void =>
    console.debug(`WalletKitClient ${message}`, ...values);
}

export const getWalletKitClient = lazy(() => new WalletKitClient());
