internal import ExpoModulesCore
import LocalAuthentication

class FaceIdModule: Module {
  func definition() -> ModuleDefinition {
    Name("FaceIdModule")

    AsyncFunction("getPermission") { () -> String in
      let context = LAContext()
      var error: NSError?
      if context.canEvaluatePolicy(.deviceOwnerAuthenticationWithBiometrics, error: &error) {
        return "granted"
      }
      // A phone that has Face ID, but not for this app, says so by the kind of its sensor.
      let isRefused = context.biometryType == .faceID && error?.code == LAError.biometryNotAvailable.rawValue
      return isRefused ? "blocked" : "unavailable"
    }
  }
}
