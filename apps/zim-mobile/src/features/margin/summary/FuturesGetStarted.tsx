import { useTranslation } from 'react-i18next'
import { useStore } from 'react-redux'
import { trackEvent } from '@veltra/app-shared/tracking/trackEvent'
import { Button } from '@veltra/design/button'
import { Container } from '@veltra/design/container'
import { Text } from '@veltra/design/text'
import type { RootState } from '@veltra/framework/state'
import { isFuturesFTUERestrictedSelector } from '@veltra/futures/slice/access'
import { Routes } from '@veltra/navigation/Routes'
import { useNavigation } from '@veltra/navigation/useNavigation'

const OPENED_FROM = { openedFrom: 'trading futures overview' }

/** Leads who has no futures account to one. */
export const FuturesGetStarted = () => {
  const { t } = useTranslation()
  const { getState } = useStore<RootState>()
  const { navigate } = useNavigation()

  const start = () => {
    if (isFuturesFTUERestrictedSelector(getState())) {
      trackEvent('Futures Restricted opened', OPENED_FROM)
      navigate(Routes.FuturesRestrictedPanel)
    } else {
      trackEvent('Futures Get started opened', OPENED_FROM)
      navigate(Routes.FuturesFTUE)
    }
  }
  return (
    <Container paddingSize="md">
      <Text type="heading5" textAlign="center">
        {t('futuresGetStarted.startTradingFutures')}
      </Text>
      <Text tone="neutral" textAlign="center" spacingVertical={4}>
        {t('futuresGetStarted.startTradingFuturesDescription')}
      </Text>
      <Button
        tone="neutral"
        emphasis="medium"
        size="md"
        text={t('futuresGetStarted.startTradingFutures')}
        onPress={start}
      />
    </Container>
  )
}
