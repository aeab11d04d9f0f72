import { isEqual } from 'es-toolkit/predicate'
import i18next from 'i18next'
import {
  catchError,
  concat,
  defer,
  EMPTY,
  filter,
  finalize,
  firstValueFrom,
  from,
  interval,
  map,
  merge,
  mergeMap,
  of,
  startWith,
  Subject,
  switchMap,
  takeUntil,
  tap,
  timeout,
  timer,
  type Observable,
  type SchedulerLike,
} from 'rxjs'
import { createAction, type Action } from '@veltra/framework/createAction'
import { runInSession, sessionChange$ } from '@veltra/framework/session'
import type { RootState } from '@veltra/framework/state'
import { showDialog } from '@veltra/platform/dialogs'
import { failUnsent } from './csrf'
import { isRefusal } from './errorCodes/isRefusal'
import { findLost, type Look, type SearchEnd } from './findLost'
import { moneyNotes, type MoneyKind, type SentMoney } from './moneyNotes'

/** What the exchange lists of the requests of a kind. */
export interface ListedRequest {
  readonly id: string
  /** For the amount that was sent, and to the same place. */
  readonly isSame: boolean
}

/** Where a request shows once it is done, by which it is found when its answer is lost. */
export interface Trace<A = unknown> {
  /** What is looked for, also by a page that was loaded anew since. */
  readonly of: (action: A, state: RootState) => SentMoney
  readonly list: (sent: SentMoney) => Promise<readonly ListedRequest[]>
}

type LostMoney = Pick<SentMoney, 'kind' | 'asset'>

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
/** Requests that are under way, or were accepted without an id: the lists show each of them, too. */
const nameless = new Set<SentMoney>()
sessionChange$.subscribe(() => {
  underWay.clear()
  told.clear()
  nameless.clear()
})

/** Whether nobody knows yet what became of a request of this kind for this asset. */
export const isOnItsWay = (kind: MoneyKind, asset: string) =>
  [...underWay.values(), ...moneyNotes.open()].some(lost => lost.kind === kind && lost.asset === asset)

const LOOKS_IN_MS = 500

/**
 * Asks whether money may go out once more, for before the action that sends it:
 *
 *   if (isOnItsWay('stake', asset) && !(await askToRepeat('stake', asset))) return
 */
export const askToRepeat = async (kind: MoneyKind, asset: string) => {
  const send = { text: i18next.t('LostMoney.second.send') }
  const pressed = await showDialog({
    title: i18next.t('LostMoney.second.title'),
    message: i18next.t('LostMoney.second.message'),
    buttons: [{ text: i18next.t('LostMoney.second.wait'), style: 'cancel' }, send],
    // Whoever hears what became of the first one decides anew. Another tab may be the one to find out.
    until: firstValueFrom(
      merge(sessionChange$, interval(LOOKS_IN_MS).pipe(filter(() => !isOnItsWay(kind, asset)))),
    ),
  })
  return pressed === send
}

const readId = (answer: unknown) =>
  (answer as { data?: { result?: { reference_id?: string } } } | undefined)?.data?.result?.reference_id

interface Search {
  readonly sent: SentMoney
  readonly list: Trace['list']
  /** What was there before; null when nobody could tell. */
  readonly known: readonly string[] | null
  /** Loads what shows the request. */
  readonly show: () => readonly Action[]
  /** Its note, which all tabs can read. */
  readonly note?: string
  /** Another page has sent it, which may be gone, or tell of it as well. */
  readonly isOfOtherPage?: boolean
}

const createLook = ({ sent, list, known, isOfOtherPage }: Search) => {
  const before = new Set(isOfOtherPage ? [] : nameless)
  return async (): Promise<Look<string>> => {
    const listed = await list(sent)
    const news = listed.filter(({ id }) => !known?.includes(id) && !told.has(id))
    // The user has sent the same again since.
    const others = [...nameless].filter(other => !before.has(other) && isEqual(other, sent)).length
    const ofOthers = news.filter(({ isSame }) => isSame).slice(0, others)
    const candidates = news.filter(
      request => (known !== null || request.isSame) && !ofOthers.includes(request),
    )
    const found = known ? candidates.find(({ isSame }) => isSame)?.id : undefined
    return { found, candidates: candidates.map(({ id }) => id) }
  }
}

const search = (lost: Search, scheduler: SchedulerLike): Observable<Action> =>
  defer(() => {
    const id = ++lastId
    const { kind, asset } = lost.sent
    if (!lost.isOfOtherPage) underWay.set(id, { kind, asset })
    const end$ = findLost(createLook(lost), scheduler).pipe(
      mergeMap(end => {
        if (end.name === 'found') told.add(end.found)
        if (end.name === 'found') underWay.delete(id)
        const isNews = moneyNotes.end(lost.note, end.name) || !lost.isOfOtherPage
        return from([...lost.show(), ...(isNews ? [moneySearchEnded(id, { kind, asset }, end)] : [])])
      }),
      tap({ complete: () => moneyNotes.drop(lost.note) }),
    )
    const begin$ = lost.isOfOtherPage ? EMPTY : of(moneyLost(id, { kind, asset }))
    return concat(begin$, end$).pipe(finalize(() => underWay.delete(id)))
  }).pipe(takeUntil(sessionChange$))

/** The page that has sent it may still get its answer. */
const PATIENCE_WITH_PAGES_IN_MS = 5000

/**
 * Learns what there is before each request of an effect, and looks for those whose answers are lost, or whose page was loaded
 * anew before it knew what became of them.
 */
export const createSearches = <A extends Action>(type: string, trace: Trace<A>, scheduler: SchedulerLike) => {
  const sentBy = new WeakMap<object, Pick<Search, 'sent' | 'known' | 'note'>>()
  const lost = new Subject<Search>()
  const learn = (sent: SentMoney) =>
    firstValueFrom(
      defer(() => trace.list(sent)).pipe(
        timeout({ first: LONGEST_LIST_IN_MS, scheduler }),
        mergeMap(listed => of(listed.map(({ id }) => id))),
        catchError(() => of(null)),
      ),
    )
  /** Here. */
  const begun = new Set<string>()
  const findNotes = () => moneyNotes.of(type).filter(({ id }) => !begun.has(id))
  const ofOtherPages$ = defer(() =>
    findNotes().length > 0 ? timer(PATIENCE_WITH_PAGES_IN_MS, scheduler) : EMPTY,
  ).pipe(
    mergeMap(findNotes),
    map(({ id, sent, known }): Search => {
      begun.add(id)
      return { sent, known, note: id, list: trace.list, show: () => [], isOfOtherPage: true }
    }),
  )
  return {
    /** Sends the request once it is known what was there before. */
    sendAfter: <Result>(
      action: A,
      state: RootState,
      signal: AbortSignal,
      send: () => Promise<Result>,
    ): Promise<Result> =>
      runInSession(async checkSession => {
        const sent = trace.of(action, state)
        const known = await learn(sent)
        checkSession()
        if (signal.aborted) failUnsent(new Error('Nobody waits for it any more'))
        const note = moneyNotes.add(type, sent, known)
        if (note) begun.add(note)
        sentBy.set(action, { sent, known, note })
        nameless.add(sent)
        const answer = await send().catch((error: unknown) => {
          nameless.delete(sent)
          if (isRefusal(error)) moneyNotes.drop(note)
          throw error
        })
        moneyNotes.drop(note)
        const id = readId(answer)
        if (id) {
          nameless.delete(sent)
          told.add(id)
        }
        return answer
      }),
    begin: (action: A, state: RootState, show: Search['show']) => {
      const sent = sentBy.get(action) ?? { sent: trace.of(action, state), known: null }
      lost.next({ ...sent, list: trace.list, show })
    },
    searches$: merge(
      lost,
      // A restart begins the session anew.
      sessionChange$.pipe(
        startWith(undefined),
        switchMap(() => ofOtherPages$),
      ),
    ).pipe(mergeMap(it => search(it, scheduler))),
  }
}

/** The most that learning adds to a request's time. */
export const LEARNING_TIMEOUT = LONGEST_LIST_IN_MS
