import { useEffect, useState } from 'react'
import { useTranslation } from 'react-i18next'
import { useSelector } from 'react-redux'
import { getExchangeTime } from '@veltra/api/exchangeTime'
import { quoteSelector } from '@veltra/app-shared/appShared/selectors'
import { HorizontalInfoRow } from '@veltra/common-components/info-rows'
import { Layout } from '@veltra/design/layout'
import { AmountAssetToggle } from '@veltra/funding/components/AmountToggles'
import { useShownCurrency } from '../useShownCurrency'

const assetId = 'XBT'
const MINUTE = 60
const REDRAWN_EVERY = 10_000

/** "3h 5m" */
const writeTimeLeft = (seconds: number) => {
  const minutes = Math.max(0, Math.floor(seconds / MINUTE))
  return `${Math.floor(minutes / MINUTE)}h ${minutes % MINUTE}m`
}

const useNow = () => {
  const [now, setNow] = useState(getExchangeTime)
  useEffect(() => {
    const timer = setInterval(() => setNow(getExchangeTime()), REDRAWN_EVERY)
    return () => clearInterval(timer)
  }, [])
  return now / 1000
}

interface RequestedAmountProps {
  /** A decimal text in Bitcoin. */
  amount: string
  /** Unix seconds. */
  expiry?: number
}

/** What an invoice asks for, and until when. */
export const RequestedAmount = ({ amount, expiry }: RequestedAmountProps) => {
  const { t } = useTranslation()
  const now = useNow()
  const quote = useSelector(quoteSelector)
  const { amountAsset, toggleAmountAsset, name, format } = useShownCurrency(assetId)
  return (
    <Layout gap={4}>
      {quote !== assetId && (
        <AmountAssetToggle
          activeAsset={amountAsset}
          baseAsset={assetId}
          quoteAsset={quote}
          onToggle={toggleAmountAsset}
        />
      )}
      <HorizontalInfoRow
        left={t('Funding.bitcoinLightning.amountRequested')}
        right={`${format(amount)} ${name}`}
      />
      {expiry !== undefined && (
        <HorizontalInfoRow
          left={t('Funding.bitcoinLightning.expiresIn')}
          right={writeTimeLeft(expiry - now)}
        />
      )}
    </Layout>
  )
}
