import { useSelectorSnapshot } from '@veltra/app-shared/appShared/useSelectorSnapshot'
import type { RootState } from '@veltra/framework/state'
import { kycFlowWithNameSelector } from '@veltra/onboarding/state/kycFlowSelectors'

type Version = { flowName: string; flowHash: string }

const versionSelector = (state: RootState, { flowName, flowHash }: Version) =>
  state.onboarding.kycFlow.knownFlows[flowHash] ?? kycFlowWithNameSelector(state, { flowName })

/**
 * The flow as it was when the screen opened. The exchange may change it meanwhile, or ask something else under its name;
 * all pages of one questionnaire show the same.
 */
export const useKycFlowVersion = (version: Version) => useSelectorSnapshot(versionSelector, version)
