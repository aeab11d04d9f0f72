/*
 * Renders the prompt for an authenticator app's code: the shared frame draws header, footer and
 * failure notice, and the code input sits inside it. The caller holds the typed code; edits go
 * back through onChangeTFA, while a complete code that is pasted or confirmed leaves through
 * onComplete.
 */
import { memo } from 'react'
import { Phone } from '@veltra/design/icons/Phone'
import { TfaCodeInput } from './TfaCodeInput'
import { TfaFrame, type TfaViewProps } from './TfaFrame'

export interface TfaTypedViewProps extends TfaViewProps {
  /** What has been typed. */
  tfa: string
  onChangeTFA: (tfa: string) => void
}

interface TfaAuthenticatorAppProps extends TfaTypedViewProps {
  /** Gets a complete code that was pasted, or confirmed with Enter. */
  onComplete: (code: string) => void
}

export const TfaAuthenticatorApp = memo(
  ({ tfa, onChangeTFA, onComplete, ...props }: TfaAuthenticatorAppProps) => {
    const { text, label, pasteButtonText, invalidCodeError } = props.translations
    return (
      <TfaFrame {...props} icon={Phone} text={text}>
        <TfaCodeInput
          label={label}
          value={tfa}
          error={props.isError && invalidCodeError}
          pasteText={pasteButtonText}
          onChange={onChangeTFA}
          onComplete={onComplete}
        />
      </TfaFrame>
    )
  },
)
