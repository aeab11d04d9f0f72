import { useState, type ReactNode } from 'react'
import { Foundation } from '@veltra/design/Foundation'
import { useNavBarHeight } from '@veltra/design/nav-bar'
import { useTheme } from '@veltra/design/theme'
import {
  RefreshControl as PlatformRefreshControl,
  type RefreshControlProps,
} from '@veltra/platform/refreshControl'

const { grey } = Foundation.color

const COLORS = {
  light: { indicator: grey[700], disc: grey[100] },
  dark: { indicator: grey[500], disc: grey[1000] },
}

type Props = Omit<RefreshControlProps, 'refreshing' | 'onRefresh'> & {
  isLoading: boolean
  onRefresh: () => void
  /** A browser hands the scroll view over as the child. */
  children?: ReactNode
}

/** Shows only the loading that the user has pulled for. */
export const RefreshControl = ({ isLoading, onRefresh, ...props }: Props) => {
  const { indicator, disc } = COLORS[useTheme()]
  const navBarHeight = useNavBarHeight()
  const [isRefreshing, setIsRefreshing] = useState(false)
  if (isRefreshing && !isLoading) setIsRefreshing(false)

  return (
    <PlatformRefreshControl
      progressViewOffset={navBarHeight}
      {...props}
      tintColor={indicator}
      colors={[indicator]}
      progressBackgroundColor={disc}
      refreshing={isRefreshing}
      onRefresh={() => {
        setIsRefreshing(true)
        onRefresh()
      }}
    />
  )
}
