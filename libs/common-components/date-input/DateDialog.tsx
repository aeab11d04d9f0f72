/*
 * Draws a card with a date wheel and two buttons over a dimmed backdrop, and holds the date picked
 * until it is confirmed. The wheel reports each change to `chosen`; its submit and the confirm
 * button both go through `confirm`, which passes that date on. The dialog never closes itself:
 * whoever mounts it has to take it away in `onConfirm` and `onCancel`.
 */
import { useState } from 'react'
import { useTranslation } from 'react-i18next'
import { Modal, StyleSheet, View } from 'react-native'
import { Button } from '@veltra/design/button'
import { Foundation } from '@veltra/design/Foundation'
import { Layout } from '@veltra/design/layout'
import { Text } from '@veltra/design/text'
import { useTheme } from '@veltra/design/theme'
import {
  ZIM_BOTTOM_SHEET_BACKGROUND_COLOR_DARK,
  ZIM_BOTTOM_SHEET_BACKGROUND_COLOR_LIGHT,
} from '@veltra/design/tokens/colors'
import { DateWheel, type DateRange } from '@veltra/platform/datePicker'
import { Pressable } from '@veltra/platform/Pressable'
import { usePressBeside } from '@veltra/platform/pressBeside'
import { OverlayTapDrop } from '@veltra/platform/secondTap'

const { color, spacing, borderRadius, typography } = Foundation
const { fontFamily } = typography.plex[16].medium
/**
 * The keys have to match what `useTheme` returns, as the card looks up its background by that
 * value.
 */
const SURFACE = {
  light: ZIM_BOTTOM_SHEET_BACKGROUND_COLOR_LIGHT,
  dark: ZIM_BOTTOM_SHEET_BACKGROUND_COLOR_DARK,
}

export type DateDialogProps = DateRange & {
  /** What the dialog shows first. */
  date: Date
  title?: string
  locale: string
  onConfirm: (date: Date) => void
  onCancel: () => void
}

/** Asks for a date. Mounted anew each time, so that it starts with the date given. */
export const DateDialog = ({ date, title, locale, onConfirm, onCancel, ...range }: DateDialogProps) => {
  const { t } = useTranslation()
  const theme = useTheme()
  // Starts with the given date, so confirming at once returns that one. Without a date here the
  // confirm button is disabled. The wheel keeps getting the `date` prop rather than this state, so
  // a change made in it isn't fed back to it.
  const [chosen, setChosen] = useState<Date | undefined>(date)
  // Also names the modal and the wheel for screen readers. Only a missing title gets the
  // translated text; an empty one is kept.
  const heading = title ?? t('Inputs.date')
  usePressBeside(onCancel)
  // The check is needed besides the disabled button, because the wheel can submit without that
  // button. With no date chosen, nothing happens and the dialog stays.
  const confirm = () => chosen && onConfirm(chosen)
  return (
    <Modal
      transparent
      statusBarTranslucent
      animationType="fade"
      onRequestClose={onCancel}
      aria-label={heading}
    >
      <View style={styles.backdrop}>
        <Pressable style={StyleSheet.absoluteFill} onPress={onCancel} tabIndex={-1} aria-hidden />
        <View style={[styles.card, { backgroundColor: SURFACE[theme] }]}>
          <Text type="heading4">{heading}</Text>
          <DateWheel
            {...range}
            date={date}
            onChange={setChosen}
            onSubmit={confirm}
            locale={locale}
            theme={theme}
            fontFamily={fontFamily}
            accessibilityLabel={heading}
          />
          <Layout horizontal gap={4}>
            <View style={styles.button}>
              <Button text={t('Inputs.cancelDate')} size="lg" emphasis="medium" onPress={onCancel} />
            </View>
            <View style={styles.button}>
              <Button text={t('Inputs.confirmDate')} size="lg" disabled={!chosen} onPress={confirm} />
            </View>
          </Layout>
        </View>
      </View>
      <OverlayTapDrop />
    </Modal>
  )
}

const styles = StyleSheet.create({
  backdrop: {
    flex: 1,
    alignItems: 'center',
    justifyContent: 'center',
    padding: spacing[7],
    backgroundColor: color.black['opacity-56'],
  },
  card: {
    width: '100%',
    maxWidth: 344,
    borderRadius: borderRadius[7],
    padding: spacing[6],
    gap: spacing[5],
  },
  button: { flex: 1 },
})
