import { useState } from 'react'
import { useTranslation } from 'react-i18next'
import { ArrowTop } from '@veltra/design/icons/ArrowTop'
import { IconButton } from '@veltra/design/icon-button'
import { TextInput } from '@veltra/design/input'
import { Layout } from '@veltra/design/layout'

/** Who writes on while a message is sent loses nothing, and gets back what was not sent. */
export const MessageField = ({ send }: { send: (text: string) => Promise<unknown> }) => {
  const { t } = useTranslation()
  const [text, setText] = useState('')
  const [status, setStatus] = useState<'idle' | 'sending' | 'failed'>('idle')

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
