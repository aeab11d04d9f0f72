import { useId, useRef, useState, type ReactNode } from 'react'
import type { AccessibilityProps, LayoutRectangle, StyleProp, View, ViewStyle } from 'react-native'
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
  const [anchor, setAnchor] = useState<LayoutRectangle>()
  const id = useId()

  const open = () => {
    if (performance.now() - openedAt.current < PAUSE) return
    openedAt.current = performance.now()
    button.current?.measureInWindow((x, y, width, height) => setAnchor({ x, y, width, height }))
    onShow?.()
  }

  const close = () => {
    setAnchor(undefined)
    onHide?.()
  }

  return (
    <>
      <Touchable
        {...triggerProps}
        {...getAccessibilityProps(props)}
        ref={button}
        nativeID={id}
        accessibilityState={{ expanded: !!anchor }}
        holdsControls={holdsControls}
        disabled={disabled}
        onPress={open}
        activeOpacity={0.6}
        style={style}
        testID={testID}
      >
        <FaceContext value>{children}</FaceContext>
      </Touchable>
      {anchor && (
        <ContextMenu
          anchor={anchor}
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
