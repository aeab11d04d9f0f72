import { addClipboardListener } from 'expo-clipboard'
import { auditTime, filter, merge, Observable, pairwise, share, tap, type Subscription } from 'rxjs'
import { appState$ } from './appState'
import { clipboardHasText, getClipboardText } from './clipboard'

const look = async () => ((await clipboardHasText()) ? getClipboardText() : '')

const copies$ = new Observable<unknown>(subscriber => {
  const subscription = addClipboardListener(event => subscriber.next(event))
  return () => subscription.remove()
})
/** From another app: a question of the system makes this one inactive, too, but sends it to no background. */
const returns$ = appState$.pipe(
  filter(state => state !== 'inactive'),
  pairwise(),
  filter(([before, now]) => before === 'background' && now === 'active'),
)

/** A phone may tell of what was copied elsewhere at the same moment as of the return. */
const SETTLED_AFTER_MS = 100

// iPhones ask the user each time that an app reads what was copied in another one. So all who watch share one look, until
// something else may have been copied.
let latest: Promise<string> | undefined
const changes$ = merge(copies$, returns$).pipe(
  auditTime(SETTLED_AFTER_MS),
  tap(() => (latest = undefined)),
  share(),
)
let following: Subscription | undefined

/** Calls with what can be pasted now, and again when the user has copied something, here or in another app. */
export const watchPasteableText = (onText: (text: string) => void) => {
  // Also while nobody watches.
  following ??= changes$.subscribe()
  const tell = () => {
    latest ??= look().catch(() => '')
    void latest.then(onText)
  }
  tell()
  const subscription = changes$.subscribe(tell)
  return () => subscription.unsubscribe()
}

/** A phone's clipboard is its owner's, whoever is signed in. */
export const forgetPastedText = () => undefined
