/*
 * Lays the header and the footer over the content and shares through a context how much they
 * cover. The header's height is estimated until its layout is known; the footer's counts as 0
 * until it comes in through the context's handler. Scrolling goes through a live number instead of
 * state.
 */
import { cloneElement, isValidElement, useState, type ReactNode } from 'react'
import { StyleSheet, View, type LayoutChangeEvent } from 'react-native'
import { useSafeAreaInsets } from 'react-native-safe-area-context'
import { useLiveNumber } from '@veltra/platform/liveNumber'
import { NAV_BAR_MIN_HEIGHT } from '../nav-bar/constants'
import type { NavBarProps } from '../nav-bar/NavBar'
import { Footer } from './Footer'
import { ScreenScrollableContext, type KeyboardValues } from './ScreenContext'
import { ScreenNavBar } from './ScreenNavBar'

export type ScreenScrollableContentProps = KeyboardValues & {
  children?: ReactNode
  header?: ReactNode
  footer?: ReactNode
  top?: number
  estimatedNavBarChildrenSize?: number
  isModal?: boolean
}

const heightOf = (event: LayoutChangeEvent) => event.nativeEvent.layout.height

/**
 * One function for all renders, so the containers see no new prop.
 */
const ignore = () => undefined

/** A header and a footer that float over a scrolling content and tell it how much they cover. */
export const ScreenScrollableContent = ({
  children,
  header,
  footer,
  top = 0,
  estimatedNavBarChildrenSize,
  isModal,
  ...keyboard
}: ScreenScrollableContentProps) => {
  const insets = useSafeAreaInsets()
  const scrollPosition = useLiveNumber()
  // Undefined means not measured yet, so even a measured height of 0 replaces the estimate.
  const [headerHeight, setHeaderHeight] = useState<number>()
  const [footerHeight, setFooterHeight] = useState(0)
  // Setting state while rendering makes React start over before it draws the children, so they
  // never get the old height. The check for a height that isn't 0 keeps this from repeating
  // forever.
  if (!footer && footerHeight) setFooterHeight(0)

  const estimatedHeight = NAV_BAR_MIN_HEIGHT + insets.top + (estimatedNavBarChildrenSize ?? 0)
  const context = {
    ...keyboard,
    scrollPosition,
    topInset: headerHeight ?? estimatedHeight,
    bottomInset: footerHeight,
    onFooterLayout: (event: LayoutChangeEvent) => setFooterHeight(heightOf(event)),
    onLayout: ignore,
    onContentSizeChange: ignore,
  }

  return (
    <ScreenScrollableContext value={context}>
      {header && (
        <View style={[styles.header, { top }]} onLayout={event => setHeaderHeight(heightOf(event))}>
          {isValidElement<NavBarProps>(header) && header.type === ScreenNavBar
            ? cloneElement(header, { estimatedChildrenSize: estimatedNavBarChildrenSize })
            : header}
        </View>
      )}
      {children}
      {footer && <Footer isModal={isModal}>{footer}</Footer>}
    </ScreenScrollableContext>
  )
}

// Whoever moves through the screen by keys comes to the header first, so it stands before the content that it covers.
const styles = StyleSheet.create({ header: { position: 'absolute', left: 0, right: 0, zIndex: 1 } })
