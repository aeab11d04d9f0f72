import { filter, of, switchMap } from 'rxjs'
import type { Effect } from '@veltra/framework/effects'
import { setFeatureFlags, startExperiments } from '../appShared/actions'
import { launchDarklyService } from './LaunchDarklyService'

type FlagSource = Pick<typeof launchDarklyService, 'flags$' | 'experiments'>

/** Stores each set of flag values and tells which experiments the user is in. */
const createFeatureFlagsEffect =
  (service: FlagSource): Effect =>
  () =>
    service.flags$.pipe(
      filter(flags => flags !== undefined),
      switchMap(flags => {
        const entered = Object.entries(service.experiments).filter(
          ([, { variant, alias }]) => variant && alias,
        )
        return of(setFeatureFlags(flags), startExperiments(Object.fromEntries(entered)))
      }),
    )

export const featureFlags$ = createFeatureFlagsEffect(launchDarklyService)

export const featureFlagsEffects: readonly Effect[] = [featureFlags$]
