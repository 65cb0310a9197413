import ExpoModulesCore

public class SteadyClockModule: Module {
  public func definition() -> ModuleDefinition {
    Name("SteadyClock")

    Function("milliseconds") { () -> Double in
      Double(clock_gettime_nsec_np(CLOCK_MONOTONIC_RAW)) / 1_000_000
    }
  }
}
