import { useTranslation } from 'react-i18next'
import { useStore } from 'react-redux'
import { ErrorState, type ErrorStateContainerProps } from '@veltra/common-components/empty-states/ErrorState'
import type { RootState } from '@veltra/framework/state'
import type { PortfolioSource } from '@veltra/portfolio/hooks/totalPortfolioBalance'
import { reloadPortfolio } from '@veltra/portfolio/reloadPortfolio'

interface MissingPartProps extends ErrorStateContainerProps {
  list: 'orders' | 'positions'
  source: PortfolioSource
}

/** In place of what a list lacks because it could not be loaded. */
export const MissingPart = ({ list, source, ...props }: MissingPartProps) => {
  const { t } = useTranslation()
  const store = useStore<RootState>()
  return (
    <ErrorState.Container
      {...props}
      copy={t(`tradingActivity.${list}.${source}Missing`)}
      buttonCopy={t('Components.listState.retry')}
      onPress={() => void reloadPortfolio(store, [source])}
    />
  )
}
