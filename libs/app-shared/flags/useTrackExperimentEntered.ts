import { trackingService } from '../tracking/TrackingService'

const NOT_IN_POPULATION_VARIANT = 'Not in experiment'

interface EnteredExperiment {
  experimentName: string
  variantName: string
}

const operations = {
  trackExperimentEnteredIfInPopulation: ({ experimentName, variantName }: EnteredExperiment) => {
    if (variantName === NOT_IN_POPULATION_VARIANT) return
    void trackingService.trackEvent('Experiment Entered', { experimentName, variantName })
  },
}

/** For a screen that shows one side of an experiment. */
export const useTrackExperimentEntered = () => operations
