import { useTranslation } from 'react-i18next'
import { useSelector, useStore } from 'react-redux'
import { appErrorStatesEnabledSelector } from '@veltra/app-shared/flags/featureSelectors'
import { trackEvent } from '@veltra/app-shared/tracking/trackEvent'
import { LoadNotice } from '@veltra/common-components/list-state'
import type { SpacingProps } from '@veltra/design/styleUtils'
import type { RootState } from '@veltra/framework/state'
import type { Sum } from '@veltra/framework/sum'
import type { PortfolioSource } from './hooks/totalPortfolioBalance'
import { reloadPortfolio } from './reloadPortfolio'

interface PortfolioValueWarningProps extends SpacingProps {
  value: Pick<Sum<PortfolioSource>, 'lacks' | 'outdated'>
}

/** Says what a value lacks or holds from before, and loads that again. */
const createWarning =
  (screen: string) =>
  ({ value: { lacks, outdated }, ...spacing }: PortfolioValueWarningProps) => {
    const { t } = useTranslation()
    const isLoud = useSelector(appErrorStatesEnabledSelector)
    const store = useStore<RootState>()
    const texts = Object.entries({ lacks, outdated }).flatMap(([key, sources]) =>
      sources.length > 0
        ? t(`Portfolio.errors.${key}`, {
            names: sources.map(source => t(`Portfolio.sources.${source}`)).join(', '),
          })
        : [],
    )
    if (texts.length === 0) return null
    return (
      <LoadNotice
        {...spacing}
        texts={texts}
        tone={isLoud ? 'warning' : 'primary'}
        onRetry={() => {
          trackEvent(`${screen} screen - portfolio value unavailable pressed`)
          reloadPortfolio(store, [...lacks, ...outdated]).catch(() => undefined)
        }}
      />
    )
  }

export const PortfolioValueWarning = {
  HomeAll: createWarning('Home'),
  Orders: createWarning('Orders'),
  Positions: createWarning('Positions'),
  PortfolioAll: createWarning('Portfolio'),
  Spot: createWarning('Portfolio Spot'),
  Margin: createWarning('Portfolio Margin'),
  Futures: createWarning('Portfolio Futures'),
  Earn: createWarning('Portfolio Earn'),
  Asset: createWarning('Portfolio Asset'),
}
