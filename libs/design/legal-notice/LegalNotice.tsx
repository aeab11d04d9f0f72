/*
 * Shows a rounded notice with an optional icon, which can be a link as a whole and can have a
 * close button. The platform decides what lies behind the text: a blur under the box, or on
 * Android a plain colour. The same content goes into a touchable or a simple view, depending on
 * whether there is a link to follow. The notice keeps no state, so it stays until the caller stops
 * rendering it.
 */
import type { ReactNode } from 'react'
import { useTranslation } from 'react-i18next'
import { StyleSheet, View } from 'react-native'
import { isAndroid } from '@veltra/platform/os'
import { dropSecondTap } from '@veltra/platform/secondTap'
import { BlurView } from '../blur'
import { CircleIcon, type CircleIconProps } from '../circle-icon'
import { useContainerBackgroundColor } from '../container'
import { CloseSmall } from '../icons/CloseSmall'
import { color } from '../tokens/colors'
import { borderRadius, spacing } from '../tokens/metrics'
import { Touchable } from '../touchable'

export type LegalNoticeProps = {
  children?: ReactNode
  iconStart?: CircleIconProps['icon']
  /**
   * Like the tone, it matters only together with `iconStart`.
   */
  iconSize?: CircleIconProps['size']
  iconTone?: CircleIconProps['tone']
  backgroundColor?: string
  /** Android has no blur that would keep the notice apart from what lies behind it. */
  backgroundColorAndroid?: string
  onClose?: () => void
  /** Makes the whole notice a link. */
  onLinkPress?: () => void
}

export const LegalNotice = ({
  children,
  iconStart,
  iconSize = 'xs',
  iconTone,
  backgroundColor = color.grey['opacity-4'],
  backgroundColorAndroid,
  onClose,
  onLinkPress,
}: LegalNoticeProps) => {
  const { t } = useTranslation()
  const containerColor = useContainerBackgroundColor()
  // Each platform reads its own prop: `backgroundColor` has no effect on Android, and
  // `backgroundColorAndroid` none elsewhere. Without a colour of its own, Android takes that of
  // the container around it.
  const boxColor = isAndroid ? (backgroundColorAndroid ?? containerColor) : backgroundColor

  const content = (
    <>
      {iconStart && <CircleIcon icon={iconStart} size={iconSize} tone={iconTone} spacingEnd={3} />}
      <View style={styles.text}>{children}</View>
    </>
  )

  return (
    <View style={styles.notice}>
      {!isAndroid && <BlurView solidColor={containerColor} style={StyleSheet.absoluteFill} />}
      <View style={[styles.box, { backgroundColor: boxColor }]}>
        {onLinkPress ? (
          <Touchable
            onPress={onLinkPress}
            accessibilityRole="link"
            hitSlop={spacing[4]}
            style={styles.content}
          >
            {content}
          </Touchable>
        ) : (
          <View style={styles.content}>{content}</View>
        )}
        {onClose && (
          // Beside the link, not in it: screen readers don't reach a control within another one.
          <Touchable
            accessibilityLabel={t('Shared.close')}
            activeOpacity={0.5}
            hitSlop={12}
            spacingStart={3}
            onPress={() => {
              // Stands before `onClose`, so that it has run whatever the caller does there, such
              // as taking the notice away.
              dropSecondTap()
              onClose()
            }}
          >
            <CloseSmall tone="neutral" size="md" />
          </Touchable>
        )}
      </View>
    </View>
  )
}

/**
 * The outer view clips the blur, which fills it, to the rounded corners. Both `flex: 1` give the
 * text the width that the icon and the close button leave, so that a long one breaks into lines.
 */
const styles = StyleSheet.create({
  notice: { margin: spacing[3], borderRadius: borderRadius[6], overflow: 'hidden' },
  box: { flexDirection: 'row', alignItems: 'center', padding: spacing[4], borderRadius: borderRadius[6] },
  content: { flex: 1, flexDirection: 'row', alignItems: 'center' },
  text: { flex: 1 },
})
