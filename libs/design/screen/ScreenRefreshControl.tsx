import { useEffect, useRef, useState, type ReactNode } from 'react'
import { useTranslation } from 'react-i18next'
import { RefreshControl, type RefreshControlProps } from '@veltra/platform/refreshControl'
import { useRefreshColors } from './refreshColors'
import { useScreenScrollable } from './ScreenContext'

export type ScreenRefreshControlProps = Omit<RefreshControlProps, 'refreshing'> & {
  refreshing?: boolean
  /** In minutes: pulls that follow sooner refresh nothing. */
  debounceTime?: number
  /** In milliseconds: each pull shows the spinner for so long, whatever `refreshing` says. */
  autoResolveTime?: number
  /** A browser hands the scroll view over as the child. */
  children?: ReactNode
}

const MINUTE = 60_000

export const ScreenRefreshControl = ({
  onRefresh,
  refreshing = false,
  debounceTime = 0,
  autoResolveTime,
  ...props
}: ScreenRefreshControlProps) => {
  const { t } = useTranslation()
  const { topInset } = useScreenScrollable()
  const [createdAt] = useState(Date.now)
  const lastRefresh = useRef(createdAt)
  /** Each pull is a new record, so that another one starts the time anew. */
  const [pull, setPull] = useState<object>()

  useEffect(() => {
    if (!pull) return
    const timer = setTimeout(() => setPull(undefined), autoResolveTime)
    return () => clearTimeout(timer)
  }, [pull, autoResolveTime])

  const handleRefresh = () => {
    if (autoResolveTime !== undefined) setPull({})
    const now = Date.now()
    if (!onRefresh || now - lastRefresh.current < debounceTime * MINUTE) return
    lastRefresh.current = now
    onRefresh()
  }

  return (
    <RefreshControl
      accessibilityLabel={t('Shared.loading')}
      progressViewOffset={topInset}
      {...useRefreshColors()}
      {...props}
      refreshing={autoResolveTime === undefined ? refreshing : pull !== undefined}
      onRefresh={handleRefresh}
    />
  )
}
