import { memo } from 'react'
import { Touchable } from '@veltra/design/touchable'
import { Routes } from '@veltra/navigation/Routes'
import { useNavigation } from '@veltra/navigation/useNavigation'
import type { Market } from './Market'
import { MarketItem } from './MarketItem'
import { marketListStyles } from './marketListStyles'

/** A row that opens its market. */
export const BaseListItem = memo(({ base, quote, leverage }: Market & { leverage: number | null }) => {
  const { navigate } = useNavigation()
  return (
    <Touchable
      style={marketListStyles.row}
      activeOpacity={0.6}
      onPress={() => navigate(Routes.AssetPairDetails, { baseSymbol: base, quoteSymbol: quote })}
    >
      <MarketItem base={base} quote={quote} leverage={leverage} />
    </Touchable>
  )
})
