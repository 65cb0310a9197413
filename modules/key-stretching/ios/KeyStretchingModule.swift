import CommonCrypto
import ExpoModulesCore

public class KeyStretchingModule: Module {
  public func definition() -> ModuleDefinition {
    Name("KeyStretching")

    Function("pbkdf2Sha512") { (password: Data, salt: Data, rounds: Int, length: Int) -> Data in
      let secret: [CChar] = password.map { CChar(bitPattern: $0) }
      let salted = [UInt8](salt)
      var key = [UInt8](repeating: 0, count: length)
      let status = CCKeyDerivationPBKDF(
        CCPBKDFAlgorithm(kCCPBKDF2),
        secret,
        secret.count,
        salted,
        salted.count,
        CCPseudoRandomAlgorithm(kCCPRFHmacAlgSHA512),
        UInt32(rounds),
        &key,
        length
      )
      if status != 0 {
        throw Exception(name: "KeyStretchingException", description: "PBKDF2 ended with \(status)")
      }
      return Data(key)
    }
  }
}
