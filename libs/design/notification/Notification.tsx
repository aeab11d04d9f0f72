import type { ReactNode } from 'react'
import { StyleSheet, View, type GestureResponderEvent } from 'react-native'
import { isAndroid } from '@veltra/platform/os'
import { BlurView } from '../blur'
import { Button, type ButtonProps } from '../button'
import { CircleIcon } from '../circle-icon'
import { useSpacingStyle } from '../hooks'
import type { IconComponent } from '../icons/core/createIconComponent'
import type { SpacingProps } from '../styleUtils'
import { FoundationText, type FoundationTextProps } from '../text'
import type { TypeToken } from '../tokens/typography'
import { borderRadius, spacing } from '../tokens/metrics'
import { Touchable } from '../touchable'
import { NotificationCloseButton } from './NotificationCloseButton'
import { pressAlone } from './pressAlone'
import { useNotificationStyles, type NotificationTone } from './styles'

export type NotificationProps = SpacingProps & {
  tone?: NotificationTone
  /** Where the buttons are: below the text, or beside it. */
  direction?: 'stacked' | 'inline'
  title?: string
  text?: ReactNode
  /** In place of `text`. Gets the type of a link in it. */
  renderTextWithLink?: (linkType: TypeToken) => ReactNode
  icon?: IconComponent
  buttonPropsList?: readonly ButtonProps[]
  /** Makes the whole notification a button. */
  onPress?: (event: GestureResponderEvent) => void
  /** Shows a close button. To close is the caller's part. */
  onDismiss?: () => void
  addon?: ReactNode
  /** Of the text below the title. */
  textAlign?: FoundationTextProps['textAlign']
  allowFontScaling?: boolean
  /** Of its buttons. */
  testID?: string
  /** These two hide what lies behind a notification that floats over content. */
  zimHasBlurBackground?: boolean
  zimHasSolidBackground?: boolean
}

export const Notification = ({
  tone = 'primary',
  direction = 'stacked',
  title,
  text,
  renderTextWithLink,
  icon,
  buttonPropsList = [],
  onPress,
  onDismiss,
  addon,
  textAlign,
  allowFontScaling,
  testID,
  zimHasBlurBackground = false,
  zimHasSolidBackground = false,
  ...props
}: NotificationProps) => {
  const { spacingStyle } = useSpacingStyle(props)
  const look = useNotificationStyles(tone)
  const isInline = direction === 'inline'
  const body = renderTextWithLink ? renderTextWithLink(look.linkType) : text
  const hasButtons = buttonPropsList.length > 0
  const isTall = !isInline && (!!body || hasButtons)
  const solid = [styles.backdrop, { backgroundColor: look.androidAbsoluteBackgroundColor }]

  const buttons = hasButtons && (
    <View style={[styles.buttons, isInline && styles.inlineButtons]}>
      {buttonPropsList.map((button, index) => (
        <Button
          key={index}
          emphasis={look.buttonEmphasis}
          size="sm"
          tone={tone}
          testID={testID}
          spacingTop={!isInline && (title || body) ? look.buttonSpacingTop : undefined}
          {...button}
          onPress={onPress ? pressAlone(button.onPress) : button.onPress}
        />
      ))}
    </View>
  )

  const content = (
    <>
      {zimHasBlurBackground &&
        (isAndroid ? (
          <View style={solid} />
        ) : (
          <BlurView solidColor={look.androidAbsoluteBackgroundColor} style={styles.backdrop} />
        ))}
      {zimHasSolidBackground && <View style={solid} />}
      {icon && <CircleIcon icon={icon} size={look.iconSize} tone={tone} spacingEnd={5} />}
      <View style={styles.texts}>
        {!!title && (
          <FoundationText
            type={look.titleType}
            color={look.titleColor}
            numberOfLines={2}
            allowFontScaling={allowFontScaling}
          >
            {title}
          </FoundationText>
        )}
        {!!body && (
          <FoundationText
            type={look.textType}
            color={look.textColor}
            textAlign={textAlign}
            allowFontScaling={allowFontScaling}
          >
            {body}
          </FoundationText>
        )}
        {!isInline && buttons}
      </View>
      {isInline && buttons}
      {addon && (
        <View style={styles.addon}>
          <FoundationText type={look.textType} color={look.textColor} numberOfLines={2} textAlign="right">
            {addon}
          </FoundationText>
        </View>
      )}
      {onDismiss && (
        <NotificationCloseButton
          tone={tone}
          isNotificationPressable={!!onPress}
          onDismiss={onDismiss}
          spacingStart={isInline ? look.buttonSpacingBetween : undefined}
        />
      )}
    </>
  )

  const boxStyle = [
    styles.box,
    { alignItems: isTall ? 'flex-start' : 'center', backgroundColor: look.backgroundColor } as const,
    spacingStyle,
  ]
  const holdsControls = hasButtons || !!onDismiss
  return onPress ? (
    <Touchable
      holdsControls={holdsControls}
      accessibilityLabel={holdsControls ? title || String(text) : undefined}
      accessibilityRole="button"
      activeOpacity={1}
      activeBackgroundColor={look.activeBackgroundColor}
      onPress={onPress}
      style={boxStyle}
    >
      {content}
    </Touchable>
  ) : (
    <View style={boxStyle}>{content}</View>
  )
}

/** Bold words within the body of a notification. */
const Bold = ({ tone = 'primary', ...props }: FoundationTextProps & { tone?: NotificationTone }) => {
  const { textColor, boldTextType } = useNotificationStyles(tone)
  return <FoundationText color={textColor} type={boldTextType} {...props} />
}

Notification.Bold = Bold

const styles = StyleSheet.create({
  box: { flexDirection: 'row', padding: spacing[5], borderRadius: borderRadius[6] },
  backdrop: { position: 'absolute', inset: 0, borderRadius: borderRadius[6] },
  texts: { flex: 1 },
  buttons: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', gap: spacing[4] },
  inlineButtons: { marginLeft: spacing[4] },
  addon: { minWidth: '22%', maxWidth: '35%', alignItems: 'flex-end', marginLeft: spacing[2] },
})
