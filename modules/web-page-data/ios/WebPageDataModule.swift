import ExpoModulesCore
import WebKit

public class WebPageDataModule: Module {
  public func definition() -> ModuleDefinition {
    Name("WebPageData")

    AsyncFunction("erase") { @MainActor () async throws in
      await WKWebsiteDataStore.default().removeData(
        ofTypes: WKWebsiteDataStore.allWebsiteDataTypes(),
        modifiedSince: .distantPast
      )
    }
  }
}
