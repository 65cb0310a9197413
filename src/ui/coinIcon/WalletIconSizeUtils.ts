/** The sizes of a coin's icon, relative to its diameter. */
export class WalletIconSizeUtils {
  /** The standard diameter. The widths below are for this one. */
  static readonly BASE_SIZE = 36;
  static readonly SMALL_ICON_SIZE_TO_BIG_RATIO = 2.5;
  static readonly BIG_ICON_BORDER_WIDTH = 1;
  static readonly BIG_ICON_BORDER_GAP_WIDTH = 2;
  static readonly SMALL_ICON_BORDER_WIDTH = 1;
  static readonly SMALL_ICON_BORDER_GAP_WIDTH = 0;

  static getBigIconSize(size: number): number {
    return size;
  }

  static getBigIconBorderWidth(size: number): number {
    return scale(size, WalletIconSizeUtils.BIG_ICON_BORDER_WIDTH);
  }

  static getBigIconBorderGapWidth(size: number): number {
    return scale(size, WalletIconSizeUtils.BIG_ICON_BORDER_GAP_WIDTH);
  }

  static getBigIconContainerSize(size: number): number {
    const { getBigIconBorderGapWidth: gap, getBigIconBorderWidth: border } = WalletIconSizeUtils;
    return size + 2 * (gap(size) + border(size));
  }

  static getSmallIconSize(size: number): number {
    return size / WalletIconSizeUtils.SMALL_ICON_SIZE_TO_BIG_RATIO;
  }

  static getSmallIconBorderWidth(size: number): number {
    return scale(size, WalletIconSizeUtils.SMALL_ICON_BORDER_WIDTH);
  }

  static getSmallIconBorderGapWidth(size: number): number {
    return scale(size, WalletIconSizeUtils.SMALL_ICON_BORDER_GAP_WIDTH);
  }

  static getSmallIconContainerSize(size: number): number {
    const { getSmallIconBorderGapWidth: gap, getSmallIconBorderWidth: border } = WalletIconSizeUtils;
    return WalletIconSizeUtils.getSmallIconSize(size) + 2 * (gap(size) + border(size));
  }

  /** The badge's distance from the left and the top. Its centre is on the ring, at the lower right. */
  static calculateSmallIconPosition(size: number): number {
    const radius = WalletIconSizeUtils.getBigIconContainerSize(size) / 2;
    return radius + radius / Math.SQRT2 - WalletIconSizeUtils.getSmallIconContainerSize(size) / 2;
  }
}

function scale(size: number, width: number): number {
  return (size / WalletIconSizeUtils.BASE_SIZE) * width;
}
