import { useSyncExternalStore } from 'react'
import { Modal, Pressable, StyleSheet, Text, View } from 'react-native'

export type DialogButton = {
  text: string
  style?: 'default' | 'cancel' | 'destructive'
  onPress?: () => void
}

export type DialogRequest = {
  title: string
  message?: string
  /** One "OK" when none are given. */
  buttons?: readonly DialogButton[]
  /** Whether a press beside the dialog, Escape or the back button closes it; false unless given. */
  cancelable?: boolean
}

export type DialogColors = {
  backdrop: string
  surface: string
  title: string
  message: string
  action: string
  destructive: string
  border: string
}

type OpenDialog = DialogRequest & { id: number; settle: (button: DialogButton | undefined) => void }

const OK: DialogButton = { text: 'OK' }

let queue: readonly OpenDialog[] = []
let lastId = 0
const listeners = new Set<() => void>()

const setQueue = (next: readonly OpenDialog[]) => {
  queue = next
  listeners.forEach(listener => listener())
}

const subscribe = (listener: () => void) => {
  listeners.add(listener)
  return () => void listeners.delete(listener)
}

/** Shows a dialog after those already open. Resolves with the pressed button, or with nothing when it was cancelled. */
export const showDialog = (request: DialogRequest) =>
  new Promise<DialogButton | undefined>(settle => {
    setQueue([...queue, { ...request, id: ++lastId, settle }])
  })

const close = (dialog: OpenDialog, button?: DialogButton) => {
  if (!queue.includes(dialog)) return
  setQueue(queue.filter(other => other !== dialog))
  dialog.settle(button)
  button?.onPress?.()
}

/** Draws the dialogs of the whole app; mounted once, beside the navigation. */
export const DialogHost = ({ colors }: { colors: DialogColors }) => {
  const dialog = useSyncExternalStore(subscribe, () => queue[0])
  if (!dialog) return null
  const buttons = dialog.buttons?.length ? dialog.buttons : [OK]
  return (
    <Modal transparent animationType="fade" onRequestClose={() => dialog.cancelable && close(dialog)}>
      <View style={[styles.backdrop, { backgroundColor: colors.backdrop }]}>
        <View style={[styles.card, { backgroundColor: colors.surface }]}>
          <Text style={{ color: colors.title }}>{dialog.title}</Text>
          {dialog.message ? <Text style={{ color: colors.message }}>{dialog.message}</Text> : null}
          {buttons.map(button => (
            <Pressable key={button.text} role="button" onPress={() => close(dialog, button)}>
              <Text style={{ color: button.style === 'destructive' ? colors.destructive : colors.action }}>
                {button.text}
              </Text>
            </Pressable>
          ))}
        </View>
      </View>
    </Modal>
  )
}

const styles = StyleSheet.create({
  backdrop: { flex: 1, alignItems: 'center', justifyContent: 'center' },
  card: { width: 300, borderRadius: 16, padding: 24, gap: 16 },
})
