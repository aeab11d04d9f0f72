export { createFeatureFlagSelector, type FeatureFlags, type FlagValues } from './createFeatureFlagSelector'
export { LaunchDarklyService, launchDarklyService } from './LaunchDarklyService'
export * from './selectors'
export { useTrackExperimentEntered } from './useTrackExperimentEntered'
