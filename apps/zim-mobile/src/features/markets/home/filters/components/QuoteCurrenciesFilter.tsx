import { union } from 'es-toolkit/array'
import { useTranslation } from 'react-i18next'
import { useDispatch, useSelector } from 'react-redux'
import type { UnknownAction } from 'redux'
import { getCommonAssetName } from '@veltra/api/assetNames'
import { DropdownButton } from '@veltra/design/dropdown-button'
import { Layout } from '@veltra/design/layout'
import { Text } from '@veltra/design/text'
import type { Selector } from '@veltra/framework/state'
import { getQuoteCurrenciesSelector } from '@veltra/market-data/assetsList/selectors'

interface QuoteCurrenciesFilterProps {
  selector: Selector<readonly string[]>
  action: (quotes: readonly string[]) => UnknownAction
}

/** Any number of quotes; none stands for all. */
export const QuoteCurrenciesFilter = ({ selector, action }: QuoteCurrenciesFilterProps) => {
  const { t } = useTranslation()
  const dispatch = useDispatch()
  const chosen = useSelector(selector)
  // One that is no longer offered still filters, until it is taken away.
  const quotes = union(useSelector(getQuoteCurrenciesSelector), chosen)
  return (
    <Layout gap={3}>
      <Text accessibilityRole="header">{t('Markets.settings.quoteCurrencies.heading')}</Text>
      <DropdownButton
        multiselect
        placeholder={t('Shared.all')}
        items={quotes.map(id => ({ id, label: getCommonAssetName(id) }))}
        value={chosen}
        onChange={ids => void dispatch(action(ids))}
      />
    </Layout>
  )
}
