/*
 * Opens the gallery page at the root of the current origin.
 */
import { followLink } from '@/platform/links';

export const openGallery: (() => void) | undefined = () =>
  followLink(new URL('/gallery', location.href).href);
