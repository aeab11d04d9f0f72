import { useCallback, useState } from 'react'
import { useTranslation } from 'react-i18next'
import { useSelector } from 'react-redux'
import { useDecimalSeparator } from '@veltra/app-shared/formatting'
import { trackEvent } from '@veltra/app-shared/tracking'
import { IconButton } from '@veltra/design/icon-button'
import { Edit } from '@veltra/design/icons/Edit'
import { Layout } from '@veltra/design/layout'
import { Text } from '@veltra/design/text'
import { ZimTextDuo } from '@veltra/design/text-duo'
import { useParameterizedSelector } from '@veltra/framework/hooks'
import { NumberValue } from '@veltra/framework/NumberValue'
import { useHasFuturesPosition, useIsFuturesPositionClosed } from '@veltra/futures/hooks'
import {
  activeFuturesCreateOrderLeverageSelector,
  futuresCreateOrderLeveragePreferencesErrorSelector,
  futuresCreateOrderLeveragePreferencesFetchedAtSelector,
  hasLeveragePreferenceByInstrument,
} from '@veltra/futures/orderForm/selectors'
import { Routes } from '@veltra/navigation/Routes'
import { useNavigation } from '@veltra/navigation/useNavigation'
import type { FuturesMarket } from '../FuturesOrderForm'
import { useIsIsolatedEligible } from '../hooks/useIsIsolatedEligible'
import { LeverageSlider } from './LeverageSlider'

const LEVERAGE_DECIMALS = 1

interface Choice {
  leverage?: number
  /** What was known when it was made. */
  stored?: number
  fetchedAt?: number
  error?: string
}

/** The leverage that holds, or the one that the user has just chosen until the exchange has answered. */
const useShownLeverage = () => {
  const stored = useSelector(activeFuturesCreateOrderLeverageSelector)
  const fetchedAt = useSelector(futuresCreateOrderLeveragePreferencesFetchedAtSelector)
  const error = useSelector(futuresCreateOrderLeveragePreferencesErrorSelector)
  const [choice, setChoice] = useState<Choice>({ error })
  // A change that fails takes the choice back, and the next one counts again.
  if (choice.error !== error) setChoice({ ...choice, error, leverage: error ? undefined : choice.leverage })
  const isNew = choice.stored === stored && choice.fetchedAt === fetchedAt
  const choose = useCallback(
    (leverage: number) => setChoice({ stored, fetchedAt, error, leverage }),
    [stored, fetchedAt, error],
  )
  return { stored, shown: (isNew && choice.leverage) || stored, choose }
}

/** The leverage of an isolated position. While there is none it is set right here. */
export const Leverage = ({ base, quote, instrument }: FuturesMarket) => {
  const { t } = useTranslation()
  const { navigate } = useNavigation()
  const separator = useDecimalSeparator()
  const { stored, shown, choose } = useShownLeverage()
  const hasPreference = useParameterizedSelector(hasLeveragePreferenceByInstrument, { instrument })
  const hasPosition = useHasFuturesPosition(instrument)
  const hasNoPosition = useIsFuturesPositionClosed(instrument)
  const isEligible = useIsIsolatedEligible()

  if (!stored || !(isEligible || hasPreference)) return null
  const openEditor = () => {
    trackEvent('Open edit leverage', { pair: instrument })
    navigate(Routes.FuturesChangeIsolatedMarginPanel, { base, quote, instrument })
  }
  return (
    <Layout>
      <Layout
        horizontal
        align="center"
        justify="between"
        gap={4}
        spacingVertical={3}
        testID="FuturesLeverage"
      >
        <Text type="label1" tone="neutral">
          {t('CreateFuturesTrade.leverage')}
        </Text>
        <Layout horizontal align="center" gap={2}>
          <ZimTextDuo
            primaryText={
              shown ? new NumberValue(shown, LEVERAGE_DECIMALS).toString().replace('.', separator) : '-'
            }
            secondaryText="x"
          />
          {hasPreference && hasPosition && (
            <IconButton
              icon={Edit}
              tone="neutral"
              emphasis="none"
              size="xs"
              testID="FuturesEditLeverageButton"
              accessibilityLabel={t('CreateFuturesTrade.editLeverage')}
              onPress={openEditor}
            />
          )}
        </Layout>
      </Layout>
      {hasPreference && hasNoPosition && <LeverageSlider leverage={shown ?? 0} setLeverage={choose} />}
    </Layout>
  )
}
