import { useFocusEffect } from '@react-navigation/native'
import { useCallback, useState } from 'react'
import { NumberValue } from '@veltra/framework/NumberValue'
import { futuresBalancesService } from '../balances/service'

/** What the user's futures account has left for new orders, as a decimal; null until it is known. */
export const useFuturesAvailableMargin = (decimals: number) => {
  const [availableMargin, setAvailableMargin] = useState<string | null>(null)
  useFocusEffect(
    useCallback(
      () =>
        futuresBalancesService.subscribeAvailableMargin(margin => {
          // A text that stays the same draws nothing anew.
          if (margin !== undefined) setAvailableMargin(new NumberValue(margin, decimals).toString())
        }),
      [decimals],
    ),
  )
  return { hasLoaded: availableMargin !== null, availableMargin }
}
