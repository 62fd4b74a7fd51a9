import ExpoModulesCore

/// The iPhone's side of `src/platform/downloads`.
public class BackupModule: Module {
  public func definition() -> ModuleDefinition {
    Name("Backup")

    Function("exclude") { (address: URL) in
      var file = address
      var values = URLResourceValues()
      values.isExcludedFromBackup = true
      // Left in the backup, it is still a good file.
      try? file.setResourceValues(values)
    }
  }
}
