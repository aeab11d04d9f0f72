import type { ComponentType } from 'react'
import { LoadFailure } from '@veltra/common-components/list-state'
import { Layout } from '@veltra/design/layout'
import { LoadingSpinner } from '@veltra/design/loading'
import { Screen } from '@veltra/design/screen'
import type { Routes } from '@veltra/navigation/Routes'
import { useNavigation } from '@veltra/navigation/useNavigation'
import { useFundingStart } from './useFundingStart'

interface FundingStartProps {
  /** Holds the screens of funding. */
  Stack: ComponentType<{ initialRouteName: Routes; initialParams: object }>
}

/** Begins a deposit or a withdrawal with the screen that suits it. */
export const FundingStart = ({ Stack }: FundingStartProps) => {
  const { start, hasFailed, reload } = useFundingStart()
  const { goBack: close } = useNavigation()
  if (start) return <Stack {...start} />
  return (
    <Screen header={<Screen.NavBar onClose={close} />}>
      <Layout flex align="center" justify="center">
        {hasFailed ? <LoadFailure refetch={reload} /> : <LoadingSpinner />}
      </Layout>
    </Screen>
  )
}
