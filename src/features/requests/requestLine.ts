import type { TxTrackingData } from '@/features/sign/txTrackingData';
import { steadyNow } from '@/platform/steadyClock';
import { type ForeignRequest, requestEnded, tooManyRequests } from './foreignRequest';
import { Patience } from './patience';

/** The maximum number of open requests. */
const MAX_OPEN = 10;

export interface OpenRequest extends ForeignRequest {
  number: number;
  trackingData: TxTrackingData;
  /** Only the first result or error counts. */
  answer: (result: string) => void;
  refuse: (error: Error) => void;
  /** Signing has started. The request then goes on and is answered, whatever happens to its sender. */
  isSigning: boolean;
  /** The page or session was closed, or the sender has cancelled the request. */
  isForsaken: boolean;
}

/** The open requests of a page or session, oldest first. The first one is shown. */
export class RequestLine {
  #open: readonly OpenRequest[] = [];
  #count = 0;
  readonly #patience = new Patience();

  constructor(private readonly onChange: () => void) {}

  get first(): OpenRequest | undefined {
    return this.#open[0];
  }

  /** Why a request would be refused by now. */
  findRefusal({ validUntil }: ForeignRequest): Error | undefined {
    if (validUntil !== undefined && validUntil <= steadyNow()) return requestEnded();
    return this.#open.length >= MAX_OPEN || this.#patience.isOver ? tooManyRequests() : undefined;
  }

  ask(request: ForeignRequest, trackingData: TxTrackingData): Promise<string> {
    const refusal = this.findRefusal(request);
    if (refusal) return Promise.reject(refusal);
    return new Promise((resolve, reject) => {
      this.#open = [
        ...this.#open,
        {
          ...request,
          trackingData,
          number: ++this.#count,
          answer: resolve,
          refuse: reject,
          isSigning: false,
          isForsaken: false,
        },
      ];
      this.onChange();
    });
  }

  /** For requests whose sender is gone or doesn't want them any more. One that is being signed goes on. */
  end(isOver: (request: OpenRequest) => boolean, error: Error = requestEnded()): void {
    const over = this.#open.filter(one => !one.isForsaken && isOver(one));
    if (!over.length) return;
    for (const one of over) {
      if (!one.isSigning) one.refuse(error);
      one.isForsaken = true;
    }
    this.#open = this.#open.filter(one => !one.isForsaken || one.isSigning);
    this.onChange();
  }

  /** Called when signing begins and when it is cancelled. A cancelled request returns to its confirmation. */
  setSigning(request: OpenRequest, isSigning: boolean): void {
    request.isSigning = isSigning;
    if (!isSigning && request.isForsaken) this.leave(request);
  }

  leave(request: OpenRequest): void {
    // A signed payment may still be on its way to the network, and is answered then.
    if (!request.isSigning) request.refuse(requestEnded());
    this.#open = this.#open.filter(one => one !== request);
    this.onChange();
  }

  /** After too many refusals, the waiting requests are refused as well. */
  noteRejection(): void {
    this.#patience.noteRefusal();
    if (this.#patience.isOver) this.end(() => true, tooManyRequests());
  }

  noteConfirmation(): void {
    this.#patience.restore();
  }
}
