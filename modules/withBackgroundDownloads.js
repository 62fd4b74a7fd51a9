const { withAppDelegate } = require('expo/config-plugins');

/** Wakes the app when a download has ended in the background. Everything else is Expo's. */
const method = `
  public override func application(
    _ application: UIApplication,
    handleEventsForBackgroundURLSession identifier: String,
    completionHandler: @escaping () -> Void
  ) {
    if identifier.contains("backgrounddownloadtask") {
      RNBackgroundDownloader.setCompletionHandlerWithIdentifier(identifier, completionHandler: completionHandler)
    } else {
      super.application(application, handleEventsForBackgroundURLSession: identifier, completionHandler: completionHandler)
    }
  }
`;

const start = /class AppDelegate: ExpoAppDelegate \{\n/;

/**
 * Expo's app delegate has this method, so that ours must override it. The package's own plugin, listed before this one,
 * would add it without `override`, and leaves it alone when it is there.
 */
module.exports = config =>
  withAppDelegate(config, result => {
    const { contents } = result.modResults;
    if (!start.test(contents)) throw new Error('The app delegate has changed: background downloads need a new place');
    result.modResults.contents = contents.replace(start, found => found + method);
    return result;
  });
