import { Modal } from 'react-native'
import type { DialogWindowProps } from './DialogWindow'

/** A browser gives the focus back only after a fade, and would take it from the field of the next screen. */
export const DialogWindow = ({ isOpen, label, onCancel, children }: DialogWindowProps) => (
  <Modal transparent visible={isOpen} animationType="none" onRequestClose={onCancel} aria-label={label}>
    {children}
  </Modal>
)
