import i18next from 'i18next'
import { distinctUntilChanged, filter, map, merge, type SchedulerLike } from 'rxjs'
import { getApiErrorCode } from '@veltra/api/errorCodes/getApiErrorCode'
import { translateApiErrorCode } from '@veltra/api/errorCodes/translateApiErrorCode'
import * as operations from '@veltra/api/operations/margin'
import { createSentSettings } from '@veltra/api/sentSettings'
import { whenSettled } from '@veltra/api/whenSettled'
import { isSMv2FeatureFlagEnabledSelector } from '@veltra/app-shared/flags/featureSelectors'
import { filterSignOutAction, isAuthenticatedSelector } from '@veltra/authentication/auth'
import { ToastService } from '@veltra/common-components/toast/ToastService'
import type { Action } from '@veltra/framework/createAction'
import { createLoadingStateEpic } from '@veltra/framework/createLoadingStateEpic'
import { ofType, type Effect } from '@veltra/framework/effects'
import { createExponentialBackoffRetryTimer } from '@veltra/framework/retryTimer'
import type { RootState } from '@veltra/framework/state'
import { setMarginElibilityDeclarationSuccess } from '@veltra/user-account/marginEligibility/actions'
import * as actions from './actions'
import { marginIsEnabledSelector, marginUserRefCurrencySelector } from './selectors'

export type MarginClient = Pick<
  typeof operations,
  'getSpotMarginFlags' | 'getSpotMarginRefCurrencies' | 'updateSpotMarginFlags'
>

const isOffered = (_action: Action, state: RootState) => isSMv2FeatureFlagEnabledSelector(state)

const onUserAuthenticated$: Effect = (_action$, state$) =>
  state$.pipe(
    map(state => isAuthenticatedSelector(state) && isSMv2FeatureFlagEnabledSelector(state)),
    distinctUntilChanged(),
    filter(Boolean),
    map(() => actions.marginGetUserFlags()),
  )

/** Those who may trade on margin from now on find its settings at once, or as soon as the exchange shows them. */
const loadOnceDeclared$ =
  (scheduler?: SchedulerLike): Effect =>
  action$ => {
    const declared$ = action$.pipe(ofType(setMarginElibilityDeclarationSuccess))
    return merge(declared$, declared$.pipe(whenSettled(scheduler))).pipe(
      map(() => actions.marginGetUserFlags()),
    )
  }

const retryDelay = createExponentialBackoffRetryTimer({ base: 2, startingDelay: 2000, maxDelay: 60_000 })

const sent = createSentSettings<operations.MarginFlags>(undefined, 'sentMarginFlags')

export const createMarginEffects = (client: MarginClient, scheduler?: SchedulerLike): readonly Effect[] => [
  onUserAuthenticated$,
  loadOnceDeclared$(scheduler),
  // They decide which form an order on margin has, and what it may ask for.
  createLoadingStateEpic(
    actions.marginGetUserFlags,
    async () => {
      const correct = sent.beginRead()
      return correct((await client.getSpotMarginFlags()).data.result)
    },
    flags => actions.marginSetUserFlags(flags),
    { filter: isOffered, cancelStream: filterSignOutAction, retries: Infinity, retryDelay, scheduler },
  ),
  createLoadingStateEpic(
    actions.marginGetRefCurrencies,
    () => client.getSpotMarginRefCurrencies(),
    ({ data }) => actions.marginSetRefCurrencies(data.result.allowed_currencies ?? []),
    { filter: isOffered },
  ),
  createLoadingStateEpic(
    actions.marginUpdateUserFlags,
    async ({ payload: { flags } }, state) => {
      const settings = {
        marginEnabled: marginIsEnabledSelector(state),
        refCurrency: marginUserRefCurrencySelector(state),
        ...flags,
      }
      const { marginEnabled: margin_enabled, refCurrency: ref_currency } = settings
      await client.updateSpotMarginFlags({ payload: { margin_enabled, ref_currency } })
      sent.keep({ margin_enabled, ...(ref_currency && { ref_currency }) })
      return settings
    },
    settings => actions.marginUpdateUserFlagsSuccess(settings),
    {
      // Each change goes out with the value that the one before has left.
      whileRunning: 'queue',
      cancelStream: filterSignOutAction,
      onCatchError: error => {
        ToastService.show({
          title: i18next.t('Shared.error'),
          text: translateApiErrorCode(getApiErrorCode(error)),
          tone: 'negative',
          about: actions.marginUpdateUserFlags.type,
        })
        // A change whose answer got lost may have been made all the same.
        return actions.marginGetUserFlags()
      },
    },
  ),
]

export const marginEffects = createMarginEffects(operations)
