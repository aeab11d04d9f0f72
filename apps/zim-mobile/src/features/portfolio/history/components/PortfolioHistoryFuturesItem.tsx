import { memo } from 'react'
import { useTranslation } from 'react-i18next'
import { hours } from '@veltra/app-shared/utils/time'
import { ListItem } from '@veltra/design/list-item'
import { ZimTextDuo } from '@veltra/design/text-duo'
import type { AccountLogEntry } from '@veltra/futures/history/state'
import { useAccountLogEntry } from '../hooks/useAccountLogEntry'
import { PortfolioHistoryFuturesIcon } from './PortfolioHistoryFuturesIcon'

interface PortfolioHistoryFuturesItemProps {
  item: AccountLogEntry
  onPress: (item: AccountLogEntry) => void
  isFirst: boolean
  isLast: boolean
}

/** The time alone tells enough of what is not a day old. */
const getTimeKey = (time: number) => (Date.now() - time <= hours(24) ? 'TIME_WITH_SECONDS' : 'DATE_MED')

/** One change of a balance of the futures wallet. */
export const PortfolioHistoryFuturesItem = memo(
  ({ item, onPress, isFirst, isLast }: PortfolioHistoryFuturesItemProps) => {
    const { t } = useTranslation()
    const { asset, info, date } = item
    const entry = useAccountLogEntry(item)
    const { base, quote, isInstrumentAsset, marketDescription, name, amount } = entry
    const time = Date.parse(date)
    return (
      <ListItem
        onPress={() => onPress(item)}
        spacingTop={isFirst ? 3 : 0}
        spacingBottom={isLast ? 3 : 0}
        icon={<PortfolioHistoryFuturesIcon {...{ asset, base, quote, info, isInstrumentAsset }} />}
      >
        <ListItem.Left>
          <ListItem.LeftPrimaryLabel wrap>{entry.kind}</ListItem.LeftPrimaryLabel>
          <ListItem.SecondaryLabel wrap>{t(getTimeKey(time), { val: time })}</ListItem.SecondaryLabel>
        </ListItem.Left>
        <ListItem.Right>
          <ZimTextDuo
            textAlign="right"
            primaryText={entry.getFormattedValue(amount)}
            secondaryText={marketDescription ? `${name} ${marketDescription}` : name}
          />
        </ListItem.Right>
      </ListItem>
    )
  },
)
