import { type RefObject, useEffect, useRef, useState, useSyncExternalStore } from 'react'
import { Platform, ScrollView, StyleSheet, Text, TextInput, View, type ViewStyle } from 'react-native'
import { type DialogButton, type OpenDialog, getCurrentDialog, subscribeToDialogs } from './dialogs'
import { DialogWindow } from './DialogWindow'
import { Pressable } from './Pressable'
import { usePressBeside } from './pressBeside'
import { PressShield } from './PressShield'
import { OverlayTapDrop } from './secondTap'

type ButtonTone = 'primary' | 'secondary' | 'destructive'

export type DialogTheme = {
  fontFamily: string
  backdrop: string
  surface: string
  title: string
  message: string
  buttons: Record<ButtonTone, { background: string; text: string }>
}

const isWeb = Platform.OS === 'web'
const MESSAGE_ID = 'dialogMessage'
const LONGEST_TEXT_IN_A_ROW = 14

const isCancel = ({ style }: DialogButton) => style === 'cancel'

/** The button that does what the dialog is about stands out; the others step back. */
const toneOf = (button: DialogButton, { buttons, onType }: OpenDialog): ButtonTone => {
  if (button.style === 'destructive') return 'destructive'
  const hasDestructive = buttons.some(({ style }) => style === 'destructive')
  const isMain = button === buttons.findLast(other => !isCancel(other)) || (buttons.length === 1 && !onType)
  return isMain && !hasDestructive ? 'primary' : 'secondary'
}

type DialogCardProps = {
  dialog: OpenDialog
  theme: DialogTheme
  /** What gets the focus first. */
  start: RefObject<(View & TextInput) | null>
}

const DialogCard = ({ dialog, theme, start }: DialogCardProps) => {
  const { title, message, buttons, onType } = dialog
  const safest = buttons.find(isCancel) ?? buttons.find(({ style }) => style !== 'destructive') ?? buttons[0]
  const isRow = buttons.length === 2 && buttons.every(({ text }) => text.length <= LONGEST_TEXT_IN_A_ROW)
  const cancels = buttons.filter(isCancel)
  const others = buttons.filter(button => !isCancel(button))

  return (
    <View style={[styles.card, isWeb && APPEAR, { backgroundColor: theme.surface }]}>
      <ScrollView style={styles.texts} contentContainerStyle={styles.textsContent}>
        <Text role="heading" style={[styles.title, { color: theme.title, fontFamily: theme.fontFamily }]}>
          {title}
        </Text>
        {message ? (
          <Text
            id={MESSAGE_ID}
            aria-live="polite"
            style={[styles.message, { color: theme.message, fontFamily: theme.fontFamily }]}
          >
            {message}
          </Text>
        ) : null}
      </ScrollView>
      {onType ? (
        <TextInput
          ref={start}
          autoFocus={!isWeb}
          // What is typed here comes from a device that is plugged in.
          showSoftInputOnFocus={false}
          autoCapitalize="none"
          autoComplete="off"
          autoCorrect={false}
          spellCheck={false}
          aria-label={title}
          onChangeText={text => onType(text, false)}
          blurOnSubmit={false}
          onSubmitEditing={({ nativeEvent }) => {
            onType(nativeEvent.text, true)
            // What comes next is no part of this.
            start.current?.clear()
          }}
          style={[
            styles.field,
            { color: theme.title, fontFamily: theme.fontFamily },
            { backgroundColor: theme.buttons.secondary.background },
          ]}
        />
      ) : null}
      <View style={isRow ? styles.row : styles.column}>
        {(isRow ? [...cancels, ...others] : [...others, ...cancels]).map((button, index) => {
          const { background, text } = theme.buttons[toneOf(button, dialog)]
          return (
            <View key={index} style={isRow && styles.buttonInRow}>
              <Pressable
                ref={button === safest && !onType ? start : undefined}
                role="button"
                onPress={() => dialog.press(button)}
                style={({ pressed }) => [
                  styles.button,
                  { backgroundColor: background, opacity: pressed ? 0.7 : 1 },
                ]}
              >
                <Text style={[styles.buttonText, { color: text, fontFamily: theme.fontFamily }]}>
                  {button.text}
                </Text>
              </Pressable>
              {button.isBinding && <PressShield />}
            </View>
          )
        })}
      </View>
    </View>
  )
}

type DialogHostProps = {
  theme: DialogTheme
  /** Says "OK" in the user's language. */
  ok: string
}

/** Draws the dialogs of the whole app, one after the other. Mounted once, above the navigation. */
export const DialogHost = ({ theme, ok }: DialogHostProps) => {
  const dialog = useSyncExternalStore(subscribeToDialogs, getCurrentDialog)
  // Phones fade the dialog out, and its content has to stay for that long.
  const [lastDialog, setLastDialog] = useState(dialog)
  if (dialog && dialog !== lastDialog) setLastDialog(dialog)
  const shown = dialog ?? lastDialog
  usePressBeside(dialog?.cancel)

  // In a browser Enter presses what has the focus, so a key held too long must not confirm. The effect has its place
  // here because the modal first notes, in effects of its own, where the focus has to return to.
  const start = useRef<View & TextInput>(null)
  const id = dialog?.id
  useEffect(() => {
    if (isWeb && id !== undefined) start.current?.focus()
  }, [id])

  return (
    <DialogWindow
      isOpen={dialog !== undefined}
      label={shown?.title}
      describedBy={shown?.message && MESSAGE_ID}
      onCancel={dialog?.escape}
    >
      <View style={[styles.backdrop, { backgroundColor: theme.backdrop }]}>
        <Pressable style={StyleSheet.absoluteFill} onPress={dialog?.cancel} tabIndex={-1} aria-hidden />
        {shown ? (
          <DialogCard
            key={shown.id}
            dialog={shown.buttons.length ? shown : { ...shown, buttons: [{ text: ok }] }}
            theme={theme}
            start={start}
          />
        ) : null}
      </View>
      {dialog ? <OverlayTapDrop key={dialog.id} /> : null}
    </DialogWindow>
  )
}

// Only react-native-web knows keyframes.
const APPEAR = {
  animationDuration: '160ms',
  animationTimingFunction: 'ease-out',
  animationKeyframes: {
    from: { opacity: 0, transform: 'scale(0.96)' },
    to: { opacity: 1, transform: 'scale(1)' },
  },
} as ViewStyle

const styles = StyleSheet.create({
  backdrop: { flex: 1, alignItems: 'center', justifyContent: 'center', padding: 24 },
  card: { width: '100%', maxWidth: 344, maxHeight: '100%', borderRadius: 20, padding: 20, gap: 24 },
  texts: { flexGrow: 0, flexShrink: 1 },
  textsContent: { gap: 8, paddingTop: 4 },
  title: { fontSize: 20, lineHeight: 28, fontWeight: '500', letterSpacing: -0.1 },
  message: { fontSize: 16, lineHeight: 24 },
  field: { height: 48, borderRadius: 12, paddingHorizontal: 16, fontSize: 16 },
  row: { flexDirection: 'row', gap: 12 },
  column: { gap: 8 },
  button: {
    minHeight: 48,
    borderRadius: 12,
    paddingHorizontal: 16,
    paddingVertical: 12,
    alignItems: 'center',
    justifyContent: 'center',
  },
  buttonInRow: { flex: 1 },
  buttonText: { fontSize: 16, lineHeight: 24, fontWeight: '500', textAlign: 'center' },
})
