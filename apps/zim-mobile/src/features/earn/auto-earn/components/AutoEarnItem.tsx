import { memo } from 'react'
import { useTranslation } from 'react-i18next'
import { useSelector } from 'react-redux'
import type { YieldSource } from '@veltra/api/operations/earnRecords'
import { ListItem } from '@veltra/design/list-item'
import { AssetNameGetter } from '@veltra/market-data/assets/identifiers'

interface AutoEarnItemProps {
  assetId: string
  /** Per cent a year, as decimal texts. */
  aprLow?: string
  aprHigh?: string
  source: YieldSource
}

/** "3-5%", or "4%" where both ends are the same. */
export const formatAprRange = (low?: string, high?: string) => {
  if (!low) return '-'
  return high && high !== low ? `${Number(low)}-${Number(high)}%` : `${Number(low)}%`
}

/** An asset that can earn by itself, and how much. */
export const AutoEarnItem = memo(({ assetId, aprLow, aprHigh, source }: AutoEarnItemProps) => {
  const { t } = useTranslation()
  const getAssetName = useSelector(AssetNameGetter)
  return (
    <ListItem icon={<ListItem.AssetIcon asset={assetId} />}>
      <ListItem.Left>
        <ListItem.LeftPrimaryLabel>{getAssetName(assetId)}</ListItem.LeftPrimaryLabel>
        <ListItem.SecondaryLabel>
          {t(source === 'opt_in_rewards' ? 'autoEarn.optInRewards' : 'autoEarn.staking')}
        </ListItem.SecondaryLabel>
      </ListItem.Left>
      <ListItem.Right>
        <ListItem.RightPrimaryLabel tone="positive">
          {formatAprRange(aprLow, aprHigh)}
        </ListItem.RightPrimaryLabel>
      </ListItem.Right>
    </ListItem>
  )
})
