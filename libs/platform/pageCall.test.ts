import { expect, it } from 'vitest'
import { toPageScript } from './pageCall'

it.each([
  [{ globals: { data: { a: '1' } } }, 'window.data = {"a":"1"};true;'],
  [{ globals: { data: [1] }, name: 'reload' }, 'window.data = [1];reload();true;'],
  [{ name: 'add', args: ['a', 2, { b: 'c' }] }, `add('a', 2, {"b":"c"});true;`],
])('writes %j as a script', (call, script) => {
  expect(toPageScript(call)).toBe(script)
})

it('hands over any text as it is, and none that could end its script early', () => {
  const text = `it's a \\ and "quotes"\n\r\u2028\u2029</script><!--`
  const script = toPageScript({ globals: { data: { text } }, name: 'take', args: [text, { text }] })
  const window: { data?: unknown } = {}
  const taken: unknown[] = []
  // oxlint-disable-next-line no-new-func
  new Function('window', 'take', script)(window, (...args: unknown[]) => taken.push(...args))
  expect(window.data).toEqual({ text })
  expect(taken).toEqual([text, { text }])
  expect(script).not.toMatch(/[\n\r\u2028\u2029]/)
  expect(toPageScript({ globals: { data: text } })).not.toContain('<')
})
