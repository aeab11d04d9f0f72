import { useTranslation } from 'react-i18next'
import type { FavoritesProduct } from '@veltra/market-data/homeFilters/filters'
import { ChoiceFilter, type ChoiceFilterProps } from './ChoiceFilter'

const TEXTS = {
  all: 'Shared.all',
  spotOnly: 'homeFilters.spotOnly',
  marginOnly: 'homeFilters.marginOnly',
  futuresOnly: 'homeFilters.futuresOnly',
}

interface ProductsFilterProps<Id extends FavoritesProduct> extends ChoiceFilterProps<Id> {
  products: readonly Id[]
}

export const ProductsFilter = <Id extends FavoritesProduct>({
  products,
  ...props
}: ProductsFilterProps<Id>) => {
  const { t } = useTranslation()
  return (
    <ChoiceFilter
      {...props}
      heading={t('Markets.products')}
      items={products.map(id => ({ id, label: t(TEXTS[id]) }))}
    />
  )
}
