import { lazy, Suspense, type ComponentType } from 'react'

/**
 * A screen whose code loads when it first opens, so that the start doesn't pay for it.
 *
 *   export const MarketDetails = lazyScreen(() => import('./screens/MarketDetails').then(m => m.MarketDetails))
 */
export const lazyScreen = <Props extends object>(load: () => Promise<ComponentType<Props>>) => {
  const Screen = lazy(async () => ({ default: await load() }))
  return (props: Props) => (
    <Suspense fallback={null}>
      <Screen {...props} />
    </Suspense>
  )
}
