/*
 * Keeps the flows whose kind is known and switched on. Each flow is held against the rules from
 * the top, and the first match alone asks the state; a later rule can't rescue a flow whose flag
 * is off. Without a match the lookup gives undefined, which drops the flow.
 */
import type { KycFlowRecord } from '@veltra/api/operations/kyc'
import type { RootState } from '@veltra/framework/state'
import * as flags from '../state/flagSelectors'
import * as kinds from './flowKinds'

/**
 * The second function gets the whole state, so a flag selector fits in as it is. A constant stands
 * where no flag has a say: false hides the kind for good, true shows it at any time.
 */
type Rule = readonly [isMet: (flow: KycFlowRecord) => boolean, isEnabled: (state: RootState) => boolean]

/** The first that is met decides. What none of them knows, the app can't show. */
const RULES: readonly Rule[] = [
  [kinds.isZimIndividualFlow, () => false],
  [({ name, title, type }) => kinds.isVKICFlow(name, title, type), flags.kycFlowEnabledSelector],
  [kinds.isQulFlow, flags.qulFlowsEnabledSelector],
  [kinds.isBviFlow, flags.bviFlowsEnabledSelector],
  [({ name, title }) => kinds.isQENSsnFlow(name, title), flags.qenFlowsEnabledSelector],
  [({ title }) => kinds.isQENDocumentsFlow(title), flags.qenFlowsEnabledSelector],
  [({ name, title }) => kinds.isQENSsnOccupationFlow(name, title), flags.qenSSNOccupationEnabledSelector],
  [kinds.isBriselFlow, flags.briselFlowsEnabledSelector],
  [kinds.isSpainVaspFlow, flags.spainVaspEnabledSelector],
  [({ name, title }) => kinds.isUKFinPromFlow(name, title), flags.ukFinPromFlowsEnabledSelector],
  [kinds.isEuropeLegalFlow, flags.europeTermsOfServiceEnabledSelector],
  [kinds.isGlobalLegalFlow, flags.globalTermsOfServiceEnabledSelector],
  [kinds.isLegalFlow, () => true],
]

/** The flows that the app may show by its flags, in their order. */
export const filterEnabledFlows = (flows: readonly KycFlowRecord[], state: RootState) =>
  flows.filter(flow => RULES.find(([isMet]) => isMet(flow))?.[1](state))
