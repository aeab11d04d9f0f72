import { type ReactNode, useImperativeHandle, useState, type Ref } from 'react'
import { getCommonAssetName } from '@veltra/api/assetNames'
import { useDecimalSeparator } from '@veltra/app-shared/formatting'
import { AssetFormatter } from '@veltra/market-data/formatting/selectors'
import { Divider } from '@veltra/design/divider'
import { Text } from '@veltra/design/text'
import { ZimTextDuo } from '@veltra/design/text-duo'
import { useParameterizedSelector } from '@veltra/framework/hooks'
import { NumberValue, type NumberInput } from '@veltra/framework/NumberValue'
import { futureInstrumentSelector } from '@veltra/futures/slice/selectors'
import { NumberWithCurrency } from '@veltra/order-form/NumberWithCurrency'
import { FuturesAvailableMargin } from '@veltra/orders/rows/FuturesAvailableMargin'
import { OptionRow } from '@veltra/order-form/rows/OptionRow'

const HELP_EVENT = 'Edit Position - Help disclosure pressed'
const DECIMALS = 2

interface AmountProps {
  quote: string
  value?: NumberInput | null
}

const Amount = ({ quote, value }: AmountProps) => {
  const formatter = useParameterizedSelector(AssetFormatter, { assetId: quote, numDecimals: DECIMALS })
  if (value === undefined || value === null) return <Text>–</Text>
  return (
    <NumberWithCurrency
      value={formatter.format(new NumberValue(value).withDecimals(DECIMALS, true).toString())}
      asset={getCommonAssetName(quote)}
    />
  )
}

export const AvailableMargin = ({ quote, instrument }: { quote: string; instrument: string }) => {
  const market = useParameterizedSelector(futureInstrumentSelector, { symbol: instrument })
  return (
    <FuturesAvailableMargin
      label="EditFuturesTrade.availableMargin"
      tooltipEvent={HELP_EVENT}
      quote={quote}
      numDecimals={market?.volumeInQuoteDecimals ?? DECIMALS}
    />
  )
}

/** What a position binds, or would bind. */
export const PositionMargin = (props: AmountProps) => (
  <OptionRow label="EditFuturesTrade.positionMargin">
    <Amount {...props} />
  </OptionRow>
)

/** Below this a position is closed by force. */
export const MaintenanceMargin = (props: AmountProps) => (
  <OptionRow
    label="EditFuturesTrade.maintenanceMargin"
    tooltip="EditFuturesTrade.tooltip.maintenanceMargin"
    tooltipEvent={HELP_EVENT}
    product="futures"
    isUsingBottomSheet
  >
    <Amount {...props} />
  </OptionRow>
)

export interface LeverageLimitHandle {
  /** Shows a value that the user is still moving; what is no number takes it back. */
  setValue: (leverage: number) => void
}

interface LeverageLimitProps {
  currentLeverage?: number | null
  ref?: Ref<LeverageLimitHandle>
}

export const LeverageLimit = ({ currentLeverage, ref }: LeverageLimitProps) => {
  const separator = useDecimalSeparator()
  const [moving, setMoving] = useState(Number.NaN)
  useImperativeHandle(ref, () => ({ setValue: setMoving }), [])
  const leverage = Number.isFinite(moving) ? moving : currentLeverage
  const text =
    typeof leverage === 'number'
      ? new NumberValue(leverage).withDecimals(DECIMALS).toString().replace('.', separator)
      : '-'
  return (
    <OptionRow label="EditFuturesTrade.leverageLimit">
      <ZimTextDuo primaryText={text} secondaryText="x" />
    </OptionRow>
  )
}

interface ReadOnlyMarginLeverageProps {
  instrument: string
  quote: string
  maintenanceMargin?: number | null
  currentLeverage?: number | null
}

/** The figures of a position that shares the margin of its account. */
export const ReadOnlyMarginLeverage = ({
  instrument,
  quote,
  maintenanceMargin,
  currentLeverage,
}: ReadOnlyMarginLeverageProps): ReactNode => (
  <>
    <AvailableMargin quote={quote} instrument={instrument} />
    <MaintenanceMargin quote={quote} value={maintenanceMargin} />
    <Divider spacingVertical={3} />
    <LeverageLimit currentLeverage={currentLeverage} />
  </>
)
