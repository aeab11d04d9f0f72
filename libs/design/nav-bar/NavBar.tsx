import { Children, isValidElement, useLayoutEffect, type ReactNode } from 'react'
import { useTranslation } from 'react-i18next'
import { StyleSheet, View, type LayoutChangeEvent } from 'react-native'
import { useSafeAreaInsets } from 'react-native-safe-area-context'
import type { LiveNumber } from '@veltra/platform/liveNumber'
import { noteWayBack } from '@veltra/platform/secondTap'
import { useEffectEvent } from '@veltra/platform/useEffectEvent'
import { ChevronLeft } from '../icons/ChevronLeft'
import { Close } from '../icons/Close'
import type { ScreenColorTone } from '../screen/colors'
import { NAV_BAR_MIN_HEIGHT } from './constants'
import { NavBarBackground } from './NavBarBackground'
import { NavBarButton } from './NavBarButton'
import { useSetNavBarHeight } from './NavBarHeight'
import { useDefaultTop } from './NavBarProvider'
import { NavBarSide } from './NavBarSide'
import { NavBarTitle } from './NavBarTitle'

export type NavBarProps = {
  title?: string
  subtitle?: string
  /** Shows a back control. */
  onBack?: () => void
  /** Shows a close control. */
  onClose?: () => void
  /** Takes the room that the other parts leave. */
  headerLeft?: ReactNode
  /** Stands in place of the title between the controls; `true` keeps the title. */
  headerCenter?: ReactNode
  headerRight?: ReactNode
  /** Keeps clear of the status bar. */
  hasSafeArea?: boolean
  tone?: ScreenColorTone
  /** Given, the bar turns solid as soon as the content scrolls under it. */
  scrollPosition?: LiveNumber
  /** Of what stands under the title row, in points, until it is measured. */
  estimatedChildrenSize?: number
  onLayout?: (event: LayoutChangeEvent) => void
  testID?: string
  /** Stand under the title row, a `NavBar.Top` above it. */
  children?: ReactNode
}

const NavBarTop = ({ children }: { children?: ReactNode }) => children

const isTop = (child: ReactNode) => isValidElement(child) && child.type === NavBarTop

const PlainNavBar = ({
  title,
  subtitle,
  onBack,
  onClose,
  headerLeft,
  headerCenter,
  headerRight,
  hasSafeArea = true,
  tone,
  scrollPosition,
  estimatedChildrenSize = 0,
  onLayout,
  testID,
  children,
}: NavBarProps) => {
  const { t } = useTranslation()
  const safeTop = useSafeAreaInsets().top
  const paddingTop = hasSafeArea ? safeTop : 0
  const defaultTop = useDefaultTop()
  const parts = Children.toArray(children)
  const top = parts.filter(isTop)

  const setNavBarHeight = useSetNavBarHeight()
  const publishEstimate = useEffectEvent(() =>
    setNavBarHeight(paddingTop + NAV_BAR_MIN_HEIGHT + estimatedChildrenSize),
  )
  useLayoutEffect(() => {
    publishEstimate()
    return () => setNavBarHeight(0)
  }, [setNavBarHeight])

  const measure = (event: LayoutChangeEvent) => {
    setNavBarHeight(event.nativeEvent.layout.height)
    onLayout?.(event)
  }

  const center = typeof headerCenter === 'boolean' ? undefined : headerCenter
  const goBack = () => {
    noteWayBack()
    onBack?.()
  }
  const back = onBack && <NavBarButton icon={ChevronLeft} label={t('Shared.back')} onPress={goBack} />
  const close = onClose && <NavBarButton isEnd icon={Close} label={t('Shared.close')} onPress={onClose} />

  return (
    <View style={{ paddingTop }} onLayout={measure} testID={testID}>
      {scrollPosition && <NavBarBackground scrollPosition={scrollPosition} tone={tone} />}
      {top.length > 0 ? top : defaultTop}
      {!center && (title || subtitle) ? (
        <View style={styles.row}>
          <NavBarSide>
            {back}
            {headerLeft}
          </NavBarSide>
          <NavBarTitle title={title} subtitle={subtitle} />
          <NavBarSide isEnd>
            {headerRight}
            {close}
          </NavBarSide>
        </View>
      ) : (
        <View style={styles.row}>
          {back}
          {center && headerLeft}
          <View style={styles.middle}>{center ?? headerLeft}</View>
          {headerRight}
          {close}
        </View>
      )}
      {parts.filter(part => !isTop(part))}
    </View>
  )
}

/** The bar at the top of a screen: its title between the controls that leave it. */
export const NavBar = Object.assign(PlainNavBar, { Top: NavBarTop })

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', minHeight: NAV_BAR_MIN_HEIGHT },
  middle: { flexDirection: 'row', alignItems: 'center', flex: 1 },
})
