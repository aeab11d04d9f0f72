import { useEffect, useState } from 'react'
import { useTranslation } from 'react-i18next'
import { ArrowTop } from '@veltra/design/icons/ArrowTop'
import { IconButton } from '@veltra/design/icon-button'
import { TextInput } from '@veltra/design/input'
import { Layout } from '@veltra/design/layout'

interface MessageFieldProps {
  /** With what the field begins. */
  draft: string
  keepDraft: (text: string) => void
  send: (text: string) => Promise<unknown>
}

/** Who writes on while a message is sent loses nothing, and gets back what was not sent. */
export const MessageField = ({ draft, keepDraft, send }: MessageFieldProps) => {
  const { t } = useTranslation()
  const [text, setText] = useState(draft)
  const [status, setStatus] = useState<'idle' | 'sending' | 'failed'>('idle')

  useEffect(() => keepDraft(text), [text, keepDraft])

  const submit = async () => {
    if (!text.trim() || status === 'sending') return
    setStatus('sending')
    setText('')
    try {
      await send(text)
      setStatus('idle')
    } catch {
      setText(typed => [text, typed].filter(Boolean).join(' '))
      setStatus('failed')
    }
  }
  return (
    <Layout horizontal align="start" gap={3} spacingHorizontal={5}>
      <Layout flex>
        <TextInput
          size="md"
          placeholder={t('Support.chat.message')}
          accessibilityLabel={t('Support.chat.message')}
          value={text}
          onChange={setText}
          onSubmitEditing={submit}
          submitBehavior="submit"
          returnKeyType="send"
          error={status === 'failed' && t('Support.chat.notSent')}
        />
      </Layout>
      <IconButton
        icon={ArrowTop}
        size="lg"
        accessibilityLabel={t('Support.chat.send')}
        loading={status === 'sending'}
        onPress={() => void submit()}
      />
    </Layout>
  )
}
