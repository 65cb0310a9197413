import { lowerCased } from '@/utils/names';

/** How the user entered a recipient, as named in tracking. */
export const ToAddressSource = lowerCased(['USER_EDIT', 'PASTE', 'QR_CODE', 'ADDRESS_BOOK']);
export type ToAddressSource = (typeof ToAddressSource)[keyof typeof ToAddressSource];
