/**
 * How a command crosses Bluetooth LE. The header of the frame is written to `command`; the data follows in as many
 * packets as the header counts, written to `data`. The reply comes as notifications of `reply` in the same packets.
 *
 * A packet: its number from 1, the count of all packets (one byte each), then up to 18 bytes. A reply is never
 * empty: it ends with the status word.
 */
export const cardGatt = {
  service: '0000a000-0000-1000-8000-00805f9b34fb',
  command: '0000a001-0000-1000-8000-00805f9b34fb',
  data: '0000a002-0000-1000-8000-00805f9b34fb',
  reply: '0000a003-0000-1000-8000-00805f9b34fb',
  packetBytes: 18,
} as const;
