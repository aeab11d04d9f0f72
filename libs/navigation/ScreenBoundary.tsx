/*
 * Wraps a navigator's screen so that it knows its presentation, survives its own render errors and
 * has something to show while it loads. The nesting matters: the insets lie outside the boundary,
 * so the error view gets them too. The held flow and the waiting place lie inside, so a failure
 * takes them down with the screen and a retry mounts them afresh.
 */
import { Component, useState, type ReactNode } from 'react'
import { useTranslation } from 'react-i18next'
import { Button } from '@veltra/design/button'
import { Layout } from '@veltra/design/layout'
import { ScreenFrame } from '@veltra/design/screen/ScreenFrame'
import { Text } from '@veltra/design/text'
import { errorReporting } from '@veltra/platform/errorReporting'
import { PresentedInsets } from '@veltra/platform/windowInsets'
import { getPresentation } from './presentation'
import type { NavigationStateLike } from './routeHelpers'
import { HeldFlow } from './swipeBack'
import { useNavigation } from './useNavigation'
import { WaitingPlace } from './WaitingScreen'

const BrokenScreen = ({ onRetry }: { onRetry: () => void }) => {
  const { t } = useTranslation()
  const { canGoBack, goBack } = useNavigation()
  return (
    <ScreenFrame>
      <Layout flex align="center" justify="center" gap={5} role="alert">
        <Text type="heading4">{t('Shared.error')}</Text>
        <Layout horizontal gap={3}>
          {canGoBack() && (
            <Button emphasis="medium" tone="neutral" size="md" text={t('Shared.back')} onPress={goBack} />
          )}
          <Button emphasis="medium" size="md" text={t('Components.listState.retry')} onPress={onRetry} />
        </Layout>
      </Layout>
    </ScreenFrame>
  )
}

/** A fault in one screen must not take the others along: React would take all of them away. */
class ScreenBoundary extends Component<{ children: ReactNode }> {
  override state = { hasFailed: false }

  /**
   * React calls this while rendering, so it only sets the flag; the report waits for
   * `componentDidCatch`, which runs at commit.
   */
  static getDerivedStateFromError() {
    return { hasFailed: true }
  }

  override componentDidCatch(error: unknown) {
    errorReporting.captureException(error)
  }

  /**
   * The failed children are unmounted, so a retry starts them with new state, and one that throws
   * again leads back here. Errors from event handlers or timers don't reach this boundary.
   */
  override render() {
    if (!this.state.hasFailed) return this.props.children
    return <BrokenScreen onRetry={() => this.setState({ hasFailed: false })} />
  }
}

interface ScreenLayoutProps {
  children: ReactNode
  options: object
  route: { key: string }
  navigation: { getState: () => NavigationStateLike }
}

const PresentedScreen = ({ children, route, navigation }: Omit<ScreenLayoutProps, 'options'>) => {
  // Once: a screen that is on its way out is no longer in the state.
  const [presentation] = useState(() => {
    // The whole list goes along with the index, which is -1 if the route's key isn't in it.
    const { routes } = navigation.getState()
    return getPresentation(
      routes,
      routes.findIndex(({ key }) => key === route.key),
    )
  })
  return <PresentedInsets presentation={presentation}>{children}</PresentedInsets>
}

/** For the `screenLayout` of a navigator. */
export const drawScreen = ({ children, options, route, navigation }: ScreenLayoutProps) => (
  <PresentedScreen route={route} navigation={navigation}>
    <ScreenBoundary>
      <HeldFlow options={options}>
        <WaitingPlace options={options}>{children}</WaitingPlace>
      </HeldFlow>
    </ScreenBoundary>
  </PresentedScreen>
)
