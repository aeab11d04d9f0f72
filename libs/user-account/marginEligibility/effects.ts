/*
 * Loads the user's declaration and submits the two kinds of it, the typed margin sentence and the
 * Canadian certification. Both ways keep what was declared in the shared store of sent values,
 * then load the declaration, whose answer is corrected by those values. A success also starts a
 * later load, once the exchange has had time to decide.
 */
import { map, tap } from 'rxjs'
import { parseApiError } from '@veltra/api/errorCodes/parseApiError'
import type * as operations from '@veltra/api/operations/account'
import type { UserDeclaration } from '@veltra/api/operations/accountRecords'
import { saveSetting } from '@veltra/api/saveSetting'
import { createSentSettings } from '@veltra/api/sentSettings'
import { whenSettled } from '@veltra/api/whenSettled'
import { isAuthenticatedSelector } from '@veltra/authentication/auth'
import { createLoadingStateEpic } from '@veltra/framework/createLoadingStateEpic'
import { ofType, type ActionSource, type Effect } from '@veltra/framework/effects'
import type { RootState } from '@veltra/framework/state'
import { accountProfileCountrySelector } from '../identity'
import * as actions from './actions'
import {
  getCanadaClientCertificationRequestBody,
  getMarginEligibilityRequestBody,
  isDeclared,
  toDeclared,
} from './requestBodies'
import { isDeclarationRequiredInCountry } from './sentences'

export type DeclarationClient = Pick<typeof operations, 'getUserDeclaration' | 'createUserDeclaration'>

/**
 * Guards the loading alone. The two submitting effects have no filter and run whatever the country
 * or the sign-in.
 */
export const shouldLoadDeclaration = (_action: unknown, state: RootState) =>
  isAuthenticatedSelector(state) && isDeclarationRequiredInCountry(accountProfileCountrySelector(state))

const sent = createSentSettings<UserDeclaration>(undefined, 'sentDeclaration')

/** How the exchange has decided shows in what it tells later. */
const loadWhenSettled$: Effect = action$ =>
  action$.pipe(
    ofType<ActionSource>(
      actions.setMarginElibilityDeclarationSuccess,
      actions.setCanadaClientCertificationSuccess,
    ),
    whenSettled(),
    map(() => actions.loadMarginEligibilityDeclaration()),
  )

export const createMarginEligibilityEffects = (client: DeclarationClient): readonly Effect[] => [
  createLoadingStateEpic(
    actions.loadMarginEligibilityDeclaration,
    async () => {
      // Begun before the request, so that the start of the read is marked ahead of the wait for
      // its answer.
      const correct = sent.beginRead()
      return correct((await client.getUserDeclaration()).data.result)
    },
    declared => actions.setMarginElibilityDeclaration(declared),
    { filter: shouldLoadDeclaration },
  ),

  loadWhenSettled$,

  createLoadingStateEpic(
    actions.submitMarginEligibilityDeclaration,
    ({ payload: { userInput } }, state, signal) => {
      // Built once from the state at submission, so that what is sent, checked and kept is the
      // same. In the US, "I AM NOT AN ECP" gives { eligible_contract_participant: 'disabled' }.
      const declaration = getMarginEligibilityRequestBody(state, userInput)
      const options = { signal }
      // A send that fails may have arrived all the same, which isSaved finds out by reading the
      // declaration back. The tap keeps the values after a success and not before, so a lost
      // declaration does not correct later reads.
      return saveSetting({
        send: () => client.createUserDeclaration({ payload: declaration, options }),
        isSaved: async () =>
          isDeclared(declaration, (await client.getUserDeclaration({ options })).data.result),
      }).pipe(tap(() => sent.keep(toDeclared(declaration))))
    },
    () => [actions.loadMarginEligibilityDeclaration(), actions.setMarginElibilityDeclarationSuccess()],
    {
      whileRunning: 'ignore',
      timeout: 30_000,
      // The old error goes before the new try, or the form would show it while waiting.
      onBeforeAsyncAction: () => [
        actions.setMarginElibilityDeclarationLoading(true),
        actions.setMarginElibilityDeclarationError(),
      ],
      onCatchError: error => actions.setMarginElibilityDeclarationError(parseApiError(error)),
      // Also follows a failure or the timeout, so the form does not stay in its loading state.
      onAfterAsyncAction: () => actions.setMarginElibilityDeclarationLoading(false),
    },
  ),

  createLoadingStateEpic(
    actions.submitCanadaClientCertification,
    async ({ payload }, _state, signal) => {
      // Loaded anew, as an earlier try may have arrived although its answer got lost.
      const options = { signal }
      // A failed read becomes undefined here, so that it ends in the one message below and not in
      // an error of its own.
      const declared = await client.getUserDeclaration({ options }).then(
        ({ data }) => data.result,
        () => undefined,
      )
      // Without the present declarations there is nothing to build the request from, so the try
      // ends before anything is sent.
      if (!declared) throw new Error('User declarations not loaded')
      // What is already on record shapes the body. With permitted_client_ontario on record,
      // 'accredited' disables that one and eligible_investor and enables accredited_investor.
      const certification = getCanadaClientCertificationRequestBody(declared, payload.certificationType)
      // Nothing is sent a second time if an earlier try has arrived; the rest then goes on as
      // after a success.
      if (!isDeclared(certification, declared)) {
        await client.createUserDeclaration({ payload: certification, options })
      }
      sent.keep(toDeclared(certification))
    },
    () => [actions.loadMarginEligibilityDeclaration(), actions.setCanadaClientCertificationSuccess()],
    {
      whileRunning: 'ignore',
      timeout: 30_000,
      onBeforeAsyncAction: () => actions.setCanadaClientCertificationError(),
      // The failed request may still have reached the exchange, so the declaration is loaded to
      // show what is on record.
      onCatchError: error => [
        actions.setCanadaClientCertificationError(parseApiError(error)),
        actions.loadMarginEligibilityDeclaration(),
      ],
    },
  ),
]
