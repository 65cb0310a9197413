import { Share } from 'react-native';

/** Opens the phone's share sheet. Returns "sharedAction", "dismissedAction" or "copied". */
export const shareText = async (message: string): Promise<string> => (await Share.share({ message })).action;
