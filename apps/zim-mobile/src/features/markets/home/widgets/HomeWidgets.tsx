import { useSelector } from 'react-redux'
import { isFundingWidgetHiddenSelector } from '@veltra/funding/widget'
import { UKFinPromKycBanner } from '@veltra/onboarding/ukFinProm'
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
