import AVFAudio
import ExpoModulesCore

/// The iPhone's side of `src/platform/otherAudio`.
public class OtherAudioModule: Module {
  public func definition() -> ModuleDefinition {
    Name("QRNAudioModule")

    AsyncFunction("isMusicPlaying") { () -> Bool in
      AVAudioSession.sharedInstance().isOtherAudioPlaying
    }
  }
}
