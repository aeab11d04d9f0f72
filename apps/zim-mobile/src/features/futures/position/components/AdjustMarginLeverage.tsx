import { useEffect, useRef } from 'react'
import { useTranslation } from 'react-i18next'
import { Divider } from '@veltra/design/divider'
import { Slider } from '@veltra/design/slider'
import { Text } from '@veltra/design/text'
import { useParameterizedSelector } from '@veltra/framework/hooks'
import { useFuturesAvailableMargin } from '@veltra/futures/hooks/useFuturesAvailableMargin'
import { futureInstrumentSelector } from '@veltra/futures/slice/selectors'
import { useEffectEvent } from '@veltra/platform/useEffectEvent'
import { findLeverageProblem, getNewMargin } from '../leverage'
import {
  AvailableMargin,
  LeverageLimit,
  MaintenanceMargin,
  PositionMargin,
  type LeverageLimitHandle,
} from './MarginRows'

const STEP = 0.1
const CENTS = 2

interface AdjustMarginLeverageProps {
  instrument: string
  quote: string
  /** Amounts in the quote asset. */
  margin: string
  maintenanceMargin: number
  positionPnl: string
  /** The leverage that holds, and the one that the user has chosen. */
  userLeverage: number
  currentLeverage: number
  isSubmitting: boolean
  onChangeLeverage: (leverage: number) => void
  /** Hears whether the choice can't be applied. */
  onToggleError: (hasError: boolean) => void
}

/** Chooses the leverage of an isolated position, and shows what that takes. */
export const AdjustMarginLeverage = ({
  instrument,
  quote,
  maintenanceMargin,
  currentLeverage,
  isSubmitting,
  onChangeLeverage,
  onToggleError,
  ...position
}: AdjustMarginLeverageProps) => {
  const { t } = useTranslation()
  const limit = useRef<LeverageLimitHandle>(null)
  const maxLeverage = useParameterizedSelector(futureInstrumentSelector, { symbol: instrument })?.maxLeverage
  const { availableMargin } = useFuturesAvailableMargin(CENTS)
  const change = { ...position, maintenanceMargin, leverage: currentLeverage }
  const problem = findLeverageProblem(change, availableMargin)
  const report = useEffectEvent(onToggleError)
  useEffect(() => report(!!problem), [problem])

  return (
    <>
      <AvailableMargin quote={quote} instrument={instrument} />
      <PositionMargin quote={quote} value={getNewMargin(change)} />
      <MaintenanceMargin quote={quote} value={maintenanceMargin} />
      <Divider spacingVertical={3} />
      <LeverageLimit ref={limit} currentLeverage={currentLeverage} />
      <Slider
        min={1}
        max={maxLeverage ?? undefined}
        step={STEP}
        numberOfSnapPoints={5}
        spacingBottom={3}
        initialValue={currentLeverage}
        disabled={isSubmitting || !maxLeverage}
        label={leverage => `${leverage.toFixed(1)}X`}
        accessibilityLabel={t('EditFuturesTrade.leverageLimit')}
        onChange={leverage => limit.current?.setValue(leverage)}
        onChangeEnd={onChangeLeverage}
      />
      {problem && (
        <Text type="body2" tone="negative" spacingTop={3} role="alert">
          {t(`EditFuturesTrade.errors.${problem}`)}
        </Text>
      )}
    </>
  )
}
