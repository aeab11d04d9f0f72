import { useEffect, useRef, useState } from 'react'
import { useTranslation } from 'react-i18next'
import { Button } from '@veltra/design/button'
import { Warning } from '@veltra/design/icons/Warning'
import { Layout } from '@veltra/design/layout'
import type { SpacingProps } from '@veltra/design/styleUtils'
import { Text, type TextProps } from '@veltra/design/text'

/** A reload that fails at once would otherwise look as if nothing had been pressed. */
const SHORTEST_RELOAD_MS = 1500

interface LoadNoticeProps extends SpacingProps {
  /** That the rows or figures beside it are old, unless told otherwise. */
  texts?: readonly string[]
  tone?: TextProps['tone']
  onRetry: () => unknown
}

/** Beside what shows although a load has failed. What fails again says so in its own place. */
export const LoadNotice = ({ texts, tone, onRetry, ...spacing }: LoadNoticeProps) => {
  const { t } = useTranslation()
  const [isReloading, setIsReloading] = useState(false)
  const timer = useRef<ReturnType<typeof setTimeout>>(undefined)
  useEffect(() => () => clearTimeout(timer.current), [])
  const reload = () => {
    setIsReloading(true)
    clearTimeout(timer.current)
    timer.current = setTimeout(() => setIsReloading(false), SHORTEST_RELOAD_MS)
    onRetry()
  }
  return (
    <Layout horizontal align="center" gap={3} role="alert" {...spacing}>
      <Warning size="sm" tone="warning" />
      <Layout shrink>
        {(texts ?? [t('Components.listState.outdated')]).map(text => (
          <Text key={text} type="body2" tone={tone}>
            {text}
          </Text>
        ))}
      </Layout>
      <Button
        size="xs"
        emphasis="medium"
        tone="neutral"
        text={t('Components.listState.retry')}
        loading={isReloading}
        onPress={reload}
      />
    </Layout>
  )
}
