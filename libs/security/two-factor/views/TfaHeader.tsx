/*
 * Draws the bar above a prompt: the title, and below it an icon with the method's name or, for the
 * master key, its own subtitle. Back and close appear according to the callbacks that are passed.
 */
import { memo } from 'react'
import { StyleSheet, View } from 'react-native'
import type { IconComponent } from '@veltra/design/icons/core/createIconComponent'
import { Layout } from '@veltra/design/layout'
import { Screen } from '@veltra/design/screen'
import { Text, type TextProps } from '@veltra/design/text'
import type { TfaTexts } from './tfaTexts'

export interface TfaHeaderProps {
  translations: TfaTexts['header']
  /**
   * Without this callback a blank of fixed width takes the left side, and likewise the right side
   * without onPressClose. With both missing, the two blanks of 52 balance each other.
   */
  onPressBack?: () => void
  onPressClose?: () => void
  /**
   * Capitalised because it is rendered as a JSX tag; a lowercase name would be taken for a
   * built-in element.
   */
  SubtitleIcon: IconComponent
  /**
   * Falls back to 'label1', which is what TfaFrame gets, as it passes none.
   */
  subtitleType?: TextProps['type']
  /** The answer belongs to the account's master key. */
  isMasterKey?: boolean
}

export const TfaHeader = memo(
  ({
    translations,
    onPressBack,
    onPressClose,
    SubtitleIcon,
    subtitleType = 'label1',
    isMasterKey,
  }: TfaHeaderProps) => (
    <Screen.NavBar
      onBack={onPressBack}
      onClose={onPressClose}
      headerLeft={!onPressBack && <View style={styles.control} />}
      headerRight={!onPressClose && <View style={styles.control} />}
      headerCenter={
        <Layout flex align="center">
          <Text type="heading5" textAlign="center" numberOfLines={1} accessibilityRole="header">
            {translations.title}
          </Text>
          <Layout horizontal align="center" justify="center" gap={2}>
            <SubtitleIcon size="sm" tone="neutral" />
            <Layout shrink>
              <Text type={subtitleType} tone="neutral" numberOfLines={1}>
                {isMasterKey ? translations.masterKeySubtitle : translations.subtitle}
              </Text>
            </Layout>
          </Layout>
        </Layout>
      }
    />
  ),
)

const styles = StyleSheet.create({
  /** Keeps the title in the middle where only the other side has a control. */
  control: { width: 52 },
})
