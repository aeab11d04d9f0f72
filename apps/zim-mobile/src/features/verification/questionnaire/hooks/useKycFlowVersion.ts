import { useSelectorSnapshot } from '@veltra/app-shared/appShared/useSelectorSnapshot'
import type { RootState } from '@veltra/framework/state'
import { kycFlowWithNameSelector } from '@veltra/onboarding/state/kycFlowSelectors'

/** The exchange has struck it off its list, and may ask something else under its name by now. */
const answeredFlowSelector = (state: RootState, { flowName }: { flowName: string }) => {
  const { knownFlows, flows } = state.onboarding.kycFlow
  return Object.values(knownFlows).findLast(flow => flow?.name === flowName && !flows?.includes(flow))
}

/** The last flow of this name that the user has answered. */
export const useAnsweredFlow = (flowName: string) => useSelectorSnapshot(answeredFlowSelector, { flowName })

type Version = { flowName: string; flowHash: string }

const versionSelector = (state: RootState, { flowName, flowHash }: Version) =>
  state.onboarding.kycFlow.knownFlows[flowHash] ?? kycFlowWithNameSelector(state, { flowName })

/**
 * The flow as it was when the screen opened. The exchange may change it meanwhile, or ask something else under its name;
 * all pages of one questionnaire show the same.
 */
export const useKycFlowVersion = (version: Version) => useSelectorSnapshot(versionSelector, version)
