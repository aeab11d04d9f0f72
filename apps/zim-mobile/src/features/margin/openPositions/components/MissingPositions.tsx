import { useTranslation } from 'react-i18next'
import { useDispatch, useSelector } from 'react-redux'
import { ErrorState } from '@veltra/common-components/empty-states'
import type { RootState } from '@veltra/framework/state'
import { hasFuturesSignInErrorSelector } from '@veltra/futures/slice/access'
import { fetchBundledPositions } from '@veltra/margin/positions/actions'
import { areMarginPositionsMissingSelector } from '@veltra/margin/positions/selectors'

export const arePositionsMissingSelector = (state: RootState) =>
  areMarginPositionsMissingSelector(state) || hasFuturesSignInErrorSelector(state)

/** Says which positions the list lacks because they could not be loaded. Those of futures come as soon as they can. */
export const MissingPositions = () => {
  const { t } = useTranslation()
  const dispatch = useDispatch()
  const areOnMarginMissing = useSelector(areMarginPositionsMissingSelector)
  const areFuturesMissing = useSelector(hasFuturesSignInErrorSelector)
  return (
    <>
      {areOnMarginMissing && (
        <ErrorState.Container
          copy={t('Trades.Positions.loadFailed')}
          buttonCopy={t('Components.listState.retry')}
          spacingTop={4}
          onPress={() => dispatch(fetchBundledPositions())}
        />
      )}
      {areFuturesMissing && (
        <ErrorState.Container copy={t('Trades.Positions.futuresLoadFailed')} spacingTop={4} />
      )}
    </>
  )
}
