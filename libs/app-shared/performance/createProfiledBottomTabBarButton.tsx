import type { BottomTabBarButtonProps } from '@react-navigation/bottom-tabs'
import { PlatformPressable } from '@react-navigation/elements'
import { markNavigationTransitionStart } from './navigationMarks'

type ProfiledButtonProps = BottomTabBarButtonProps & { screen: string }

const ProfiledButton = ({ screen, onPress, ...props }: ProfiledButtonProps) => {
  const press: BottomTabBarButtonProps['onPress'] = event => {
    markNavigationTransitionStart(screen, event)
    onPress?.(event)
  }
  return <PlatformPressable {...props} onPress={press} />
}

/** The kit's own tab button, which also marks when the way to the screen began. Create it once for each tab. */
export const createProfiledBottomTabBarButton = (screen: string) => (props: BottomTabBarButtonProps) => (
  <ProfiledButton {...props} screen={screen} />
)
