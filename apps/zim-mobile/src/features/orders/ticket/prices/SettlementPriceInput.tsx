import { useLayoutEffect } from 'react'
import { useTranslation } from 'react-i18next'
import { useDispatch, useSelector } from 'react-redux'
import { getCommonAssetName } from '@veltra/api/assetNames'
import { useLocaleNumericInput } from '@veltra/app-shared/formatting'
import { TextInput } from '@veltra/design/input'
import { setPrice } from '@veltra/order-form/draft/actions'
import { settlementPriceSelector } from '@veltra/orders/form/margin'
import { tradeAssetPairSelector } from '@veltra/orders/form/market'

/** Who settles a position pays back what it cost when it was opened, whatever the market has done since. */
export const SettlementPriceInput = ({ base, quote }: { base: string; quote: string }) => {
  const { t } = useTranslation()
  const dispatch = useDispatch()
  const price = useSelector(settlementPriceSelector)
  const decimals = useSelector(tradeAssetPairSelector)?.pair_decimals ?? 0
  const [text] = useLocaleNumericInput(price?.withDecimals(decimals).toString())
  useLayoutEffect(() => {
    if (price) dispatch(setPrice(base + quote, price, true))
  }, [dispatch, base, quote, price])
  return (
    <TextInput
      label={t('CreateTrade.priceInputs.priceIn', { asset: getCommonAssetName(quote) })}
      value={text}
      disabled
      tabIndex={-1}
    />
  )
}
