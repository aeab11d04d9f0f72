import { useTranslation } from 'react-i18next'
import { useSelector } from 'react-redux'
import { quoteSelector } from '@veltra/app-shared/appShared/selectors'
import { DollarCircle } from '@veltra/design/icons/DollarCircle'
import { LineChart } from '@veltra/design/icons/LineChart'
import { Nft } from '@veltra/design/icons/Nft'
import { isFuturesTradingOfferedSelector } from '@veltra/market-data/futures'
import { Routes } from '@veltra/navigation/Routes'
import type { ConversionFunctions } from '@veltra/portfolio/balances/conversion'
import { BaseAllocationRow } from '../../components/rows/BaseAllocationRow'
import {
  PortfolioAllocationPercentage,
  PortfolioAllocationRow,
} from '../../components/rows/PortfolioAllocationRow'
import { UnrealizedPnLAllocationRow } from '../../components/rows/UnrealizedPnLAllocationRow'
import { isSpecialItem, type AllocationItem } from '../hooks/allocationItems'

interface AllocationItemRowProps {
  item: AllocationItem
  index: number
  isLast: boolean
  totalPortfolioBalance: number
  getPrice: ConversionFunctions['getConvertedPriceToAppCurrency']
  autoEarnEnabled: boolean
}

export const AllocationItemRow = ({
  item,
  index,
  isLast,
  totalPortfolioBalance,
  getPrice,
  autoEarnEnabled,
}: AllocationItemRowProps) => {
  const { t } = useTranslation()
  const quote = useSelector(quoteSelector)
  const isFuturesEnabled = useSelector(isFuturesTradingOfferedSelector)
  if (!isSpecialItem(item)) {
    return (
      <PortfolioAllocationRow
        assetId={item.assetId}
        assetPrice={getPrice(item.assetId)}
        totalAssetBalance={item.totalAssetBalance}
        totalPortfolioBalance={totalPortfolioBalance}
        eventPressName="Portfolio Asset Selected"
        index={index}
        isLast={isLast}
        autoEarnEnabled={autoEarnEnabled}
      />
    )
  }
  switch (item.itemType) {
    case '_marginUnrealizedPNL_':
      return (
        <UnrealizedPnLAllocationRow
          icon={DollarCircle}
          title={t('Portfolio.spotUnrealized')}
          totalPnl={item.value}
          isLast={isLast}
          navigateTo={Routes.PortfolioMargin}
        />
      )
    case '_futuresUnrealizedPNL_':
      return (
        <UnrealizedPnLAllocationRow
          icon={LineChart}
          title={t('Portfolio.futuresUnrealized')}
          totalPnl={item.value}
          isLast={isLast}
          navigateTo={isFuturesEnabled ? Routes.PortfolioFutures : undefined}
        />
      )
    case '_custodialNFT_':
      return (
        <BaseAllocationRow
          assetId={quote}
          balance={item.value}
          index={index}
          isLast={isLast}
          overrideAssetName={t('Portfolio.custodialNft')}
          overrideIcon={Nft}
          secondRow={
            <PortfolioAllocationPercentage
              totalPortfolioBalance={totalPortfolioBalance}
              totalAssetBalance={item.value}
              assetPrice={getPrice(quote)}
              index={index}
            />
          }
        />
      )
  }
}
