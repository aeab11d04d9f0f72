import { createAction } from '@veltra/framework/createAction'
import type { RootState } from '@veltra/framework/state'

export const setShowStakeRestrictedBanner = createAction(
  'APP/SHOW_STAKE_RESTRICTED_BANNER',
  (showStakeRestrictedBanner: boolean) => ({ showStakeRestrictedBanner }),
)

/** False for good once the user has closed the notice. */
export const showStakeRestrictedBannerSelector = ({ app }: RootState) => app.showStakeRestrictedBanner
