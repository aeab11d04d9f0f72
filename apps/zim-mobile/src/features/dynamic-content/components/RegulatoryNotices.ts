import { useInitDynamicContent } from '../hooks/useInitDynamicContent'

export const RegulatoryNotices = () => {
  useInitDynamicContent()
  return null
}
