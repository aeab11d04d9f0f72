import { BelgiumRegulatoryBanner } from '@veltra/common-components/banners/BelgiumRegulatoryBanner'

export const HomeBottomBanner = ({ isLast }: { isLast: boolean }) => (
  <BelgiumRegulatoryBanner bannerLocation="bottom" spacingTop={3} spacingBottom={isLast ? 5 : undefined} />
)
