import { createContext, use, useEffect, useLayoutEffect, useState, type ReactNode } from 'react'
import {
  BehaviorSubject,
  combineLatest,
  distinctUntilChanged,
  map,
  NEVER,
  of,
  switchMap,
  type MonoTypeOperatorFunction,
  type Observable,
} from 'rxjs'

const SightContext = createContext<Observable<boolean>>(of(true))

/** Tells all within whether an opaque screen hides it, without a render. */
export const Sight = ({ isHidden, children }: { isHidden: boolean; children: ReactNode }) => {
  const around$ = use(SightContext)
  const [isHidden$] = useState(() => new BehaviorSubject(isHidden))
  const [isSeen$] = useState(() =>
    combineLatest([around$, isHidden$]).pipe(
      map(([isAroundSeen, isCovered]) => isAroundSeen && !isCovered),
      distinctUntilChanged(),
    ),
  )
  useLayoutEffect(() => isHidden$.next(isHidden), [isHidden$, isHidden])
  return <SightContext value={isSeen$}>{children}</SightContext>
}

/** Whether the screen around can be seen, now and as that changes. Phones don't tell, so there it always can. */
export const useSight = () => use(SightContext)

/** The same for what renders with it. */
export const useIsSeen = () => {
  const isSeen$ = useSight()
  const [isSeen, setIsSeen] = useState(true)
  useEffect(() => {
    const subscription = isSeen$.subscribe(setIsSeen)
    return () => subscription.unsubscribe()
  }, [isSeen$])
  return isSeen
}

/** Leaves the stream while nobody can see what comes of it. It has to tell its latest value to a new subscriber. */
export const whileSeen =
  <Value,>(isSeen$: Observable<boolean>): MonoTypeOperatorFunction<Value> =>
  value$ =>
    isSeen$.pipe(switchMap(isSeen => (isSeen ? value$ : NEVER)))
