/*
 * Makes a text or an element pressable, so that a press writes a value to the clipboard and a
 * dialog then shows what was copied.
 */
import type { ReactNode } from 'react'
import { useTranslation } from 'react-i18next'
import type { TextProps } from '@veltra/design/text'
import { spacing } from '@veltra/design/tokens/metrics'
import { Touchable } from '@veltra/design/touchable'
import { setClipboardText } from '@veltra/platform/clipboard'
import { showDialog } from '@veltra/platform/dialogs'
import { TextOrElement } from './TextOrElement'

/**
 * The value is not drawn by itself: without children there is nothing to see or press.
 */
export type CopiableTextProps = Omit<TextProps, 'children'> & { value: string; children?: ReactNode }

/** Copies its value when it is pressed, and tells so. */
export const CopiableText = ({ value, ...props }: CopiableTextProps) => {
  const { t } = useTranslation()

  const copy = async () => {
    try {
      await setClipboardText(value)
    } catch {
      // A refused write ends here, before the dialog could claim a copy that didn't happen.
      return
    }
    void showDialog({ title: t('Shared.copiedToClipboard'), message: value })
  }

  return (
    <Touchable onPress={copy} hitSlop={spacing[5] / 2}>
      <TextOrElement {...props} />
    </Touchable>
  )
}
