import { useParameterizedSelectorWhenFocused } from '@veltra/common-components/hooks/useParameterizedSelectorWhenFocused'
import { useIsFuturesPositionClosed } from '@veltra/futures/hooks/positions'
import { isPositionOfMarketClosedSelector } from '@veltra/margin/positions/selectors'
import { Routes } from '@veltra/navigation/Routes'
import { usePreviousRouteName } from '@veltra/navigation/usePreviousRouteName'
import { useParams } from '@veltra/navigation/useParams'
import { useLastSeen } from '@veltra/orders/hooks/useLastSeen'
import { useSpotOrFuturesPosition } from '@veltra/orders/hooks/useSpotOrFuturesPosition'
import { OpenPositionItem } from '@veltra/orders/rows/OpenPositionItem'
import { toOpenPositionItem } from '@veltra/orders/rows/toOpenPositionItem'
import { useMissingItem } from '../detail/hooks/useMissingItem'
import { ItemMenu } from './ItemMenu'
import { usePositionActions, type AnyPosition } from './usePositionActions'

const MenuOfPosition = ({ position, instrument }: { position: AnyPosition; instrument?: string }) => {
  // The list of positions may be a modal screen itself.
  const isInsideModal = usePreviousRouteName() === Routes.OpenPositionsModal
  return (
    <ItemMenu items={usePositionActions(position, instrument)} isInsideModal={isInsideModal}>
      <OpenPositionItem {...toOpenPositionItem(position)} isBundledPosition={false} />
    </ItemMenu>
  )
}

/** Opens with a long press on an open position. */
export const PositionsMenu = () => {
  const { assetPairId, instrument } = useParams<Routes.PositionActionSheet>()
  // It is out of sight, but not closed, while a session ends or begins anew.
  const position = useLastSeen(useSpotOrFuturesPosition(assetPairId, instrument))
  const isFutureClosed = useIsFuturesPositionClosed(instrument ?? '')
  const isMarginClosed = useParameterizedSelectorWhenFocused(isPositionOfMarketClosedSelector, {
    assetPairId,
  })
  useMissingItem(instrument ? isFutureClosed : isMarginClosed, 'Errors.positionUnknownOrder')
  return position && <MenuOfPosition position={position} instrument={instrument} />
}
