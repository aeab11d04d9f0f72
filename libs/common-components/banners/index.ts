export { BelgiumRegulatoryBanner, type BelgiumRegulatoryBannerProps } from './BelgiumRegulatoryBanner'
export { DeltaPreRemediationBanner } from './DeltaPreRemediationBanner'
export { GSLBanner } from './GSLBanner'
export { PairStatusBanner } from './PairStatusBanner'
export { StakeRestrictedBanner } from './StakeRestrictedBanner'
export {
  ConnectionStatusBanner,
  FuturesStatusBanner,
  SystemStatusBanner,
  WebSocketProblemsBanner,
} from './statusBanners'
export { TopBanners, type ExtraBanner, type TopBannersProps } from './TopBanners'
export { UKRegulatoryBanner } from './UKRegulatoryBanner'
