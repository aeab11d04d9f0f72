import { setAuthenticated } from '@veltra/authentication/authActions'
import { createReducer } from '@veltra/framework/createReducer'
import { isListOf, isText } from '@veltra/framework/kinds'
import { persistReducer } from '@veltra/framework/persist'
import { storeAnswer, type KycAnswers } from '../kyc/answers'
import type { KycFlow, KycSubmitResult } from '../kyc/flow'
import * as actions from './kycFlowActions'

export interface KycFlowState {
  /** What the user has to answer now. Null until the exchange has told. */
  readonly flows: readonly KycFlow[] | null
  /** Every version of a flow that was there, by hash: what a user has answered must be sent as it was asked. */
  readonly knownFlows: Readonly<Record<string, KycFlow | undefined>>
  /** By the name of the flow. */
  readonly flowAnswers: Readonly<Record<string, KycAnswers | undefined>> | null
  readonly flowsLoaded: boolean
  /** The last answer to the question for flows was none. */
  readonly hasFailed: boolean
  /** By the hash of the flow. */
  readonly submitResults: Readonly<Record<string, KycSubmitResult | undefined>>
  readonly dismissedFlowIds: readonly string[]
  readonly acknowledgedFlowIds: readonly string[]
  readonly getKycFlowsActionStatus: actions.GetKycFlowsStatus
}

const INITIAL_STATE: KycFlowState = Object.freeze({
  flows: null,
  knownFlows: {},
  flowAnswers: null,
  flowsLoaded: false,
  hasFailed: false,
  submitResults: {},
  dismissedFlowIds: [],
  acknowledgedFlowIds: [],
  getKycFlowsActionStatus: 'NOT_SET',
})

const storeResult = (state: KycFlowState, result: KycSubmitResult): KycFlowState => ({
  ...state,
  submitResults: { ...state.submitResults, [result.flowHash]: result },
})

export const kycFlowReducerFunction = createReducer(INITIAL_STATE, on => [
  on(actions.getKycFlows, state => ({ ...state, getKycFlowsActionStatus: 'LOADING' })),
  on(actions.setGetKycFlowsActionStatus, (state, { payload }) => ({
    ...state,
    getKycFlowsActionStatus: payload.status,
    hasFailed: payload.status === 'ERROR',
  })),
  on(actions.setKycFlows, (state, { payload: { kycFlows } }) => ({
    ...state,
    flows: kycFlows,
    knownFlows: { ...state.knownFlows, ...Object.fromEntries(kycFlows.map(flow => [flow.hash, flow])) },
    flowsLoaded: true,
    hasFailed: false,
    getKycFlowsActionStatus: 'SUCCESS',
  })),
  on(actions.setKycAnswer, (state, { payload: { flowName, patch } }) => ({
    ...state,
    flowAnswers: {
      ...state.flowAnswers,
      [flowName]: storeAnswer(state.flowAnswers?.[flowName] ?? {}, patch),
    },
  })),
  on(actions.submitKycFlowData, (state, { payload: { id, type, title, hash } }) =>
    storeResult(state, { flowId: id, flowType: type, flowTitle: title, flowHash: hash, result: 'LOADING' }),
  ),
  on(actions.setSubmitKycFlowResult, (state, { payload: { flowName: _name, ...result } }) =>
    storeResult(state, result),
  ),
  on(actions.dismissedKycFlowBanner, (state, { payload }) => ({
    ...state,
    dismissedFlowIds: [...state.dismissedFlowIds, payload.flowId],
  })),
  on(actions.acknowledgedKycFlow, (state, { payload }) => ({
    ...state,
    acknowledgedFlowIds: [...state.acknowledgedFlowIds, payload.flowId],
  })),
  // Nothing changes but the time: whoever reads the clock has to read it again.
  on(actions.coolOffPeriodEnded, state => ({ ...state })),
  on(setAuthenticated, (state, { payload }) => (payload.authenticated ? state : INITIAL_STATE)),
])

export const kycFlowReducer = persistReducer<KycFlowState>(
  {
    key: 'kycFlowReducer',
    timeout: 0,
    whitelist: ['dismissedFlowIds', 'acknowledgedFlowIds'],
    kinds: { dismissedFlowIds: isListOf(isText), acknowledgedFlowIds: isListOf(isText) },
  },
  kycFlowReducerFunction,
)
