import { useFundingStatusData } from '@veltra/funding/useFundingStatusData'
import { InteracConfirmationView } from './InteracConfirmationView'
import { useInteracConfirmationInfoList } from './useInteracConfirmationInfoList'
import { useInteracReview } from './useInteracReview'

/** The last look at a deposit or a withdrawal by Interac. */
export const InteracConfirmation = () => {
  const { isOver, ...review } = useInteracReview()
  const { infoList } = useInteracConfirmationInfoList(review.amount, review.assetId, review.method)
  useFundingStatusData(review.assetId)
  return isOver ? null : <InteracConfirmationView {...review} infoList={infoList} />
}
