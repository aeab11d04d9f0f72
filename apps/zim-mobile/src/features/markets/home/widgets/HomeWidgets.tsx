import { StyleSheet, View } from 'react-native'
import { useSelector } from 'react-redux'
import { spacing } from '@veltra/design/tokens/metrics'
import { shouldShowUKFinPromKycBannerSelector } from '@veltra/onboarding/ukFinProm/tradingState'
import { UKFinPromKycBanner } from '@veltra/onboarding/ukFinProm/UKFinPromKycBanner'
import { isFundingWidgetHiddenSelector } from '@veltra/portfolio/fundingWidget'
import { FundingWidget } from './components/FundingWidget'
import { PortfolioWidget } from './components/PortfolioWidget'

/** Stands above the markets. */
export const HomeWidgets = () => (
  <View style={useSelector(shouldShowUKFinPromKycBannerSelector) && styles.withBanner}>
    <UKFinPromKycBanner />
    <PortfolioWidget />
    {!useSelector(isFundingWidgetHiddenSelector) && <FundingWidget />}
  </View>
)

// The banner takes much room. The markets win some back, as their tabs keep a distance of their own.
const styles = StyleSheet.create({ withBanner: { marginBottom: -spacing[3] } })
