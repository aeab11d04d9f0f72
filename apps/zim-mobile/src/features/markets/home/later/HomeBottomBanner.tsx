import { BelgiumRegulatoryBanner } from '@veltra/common-components/banners/BelgiumRegulatoryBanner'

export const HomeBottomBanner = () => <BelgiumRegulatoryBanner bannerLocation="bottom" spacingTop={5} />
