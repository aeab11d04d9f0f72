import {
  queryOptions,
  useIsMutating,
  useMutation,
  useQuery,
  useQueryClient,
  type QueryClient,
} from '@tanstack/react-query'
import { union, without, xor } from 'es-toolkit/array'
import { useTranslation } from 'react-i18next'
import { findReason, getApiErrorCode } from '@veltra/api/errorCodes'
import { isRefusal } from '@veltra/api/errorCodes/isRefusal'
import type { YieldSource } from '@veltra/api/operations/earnRecords'
import {
  getAutoAllocateStatus,
  getAutoAllocateStatusCacheKeys,
  listAllocations,
  setAutoAllocate,
} from '@veltra/api/operations/earnings'
import { createSentSettings, SETTLED_AFTER_MS } from '@veltra/api/sentSettings'
import { delay } from '@veltra/app-shared/utils/time'
import { ToastService } from '@veltra/common-components/toast'
import { runInSession } from '@veltra/framework/session'
import { SessionEnded } from '@veltra/framework/SessionEnded'

type Sources = readonly YieldSource[]
type Change = (sources: Sources) => Sources

const POLLING_INTERVAL = 2000
const CHANGE_NAME = 'change auto earn'
const CHANGE = [CHANGE_NAME]

/** The last change, made in whichever tab. */
const sent = createSentSettings<{ sources?: Sources }>(undefined, 'sentAutoEarn')

const settingsQuery = queryOptions({
  queryKey: getAutoAllocateStatusCacheKeys(),
  queryFn: async ({ signal }) => {
    const correct = sent.beginRead()
    const { pending, yield_source: listed } = (await getAutoAllocateStatus({ options: { signal } })).data
      .result
    return { pending, listed, ...correct({ sources: listed }) }
  },
})

/** What is switched on now, once the exchange has carried out the last change, and what it tells of that. */
const readSources = async (
  client: QueryClient,
  checkSession: () => void,
): Promise<Record<'sources' | 'listed', Sources>> => {
  const { pending, sources, listed } = await client.fetchQuery({ ...settingsQuery, staleTime: 0 })
  checkSession()
  if (!pending) {
    // A change that took this for nothing would switch off what is on.
    if (!sources || !listed) throw new Error('The exchange does not tell what earns by itself')
    return { sources, listed }
  }
  await delay(POLLING_INTERVAL)
  checkSession()
  return readSources(client, checkSession)
}

/** Whether a change holds. What the exchange tells right after it may still be the list of before. */
const isMade = async (
  client: QueryClient,
  wanted: Sources,
  checkSession: () => void,
  since: number,
): Promise<boolean> => {
  const isSettled = performance.now() >= since + SETTLED_AFTER_MS
  try {
    const { listed } = await readSources(client, checkSession)
    if (xor(listed, wanted).length === 0) return true
    if (isSettled) return false
  } catch (error) {
    if (isSettled || error instanceof SessionEnded) throw error
  }
  await delay(POLLING_INTERVAL)
  checkSession()
  return isMade(client, wanted, checkSession, since)
}

const changeSources = async (client: QueryClient, change: Change, checkSession: () => void) => {
  const { sources: before } = await readSources(client, checkSession)
  const after = change(before)
  if (after.length === before.length) return
  const look = () => isMade(client, after, checkSession, performance.now())
  try {
    await setAutoAllocate({ payload: { yield_source: after } })
  } catch (error) {
    // A change whose answer got lost may have been made.
    if (isRefusal(error) || !(await look())) throw error
    return
  }
  sent.keep({ sources: after })
  // It stays accepted if nobody can see it, or another phone has changed the list again.
  await look().catch(error => {
    if (error instanceof SessionEnded) throw error
  })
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
    refetchInterval: ({ state }) => (state.data?.pending ? POLLING_INTERVAL : false),
    enabled,
  })
  const { mutate } = useMutation({
    mutationKey: CHANGE,
    mutationFn: (change: Change) => runInSession(checkSession => changeSources(client, change, checkSession)),
    onMutate: () => ToastService.takeBack(CHANGE_NAME),
    onError: error => {
      if (error instanceof SessionEnded) return
      ToastService.show({
        title: t('autoEarn.changeFailed.title'),
        text: findReason(getApiErrorCode(error)) ?? t('autoEarn.changeFailed.text'),
        tone: 'negative',
        about: CHANGE_NAME,
      })
    },
    onSettled: () => {
      // Whoever came back before the exchange had carried it out has read that nothing earns.
      void client.invalidateQueries({ queryKey: listAllocations.cacheScope })
      // The change goes on until its outcome is known.
      return client.invalidateQueries({ queryKey: settingsQuery.queryKey })
    },
  })
  /** A second press may come before the screen shows that the first one counts. */
  const changeOnce = (change: Change) => {
    if (client.isMutating({ mutationKey: CHANGE }) === 0) mutate(change)
  }
  return {
    /** Absent until it is known. */
    sources: data?.sources,
    isError: isError || (!!data && !data.sources),
    refetch,
    /** Nothing else can be changed meanwhile. */
    isPending: useIsMutating({ mutationKey: CHANGE }) > 0 || !!data?.pending,
    toggleAutoEarnSource: (source: YieldSource, isWanted: boolean) =>
      changeOnce(sources => (isWanted ? union(sources, [source]) : without(sources, source))),
    /** Switches on what is named, and leaves the others as they are. */
    updateAutoEarnSource: (wanted: Sources) => changeOnce(sources => union(sources, wanted)),
  }
}
