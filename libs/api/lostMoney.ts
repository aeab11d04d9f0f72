import i18next from 'i18next'
import {
  catchError,
  concat,
  defer,
  finalize,
  firstValueFrom,
  from,
  mergeMap,
  of,
  Subject,
  takeUntil,
  timeout,
  type Observable,
  type SchedulerLike,
} from 'rxjs'
import { createAction, type Action } from '@veltra/framework/createAction'
import { runInSession, sessionChange$ } from '@veltra/framework/session'
import { showDialog } from '@veltra/platform/dialogs'
import { failUnsent } from './csrf'
import { findLost, type Look, type SearchEnd } from './findLost'

export type MoneyKind = 'withdrawal' | 'transfer' | 'deposit' | 'stake' | 'unstake'

/** What the exchange lists of the requests of a kind. */
export interface ListedRequest {
  readonly id: string
  /** For the amount that was sent, and to the same place. */
  readonly isSame: boolean
}

/** Where a request shows once it is done, by which it is found when its answer is lost. */
export interface Trace {
  readonly kind: MoneyKind
  /** The exchange's code. */
  readonly asset: string
  readonly list: () => Promise<readonly ListedRequest[]>
}

type LostMoney = Pick<Trace, 'kind' | 'asset'>

/** No answer came to a request, and the search for it begins. */
export const moneyLost = createAction('MONEY/LOST', (id: number, lost: LostMoney) => ({ id, ...lost }))
export const moneySearchEnded = createAction(
  'MONEY/SEARCH_ENDED',
  (id: number, lost: LostMoney, end: SearchEnd<string>) => ({ id, ...lost, end }),
)

const LONGEST_LIST_IN_MS = 3000

let lastId = 0
/** Requests that may still be on their way. */
const underWay = new Map<number, LostMoney>()
/** Lists may bring these late, and they aren't the ones that are looked for. */
const told = new Set<string>()
sessionChange$.subscribe(() => {
  underWay.clear()
  told.clear()
})

/** Whether nobody knows yet what became of a request of this kind for this asset. */
export const isOnItsWay = (kind: MoneyKind, asset: string) =>
  [...underWay.values()].some(lost => lost.kind === kind && lost.asset === asset)

/**
 * Asks whether money may go out once more, for before the action that sends it:
 *
 *   if (isOnItsWay('stake', asset) && !(await askToRepeat())) return
 */
export const askToRepeat = async () => {
  const send = { text: i18next.t('LostMoney.second.send') }
  const pressed = await showDialog({
    title: i18next.t('LostMoney.second.title'),
    message: i18next.t('LostMoney.second.message'),
    buttons: [{ text: i18next.t('LostMoney.second.wait'), style: 'cancel' }, send],
  })
  return pressed === send
}

const readId = (answer: unknown) =>
  (answer as { data?: { result?: { reference_id?: string } } } | undefined)?.data?.result?.reference_id

interface Search {
  readonly trace: Trace
  /** What was there before; null when nobody could tell. */
  readonly known: readonly string[] | null
  /** Loads what shows the request. */
  readonly show: () => readonly Action[]
}

const createLook =
  ({ trace, known }: Search) =>
  async (): Promise<Look<string>> => {
    const listed = await trace.list()
    const isNew = ({ id }: ListedRequest) => !known?.includes(id) && !told.has(id)
    const candidates = listed.filter(request => isNew(request) && (known !== null || request.isSame))
    const found = known ? candidates.find(({ isSame }) => isSame)?.id : undefined
    return { found, candidates: candidates.map(({ id }) => id) }
  }

const search = (lost: Search, scheduler: SchedulerLike): Observable<Action> =>
  defer(() => {
    const id = ++lastId
    const { kind, asset } = lost.trace
    underWay.set(id, { kind, asset })
    const end$ = findLost(createLook(lost), scheduler).pipe(
      mergeMap(end => {
        if (end.name === 'found') told.add(end.found)
        // What the exchange surely doesn't have may go out again.
        if (end.name !== 'unclear') underWay.delete(id)
        return from([...lost.show(), moneySearchEnded(id, { kind, asset }, end)])
      }),
    )
    return concat(of(moneyLost(id, { kind, asset })), end$).pipe(finalize(() => underWay.delete(id)))
  }).pipe(takeUntil(sessionChange$))

/** Learns what there is before each request of an effect, and looks for those whose answers are lost. */
export const createSearches = (scheduler: SchedulerLike) => {
  const known = new WeakMap<object, readonly string[] | null>()
  const lost = new Subject<Search>()
  const learn = (trace: Trace) =>
    firstValueFrom(
      defer(trace.list).pipe(
        timeout({ first: LONGEST_LIST_IN_MS, scheduler }),
        mergeMap(listed => of(listed.map(({ id }) => id))),
        catchError(() => of(null)),
      ),
    )
  return {
    /** Sends the request once it is known what was there before. */
    sendAfter: <Result>(
      trace: Trace,
      action: object,
      signal: AbortSignal,
      send: () => Promise<Result>,
    ): Promise<Result> =>
      runInSession(async checkSession => {
        known.set(action, await learn(trace))
        checkSession()
        if (signal.aborted) failUnsent(new Error('Nobody waits for it any more'))
        const answer = await send()
        const id = readId(answer)
        if (id) told.add(id)
        return answer
      }),
    begin: (trace: Trace, action: object, show: () => readonly Action[]) =>
      lost.next({ trace, known: known.get(action) ?? null, show }),
    searches$: lost.pipe(mergeMap(it => search(it, scheduler))),
  }
}

/** The most that learning adds to a request's time. */
export const LEARNING_TIMEOUT = LONGEST_LIST_IN_MS
