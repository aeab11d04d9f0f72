import { StyleSheet } from 'react-native'
import { usePasteableText } from '@veltra/app-shared/hooks/usePasteableText'
import { CircleIcon } from '@veltra/design/circle-icon'
import { Foundation } from '@veltra/design/Foundation'
import { Files } from '@veltra/design/icons/Files'
import { Layout } from '@veltra/design/layout'
import { Text } from '@veltra/design/text'
import { Touchable } from '@veltra/design/touchable'

interface PasteFromClipboardProps {
  label: string
  /** Only a text that matches it is offered. */
  allowableRegex?: RegExp
  except?: string
  onPaste: (text: string) => void
}

/** Offers what is in the clipboard, where that could be meant. */
export const PasteFromClipboard = ({ label, allowableRegex, except, onPaste }: PasteFromClipboardProps) => {
  const text = usePasteableText()
  // One that looks for all matches would remember where the last one was.
  if (!text || text === except || (allowableRegex && text.search(allowableRegex) < 0)) return null
  return (
    <Touchable accessible accessibilityRole="button" onPress={() => onPaste(text)} style={styles.row}>
      <CircleIcon icon={Files} />
      <Layout shrink>
        <Text>{label}</Text>
        <Text type="body2" tone="neutral" numberOfLines={1} ellipsizeMode="middle">
          {text}
        </Text>
      </Layout>
    </Touchable>
  )
}

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: Foundation.spacing[5],
    paddingVertical: Foundation.spacing[4],
  },
})
