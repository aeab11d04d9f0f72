import { useTranslation } from 'react-i18next'
import { useDispatch, useSelector } from 'react-redux'
import { ErrorState } from '@veltra/common-components/empty-states'
import type { RootState } from '@veltra/framework/state'
import { fetchBundledPositions } from '@veltra/margin/positions/actions'
import {
  errorForBundledPositionsSelector,
  spotOpenBundledPositionsSelector,
} from '@veltra/margin/positions/selectors'

/** What was known before a failure stays in sight. */
export const areMarginPositionsMissingSelector = (state: RootState) =>
  spotOpenBundledPositionsSelector(state) === null && errorForBundledPositionsSelector(state) !== null

/** Says that the list lacks the margin positions, if they could not be loaded. */
export const MissingPositions = () => {
  const { t } = useTranslation()
  const dispatch = useDispatch()
  if (!useSelector(areMarginPositionsMissingSelector)) return null
  return (
    <ErrorState.Container
      copy={t('Trades.Positions.loadFailed')}
      buttonCopy={t('Components.listState.retry')}
      spacingTop={4}
      onPress={() => dispatch(fetchBundledPositions())}
    />
  )
}
