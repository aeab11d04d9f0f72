import { useTranslation } from 'react-i18next'
import { trackEvent } from '@veltra/app-shared/tracking/trackEvent'
import { BottomSheet, useBottomSheetRef } from '@veltra/common-components/bottom-sheet'
import { SepaBigInfo } from '@veltra/funding/components/SepaInfo'
import type { Routes } from '@veltra/navigation/Routes'
import { useParams } from '@veltra/navigation/useParams'

/** Asks how fast the money is to come. */
export const PlaidSepaTypePanel = () => {
  const { t } = useTranslation()
  const sheet = useBottomSheetRef()
  const { onSelect } = useParams<Routes.PlaidSepaTypePanel>()

  const choose = (isInstant: boolean) => () => {
    trackEvent(isInstant ? 'Plaid: SEPA Instant method selected' : 'Plaid: SEPA method selected', {})
    onSelect(isInstant)
    void sheet.current?.dismiss()
  }
  return (
    <BottomSheet ref={sheet} title={t('Funding.plaid.selectMethod')}>
      <SepaBigInfo isInstant onPress={choose(true)} />
      <SepaBigInfo isInstant={false} onPress={choose(false)} />
    </BottomSheet>
  )
}
