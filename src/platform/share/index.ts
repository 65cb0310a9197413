import { Share } from 'react-native';

/** Opens the phone's share sheet. Answers what became of it: "sharedAction", "dismissedAction", or "copied". */
export const shareText = async (message: string): Promise<string> => (await Share.share({ message })).action;
