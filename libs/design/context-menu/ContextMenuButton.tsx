import { useId, useRef, type ReactNode } from 'react'
import type { AccessibilityProps, StyleProp, View, ViewStyle } from 'react-native'
import { useAnchor } from '@veltra/platform/useAnchor'
import { getAccessibilityProps } from '../styleUtils'
import { Touchable } from '../touchable'
import { FaceContext } from '../touchable/FaceContext'
import { choose, isChosen, type Choice, type ContextMenuButtonItem } from './choice'
import { ContextMenu } from './ContextMenu'
import { triggerProps } from './semantics'

export type ContextMenuButtonProps<Id extends string = string> = AccessibilityProps &
  Choice<Id> & {
    /** What is shown and pressed. An icon button in here needs no press of its own. */
    children?: ReactNode
    items: readonly ContextMenuButtonItem<Id>[]
    onShow?: () => void
    /** After a choice as well as without one. */
    onHide?: () => void
    disabled?: boolean
    /** For what is shown together with buttons of its own. */
    holdsControls?: boolean
    style?: StyleProp<ViewStyle>
    testID?: string
  }

/** A second press within this time of an opening, in milliseconds, is taken for a slip. */
const PAUSE = 300

export const ContextMenuButton = <Id extends string>(props: ContextMenuButtonProps<Id>) => {
  const { children, items, onShow, onHide, holdsControls, disabled, style, testID } = props
  const button = useRef<View>(null)
  const openedAt = useRef(-PAUSE)
  const anchor = useAnchor(button)
  const id = useId()

  const open = () => {
    if (performance.now() - openedAt.current < PAUSE) return
    openedAt.current = performance.now()
    anchor.open()
    onShow?.()
  }

  const close = () => {
    anchor.close()
    onHide?.()
  }

  return (
    <>
      <Touchable
        {...triggerProps}
        {...getAccessibilityProps(props)}
        ref={button}
        nativeID={id}
        accessibilityState={{ expanded: anchor.isOpen }}
        holdsControls={holdsControls}
        disabled={disabled}
        onPress={open}
        activeOpacity={0.6}
        style={style}
        testID={testID}
      >
        <FaceContext value>{children}</FaceContext>
      </Touchable>
      {anchor.isOpen && (
        <ContextMenu
          anchor={anchor.frame}
          labelledBy={id}
          items={items.map(item => ({ ...item, selected: isChosen(props, item.id) }))}
          multiselect={props.multiselect}
          onSelect={id => {
            choose(props, id)
            close()
          }}
          onDismiss={close}
        />
      )}
    </>
  )
}
