/*
 * Checks that a copy is confirmed only once the clipboard has taken it, and that the mark of a
 * copy lasts a full second from the latest one. Clipboard and dialogs are mocked, and the clock
 * moves only when a test advances it.
 */
import { fireEvent, render, renderHook, screen } from '@testing-library/react'
import { afterEach, beforeEach, expect, it, vi } from 'vitest'
import * as clipboard from '@veltra/platform/clipboard'
import * as dialogs from '@veltra/platform/dialogs'
import { CopiableText, useOnCopyToClipboardTimeout } from '.'

vi.mock('@veltra/platform/clipboard')
vi.mock('@veltra/platform/dialogs')

beforeEach(() => void vi.useFakeTimers())
afterEach(() => {
  vi.useRealTimers()
  vi.clearAllMocks()
})

it.each([
  [
    'tells what it has copied',
    () => Promise.resolve(undefined),
    [[{ title: 'Shared.copiedToClipboard', message: 'bc1q' }]],
  ],
  ['claims nothing when the clipboard refuses', () => Promise.reject(new Error('denied')), []],
])('a copiable text %s', async (_name, write, expected) => {
  vi.mocked(clipboard.setClipboardText).mockImplementation(write)
  render(<CopiableText value="bc1q">Copy</CopiableText>)
  fireEvent.click(screen.getByText('Copy'))
  // Even an advance of zero lets settled promises run on, so the press handler gets past its await
  // before the dialog is checked.
  await vi.advanceTimersByTimeAsync(0)
  expect(clipboard.setClipboardText).toHaveBeenCalledWith('bc1q')
  expect(vi.mocked(dialogs.showDialog).mock.calls).toEqual(expected)
})

it('marks what was copied last for a second of its own', () => {
  const resetCopyId = vi.fn()
  const { rerender, unmount } = renderHook(useOnCopyToClipboardTimeout<string>, {
    initialProps: { copyId: 'address', resetCopyId },
  })
  vi.advanceTimersByTime(600)
  rerender({ copyId: 'tagOrMemo', resetCopyId })
  // Had the first timer survived the rerender at 600 ms, it would fire 400 ms into this stretch.
  vi.advanceTimersByTime(999)
  expect(resetCopyId).not.toHaveBeenCalled()
  vi.advanceTimersByTime(1)
  expect(resetCopyId.mock.calls).toEqual([[null]])

  rerender({ copyId: 'value', resetCopyId })
  // Unmounting clears the timer begun for the last copy, so the count stays at the one earlier
  // call.
  unmount()
  vi.advanceTimersByTime(1000)
  expect(resetCopyId).toHaveBeenCalledOnce()
})
