import { isEqual } from 'es-toolkit/predicate'
import { distinctUntilChanged, ignoreElements, map, pairwise, startWith, tap } from 'rxjs'
import { startExperiments, type ExperimentEntry } from '@veltra/app-shared/appShared'
import { trackEvent } from '@veltra/app-shared/tracking'
import { ofType, type Effect } from '@veltra/framework/effects'

type Experiments = Readonly<Record<string, ExperimentEntry>>

const NOT_IN_EXPERIMENT = 'NOT_IN_EXPERIMENT'

/** How reports call each experiment. One without a name is not reported. */
export const definedExperimentNames: Readonly<Record<string, string>> = {
  forceAccountCreationExperiment: 'Force account creation',
  fundingWidgetExperiment: 'Funding widget',
  defaultOrderTypeExperiment: 'Default order type',
  loggedOutCarouselTranslationsExperiment: 'Logged-out carousel texts',
}

const reportEntered = ([before, now]: [Experiments, Experiments]) =>
  Object.entries(now).forEach(([key, entry]) => {
    const name = definedExperimentNames[key]
    if (!name || entry.variant === NOT_IN_EXPERIMENT || isEqual(entry, before[key])) return
    trackEvent('$experiment_started', { 'Experiment name': name, 'Variant name': entry.variant })
  })

export const startExperiments$: Effect = action$ =>
  action$.pipe(
    ofType(startExperiments),
    map(({ payload }): Experiments => payload.experiments),
    distinctUntilChanged(isEqual),
    startWith({}),
    pairwise(),
    tap(reportEntered),
    ignoreElements(),
  )
