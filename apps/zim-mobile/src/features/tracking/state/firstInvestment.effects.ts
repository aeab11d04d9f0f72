import { filter, first, map } from 'rxjs'
import { createOrderSuccess, earnAllocationSuccess } from '@veltra/api/apiSlice/actions/investments'
import { trackEvent } from '@veltra/app-shared/tracking'
import { isAuthenticatedSelector } from '@veltra/authentication/auth'
import { ofType, type ActionFrom, type Effect } from '@veltra/framework/effects'
import type { RootState } from '@veltra/framework/state'
import { userHasNotTradedSelector } from '@veltra/orders/firstSteps/milestones'
import { userHasNotStakedSelector } from '@veltra/portfolio/balances/stakeableAssets'
import { setUserHasNotTradedOrStaked, userHasNotTradedOrStakedSelector } from './firstInvestment'

/** Null while the account's data is missing, or the answer known already. */
const findAnswer = (state: RootState) => {
  if (!isAuthenticatedSelector(state) || userHasNotTradedOrStakedSelector(state) !== null) return null
  const [hasNotTraded, hasNotStaked] = [userHasNotTradedSelector(state), userHasNotStakedSelector(state)]
  return hasNotTraded === null || hasNotStaked === null ? null : hasNotTraded && hasNotStaked
}

export const onCheckIfUserHasMadeAnInvestment$: Effect = (_action$, state$) =>
  state$.pipe(
    map(findAnswer),
    first(answer => answer !== null, null),
    filter(answer => answer !== null),
    map(answer => setUserHasNotTradedOrStaked(answer)),
  )

type Investment = typeof createOrderSuccess | typeof earnAllocationSuccess

/** The user's first investment is reported, whichever kind it is, and no other. */
const reportFirst =
  <Source extends Investment>(source: Source, describe: (action: ActionFrom<Source>) => object): Effect =>
  (action$, state$) =>
    action$.pipe(
      ofType(source),
      filter(() => userHasNotTradedOrStakedSelector(state$.value) === true),
      map(action => {
        trackEvent('First investment created', { ...describe(action) })
        return setUserHasNotTradedOrStaked(false)
      }),
    )

export const onStakeSuccess$ = reportFirst(earnAllocationSuccess, ({ payload }) => ({
  investmentType: 'stake',
  asset: payload.asset,
}))

export const onCreateOrderSuccess$ = reportFirst(createOrderSuccess, ({ payload }) => ({
  investmentType: payload.orderType,
  pair: payload.pair.replace('/', '-'),
}))
