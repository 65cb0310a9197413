/** Only browsers show all components on a page of their own. */
export const openGallery: (() => void) | undefined = undefined;
