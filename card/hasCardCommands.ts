import { commands } from 'maker-data/commands.table';

/** False in a build without the data of the cards' maker: such an application is a wallet for the phone alone. */
export const hasCardCommands = 'GET_NONCE' in commands;
