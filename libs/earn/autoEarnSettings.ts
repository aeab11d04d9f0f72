import { useIsMutating, useMutation, useQuery, useQueryClient, type QueryClient } from '@tanstack/react-query'
import { union, without, xor } from 'es-toolkit/array'
import { useTranslation } from 'react-i18next'
import { findReason, getApiErrorCode } from '@veltra/api/errorCodes'
import { isRefusal } from '@veltra/api/errorCodes/isRefusal'
import type { YieldSource } from '@veltra/api/operations/earnRecords'
import { getAutoAllocateStatus, setAutoAllocate } from '@veltra/api/operations/earnings'
import { queryOf } from '@veltra/api/queryOf'
import { delay } from '@veltra/app-shared/utils/time'
import { ToastService } from '@veltra/common-components/toast'
import { runInSession } from '@veltra/framework/session'
import { SessionEnded } from '@veltra/framework/SessionEnded'

type Sources = readonly YieldSource[]
type Change = (sources: Sources) => Sources

const POLLING_INTERVAL = 2000
const CHANGE = ['change auto earn']
/** The exchange may leave an empty list out. */
const NONE: Sources = []
const settingsQuery = queryOf(getAutoAllocateStatus)

/** What is switched on now, once the exchange has carried out the last change. */
const readSources = async (client: QueryClient, checkSession: () => void): Promise<Sources> => {
  const { result } = await client.fetchQuery({ ...settingsQuery, staleTime: 0 })
  checkSession()
  if (!result.pending) return result.yield_source ?? NONE
  await delay(POLLING_INTERVAL)
  checkSession()
  return readSources(client, checkSession)
}

const changeSources = async (client: QueryClient, change: Change, checkSession: () => void) => {
  const before = await readSources(client, checkSession)
  const after = change(before)
  if (after.length === before.length) return
  try {
    await setAutoAllocate({ payload: { yield_source: after } })
  } catch (error) {
    // A change whose answer got lost may have been made.
    const isMade = !isRefusal(error) && xor(await readSources(client, checkSession), after).length === 0
    if (!isMade) throw error
  }
}

/**
 * From which sources the user's assets earn by themselves. The exchange takes the whole list, and another tab or phone may
 * have changed it: so each change starts from the list of now, and nothing is sent that holds already.
 */
export const useAutoEarnSettings = (enabled: boolean) => {
  const { t } = useTranslation()
  const client = useQueryClient()
  const { data, isError, refetch } = useQuery({
    ...settingsQuery,
    refetchInterval: ({ state }) => (state.data?.result.pending ? POLLING_INTERVAL : false),
    enabled,
  })
  const { mutate } = useMutation({
    mutationKey: CHANGE,
    mutationFn: (change: Change) => runInSession(checkSession => changeSources(client, change, checkSession)),
    onError: error => {
      if (error instanceof SessionEnded) return
      ToastService.show({
        title: t('autoEarn.changeFailed.title'),
        text: findReason(getApiErrorCode(error)) ?? t('autoEarn.changeFailed.text'),
        tone: 'negative',
      })
    },
    // The change goes on until its outcome is known.
    onSettled: () => client.invalidateQueries({ queryKey: settingsQuery.queryKey }),
  })
  /** A second press may come before the screen shows that the first one counts. */
  const changeOnce = (change: Change) => {
    if (client.isMutating({ mutationKey: CHANGE }) === 0) mutate(change)
  }
  return {
    /** Absent until it is known. */
    sources: data && (data.yield_source ?? NONE),
    isError,
    refetch,
    /** Nothing else can be changed meanwhile. */
    isPending: useIsMutating({ mutationKey: CHANGE }) > 0 || !!data?.pending,
    toggleAutoEarnSource: (source: YieldSource, isWanted: boolean) =>
      changeOnce(sources => (isWanted ? union(sources, [source]) : without(sources, source))),
    /** Switches on what is named, and leaves the others as they are. */
    updateAutoEarnSource: (wanted: Sources) => changeOnce(sources => union(sources, wanted)),
  }
}
