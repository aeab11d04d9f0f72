import { useTranslation } from 'react-i18next'
import { StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native'
import Animated from 'react-native-reanimated'
import { USER_AGENT } from '@veltra/app-shared/userAgent'
import { SectionActivityIndicator } from '@veltra/common-components/SectionActivityIndicator'
import { useTheme } from '@veltra/design/theme'
import { buildConfig } from '@veltra/framework/buildConfig'
import { OwnPage } from '@veltra/platform/ownPage'
import { ChartButtons } from './ChartButtons'
import { chartPage } from './chartPage'
import { useNavigationTransition } from './navigationTransition'
import { useChartPage } from './useChartPage'
import { usePageVisibility } from './usePageVisibility'

export type MarketChartProps = {
  /** Sets the height of the section. */
  animatedStyle?: StyleProp<ViewStyle>
  /** In the full-screen chart, whose header holds the buttons. */
  isLandscape?: boolean
}

/** The technical chart of the market that the route names. */
export const MarketChart = ({ animatedStyle, isLandscape = false }: MarketChartProps) => {
  const { t } = useTranslation()
  const theme = useTheme()
  const transition = useNavigationTransition()
  const isVisible = usePageVisibility(isLandscape)
  const isMounted = isVisible && (isLandscape || transition === 'end')
  const { page, hasMarket, isLoaded, globals, onMessage } = useChartPage(isMounted, isLandscape)
  return (
    <Animated.View
      accessibilityLabel={t('MarketDetails.chartView.label')}
      style={[styles.fill, animatedStyle]}
    >
      {!isLandscape && (
        <View style={styles.buttons}>
          <ChartButtons />
        </View>
      )}
      {isMounted && hasMarket && (
        <OwnPage
          ref={page}
          page={chartPage[theme]}
          origin={buildConfig.VELTRA_IAPI_URL}
          globals={globals}
          title={t('MarketDetails.chartView.label')}
          userAgent={USER_AGENT}
          scrollEnabled={!isLandscape}
          onMessage={onMessage}
          style={[styles.page, { opacity: isLoaded ? 1 : 0 }]}
        />
      )}
      <SectionActivityIndicator isLandscape={isLandscape} isLoading={!isLoaded} />
    </Animated.View>
  )
}

const styles = StyleSheet.create({
  fill: { width: '100%', height: '100%' },
  buttons: { paddingHorizontal: 12, paddingVertical: 8 },
  page: { flex: 1, backgroundColor: 'transparent' },
})
