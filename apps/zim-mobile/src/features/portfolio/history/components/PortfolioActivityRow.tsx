import { differenceInCalendarDays } from 'date-fns'
import { memo, useMemo, type ReactNode } from 'react'
import { useTranslation } from 'react-i18next'
import { useSelector } from 'react-redux'
import { quoteSelector } from '@veltra/app-shared/appShared/selectors'
import { useToday } from '@veltra/app-shared/formatting/today'
import { getCommonAssetName, legacyToModernAssetId, underlyingAsset } from '@veltra/api/assetNames'
import { AssetFormatter } from '@veltra/market-data/formatting/selectors'
import { PriceContainer } from '@veltra/common-components/asset-list-item/PriceContainer'
import { Layout } from '@veltra/design/layout'
import { ListItem } from '@veltra/design/list-item'
import { ZimTextDuo } from '@veltra/design/text-duo'
import { useParameterizedSelector } from '@veltra/framework/hooks'
import { NumberValue } from '@veltra/framework/NumberValue'
import { useGetFormattedValueAndCommonName } from '@veltra/market-data/formatting/useGetFormattedValueAndCommonName'
import type { LedgerEntry } from '@veltra/portfolio/ledger/entries'
import { formattedValueOrUndefined } from '../../amountTexts'
import { getActivityLabel } from '../ledgerTypes'
import { ActivityStatusTag } from './ActivityStatusTag'
import { PortfolioHistorySpotIcon } from './PortfolioHistorySpotIcon'

const TEXTS = 'LedgerEntryDetail.transactionType'

/** Says what has happened; what has no word of its own is some activity. */
export const useActivityTitle = ({
  type,
  subtype,
  category,
  source,
}: Pick<LedgerEntry, 'type' | 'subtype' | 'category' | 'source'>) => {
  const { t, i18n } = useTranslation()
  return useMemo(() => {
    const key = `${TEXTS}.${getActivityLabel({ type, subtype, category, source })}`
    return t(i18n.exists(key) ? key : `${TEXTS}.unknown`)
  }, [t, i18n, type, subtype, category, source])
}

/** By how many days ago it was. */
const TIME_KEYS = ['TIME_WITH_SECONDS', 'Portfolio.yesterdayActivity']

const getTimeKey = (time: Date, today: number) =>
  TIME_KEYS[differenceInCalendarDays(today, time)] ?? 'DATE_MED'

/** What the amount is worth now; nothing for the user's own currency. */
const ActivityValue = ({ assetId, amount }: { assetId: string; amount: number }) => {
  const quote = useSelector(quoteSelector)
  const formatter = useParameterizedSelector(AssetFormatter, {
    assetId: quote,
    decimalPrecision: 'display_decimals',
  })
  const asset = underlyingAsset(assetId)
  if (legacyToModernAssetId(asset) === legacyToModernAssetId(quote)) return null
  return (
    <PriceContainer base={asset} quote={quote}>
      {price =>
        !!price && (
          <ZimTextDuo
            type="body2"
            tone="neutral"
            useSameColor
            textAlign="right"
            primaryText={formattedValueOrUndefined(
              quote,
              formatter,
              new NumberValue(amount).multiply(price).toNumber(),
            )}
            secondaryText={getCommonAssetName(quote)}
          />
        )
      }
    </PriceContainer>
  )
}

interface PortfolioActivityRowProps {
  transaction: LedgerEntry
  onPress: (transaction: LedgerEntry) => void
  isFirst?: boolean
  isLast?: boolean
  /** Stand before the tag. */
  children?: ReactNode
}

/** One thing that has happened on the account, or that is under way. */
export const PortfolioActivityRow = memo(
  ({ transaction, onPress, isFirst = false, isLast = false, children }: PortfolioActivityRowProps) => {
    const { t } = useTranslation()
    const { assetId, type, subtype, amount, fee, time, status, isOnhold } = transaction
    const title = useActivityTitle(transaction)
    const today = useToday()
    const net = new NumberValue(amount).subtract(fee || 0).toNumber()
    const { getFormattedValue } = useGetFormattedValueAndCommonName({ assetId, isRounded: net < 0 })
    const tag = <ActivityStatusTag status={status} isOnhold={isOnhold} />
    return (
      <ListItem
        onPress={() => onPress(transaction)}
        spacingTop={isFirst ? 3 : 0}
        spacingBottom={isLast ? 3 : 0}
        icon={<PortfolioHistorySpotIcon assetId={assetId} type={type} subtype={subtype} />}
      >
        <ListItem.Left>
          <ListItem.LeftPrimaryLabel wrap>{title}</ListItem.LeftPrimaryLabel>
          {time && (
            <ListItem.SecondaryLabel wrap>
              {t(getTimeKey(time, today), { val: time })}
            </ListItem.SecondaryLabel>
          )}
          {children ? (
            <Layout horizontal align="center" gap={2} wrap>
              {children}
              {tag}
            </Layout>
          ) : (
            tag
          )}
        </ListItem.Left>
        <ListItem.Right>
          <ZimTextDuo
            textAlign="right"
            primaryText={(net > 0 ? '+' : '') + getFormattedValue(net)}
            secondaryText={getCommonAssetName(underlyingAsset(assetId))}
          />
          <ActivityValue assetId={assetId} amount={net} />
        </ListItem.Right>
      </ListItem>
    )
  },
)
