import { useSelector } from 'react-redux'
import { dueNoticesSelector, isRegulatoryDynamicContentReadySelector } from '../state/notices'

export const useRegulatoryDynamicContent = () => ({
  /** What the user still has to accept. */
  regulatoryDynamicContentItems: useSelector(dueNoticesSelector),
  isReady: useSelector(isRegulatoryDynamicContentReadySelector),
})
