import { NEVER, Subject, VirtualTimeScheduler } from 'rxjs'
import { describe, expect, it, vi } from 'vitest'
import { errorReporting } from '@veltra/platform/errorReporting'
import { createAction, type Action } from './createAction'
import { createLoadingStateEpic, type LoadingStateOptions } from './createLoadingStateEpic'
import { ofType, type StateStream } from './effects'
import { getLoading, loadingReducer } from './loading'
import { createExponentialBackoffRetryTimer } from './retryTimer'
import { changeSession } from './session'
import { SessionEnded } from './SessionEnded'
import type { RootState } from './state'

const load = createAction('PAIRS/LOAD', (id: number) => ({ id }))
const loaded = createAction('PAIRS/LOADED', (result: string) => ({ result }))
const failed = createAction('PAIRS/FAILED', (message: string) => ({ message }))
const cancel = createAction('SIGN_OUT')

const setUp = (
  request: (
    action: ReturnType<typeof load>,
    state: RootState,
    signal: AbortSignal,
  ) => Promise<string> | string,
  options: LoadingStateOptions<ReturnType<typeof load>> = {},
) => {
  const scheduler = new VirtualTimeScheduler()
  const action$ = new Subject<Action>()
  const output: Action[] = []
  const epic = createLoadingStateEpic(load, request, result => loaded(result), { scheduler, ...options })
  epic(action$, Object.assign(NEVER, { value: {} }) as unknown as StateStream).subscribe(action =>
    output.push(action),
  )
  const settle = async () => {
    for (let turn = 0; turn < 50; turn++) {
      await Promise.resolve()
      scheduler.flush()
    }
  }
  const loading = () => getLoading({ loading: output.reduce(loadingReducer, {}) }, load)
  return {
    action$,
    scheduler,
    settle,
    results: () => output.filter(({ type }) => !type.startsWith('LOADING/')),
    loading,
    isLoading: () => loading().running > 0,
  }
}

const deferred = () => {
  const finish: Record<number, (value: string) => void> = {}
  const request = ({ payload }: ReturnType<typeof load>) =>
    new Promise<string>(resolve => (finish[payload.id] = resolve))
  return { finish, request }
}

describe('createLoadingStateEpic', () => {
  it('marks the trigger as loading from the request to its result', async () => {
    const { finish, request } = deferred()
    const epic = setUp(request)
    epic.action$.next(load(1))
    expect(epic.isLoading()).toBe(true)
    finish[1]?.('pairs')
    await epic.settle()
    expect(epic.results()).toEqual([loaded('pairs')])
    expect(epic.isLoading()).toBe(false)
  })

  it.each([
    { rule: 'keeps the newest load', options: {}, expected: ['second'] },
    { rule: 'ignores a second submit', options: { whileRunning: 'ignore' as const }, expected: ['first'] },
    { rule: 'runs side by side', options: { allowConcurrentExecution: true }, expected: ['second', 'first'] },
  ])('$rule and leaves no mark behind', async ({ options, expected }) => {
    const { finish, request } = deferred()
    const epic = setUp(request, options)
    epic.action$.next(load(1))
    epic.action$.next(load(2))
    finish[2]?.('second')
    await epic.settle()
    finish[1]?.('first')
    await epic.settle()
    expect(epic.results()).toEqual(expected.map(loaded))
    expect(epic.isLoading()).toBe(false)
  })

  it('ignores what comes soon after a load, but not the load of the next user', async () => {
    const request = vi.fn(async () => 'trades')
    const epic = setUp(request, { throttleMs: 5000 })
    epic.action$.next(load(1))
    epic.action$.next(load(2))
    changeSession()
    epic.action$.next(load(3))
    epic.action$.next(load(4))
    await epic.settle()
    expect(request).toHaveBeenCalledTimes(2)
  })

  it('lets a write wait for the one before, and drops it with that one', async () => {
    const { finish, request } = deferred()
    const send = vi.fn(request)
    const epic = setUp(send, { whileRunning: 'queue', cancelStream: action$ => action$.pipe(ofType(cancel)) })
    const write = (id: number) => epic.action$.next(load(id))
    write(1)
    write(2)
    await epic.settle()
    expect([send.mock.calls.length, epic.loading().running]).toEqual([1, 2])
    finish[1]?.('first')
    await epic.settle()
    write(3)
    epic.action$.next(cancel())
    await epic.settle()
    expect([send.mock.calls.length, epic.loading().running]).toEqual([2, 0])
    expect(epic.results()).toEqual([loaded('first')])
  })

  it('retries on schedule and tells each failure', async () => {
    const request = vi.fn().mockRejectedValueOnce(new Error('a')).mockRejectedValueOnce(new Error('b'))
    request.mockResolvedValue('pairs')
    const epic = setUp(request, {
      retries: Infinity,
      retryDelay: createExponentialBackoffRetryTimer({ base: 2, startingDelay: 2000, maxDelay: 3000 }),
      onEachError: error => failed((error as Error).message),
    })
    epic.action$.next(load(1))
    await epic.settle()
    expect(epic.results()).toEqual([failed('a'), failed('b'), loaded('pairs')])
    expect(epic.scheduler.now()).toBe(5000)
  })

  it('gives up after the last retry', async () => {
    const request = vi.fn().mockRejectedValue(new Error('down'))
    const epic = setUp(request, { retries: 2, onCatchError: () => failed('gave up') })
    epic.action$.next(load(1))
    await epic.settle()
    expect(request).toHaveBeenCalledTimes(3)
    expect(epic.results()).toEqual([failed('gave up')])
    expect(epic.isLoading()).toBe(false)
  })

  it('abandons the request when the cancel stream emits', async () => {
    const { finish, request } = deferred()
    const epic = setUp(request, { cancelStream: action$ => action$ })
    epic.action$.next(load(1))
    epic.action$.next(cancel())
    finish[1]?.('too late')
    await epic.settle()
    expect(epic.results()).toEqual([])
    expect(epic.isLoading()).toBe(false)
  })

  it('fails a try that takes longer than its time-out, and stops its request', async () => {
    const request = vi.fn((_action, _state, _signal: AbortSignal) => new Promise<string>(() => undefined))
    const epic = setUp(request, {
      timeout: 30_000,
      onCatchError: error => failed((error as Error).name),
    })
    epic.action$.next(load(1))
    expect(request.mock.lastCall?.[2].aborted).toBe(false)
    await epic.settle()
    expect(epic.results()).toEqual([failed('TimeoutError')])
    expect(request.mock.lastCall?.[2].aborted).toBe(true)
  })

  it('keeps by itself how the last load ended, and that there was one that brought something', async () => {
    const request = vi.fn(async () => 'pairs')
    const epic = setUp(request)
    const loadNow = async () => {
      epic.action$.next(load(1))
      const atOnce = epic.loading()
      await epic.settle()
      return [atOnce, epic.loading()]
    }
    request.mockRejectedValueOnce(new Error('503'))
    expect(await loadNow()).toEqual([
      { running: 1, hasFailed: false, isDone: false },
      { running: 0, hasFailed: true, isDone: false },
    ])
    expect(await loadNow()).toEqual([
      { running: 1, hasFailed: false, isDone: false },
      { running: 0, hasFailed: false, isDone: true },
    ])
    request.mockRejectedValueOnce(new Error('503'))
    expect((await loadNow())[1]).toEqual({ running: 0, hasFailed: true, isDone: true })
  })

  it('tells nobody of what began in a session that has ended', async () => {
    const hook = vi.fn()
    const request = vi.fn().mockRejectedValue(new SessionEnded())
    const epic = setUp(request, {
      retries: 3,
      onEachError: hook,
      onCatchError: hook,
      onAfterAsyncAction: hook,
    })
    epic.action$.next(load(1))
    await epic.settle()
    expect(request).toHaveBeenCalledOnce()
    expect(hook).not.toHaveBeenCalled()
    expect(epic.loading()).toEqual({ running: 0, hasFailed: false, isDone: false })
  })

  it('reports a fault in a hook and lets the runs beside it go on', async () => {
    const report = vi.spyOn(errorReporting, 'captureException').mockReturnValue()
    const { finish, request } = deferred()
    const epic = setUp(request, {
      allowConcurrentExecution: true,
      onBeforeAsyncAction: ({ payload }) => {
        if (payload.id === 2) throw new Error('broken')
      },
    })
    epic.action$.next(load(1))
    epic.action$.next(load(2))
    finish[1]?.('pairs')
    await epic.settle()
    expect(report).toHaveBeenCalledOnce()
    expect(epic.results()).toEqual([loaded('pairs')])
    expect(epic.isLoading()).toBe(false)
  })
})
