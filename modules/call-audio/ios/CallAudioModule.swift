import AVFAudio
import Combine
import ExpoModulesCore
import WebRTC

/// The iPhone's side of `src/platform/callAudio`. Its state is touched on its own queue only.
public class CallAudioModule: Module {
  private typealias Setup = (
    category: AVAudioSession.Category, mode: AVAudioSession.Mode, options: AVAudioSession.CategoryOptions
  )

  private let queue = DispatchQueue(label: "com.halvora.call-audio")
  private let session = AVAudioSession.sharedInstance()
  private var earlier: Setup?
  private var routeChanges: AnyCancellable?

  public func definition() -> ModuleDefinition {
    Name("CallAudio")

    AsyncFunction("start") { () -> Void in
      // A web page's video has a session of its own: without mixing, the two silence each other. WebRTC takes these
      // options whenever the call's sound begins.
      let call = RTCAudioSessionConfiguration.webRTC()
      call.categoryOptions.formUnion([.mixWithOthers, .defaultToSpeaker])
      let setup: Setup = (.playAndRecord, .voiceChat, call.categoryOptions)

      self.earlier = (self.session.category, self.session.mode, self.session.categoryOptions)
      self.apply(setup)
      // The app's other sounds set a category without the microphone.
      self.routeChanges = NotificationCenter.default
        .publisher(for: AVAudioSession.routeChangeNotification)
        .receive(on: self.queue)
        .sink { [weak self] _ in
          guard let self, self.session.category != .playAndRecord else { return }
          self.apply(setup)
        }
    }.runOnQueue(queue)

    AsyncFunction("stop") { () -> Void in
      self.routeChanges = nil
      if let earlier = self.earlier { self.apply(earlier) }
    }.runOnQueue(queue)
  }

  private func apply(_ setup: Setup) {
    do {
      try session.setCategory(setup.category, mode: setup.mode, options: setup.options)
    } catch {
      log.warn("The audio session refused \(setup.category.rawValue): \(error.localizedDescription)")
    }
  }
}
