import { uniqBy } from 'es-toolkit/array'
import { createSelector } from 'reselect'
import { dynamicContentConfigSelector } from '@veltra/app-shared/flags/featureSelectors'
import { featureFlagsHaveLoadedSelector } from '@veltra/app-shared/flags/selectors'
import type { DynamicContentItem } from '@veltra/app-shared/flags/tables/dynamic-content'
import { EMPTY_ARRAY } from '@veltra/app-shared/utils/emptyValues'
import { isAuthenticatedSelector } from '@veltra/authentication/auth'
import { isStakingAvailableSelector } from '@veltra/earn/availability'
import { earnAllocationsHaveLoadedSelector } from '@veltra/earn/strategies'
import type { RootState } from '@veltra/framework/state'
import { accountProfileLoadedSelector } from '@veltra/user-account/identity'
import {
  accountPreferencesLoadedSelector,
  acknowledgementsSelector,
  type Acknowledgements,
} from '@veltra/user-account/selectors'
import { acceptancesSelector } from './acknowledgements'
import { dynamicContentFactsSelector } from './facts'
import { isItemVisible } from './isItemVisible'

/** Under which the account remembers that the user has accepted an item. */
export const getAcknowledgementKey = ({ id, regulatoryItemKey = id }: DynamicContentItem) => regulatoryItemKey

interface Acceptance {
  item: DynamicContentItem
  userAcknowledgements?: Acknowledgements
}

export const isRegulatoryItemAlreadyAccepted = ({ item, userAcknowledgements = {} }: Acceptance) =>
  Object.hasOwn(userAcknowledgements, getAcknowledgementKey(item))

/** Who has accepted a notice twice, and the exchange didn't store it, is asked again only after the next start. */
const MOST_ACCEPTANCES = 2

/** Whether all is known that decides which notices are due. */
export const isRegulatoryDynamicContentReadySelector = (state: RootState) =>
  featureFlagsHaveLoadedSelector(state) &&
  accountPreferencesLoadedSelector(state) &&
  // Some are meant for one country alone.
  accountProfileLoadedSelector(state) &&
  isAuthenticatedSelector(state) &&
  (!isStakingAvailableSelector(state) || earnAllocationsHaveLoadedSelector(state))

/**
 * The notices that the user still has to accept, in the order in which they open. Of those that share an id, and so their
 * screen, one is due at a time.
 */
export const dueNoticesSelector = createSelector(
  [
    dynamicContentConfigSelector,
    dynamicContentFactsSelector,
    accountPreferencesLoadedSelector,
    acknowledgementsSelector,
    acceptancesSelector,
  ],
  ({ config = EMPTY_ARRAY }, facts, areAcknowledgementsKnown, userAcknowledgements, acceptances) =>
    areAcknowledgementsKnown
      ? uniqBy(
          config.filter(
            item =>
              item.type === 'regulatory' &&
              !isRegulatoryItemAlreadyAccepted({ item, userAcknowledgements }) &&
              (acceptances[getAcknowledgementKey(item)] ?? 0) < MOST_ACCEPTANCES &&
              isItemVisible({ item, facts, slot: 'regulatory' }),
          ),
          ({ id }) => id,
        )
      : EMPTY_ARRAY,
)
