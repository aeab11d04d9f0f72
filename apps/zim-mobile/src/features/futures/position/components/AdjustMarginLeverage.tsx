import { useRef } from 'react'
import { useTranslation } from 'react-i18next'
import { useDecimalSeparator } from '@veltra/app-shared/formatting'
import { Divider } from '@veltra/design/divider'
import { Slider } from '@veltra/design/slider'
import { Text } from '@veltra/design/text'
import { useParameterizedSelector } from '@veltra/framework/hooks'
import type { NumberValue } from '@veltra/framework/NumberValue'
import { futureInstrumentSelector } from '@veltra/futures/slice/selectors'
import {
  AvailableMargin,
  LeverageLimit,
  MaintenanceMargin,
  PositionMargin,
  type LeverageLimitHandle,
} from './MarginRows'

const STEP = 0.1

interface AdjustMarginLeverageProps {
  instrument: string
  quote: string
  maintenanceMargin: number
  /** The one that the user has chosen, or else the one that holds. */
  currentLeverage: number
  /** What the position binds with it. */
  newMargin: NumberValue
  /** Why it can't be applied. */
  problem?: string
  isSubmitting: boolean
  onChangeLeverage: (leverage: number) => void
}

/** Chooses the leverage of an isolated position, and shows what that takes. */
export const AdjustMarginLeverage = ({
  instrument,
  quote,
  maintenanceMargin,
  currentLeverage,
  newMargin,
  problem,
  isSubmitting,
  onChangeLeverage,
}: AdjustMarginLeverageProps) => {
  const { t } = useTranslation()
  const separator = useDecimalSeparator()
  const limit = useRef<LeverageLimitHandle>(null)
  const maxLeverage = useParameterizedSelector(futureInstrumentSelector, { symbol: instrument })?.maxLeverage

  return (
    <>
      <AvailableMargin quote={quote} instrument={instrument} />
      <PositionMargin quote={quote} value={newMargin} />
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
        label={leverage => `${leverage.toFixed(1).replace('.', separator)}X`}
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
