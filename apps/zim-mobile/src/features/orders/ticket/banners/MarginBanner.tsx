import { Trans } from 'react-i18next'
import { Info } from '@veltra/design/icons/Info'
import { Notification } from '@veltra/design/notification'
import { FoundationText } from '@veltra/design/text'
import type { MarginEligibilityStatus } from '@veltra/user-account/marginEligibility/selectors'
import { useMarginBanner } from '../hooks/useMarginBanner'

interface MarginBannerProps {
  renderForStatuses?: readonly MarginEligibilityStatus[]
}

/** Whether the user may trade on margin, and what is left to do for it. */
export const MarginBanner = ({ renderForStatuses }: MarginBannerProps) => {
  const { isVisible, tone, textKey, onTextActionPress, onClose } = useMarginBanner(renderForStatuses)
  if (!isVisible || !tone) return null
  return (
    <Notification
      tone={tone}
      icon={Info}
      spacingBottom={3}
      onDismiss={onClose}
      renderTextWithLink={type => (
        <Trans
          i18nKey={textKey}
          components={[
            <FoundationText key="text" />,
            <FoundationText key="link" type={type} accessibilityRole="link" onPress={onTextActionPress} />,
          ]}
        />
      )}
    />
  )
}
