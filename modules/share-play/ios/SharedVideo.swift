import Foundation
import GroupActivities

/// A video that the people of a call watch together, each in their own app.
struct SharedVideo: GroupActivity {
  static let activityIdentifier = "com.halvora.shared-video"

  let title: String
  /// What the app needs to open the video. Only the app reads it.
  let extraInfo: String
  /// For those who don't have the app.
  let fallbackURL: URL?

  var metadata: GroupActivityMetadata {
    var metadata = GroupActivityMetadata()
    metadata.type = .watchTogether
    metadata.title = title
    metadata.fallbackURL = fallbackURL
    return metadata
  }
}
