import { trackEvent } from '@veltra/app-shared/tracking'
import { useEffectOnce } from '@veltra/common-components/hooks/useEffectOnce'
import { Toast } from '@veltra/common-components/toast'
import { useFuturesPosition } from '@veltra/futures/hooks'
import type { FuturesPosition } from '@veltra/futures/symbols/records'
import { Routes } from '@veltra/navigation/Routes'
import { usePreviousRouteName } from '@veltra/navigation/usePreviousRouteName'
import { useParams } from '@veltra/navigation/useParams'
import { useLastSeen } from '@veltra/orders/hooks/useLastSeen'
import { CheckPositionTransactionExists } from '@veltra/orders/lists/positionGuards'
import { FuturesPnlPoller } from '../components/FuturesPnlPoller'
import { PositionLeverage } from '../components/PositionLeverage'
import { PositionSheet } from '../components/PositionSheet'
import { ProfitCurrencySelect } from '../components/ProfitCurrencySelect'
import { useCurrencyChoice } from '../hooks/useCurrencyChoice'
import { useLeverageChoice } from '../hooks/useLeverageChoice'
import { usePreferencesUpdate } from '../hooks/usePreferencesUpdate'

const Panel = ({ position }: { position: FuturesPosition }) => {
  const { instrument } = position
  const choice = useLeverageChoice(position)
  const { currency, newCurrency, onChange } = useCurrencyChoice(instrument)
  const { isSubmitting, submit } = usePreferencesUpdate(instrument)
  const isInsideModal = usePreviousRouteName() === Routes.OpenSinglePositionDetail
  const isIsolated = choice.userLeverage !== undefined
  const changes = { leverage: choice.newLeverage, currency: newCurrency }
  const isUnchanged = changes.leverage === undefined && changes.currency === undefined

  useEffectOnce(() =>
    trackEvent('Open edit position', {
      pair: instrument,
      direction: position.type,
      type: isIsolated ? 'isolated' : 'cross',
      margin: position.margin,
      amount: position.volume_open,
      leverage: position.leverage,
      product: 'futures',
    }),
  )
  return (
    <PositionSheet
      position={position}
      isIsolated={isIsolated}
      isInsideModal={isInsideModal}
      applyButton={{
        loading: isSubmitting,
        disabled: isUnchanged || !!choice.problem,
        onPress: () => submit(changes),
      }}
    >
      <PositionLeverage position={position} choice={choice} isSubmitting={isSubmitting} />
      <ProfitCurrencySelect currency={currency} onChange={onChange} />
    </PositionSheet>
  )
}

/** Changes the leverage of an open position, and the currency of its profits. */
export const FuturesEditPosition = () => {
  const { instrument } = useParams<Routes.FuturesEditPositionPanel>()
  const position = useLastSeen(useFuturesPosition(instrument))
  return (
    <>
      {position && <Panel position={position} />}
      <FuturesPnlPoller />
      <CheckPositionTransactionExists />
      <Toast.Modal />
    </>
  )
}
