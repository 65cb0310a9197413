import { commands } from 'maker-data/commands.table';
import type { CardType, Transport } from './transport/transport';

export interface SentCommand {
  /** The command's name in the table. */
  name: string;
  P1: string;
  P2: string;
  /** The payload, without its checksum. */
  data: string;
}

/** A transport for tests: keeps what is sent and answers by the command's name; "9000" where nothing is said. */
export interface RecordingTransport extends Transport {
  readonly sent: SentCommand[];
}

type Answers = { [name in keyof typeof commands]?: string | Error };

export function recordingTransport(cardType: CardType, answers: Answers = {}): RecordingTransport {
  const sent: SentCommand[] = [];
  return {
    cardType,
    sent,
    async request(command, data) {
      const [CLA, INS, P1 = '', P2 = ''] = command.slice(4).match(/../g) ?? [];
      const names = Object.keys(commands) as (keyof typeof commands)[];
      const name = names.find(
        candidate => commands[candidate].CLA === CLA && commands[candidate].INS === INS,
      );
      if (!name) throw new Error(`No such command: ${command}`);
      sent.push({ name, P1, P2, data: data.slice(0, -2) });
      const answer = answers[name] ?? '9000';
      if (answer instanceof Error) throw answer;
      return answer;
    },
  };
}
