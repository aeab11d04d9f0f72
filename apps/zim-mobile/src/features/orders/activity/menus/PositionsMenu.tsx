import { Routes } from '@veltra/navigation/Routes'
import { usePreviousRouteName } from '@veltra/navigation/usePreviousRouteName'
import { useParams } from '@veltra/navigation/useParams'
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
  const position = useSpotOrFuturesPosition(assetPairId, instrument)
  useMissingItem(!position, 'Errors.positionUnknownOrder')
  return position && <MenuOfPosition position={position} instrument={instrument} />
}
