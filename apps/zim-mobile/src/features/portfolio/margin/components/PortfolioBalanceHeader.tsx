import type { ReactNode } from 'react'
import { useWindowDimensions } from 'react-native'
import { useSelector } from 'react-redux'
import { getCommonAssetName } from '@veltra/api/assetNames'
import { quoteSelector } from '@veltra/app-shared/appShared/selectors'
import { SkeletonLoader } from '@veltra/common-components/skeleton'
import { Layout } from '@veltra/design/layout'
import { Text } from '@veltra/design/text'
import { ZimTextDuo } from '@veltra/design/text-duo'

interface PortfolioBalanceHeaderProps {
  label: string
  /** Formatted, in the user's currency. */
  balance: string
  percentage: string
  percentageColor: 'positive' | 'negative' | 'neutral'
  isLoading: boolean
  children?: ReactNode
}

/** The figure that matters most on a page, and its change. */
export const PortfolioBalanceHeader = ({
  label,
  balance,
  percentage,
  percentageColor,
  isLoading,
  children,
}: PortfolioBalanceHeaderProps) => {
  const { width } = useWindowDimensions()
  const currency = getCommonAssetName(useSelector(quoteSelector))
  return (
    <Layout spacingHorizontal={5} spacingBottom={7}>
      <Text type="label3" tone="neutral">
        {label}
      </Text>
      {isLoading ? (
        <SkeletonLoader.Text type="heading2" width={width / 3} />
      ) : (
        <ZimTextDuo
          type="heading2"
          primaryText={balance}
          secondaryText={currency}
          tone={percentageColor}
          useSameColor={percentageColor !== 'neutral'}
        />
      )}
      {isLoading ? (
        <SkeletonLoader.Text type="label1" width={width / 6} />
      ) : (
        <Text type="label1" tone={percentageColor}>
          {percentage}
        </Text>
      )}
      {children}
    </Layout>
  )
}
