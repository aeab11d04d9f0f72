import { useImperativeHandle, useLayoutEffect, useRef } from 'react'
import { StyleSheet, View, type ViewStyle } from 'react-native'
import { pickBy } from 'es-toolkit/object'
import { Pressable } from '@veltra/platform/Pressable'
import { addDocumentStyle } from '../documentStyle'
import '../keyPresses.web'
import { getAccessibilityProps } from '../styleUtils'
import { color } from '../tokens/colors'
import { getPressStyle, type VeltraTouchableProps } from './pressStyle'
import { useDragged } from './useDragged'

// Only the keyboard's focus shows a ring; its violet stands out on both themes. Any style of a component wins over it.
addDocumentStyle(
  `:where(:focus-visible){outline:2px solid ${color.purple[400]};outline-offset:2px}` +
    '@media (prefers-reduced-motion:reduce){*{transition-duration:0s!important}}',
)

export const VeltraTouchable = (props: VeltraTouchableProps) => {
  const {
    ref,
    style,
    children,
    accessible,
    role,
    accessibilityRole,
    accessibilityState: state,
    hitSlopHorizontal: horizontal,
    hitSlopVertical: vertical,
    onPressIn,
    onPressOut,
    holdsControls = false,
    ...viewProps
  } = props
  const element = useRef<View>(null)
  useImperativeHandle(ref, () => element.current as View)
  const { isDragged, dragProps } = useDragged({ onPressIn, onPressOut })
  const isButton = (role ?? accessibilityRole ?? (props.onPress && 'button')) === 'button'
  const isOneButton = isButton && !holdsControls
  useLayoutEffect(() => {
    // Told this role, the view would become a <button>, in which browsers allow little.
    const node = element.current as unknown as HTMLElement
    if (isOneButton) node.setAttribute('role', 'button')
    else if (node.getAttribute('role') === 'button') node.removeAttribute('role')
  }, [isOneButton])
  const { accessibilityHint: hint, onLongPress } = props
  useLayoutEffect(() => {
    // react-native-web leaves it out.
    if (hint) (element.current as unknown as HTMLElement).setAttribute('aria-description', hint)
  }, [hint])

  const meaning = {
    'aria-busy': state?.busy,
    'aria-checked': state?.checked,
    'aria-expanded': state?.expanded,
    ...(isButton ? { 'aria-current': state?.selected || undefined } : { 'aria-selected': state?.selected }),
    ...getAccessibilityProps(viewProps),
  }
  return (
    <Pressable
      ref={element}
      role={isButton ? undefined : role}
      accessibilityRole={isButton ? undefined : accessibilityRole}
      tabIndex={accessible === false || holdsControls ? -1 : undefined}
      {...(holdsControls ? pickBy(viewProps, (_value, name) => !(name in meaning)) : viewProps)}
      {...(!holdsControls && meaning)}
      {...dragProps}
      onLongPress={
        onLongPress &&
        (event => {
          // Something may have opened over it while it was held.
          if (!(element.current as unknown as HTMLElement).closest('[inert]')) onLongPress(event)
        })
      }
      style={({ pressed }) => {
        const press = getPressStyle(props, pressed && !isDragged)
        return [styles.touchable, style, press.style, !!press.gradient && toBackgroundImage(press.gradient)]
      }}
    >
      {holdsControls && <View {...meaning} role="button" style={styles.ownButton} />}
      {(horizontal > 0 || vertical > 0) && (
        // Browsers can't extend a touch area, but a press on a child is one on its parent.
        <View
          style={[
            styles.touchArea,
            { left: -horizontal, right: -horizontal, top: -vertical, bottom: -vertical },
          ]}
        />
      )}
      {children}
    </Pressable>
  )
}

// These styles exist only in browsers, so the phones' types don't know them.
const toBackgroundImage = (gradient: string) => ({ backgroundImage: gradient }) as ViewStyle

const styles = StyleSheet.create({
  touchable: {
    // A press on a disabled touchable must not reach what lies behind it.
    pointerEvents: 'auto',
    userSelect: 'none',
    transitionProperty: 'background-color, opacity, transform',
    transitionDuration: '100ms',
  } as ViewStyle,
  // For keys and screen readers alone: what is touched is the whole touchable.
  ownButton: { position: 'absolute', inset: 0, pointerEvents: 'none' },
  touchArea: { position: 'absolute' },
})
