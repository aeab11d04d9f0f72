import { useEffect, type ReactNode } from 'react'
import { useTranslation } from 'react-i18next'
import { StyleSheet, View } from 'react-native'
import { ChartLoadingInfo } from '@veltra/charts/line/ChartLoadingInfo'
import { DEFAULT_LINE_CHART_HEIGHT } from '@veltra/charts/line/constants'
import { LoadingSpinner } from '@veltra/design/loading'
import { Text } from '@veltra/design/text'
import { usePortfolioChartContext } from './PortfolioChartContext'

interface ChartAreaProps {
  /** There is nothing to draw yet. */
  isLoading: boolean
  /** Another series is on its way. */
  isReloading: boolean
  hasError: boolean
  onRetry: () => void
  isEmpty: boolean
  children: ReactNode
}

/** Keeps the place of a chart, and says why there is none. */
export const ChartArea = ({
  isLoading,
  isReloading,
  hasError,
  onRetry,
  isEmpty,
  children,
}: ChartAreaProps) => {
  const { t } = useTranslation()
  const isPlain = isLoading || isEmpty
  const forget = usePortfolioChartContext()?.forget
  useEffect(() => {
    // The change over one range is none over the next, which may never come.
    if (isPlain) forget?.()
  }, [isPlain, forget])

  const drawContent = () => {
    if (hasError && (isLoading || isEmpty)) return null
    if (isLoading) return <LoadingSpinner />
    if (!isEmpty) return children
    return (
      !isReloading && (
        <Text type="body2" tone="neutral" textAlign="center">
          {t('Portfolio.noChart')}
        </Text>
      )
    )
  }
  return (
    <View style={[styles.area, isPlain && styles.centered]}>
      {drawContent()}
      <ChartLoadingInfo isLoading={isReloading && !isLoading} hasError={hasError} onRetry={onRetry} />
    </View>
  )
}

const styles = StyleSheet.create({
  area: { height: DEFAULT_LINE_CHART_HEIGHT },
  centered: { alignItems: 'center', justifyContent: 'center', paddingHorizontal: 20 },
})
