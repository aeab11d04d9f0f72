import { useTranslation } from 'react-i18next'
import { useDispatch, useSelector } from 'react-redux'
import { ErrorState } from '@veltra/common-components/empty-states'
import { fetchBundledPositions } from '@veltra/margin/positions/actions'
import { areMarginPositionsMissingSelector } from '@veltra/margin/positions/selectors'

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
