/** The text form of gRPC-web: frames of a kind (1 byte), a length (4) and their content, all in base 64. */
import type { ServiceReply } from '../server';

const TRAILER = 0x80;

function frame(kind: number, content: Uint8Array): Buffer {
  const head = Buffer.alloc(5);
  head.writeUInt8(kind);
  head.writeUInt32BE(content.length, 1);
  return Buffer.concat([head, content]);
}

/** The first message of a request or response. */
export function readGrpcMessage(body: unknown): Uint8Array {
  const frames = Buffer.from(String(body), 'base64');
  return new Uint8Array(frames.subarray(5, 5 + frames.readUInt32BE(1)));
}

const reply = (frames: Buffer[]): ServiceReply => ({
  headers: { 'Content-Type': 'application/grpc-web-text+proto' },
  body: Buffer.concat(frames).toString('base64'),
});

export const replyWithMessage = (message: Uint8Array): ServiceReply =>
  reply([frame(0, message), frame(TRAILER, Buffer.from('grpc-status:0\r\n'))]);

export const replyWithStatus = (status: number, text: string): ServiceReply =>
  reply([
    frame(TRAILER, Buffer.from(`grpc-status:${status}\r\ngrpc-message:${encodeURIComponent(text)}\r\n`)),
  ]);
