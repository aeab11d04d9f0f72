/*
 * Lays a spinner over the chart while it loads, or a message with a button to retry once it has
 * failed. Loading goes before the error: if `hasError` is still set during a new attempt, the
 * spinner shows. With neither of them the overlay is empty.
 */
import { memo } from 'react'
import { useTranslation } from 'react-i18next'
import { StyleSheet, View } from 'react-native'
import { Button } from '@veltra/design/button'
import { Layout } from '@veltra/design/layout'
import { LoadingSpinner } from '@veltra/design/loading'
import { Text } from '@veltra/design/text'
import { DEFAULT_LINE_CHART_HEIGHT } from './constants'

export interface ChartInfoStatusProps {
  message: string
  hasError: boolean
  onRetry?: () => void
}

/**
 * The message shows in any case, the button only if there is an error and also a function to call.
 * Without `onRetry` an error is just text.
 */
export const ChartInfoStatus = memo(({ message, hasError, onRetry }: ChartInfoStatusProps) => {
  const { t } = useTranslation()
  return (
    <>
      <Text type="body2" tone="neutral" textAlign="center">
        {message}
      </Text>
      {hasError && onRetry && (
        <Button
          emphasis="none"
          size="md"
          spacingTop={2}
          text={t('AssetPairDetails.OHLC.reload')}
          onPress={onRetry}
        />
      )}
    </>
  )
})

export interface ChartLoadingInfoProps {
  isLoading: boolean
  hasError: boolean
  onRetry?: () => void
}

/** Lies over a chart while it loads, and after that has failed. */
export const ChartLoadingInfo = memo(({ isLoading, hasError, onRetry }: ChartLoadingInfoProps) => {
  const { t } = useTranslation()
  return (
    <View style={[styles.overlay, hasError && styles.onTop]}>
      {isLoading ? (
        <Layout accessibilityLabel={t('Charts.loading')} style={styles.spinner}>
          <LoadingSpinner />
        </Layout>
      ) : (
        hasError && <ChartInfoStatus message={t('AssetDetail.error')} hasError onRetry={onRetry} />
      )}
    </View>
  )
})

/**
 * With `box-none` the overlay itself lets touches through to the chart, while the button can still
 * be pressed. An error gets the same `zIndex` as the gesture view, so the button isn't left
 * beneath it. The spinner's bottom margin counts when it is centred, which lifts it above the
 * middle by half that margin.
 */
const styles = StyleSheet.create({
  overlay: {
    position: 'absolute',
    inset: 0,
    alignItems: 'center',
    justifyContent: 'center',
    paddingHorizontal: 20,
    pointerEvents: 'box-none',
  },
  onTop: { zIndex: 10 },
  spinner: { marginBottom: DEFAULT_LINE_CHART_HEIGHT / 2 + 12 },
})
