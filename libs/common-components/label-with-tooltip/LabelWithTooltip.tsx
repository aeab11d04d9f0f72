import { NavigationRouteContext } from '@react-navigation/native'
import { memo, use, useRef, type ReactNode } from 'react'
import { useTranslation } from 'react-i18next'
import { StyleSheet, View, type GestureResponderEvent, type StyleProp, type ViewStyle } from 'react-native'
import { trackEvent } from '@veltra/app-shared/tracking/trackEvent'
import { IconButton, type IconButtonProps } from '@veltra/design/icon-button'
import type { IconComponent } from '@veltra/design/icons/core/createIconComponent'
import { InfoCircle } from '@veltra/design/icons/InfoCircle'
import { Warning } from '@veltra/design/icons/Warning'
import { Layout } from '@veltra/design/layout'
import { Text, type TextProps } from '@veltra/design/text'
import { color } from '@veltra/design/tokens/colors'
import { Touchable } from '@veltra/design/touchable'
import { Routes } from '@veltra/navigation/Routes'
import { useNavigation } from '@veltra/navigation/useNavigation'
import { isAndroid } from '@veltra/platform/os'
import { useAnchor } from '@veltra/platform/useAnchor'
import { DashedText } from '../info-rows'
import { Tooltip } from './Tooltip'

export type LabelWithTooltipProps = {
  /** A key of the texts, or a text, as is the explanation. */
  labelText?: string
  labelType?: TextProps['type']
  labelTone?: TextProps['tone']
  tooltipText?: string
  /** The sheet can lead to an address, or to an article of the help centre. */
  tooltipLinkText?: string
  tooltipLinkURL?: string
  tooltipLinkSupportArticleId?: string
  /** Stands in the tooltip in place of its text. */
  overrideTooltip?: ReactNode
  openTooltipEvent: string
  product?: string
  /** Places the tooltip this far below the top of what was pressed, in points, instead of above it. */
  tooltipPosition?: number
  /** The side of the screen at which the tooltip stands. */
  start?: 'left' | 'right'
  Icon?: IconComponent
  style?: StyleProp<ViewStyle>
  /** Makes the label itself, dashed, what is pressed. */
  withLine?: boolean
  iconButtonEmphasis?: IconButtonProps['emphasis']
  iconButtonSize?: IconButtonProps['size']
  iconButtonZimHasBlurBackground?: boolean
  /** Explains in a sheet. */
  isUsingBottomSheet?: boolean
}

const TOUCH_MARGIN = 8

/** iPhones lay out a sheet differently above a modal screen, which its route or that of its navigator tells. */
const useIsInsideModal = () => {
  const params: { isModal?: boolean; params?: { isModal?: boolean } } =
    use(NavigationRouteContext)?.params ?? {}
  return !isAndroid && { ...params, ...params.params }.isModal === true
}

/** A label that explains itself when it, or the icon beside it, is pressed. */
export const LabelWithTooltip = memo(
  ({
    labelText,
    labelType,
    labelTone,
    tooltipText,
    tooltipLinkText,
    tooltipLinkURL,
    tooltipLinkSupportArticleId,
    overrideTooltip,
    openTooltipEvent,
    product,
    tooltipPosition,
    start,
    Icon = InfoCircle,
    style,
    withLine = false,
    iconButtonEmphasis = 'none',
    iconButtonSize = 'xs',
    iconButtonZimHasBlurBackground,
    isUsingBottomSheet = false,
  }: LabelWithTooltipProps) => {
    const { t } = useTranslation()
    const isModal = useIsInsideModal()
    const { navigate } = useNavigation()
    const button = useRef<View>(null)
    const anchor = useAnchor(button)
    const label = labelText && t(labelText)
    const explanation = tooltipText ? t(tooltipText) : ''

    const explain = (event: GestureResponderEvent) => {
      // The row around has a press of its own.
      event.stopPropagation()
      trackEvent(openTooltipEvent, { formField: labelText, product })
      if (isUsingBottomSheet) {
        navigate(Routes.SimpleTooltipPanel, {
          text: explanation,
          isModal,
          linkText: tooltipLinkText,
          linkURL: tooltipLinkURL,
          linkSupportArticleId: tooltipLinkSupportArticleId,
        })
        return
      }
      anchor.open()
    }

    return (
      <Layout horizontal align="center" style={[styles.row, style]}>
        {!!label &&
          (withLine ? (
            <Touchable
              ref={button}
              onPress={explain}
              activeOpacity={1}
              hitSlopVertical={TOUCH_MARGIN}
              style={styles.label}
            >
              <DashedText type={labelType} tone={labelTone ?? 'neutral'} dashColor={color.grey['opacity-56']}>
                {label}
              </DashedText>
            </Touchable>
          ) : (
            <View style={styles.label}>
              <Text type={labelType} tone={labelTone}>
                {label}
              </Text>
            </View>
          ))}
        {!withLine && (
          <View ref={button}>
            <IconButton
              icon={Icon}
              emphasis={iconButtonEmphasis}
              size={iconButtonSize}
              tone={Icon === Warning ? 'warning' : 'neutral'}
              zimHasBlurBackground={iconButtonZimHasBlurBackground}
              spacingStart={2}
              accessibilityLabel={t('Shared.moreInformation')}
              onPress={explain}
            />
          </View>
        )}
        <Tooltip
          isOpen={anchor.isOpen}
          anchorTop={anchor.frame.y}
          offset={tooltipPosition}
          side={start}
          accessibilityLabel={explanation}
          onClose={anchor.close}
        >
          {overrideTooltip ?? (
            <Text type="caption1" tone="neutral">
              {explanation}
            </Text>
          )}
        </Tooltip>
      </Layout>
    )
  },
)

// A long label wraps, and leaves the icon its place.
const styles = StyleSheet.create({ row: { maxWidth: '100%' }, label: { flexShrink: 1 } })
