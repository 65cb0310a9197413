import { CardType, type Transport } from 'card-sdk';
import { TransportError } from 'card-sdk/error';
import { logPayload } from 'card-sdk/utils/log';
import { messageOf } from '@/utils/texts';
import { SECOND } from '@/utils/time';

/** The computer that runs the emulated phone. Needs `adb reverse tcp:9527 tcp:9527`. */
export const JCVM_BASE_URL = 'http://localhost:9527';
export const JCVM_REQUEST_TIMEOUT_MILLIS = 30 * SECOND;

const PID = '00';
const CMD_LEN = '09';
const SEND_APDU = '/card/sendAPDUCommand';

/** CLA, INS, P1 and P2 of a command frame, as signed bytes for the emulator, which is written in Java. */
export function decodeCommand(command: string) {
  const byteAt = (position: number) =>
    (Number.parseInt(command.slice(position, position + 2), 16) << 24) >> 24;
  return { cla: byteAt(4), ins: byteAt(6), p1: byteAt(8), p2: byteAt(10) };
}

/** The transport to a card emulator on the developer's computer. */
export class HttpTransport implements Transport {
  seVersion?: number;

  constructor(
    private readonly baseUrl: string,
    readonly cardType: CardType = CardType.Uvo,
  ) {}

  request = async (command: string, data: string): Promise<string> => {
    if (!command.startsWith(PID + CMD_LEN)) throw new TransportError('http', 'Unknown command payload.');
    const patience = new AbortController();
    const timer = setTimeout(() => patience.abort(), JCVM_REQUEST_TIMEOUT_MILLIS);
    try {
      const response = await fetch(this.baseUrl + SEND_APDU, {
        method: 'POST',
        headers: { 'Content-Type': 'application/json' },
        // The last byte is a checksum of the frame.
        body: JSON.stringify({ ...decodeCommand(command), data: data.slice(0, -2) }),
        signal: patience.signal,
      });
      const reply = await response.text();
      if (!response.ok) throw new Error(`${response.status} ${reply}`);
      logPayload('response data:', reply);
      return reply;
    } catch (error) {
      throw new TransportError('http', messageOf(error));
    } finally {
      clearTimeout(timer);
    }
  };
}

/** The first command of programs that look for a card. */
const PROBE = '000980CA00000000000000';

/** Rejects if nothing responds. */
export async function createTransport(baseUrl = JCVM_BASE_URL, cardType?: CardType): Promise<HttpTransport> {
  const transport = new HttpTransport(baseUrl, cardType);
  await transport.request(PROBE, '');
  return transport;
}
