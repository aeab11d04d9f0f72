import { useSelector } from 'react-redux'
import { UKFinPromKycBanner } from '@veltra/onboarding/ukFinProm/UKFinPromKycBanner'
import { isFundingWidgetHiddenSelector } from '@veltra/portfolio/fundingWidget'
import { FundingWidget } from './components/FundingWidget'
import { PortfolioWidget } from './components/PortfolioWidget'

/** Stands above the markets. */
export const HomeWidgets = () => (
  <>
    <UKFinPromKycBanner />
    <PortfolioWidget />
    {!useSelector(isFundingWidgetHiddenSelector) && <FundingWidget />}
  </>
)
