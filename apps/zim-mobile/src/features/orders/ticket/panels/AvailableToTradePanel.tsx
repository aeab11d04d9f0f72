import { useTranslation } from 'react-i18next'
import { useSelector } from 'react-redux'
import { getCommonAssetName } from '@veltra/api/assetNames'
import { formatPercentage } from '@veltra/app-shared/formatting'
import { BottomSheet } from '@veltra/common-components/bottom-sheet'
import { HorizontalInfoRow } from '@veltra/common-components/info-rows'
import { Layout } from '@veltra/design/layout'
import type { Routes } from '@veltra/navigation/Routes'
import { useParams } from '@veltra/navigation/useParams'
import { NumberWithCurrency } from '@veltra/order-form/NumberWithCurrency'
import { maxLeverageOfOrderFormSelector } from '@veltra/orders/form/margin'
import { useBalanceFormatter } from '@veltra/order-form/useAmountFormatter'

/** Where the sum comes from that the user can trade on margin. */
export const AvailableToTradePanel = () => {
  const { t } = useTranslation()
  const params = useParams<Routes.AvailableToTradePanel>()
  const { base, quote, tradeType, availableToTrade, availableMargin, refCurrency = '' } = params
  const asset = tradeType === 'buy' ? quote : base
  const marginFormatter = useBalanceFormatter(refCurrency)
  const formatter = useBalanceFormatter(asset)
  const leverage = useSelector(maxLeverageOfOrderFormSelector)
  const say = (key: string, values?: Record<string, string>) => t(`CreateTrade.marginSummary.${key}`, values)
  const isKnown = !!availableToTrade

  return (
    <BottomSheet>
      <Layout gap={5}>
        <HorizontalInfoRow
          left={say('availableMargin')}
          right={
            isKnown && availableMargin ? (
              <NumberWithCurrency value={marginFormatter.format(availableMargin)} asset={refCurrency} />
            ) : (
              '–'
            )
          }
        />
        <HorizontalInfoRow
          left={say('pairLeverage', { pair: `${getCommonAssetName(base)}/${getCommonAssetName(quote)}` })}
          right={leverage === null ? '–' : `${leverage}x`}
        />
        <HorizontalInfoRow
          left={say('availableToTrade')}
          right={
            isKnown ? (
              <NumberWithCurrency
                value={formatter.format(availableToTrade)}
                asset={getCommonAssetName(asset)}
              />
            ) : (
              '–'
            )
          }
        />
        <HorizontalInfoRow
          left={say('borrowingRate')}
          right={params.borrowRate ? formatPercentage(Number(params.borrowRate), false, true) : '–'}
        />
      </Layout>
    </BottomSheet>
  )
}
