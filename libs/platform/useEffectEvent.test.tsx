/*
 * Renders a component twice and records which value its effects see through `useEffectEvent`,
 * plain as well as inside `memo` and `forwardRef`.
 */
import { render } from '@testing-library/react'
import { forwardRef, memo, useEffect, useLayoutEffect } from 'react'
import { expect, it } from 'vitest'
import { useEffectEvent } from './useEffectEvent'

interface ProbeProps {
  value: string
  seen: string[]
}

const Probe = ({ value, seen }: ProbeProps) => {
  const note = useEffectEvent((phase: string) => seen.push(`${phase} ${value}`))
  useLayoutEffect(() => void note('layout'), [value])
  useEffect(() => void note('effect'), [value])
  return null
}

it.each([
  ['a plain component', Probe],
  ['memo', memo(Probe)],
  ['forwardRef', forwardRef<unknown, ProbeProps>((props, _ref) => Probe(props))],
])('sees the values of the last render in %s', (_kind, Component) => {
  const seen: string[] = []
  const { rerender } = render(<Component value="old" seen={seen} />)
  rerender(<Component value="new" seen={seen} />)
  // "layout new" is the strictest entry: the callback has to be replaced before layout effects
  // run, which the hook's insertion effect ensures.
  expect(seen).toEqual(['layout old', 'effect old', 'layout new', 'effect new'])
})
