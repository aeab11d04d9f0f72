import type { RefObject } from 'react'
import { useTranslation } from 'react-i18next'
import type { BottomSheetRef } from '@veltra/common-components/bottom-sheet'
import { AbandonPanel } from '@veltra/onboarding/frame/AbandonPanel'

interface LeavePanelProps {
  sheet: RefObject<BottomSheetRef | null>
  /** The key under which its texts lie. */
  texts: string
  onGoOn: () => void
  onLeave: () => void
}

/** Asks who is about to leave whether they want to go on. */
export const LeavePanel = ({ sheet, texts, onGoOn, onLeave }: LeavePanelProps) => {
  const { t } = useTranslation()
  return (
    <AbandonPanel
      bottomSheetRef={sheet}
      headerIllustration="verificationUnlock"
      title={t(`${texts}.TITLE`)}
      subtitle={t(`${texts}.SUBTITLE`)}
      callToActionTitle={t(`${texts}.CALL_TO_ACTION_LABEL`)}
      onCallToAction={onGoOn}
      cancelTitle={t(`${texts}.CANCEL_LABEL`)}
      onCancel={onLeave}
    />
  )
}
