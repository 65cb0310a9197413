package com.quendalion.keystretching

import expo.modules.kotlin.modules.Module
import expo.modules.kotlin.modules.ModuleDefinition

class KeyStretchingModule : Module() {
  override fun definition() = ModuleDefinition {
    Name("KeyStretching")

    Function("pbkdf2Sha512") { password: ByteArray, salt: ByteArray, rounds: Int, length: Int ->
      pbkdf2Sha512(password, salt, rounds, length)
    }
  }
}
