import { lazy, Suspense, type ComponentType, type ReactNode } from 'react'
import { defer, firstValueFrom, retry, timer } from 'rxjs'
import { errorReporting } from '@veltra/platform/errorReporting'
import { renewIfOutdated } from '@veltra/platform/renewIfOutdated'
import { SecondTapDrop } from '@veltra/platform/secondTap'
import { useWaitingScreen } from './WaitingScreen'

const RETRY_DELAY_IN_MS = 3000

/** In a browser a load fails while there is no connection. The code comes as soon as there is one again. */
export const loadUntilThere = <Result,>(load: () => Promise<Result>) =>
  firstValueFrom(
    defer(load).pipe(
      retry({
        delay: (error, count) => {
          if (count === 1) errorReporting.captureException(error)
          else void renewIfOutdated()
          return timer(RETRY_DELAY_IN_MS)
        },
      }),
    ),
  )

const lazyView = <Props extends object>(load: () => Promise<ComponentType<Props>>) =>
  lazy(async () => ({ default: await loadUntilThere(load) }))

type Loadable = { load: () => Promise<unknown> }

/**
 * A screen whose code loads when it first opens, so that the start doesn't pay for it.
 *
 *   export const MarketDetails = lazyScreen(() => import('./screens/MarketDetails').then(m => m.MarketDetails))
 *
 * With the review of a payment come the screens that tell what became of it: a browser that has lost its connection by then
 * could not load them.
 *
 *   const Review = lazyScreen(() => import('./Review').then(m => m.Review), [Success, Failure])
 */
export const lazyScreen = <Props extends object>(
  load: () => Promise<ComponentType<Props>>,
  outcomes: readonly Loadable[] = [],
) => {
  const Screen = lazyView(async () => {
    const [screen] = await Promise.all([load(), ...outcomes.map(outcome => outcome.load())])
    return screen
  })
  const LazyScreen = (props: Props) => (
    <Suspense fallback={useWaitingScreen()}>
      <Screen {...props} />
      <SecondTapDrop />
    </Suspense>
  )
  return Object.assign(LazyScreen, { load })
}

/** A part of a screen whose code loads when it is first shown. Its place stays empty until then, or holds the fallback. */
export const lazyPart = <Props extends object>(
  load: () => Promise<ComponentType<Props>>,
  fallback: ReactNode = null,
) => {
  const Part = lazyView(load)
  return (props: Props) => (
    <Suspense fallback={fallback}>
      <Part {...props} />
    </Suspense>
  )
}
