import { useState, type ReactNode } from 'react'
import { useTranslation } from 'react-i18next'
import { useNavBarHeight } from '@veltra/design/nav-bar'
import { useRefreshColors } from '@veltra/design/screen/refreshColors'
import {
  RefreshControl as PlatformRefreshControl,
  type RefreshControlProps,
} from '@veltra/platform/refreshControl'

type Props = Omit<RefreshControlProps, 'refreshing' | 'onRefresh'> & {
  isLoading: boolean
  onRefresh: () => void
  /** A browser hands the scroll view over as the child. */
  children?: ReactNode
}

/** Shows only the loading that the user has pulled for. */
export const RefreshControl = ({ isLoading, onRefresh, ...props }: Props) => {
  const { t } = useTranslation()
  const navBarHeight = useNavBarHeight()
  const [isRefreshing, setIsRefreshing] = useState(false)
  if (isRefreshing && !isLoading) setIsRefreshing(false)

  return (
    <PlatformRefreshControl
      accessibilityLabel={t('Shared.loading')}
      progressViewOffset={navBarHeight}
      {...props}
      {...useRefreshColors()}
      refreshing={isRefreshing}
      onRefresh={() => {
        setIsRefreshing(true)
        onRefresh()
      }}
    />
  )
}
