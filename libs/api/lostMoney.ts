import { isEqual } from 'es-toolkit/predicate'
import i18next from 'i18next'
import {
  concat,
  defer,
  EMPTY,
  filter,
  first,
  firstValueFrom,
  interval,
  map,
  merge,
  mergeMap,
  of,
  Subject,
  switchMap,
  takeUntil,
  timeout,
  timer,
  type Observable,
  type SchedulerLike,
} from 'rxjs'
import { createAction, type Action } from '@veltra/framework/createAction'
import { NumberValue } from '@veltra/framework/NumberValue'
import { runInSession, sessionChange$ } from '@veltra/framework/session'
import type { RootState } from '@veltra/framework/state'
import { showDialog } from '@veltra/platform/dialogs'
import { isRefusal } from './errorCodes/isRefusal'
import { findLost, type Look, type SearchEnd } from './findLost'
import {
  isOpen,
  isSought,
  moneyNotes,
  moneyUser$,
  type ListedMoney,
  type MoneyKind,
  type MoneyNote,
  type SentMoney,
} from './moneyNotes'

/** Where a request shows once it is done, by which it is found when its answer is lost. */
export interface Trace<A = unknown> {
  /** What is looked for, also by a page that was loaded anew since. */
  readonly of: (action: A, state: RootState) => SentMoney
  readonly list: (sent: SentMoney) => Promise<readonly ListedMoney[]>
}

/** What is known of a request without an answer: at first that it is looked for, then what the exchange's lists show. */
export const moneyLost = createAction(
  'MONEY/LOST',
  (id: string, sent: SentMoney, news: { readonly name: 'searching' } | SearchEnd<ListedMoney>) => ({
    id,
    sent,
    news,
  }),
)

const findOpen = (kind: MoneyKind, asset: string, notes = moneyNotes.possible()) =>
  notes.filter(note => isOpen(note) && note.sent.kind === kind && note.sent.asset === asset)

/** Whether nobody knows yet what became of a request of this kind for this asset. */
export const isOnItsWay = (kind: MoneyKind, asset: string) => findOpen(kind, asset).length > 0

const LOOKS_IN_MS = 500

/**
 * Asks whether money may go out once more, for before the action that sends it:
 *
 *   if (isOnItsWay('stake', asset) && !(await askToRepeat('stake', asset))) return
 */
export const askToRepeat = async (kind: MoneyKind, asset: string) => {
  const title = i18next.t('LostMoney.second.title')
  const send = { text: i18next.t('LostMoney.second.send'), isBinding: true }
  const open = findOpen(kind, asset).map(({ id }) => id)
  // Another tab may be the one to find it.
  const isFound = () => moneyNotes.all().some(note => open.includes(note.id) && !isOpen(note))
  const pressed = await showDialog({
    title,
    message: i18next.t('LostMoney.second.message'),
    laterTexts: interval(LOOKS_IN_MS).pipe(
      first(isFound),
      map(() => ({ title, message: i18next.t('LostMoney.second.found') })),
    ),
    buttons: [{ text: i18next.t('LostMoney.second.wait'), style: 'cancel' }, send],
    until: firstValueFrom(sessionChange$),
  })
  if (pressed !== send) return false
  // The user has decided about those that nobody looks for any more.
  const given = findOpen(kind, asset, moneyNotes.all()).filter(note => !isSought(note))
  given.forEach(({ id }) => moneyNotes.drop(id))
  return true
}

const readId = (answer: unknown) =>
  (answer as { data?: { result?: { reference_id?: string } } } | undefined)?.data?.result?.reference_id

const createLook =
  ({ id: ownId, sent, known }: MoneyNote, list: Trace['list']) =>
  async (): Promise<Look<ListedMoney>> => {
    const listed = await list(sent)
    const notes = moneyNotes.all().filter(note => !isOpen(note) || isSought(note))
    const others = notes.filter(({ id }) => id !== ownId)
    const alike = notes.filter(note => isEqual(note.sent, sent))
    if (alike.some(note => note.id !== ownId && isOpen(note) && !note.isLost)) {
      throw new Error('What is new may be of another one that still awaits its answer')
    }
    const free = listed.filter(({ id }) => !others.some(({ record }) => record === id))
    if (!known) return { candidates: free.filter(({ isSame }) => isSame) }
    // The exchange has accepted some of them without naming an id: as many of the records are theirs.
    const compared = alike.filter(note => note.known)
    const before = compared[0]?.known ?? known
    const records = free.filter(({ id, isSame }) => isSame && !before.includes(id))
    const isOneMore = records.length > compared.filter(({ record }) => record === '').length
    const isAccepted = ({ amount }: ListedMoney) =>
      others.some(
        ({ record, sent: { kind, asset, amount: accepted } }) =>
          record === '' &&
          kind === sent.kind &&
          asset === sent.asset &&
          new NumberValue(accepted).eq(amount.replace('-', '')),
      )
    const candidates = free.filter(it => !known.includes(it.id) && (it.isSame ? isOneMore : !isAccepted(it)))
    const found = candidates.find(({ isSame }) => isSame)
    // At once, so that no search for another one takes it as well.
    if (found) moneyNotes.change(ownId, { record: found.id })
    return { found, candidates }
  }

/** The page that has sent it may still get its answer. */
const PATIENCE_WITH_PAGES_IN_MS = 5000
/** What takes longer to tell what was there before keeps no money waiting. */
const LONGEST_LIST_IN_MS = 15_000

/**
 * Learns what there is before each request of an effect, and looks for those whose answers are lost, or whose page was loaded
 * anew before it knew what became of them.
 */
export const createSearches = <A extends Action>(type: string, trace: Trace<A>, scheduler: SchedulerLike) => {
  const lost = new Subject<MoneyNote>()
  const learn = (sent: SentMoney) =>
    firstValueFrom(
      defer(() => trace.list(sent)).pipe(timeout({ first: LONGEST_LIST_IN_MS, scheduler })),
    ).then(
      listed => listed.map(({ id }) => id),
      () => null,
    )
  const search = (note: MoneyNote, isOwn: boolean): Observable<Action> => {
    const { id, sent } = note
    if (!note.isLost) moneyNotes.change(id, { isLost: true })
    /** False when another tab has told it, or has its answer. */
    const keep = (end: SearchEnd<ListedMoney>) => {
      const isNews = moneyNotes.all().some(it => it.id === id && it.isLost && !isEqual(it.end, end))
      if (isNews) moneyNotes.change(id, { end })
      return isNews
    }
    return concat(
      isOwn ? of(moneyLost(id, sent, { name: 'searching' })) : EMPTY,
      findLost(createLook(note, trace.list), scheduler).pipe(
        filter(end => keep(end) || isOwn),
        map(end => moneyLost(id, sent, end)),
      ),
    ).pipe(takeUntil(sessionChange$))
  }
  const findLeft = () => moneyNotes.all().filter(note => note.type === type && isSought(note))
  const ofOtherPages$ = defer(() => {
    const left = findLeft().map(({ id }) => id)
    if (left.length === 0) return EMPTY
    return timer(PATIENCE_WITH_PAGES_IN_MS, scheduler).pipe(
      mergeMap(() => findLeft().filter(({ id }) => left.includes(id))),
    )
  })
  return {
    /** Sends the request once it is known what was there before. */
    sendAfter: <Result>(action: A, state: RootState, send: () => Promise<Result>): Promise<Result> =>
      runInSession(async checkSession => {
        const sent = trace.of(action, state)
        const known = await learn(sent)
        checkSession()
        const note = moneyNotes.add({ type, sent, known })
        try {
          const answer = await send()
          moneyNotes.change(note.id, { record: readId(answer) ?? '', isLost: false })
          return answer
        } catch (error) {
          checkSession()
          if (isRefusal(error)) moneyNotes.drop(note.id)
          else lost.next(note)
          throw error
        }
      }),
    searches$: merge(
      lost.pipe(mergeMap(note => search(note, true))),
      // A restart begins the session anew.
      merge(moneyUser$, sessionChange$).pipe(
        switchMap(() => ofOtherPages$),
        mergeMap(note => search(note, false)),
      ),
    ),
  }
}
