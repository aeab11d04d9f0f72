import { StyleSheet, View } from 'react-native'
import { useSafeAreaInsets } from 'react-native-safe-area-context'
import { useSpacingStyle } from '../hooks'
import { NavBarHeightProvider } from '../nav-bar/NavBarHeight'
import type { SpacingProps } from '../styleUtils'
import type { ScreenTone } from './colors'
import { ScreenBackground } from './ScreenBackground'
import { ScreenContext } from './ScreenContext'
import { ScreenScrollableContent, type ScreenScrollableContentProps } from './ScreenScrollableContent'

export type ScreenProps = SpacingProps &
  ScreenScrollableContentProps & {
    /** Lets the header and the footer float over the content, which is one of the screen's scroll containers. */
    scrollable?: boolean
    tone?: ScreenTone
    /** Keeps clear of the status bar. */
    hasSafeArea?: boolean
    /** Keeps the footer of a screen that doesn't scroll clear of the bottom edge. */
    bottomPadding?: boolean
  }

/** `Screen` without its scroll containers, for the first screens of a browser. */
export const ScreenFrame = ({
  children,
  header,
  footer,
  scrollable = false,
  tone = 'primary',
  hasSafeArea = false,
  bottomPadding = true,
  top,
  estimatedNavBarChildrenSize,
  isModal,
  keyboardHeight,
  animatedKeyboardHeight,
  animatedKeyboardProgress,
  ...props
}: ScreenProps) => {
  const insets = useSafeAreaInsets()
  const { spacingStyle } = useSpacingStyle(props, undefined, 'padding')
  const paddingTop = (spacingStyle.paddingTop ?? 0) + (hasSafeArea ? insets.top : 0)

  const drawContent = () => {
    if (scrollable) {
      return (
        <ScreenScrollableContent
          header={header}
          footer={footer}
          top={top}
          estimatedNavBarChildrenSize={estimatedNavBarChildrenSize}
          isModal={isModal}
          keyboardHeight={keyboardHeight}
          animatedKeyboardHeight={animatedKeyboardHeight}
          animatedKeyboardProgress={animatedKeyboardProgress}
        >
          {children}
        </ScreenScrollableContent>
      )
    }
    if (!header && !footer) return children
    return (
      <>
        {header}
        <View style={styles.fill}>{children}</View>
        <View style={{ paddingBottom: bottomPadding ? insets.bottom : 0 }}>{footer}</View>
      </>
    )
  }

  return (
    <NavBarHeightProvider>
      <ScreenContext value={{ tone }}>
        <ScreenBackground isModal={isModal} style={[styles.fill, spacingStyle, { paddingTop }]}>
          {drawContent()}
        </ScreenBackground>
      </ScreenContext>
    </NavBarHeightProvider>
  )
}

const styles = StyleSheet.create({ fill: { flex: 1 } })
