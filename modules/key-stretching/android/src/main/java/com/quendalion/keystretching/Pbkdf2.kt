package com.quendalion.keystretching

import java.nio.ByteBuffer
import javax.crypto.Mac
import javax.crypto.spec.SecretKeySpec

private const val ALGORITHM = "HmacSHA512"

/** PBKDF2 (RFC 8018). Android's own takes text alone for a password, and Cardano stretches bytes. */
internal fun pbkdf2Sha512(password: ByteArray, salt: ByteArray, rounds: Int, length: Int): ByteArray {
  val mac = Mac.getInstance(ALGORITHM)
  mac.init(SecretKeySpec(password, ALGORITHM))
  val size = mac.macLength
  val key = ByteArray(length)
  for (from in 0 until length step size) {
    mac.update(salt)
    var digest = mac.doFinal(ByteBuffer.allocate(4).putInt(from / size + 1).array())
    val block = digest.copyOf()
    repeat(rounds - 1) {
      digest = mac.doFinal(digest)
      for (at in block.indices) block[at] = (block[at].toInt() xor digest[at].toInt()).toByte()
    }
    System.arraycopy(block, 0, key, from, minOf(size, length - from))
  }
  return key
}
