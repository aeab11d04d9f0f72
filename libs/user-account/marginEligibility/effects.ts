import { isRefusal } from '@veltra/api/errorCodes/isRefusal'
import { parseApiError } from '@veltra/api/errorCodes/parseApiError'
import type * as operations from '@veltra/api/operations/account'
import { isAuthenticatedSelector } from '@veltra/authentication/auth'
import { createLoadingStateEpic } from '@veltra/framework/createLoadingStateEpic'
import type { Effect } from '@veltra/framework/effects'
import type { RootState } from '@veltra/framework/state'
import { accountProfileCountrySelector } from '../identity'
import * as actions from './actions'
import {
  getCanadaClientCertificationRequestBody,
  getMarginEligibilityRequestBody,
  isDeclared,
} from './requestBodies'
import { isDeclarationRequiredInCountry } from './sentences'

export type DeclarationClient = Pick<typeof operations, 'getUserDeclaration' | 'createUserDeclaration'>

export const shouldLoadDeclaration = (_action: unknown, state: RootState) =>
  isAuthenticatedSelector(state) && isDeclarationRequiredInCountry(accountProfileCountrySelector(state))

export const createMarginEligibilityEffects = (client: DeclarationClient): readonly Effect[] => [
  createLoadingStateEpic(
    actions.loadMarginEligibilityDeclaration,
    () => client.getUserDeclaration(),
    ({ data }) => actions.setMarginElibilityDeclaration(data.result),
    { filter: shouldLoadDeclaration },
  ),

  createLoadingStateEpic(
    actions.submitMarginEligibilityDeclaration,
    async ({ payload: { userInput } }, state, signal) => {
      const declaration = getMarginEligibilityRequestBody(state, userInput)
      const options = { signal }
      try {
        await client.createUserDeclaration({ payload: declaration, options })
      } catch (error) {
        // Perhaps only the answer got lost.
        if (isRefusal(error)) throw error
        const declared = await client.getUserDeclaration({ options }).catch(() => undefined)
        if (!declared || !isDeclared(declaration, declared.data.result)) throw error
      }
    },
    () => [actions.loadMarginEligibilityDeclaration(), actions.setMarginElibilityDeclarationSuccess()],
    {
      whileRunning: 'ignore',
      timeout: 30_000,
      onBeforeAsyncAction: () => [
        actions.setMarginElibilityDeclarationLoading(true),
        actions.setMarginElibilityDeclarationError(),
      ],
      onCatchError: error => actions.setMarginElibilityDeclarationError(parseApiError(error)),
      onAfterAsyncAction: () => actions.setMarginElibilityDeclarationLoading(false),
    },
  ),

  createLoadingStateEpic(
    actions.submitCanadaClientCertification,
    async ({ payload }, _state, signal) => {
      // Loaded anew, as an earlier try may have arrived although its answer got lost.
      const options = { signal }
      const declared = await client.getUserDeclaration({ options }).then(
        ({ data }) => data.result,
        () => undefined,
      )
      if (!declared) throw new Error('User declarations not loaded')
      const certification = getCanadaClientCertificationRequestBody(declared, payload.certificationType)
      if (!isDeclared(certification, declared)) {
        await client.createUserDeclaration({ payload: certification, options })
      }
    },
    () => [actions.loadMarginEligibilityDeclaration(), actions.setCanadaClientCertificationSuccess()],
    {
      whileRunning: 'ignore',
      timeout: 30_000,
      onBeforeAsyncAction: () => actions.setCanadaClientCertificationError(),
      onCatchError: error => [
        actions.setCanadaClientCertificationError(parseApiError(error)),
        actions.loadMarginEligibilityDeclaration(),
      ],
    },
  ),
]
