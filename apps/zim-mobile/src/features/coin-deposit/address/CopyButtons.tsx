import type { ReactNode } from 'react'
import { useTranslation } from 'react-i18next'
import { Button } from '@veltra/design/button'
import { Copy } from '@veltra/design/icons/Copy'
import { CopySuccess } from '@veltra/design/icons/CopySuccess'
import { Layout } from '@veltra/design/layout'
import { useCopyDepositAddress } from '@veltra/funding/addresses/useCopyDepositAddress'

interface CopyButtonProps {
  /** Names the texts: "Address" for "Copy address" and "Copied". */
  what: 'Address' | 'Invoice' | 'Tag' | 'Memo'
  isCopied: boolean
  onPress: () => void
}

const CopyButton = ({ what, isCopied, onPress }: CopyButtonProps) => {
  const { t } = useTranslation()
  return (
    <Button
      size="md"
      emphasis="medium"
      tone={isCopied ? 'positive' : 'primary'}
      iconStart={isCopied ? CopySuccess : Copy}
      text={t(`Funding.${isCopied ? 'copied' : 'copy'}${what}`)}
      onPress={onPress}
    />
  )
}

interface CopyButtonsProps {
  address?: string
  tagOrMemo?: string
  /** How people call what an address needs beside it. */
  extra: 'Tag' | 'Memo'
  isLightning: boolean
  /** Stand beside them. */
  children?: ReactNode
}

/** Copy the address and what else a deposit needs. */
export const CopyButtons = ({ isLightning, extra, children, ...texts }: CopyButtonsProps) => {
  const copy = useCopyDepositAddress(texts)
  return (
    <Layout horizontal wrap align="center" justify="center" gap={4}>
      <CopyButton
        what={isLightning ? 'Invoice' : 'Address'}
        isCopied={copy.copiedAddress}
        onPress={copy.onCopyAddress}
      />
      {!!texts.tagOrMemo && (
        <CopyButton what={extra} isCopied={copy.copiedMemoTag} onPress={copy.onCopyTagOrMemo} />
      )}
      {children}
    </Layout>
  )
}
