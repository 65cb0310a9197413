/** The text form of gRPC-web: frames of a kind (1 byte), a length (4) and their content, all in base 64. */
import type { ServiceReply } from '../server';

const TRAILER = 0x80;

function frame(kind: number, content: Uint8Array): Buffer {
  const head = Buffer.alloc(5);
  head.writeUInt8(kind);
  head.writeUInt32BE(content.length, 1);
  return Buffer.concat([head, content]);
}

/** The one message of a request. */
export const readGrpcRequest = (body: unknown): Uint8Array =>
  new Uint8Array(Buffer.from(String(body), 'base64').subarray(5));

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
