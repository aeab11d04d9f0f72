import { Modal } from 'react-native'
import type { DialogWindowProps } from './DialogWindow'

/** A browser gives the focus back only after a fade, and would take it from the field of the next screen. */
export const DialogWindow = ({ isOpen, label, describedBy, onCancel, children }: DialogWindowProps) => (
  <Modal
    transparent
    visible={isOpen}
    animationType="none"
    onRequestClose={onCancel}
    aria-label={label}
    // Only react-native-web knows it.
    {...{ 'aria-describedby': describedBy }}
  >
    {children}
  </Modal>
)
