import { useEffect, useState } from 'react'
import { useTranslation } from 'react-i18next'
import { watchSession } from '@veltra/framework/session'
import type { ParamsOf } from '@veltra/navigation/RouteParams'
import { Routes } from '@veltra/navigation/Routes'
import { useNavigation } from '@veltra/navigation/useNavigation'
import { useWhenInFront } from '@veltra/navigation/useWhenInFront'
import { showDialog } from '@veltra/platform/dialogs'
import { useEffectEvent } from '@veltra/platform/useEffectEvent'
import { FundingMode } from '../fundingMode'

type FirstAccount = {
  [Name in Routes.PayPalConnect | Routes.PlaidBankConnect]: { name: Name; params: ParamsOf<Name> }
}[Routes.PayPalConnect | Routes.PlaidBankConnect]

/** Once no account is linked any more, tells so, and leads back to where a first one is linked. */
export const useLinkFirstAccountAnew = (hasAccounts: boolean, first: FirstAccount) => {
  const { t } = useTranslation()
  const { setRoutes } = useNavigation()
  const whenInFront = useWhenInFront()
  const [isOver] = useState(watchSession)
  const leave = useEffectEvent(async () => {
    await showDialog({ title: t('Shared.accountsAllRemoved'), buttons: [{ text: t('Shared.gotIt') }] })
    if (!(await whenInFront())) return
    const type = FundingMode.Deposit
    setRoutes(() => [
      { name: Routes.CurrencySearch, params: { type } },
      { name: Routes.SelectFundingMethod, params: { assetId: first.params.assetId, type } },
      first,
    ])
  })
  useEffect(() => {
    // A sign-out takes the accounts off the screen, too.
    if (!hasAccounts && !isOver()) void leave()
  }, [hasAccounts, isOver])
}
