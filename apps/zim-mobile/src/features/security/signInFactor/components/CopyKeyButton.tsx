import { useTranslation } from 'react-i18next'
import { useCopyToClipboard } from '@veltra/common-components/hooks/useCopyToClipboard'
import { Button } from '@veltra/design/button'
import { Copy } from '@veltra/design/icons/Copy'
import { CopySuccess } from '@veltra/design/icons/CopySuccess'

const MARKED_FOR_MS = 1000

interface CopyKeyButtonProps {
  setupKey?: string
  onCopy?: () => void
}

export const CopyKeyButton = ({ setupKey, onCopy }: CopyKeyButtonProps) => {
  const { t } = useTranslation()
  const { isCopied, onPress } = useCopyToClipboard({ value: setupKey, timeout: MARKED_FOR_MS })
  const copy = () => {
    onCopy?.()
    void onPress()
  }
  return (
    <Button
      size="lg"
      emphasis="medium"
      tone={isCopied ? 'positive' : 'primary'}
      iconLeft={isCopied ? CopySuccess : Copy}
      text={t(isCopied ? 'Shared.copied' : 'Security.appTfa.copyCode')}
      disabled={!setupKey}
      onPress={copy}
    />
  )
}
