import { filter, map } from 'rxjs'
import { parseApiError } from '@veltra/api/errorCodes/parseApiError'
import type * as operations from '@veltra/api/operations/account'
import { isAuthenticatedSelector } from '@veltra/authentication/auth'
import { createLoadingStateEpic } from '@veltra/framework/createLoadingStateEpic'
import { ofType, type Effect } from '@veltra/framework/effects'
import type { RootState } from '@veltra/framework/state'
import { setAccountProfile } from '../actions'
import { accountProfileCountrySelector } from '../identity'
import * as actions from './actions'
import { isDeclarationRequiredInCountry, MARGIN_ELIGIBILITY_CONFIRMATION_SENTENCES } from './sentences'

export type DeclarationClient = Pick<typeof operations, 'getUserDeclaration' | 'createUserDeclaration'>

export const shouldLoadDeclaration = (_action: unknown, state: RootState) =>
  isAuthenticatedSelector(state) && isDeclarationRequiredInCountry(accountProfileCountrySelector(state))

/** Nothing but the exact sentences declares anything. */
export const getMarginEligibilityRequestBody = (state: RootState, userInput: string) => {
  const country = accountProfileCountrySelector(state)
  if (!isDeclarationRequiredInCountry(country)) return {}
  const sentences = MARGIN_ELIGIBILITY_CONFIRMATION_SENTENCES[country]
  const selection = (['enabled', 'disabled'] as const).find(name => sentences[name] === userInput)
  if (!selection) return {}
  return country === 'US'
    ? { eligible_contract_participant: selection }
    : { permitted_client_canada: { selection } }
}

const loadWithProfile$: Effect = action$ =>
  action$.pipe(
    ofType(setAccountProfile),
    filter(({ payload }) => !!payload),
    map(() => actions.loadMarginEligibilityDeclaration()),
  )

export const createMarginEligibilityEffects = (client: DeclarationClient): readonly Effect[] => [
  loadWithProfile$,
  createLoadingStateEpic(
    actions.loadMarginEligibilityDeclaration,
    () => client.getUserDeclaration(),
    ({ data }) => actions.setMarginElibilityDeclaration(data.result),
    { filter: shouldLoadDeclaration },
  ),
  createLoadingStateEpic(
    actions.submitMarginEligibilityDeclaration,
    ({ payload }, state) =>
      client.createUserDeclaration({ payload: getMarginEligibilityRequestBody(state, payload.userInput) }),
    () => [actions.loadMarginEligibilityDeclaration(), actions.setMarginElibilityDeclarationSuccess()],
    {
      whileRunning: 'ignore',
      onBeforeAsyncAction: () => [
        actions.setMarginElibilityDeclarationLoading(true),
        actions.setMarginElibilityDeclarationError(),
      ],
      onCatchError: error => actions.setMarginElibilityDeclarationError(parseApiError(error)),
      onAfterAsyncAction: () => actions.setMarginElibilityDeclarationLoading(false),
    },
  ),
]
