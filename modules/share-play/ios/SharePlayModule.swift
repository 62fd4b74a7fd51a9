import AVFoundation
import Combine
import ExpoModulesCore
import GroupActivities

// `Combine` has a `Record` too.
struct ActivityOptions: ExpoModulesCore.Record {
  @Field var extraInfo: String = ""
  @Field var fallbackURL: URL?
  /// Asks the user first whether to watch together or alone.
  @Field var prepareFirst: Bool = false
}

/// The iPhone's side of `src/platform/sharePlay`. Its state is touched on the main queue only.
public class SharePlayModule: Module {
  private let callState = GroupStateObserver()
  private let sameFile = SameFile()
  private var availability: AnyCancellable?
  private var offers: Task<Void, Never>?
  private var session: GroupSession<SharedVideo>?
  private var sessionState: AnyCancellable?

  public func definition() -> ModuleDefinition {
    Name("SharePlay")
    Events("available", "newSession", "sessionJoined", "sessionInvalidated")

    OnCreate {
      availability = callState.$isEligibleForGroupSession
        .removeDuplicates()
        .sink { [weak self] in self?.sendEvent("available", ["isAvailable": $0]) }
      offers = Task { @MainActor [weak self] in
        for await session in SharedVideo.sessions() {
          self?.receive(session)
        }
      }
    }

    OnDestroy {
      offers?.cancel()
      session?.leave()
    }

    AsyncFunction("isSharePlayAvailable") { () -> Bool in
      self.callState.isEligibleForGroupSession
    }.runOnQueue(.main)

    AsyncFunction("getInitialSession") { () -> [String: String]? in
      self.session.map(self.describe)
    }.runOnQueue(.main)

    AsyncFunction("joinSession") {
      guard let session = self.session else { return }
      if case .joined = session.state {
        self.sendEvent("sessionJoined", self.describe(session))
      } else {
        session.join()
      }
    }.runOnQueue(.main)

    AsyncFunction("startActivity") { (title: String, options: ActivityOptions) async throws -> Bool in
      let video = SharedVideo(title: title, extraInfo: options.extraInfo, fallbackURL: options.fallbackURL)
      if options.prepareFirst {
        guard case .activationPreferred = await video.prepareForActivation() else { return false }
      }
      return try await video.activate()
    }

    AsyncFunction("leaveSession") {
      self.session?.leave()
    }.runOnQueue(.main)

    AsyncFunction("endSession") {
      self.session?.end()
    }.runOnQueue(.main)

    AsyncFunction("keepInStep") { (player: SharedRef<AVPlayer>) in
      guard let session = self.session else { return }
      player.ref.playbackCoordinator.delegate = self.sameFile
      player.ref.playbackCoordinator.coordinateWithSession(session)
    }.runOnQueue(.main)
  }

  private func describe(_ session: GroupSession<SharedVideo>) -> [String: String] {
    ["extraInfo": session.activity.extraInfo]
  }

  private func receive(_ session: GroupSession<SharedVideo>) {
    // It takes the place of the one before.
    if self.session != nil { sendEvent("sessionInvalidated") }
    self.session = session
    sessionState = session.$state
      .receive(on: DispatchQueue.main)
      .sink { [weak self] state in self?.follow(session, state) }
    sendEvent("newSession", describe(session))
  }

  private func follow(_ session: GroupSession<SharedVideo>, _ state: GroupSession<SharedVideo>.State) {
    switch state {
    case .joined:
      sendEvent("sessionJoined", describe(session))
    case .invalidated:
      self.session = nil
      sendEvent("sessionInvalidated")
    default:
      break
    }
  }
}

/// The addresses of one file differ in their signatures: only the path tells what plays.
private final class SameFile: NSObject, AVPlayerPlaybackCoordinatorDelegate {
  func playbackCoordinator(
    _ coordinator: AVPlayerPlaybackCoordinator,
    identifierFor playerItem: AVPlayerItem
  ) -> String {
    (playerItem.asset as? AVURLAsset)?.url.path ?? ""
  }
}
