import { useEffect } from 'react'
import { useTranslation } from 'react-i18next'
import { trackEvent } from '@veltra/app-shared/tracking/trackEvent'
import { useBlockScreenWhileLoading } from '@veltra/common-components/hooks/useBlockScreenWhileLoading'
import type { PlaidBank } from '@veltra/api/operations/linkedAccountRecords'
import { Routes } from '@veltra/navigation/Routes'
import { useLeaveScreen } from '@veltra/navigation/useLeaveScreen'
import { useNavigation } from '@veltra/navigation/useNavigation'
import { useParams } from '@veltra/navigation/useParams'
import { useWhenInFront } from '@veltra/navigation/useWhenInFront'
import { useEffectEvent } from '@veltra/platform/useEffectEvent'
import { PlaidConnectionView } from '../components/PlaidConnectionView'
import { useNewAccount } from '../hooks/useNewAccount'

const SUCCEEDED: Readonly<Record<string, string>> = {
  'edit-account': 'Plaid: Edit successful',
  'reauthorize-account': 'Plaid: Reauthorize successful',
}

/** The bank is linked; leads on to the first deposit, or back to where another bank was asked for. */
export const PlaidBankConnectionFinishing = () => {
  const { t } = useTranslation()
  const { replace } = useNavigation()
  const leave = useLeaveScreen()
  const whenInFront = useWhenInFront()
  const params = useParams<Routes.PlaidBankConnectonFinishing>()
  const { assetId, context } = params
  useBlockScreenWhileLoading(true)

  const finish = useEffectEvent(async (bank: PlaidBank) => {
    trackEvent(SUCCEEDED[context] ?? 'Plaid: Bank account connected', {
      assetId,
      institutionId: bank.institution_id,
      institutionName: bank.institution_name,
      accountsCount: bank.accounts.length,
    })
    if (context !== 'add-first-bank') leave()
    else if (await whenInFront()) replace(Routes.PlaidInputAmount, params)
  })
  const giveUp = useEffectEvent(leave)

  const linked = useNewAccount(assetId)
  useEffect(() => {
    if (linked) void finish(linked.bank)
    else if (linked === null) giveUp()
  }, [linked])

  return (
    <PlaidConnectionView title={t('Funding.finishingConnection')} text={t('Funding.plaid.veltraUsesPlaid')} />
  )
}
