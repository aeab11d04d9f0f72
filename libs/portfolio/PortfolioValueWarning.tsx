import { useEffect, useRef, useState } from 'react'
import { useTranslation } from 'react-i18next'
import { useSelector, useStore } from 'react-redux'
import { appErrorStatesEnabledSelector } from '@veltra/app-shared/flags/featureSelectors'
import { trackEvent } from '@veltra/app-shared/tracking/trackEvent'
import { Button } from '@veltra/design/button'
import { Warning } from '@veltra/design/icons/Warning'
import { Layout } from '@veltra/design/layout'
import type { SpacingProps } from '@veltra/design/styleUtils'
import { Text } from '@veltra/design/text'
import type { RootState } from '@veltra/framework/state'
import type { Sum } from '@veltra/framework/sum'
import type { PortfolioSource } from './hooks/totalPortfolioBalance'
import { reloadPortfolio } from './reloadPortfolio'

/** A reload that fails at once would otherwise look as if nothing had been pressed. */
const SHORTEST_RELOAD_MS = 1500

const useReload = (sources: readonly PortfolioSource[]) => {
  const store = useStore<RootState>()
  const [isReloading, setIsReloading] = useState(false)
  const timer = useRef<ReturnType<typeof setTimeout>>(undefined)
  useEffect(() => () => clearTimeout(timer.current), [])
  const reload = () => {
    setIsReloading(true)
    clearTimeout(timer.current)
    timer.current = setTimeout(() => setIsReloading(false), SHORTEST_RELOAD_MS)
    // What fails again says so in its own place.
    reloadPortfolio(store, sources).catch(() => undefined)
  }
  return { isReloading, reload }
}

interface PortfolioValueWarningProps extends SpacingProps {
  value: Pick<Sum<PortfolioSource>, 'lacks' | 'outdated'>
}

/** Says what a value lacks or holds from before, and loads that again. */
const createWarning =
  (screen: string) =>
  ({ value: { lacks, outdated }, ...spacing }: PortfolioValueWarningProps) => {
    const { t } = useTranslation()
    const isLoud = useSelector(appErrorStatesEnabledSelector)
    const { isReloading, reload } = useReload([...lacks, ...outdated])
    const texts = Object.entries({ lacks, outdated }).flatMap(([key, sources]) =>
      sources.length > 0
        ? t(`Portfolio.errors.${key}`, {
            names: sources.map(source => t(`Portfolio.sources.${source}`)).join(', '),
          })
        : [],
    )
    if (texts.length === 0) return null
    return (
      <Layout horizontal align="center" gap={3} role="alert" {...spacing}>
        <Warning size="sm" tone="warning" />
        <Layout shrink>
          {texts.map(text => (
            <Text key={text} type="body2" tone={isLoud ? 'warning' : 'primary'}>
              {text}
            </Text>
          ))}
        </Layout>
        <Button
          size="xs"
          emphasis="medium"
          tone="neutral"
          text={t('Components.listState.retry')}
          loading={isReloading}
          onPress={() => {
            trackEvent(`${screen} screen - portfolio value unavailable pressed`)
            reload()
          }}
        />
      </Layout>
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
}
