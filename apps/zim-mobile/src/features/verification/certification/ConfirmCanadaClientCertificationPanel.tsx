import { useTranslation } from 'react-i18next'
import { BottomSheet, useBottomSheetRef } from '@veltra/common-components/bottom-sheet'
import { useBlockScreenWhileLoading } from '@veltra/common-components/hooks/useBlockScreenWhileLoading'
import { Button } from '@veltra/design/button'
import { Layout } from '@veltra/design/layout'
import type { Routes } from '@veltra/navigation/Routes'
import { useParams } from '@veltra/navigation/useParams'
import { CertificationMeaning } from './CertificationMeaning'
import { useCertify } from './useCertify'

/** Shows what goes with a certification before the user gives it. */
export const ConfirmCanadaClientCertificationPanel = () => {
  const { t } = useTranslation()
  const { option } = useParams<Routes.ConfirmCanadaClientCertificationPanel>()
  const sheet = useBottomSheetRef()
  const { certify, isLoading, isDone } = useCertify()
  const isSettled = isLoading || isDone
  useBlockScreenWhileLoading(isSettled)
  return (
    <BottomSheet
      ref={sheet}
      isInsideModal
      disableInteraction={isSettled}
      title={t(`Account.settings.clientCertification.confirmPanel.title.${option}`)}
    >
      <Layout spacingHorizontal={3} spacingBottom={8}>
        <CertificationMeaning option={option} />
      </Layout>
      <Layout gap={3}>
        <Button
          text={t(isDone ? 'Shared.success' : 'Shared.confirm')}
          tone={isDone ? 'positive' : 'primary'}
          loading={isLoading}
          onPress={isDone ? undefined : () => certify(option)}
        />
        <Button
          emphasis="medium"
          text={t('Shared.cancel')}
          disabled={isSettled}
          onPress={() => void sheet.current?.dismiss()}
        />
      </Layout>
    </BottomSheet>
  )
}
