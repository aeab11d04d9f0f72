/*
 * Renders the code, paints its path into a pixel buffer and has a decoder read that back, so the
 * test covers the drawn shape and not just the encoder's output.
 */
import { render, screen } from '@testing-library/react'
import decodeQR from 'qr/decode.js'
import { expect, it } from 'vitest'
import { QRCode } from './QRCode'

const SCALE = 4
const SIDE = 50 * SCALE

/** What a camera sees of the drawn code: black where the path is, in the middle of a white sheet. */
const photograph = (path: string) => {
  const data = new Uint8Array(SIDE * SIDE * 4).fill(255)
  for (const [, x, y, run] of path.matchAll(/M(\d+) (\d+)h(\d+)/g)) {
    // Moves the code away from the edge of the sheet, for the decoder needs white around it. `M1
    // 1h7` covers modules 5 to 11, which are pixels 20 to 47.
    const [left, top, right] = [Number(x) + 4, Number(y) + 4, Number(x) + 4 + Number(run)]
    for (let row = top * SCALE; row < (top + 1) * SCALE; row++) {
      for (let column = left * SCALE; column < right * SCALE; column++) {
        // Three of the four bytes turn black; the fourth, alpha, stays at 255.
        data.fill(0, (row * SIDE + column) * 4, (row * SIDE + column) * 4 + 3)
      }
    }
  }
  return { width: SIDE, height: SIDE, data }
}

it('draws a code that a camera reads, above a shadow', () => {
  const value = 'otpauth://totp/Veltra:maya?secret=JBSWY3DPEHPK3PXP&issuer=Veltra'
  render(<QRCode size="md" value={value} />)
  const code = screen.getByRole('img')
  expect(decodeQR(photograph(code.querySelector('path')?.getAttribute('d') ?? ''))).toBe(value)
  expect(getComputedStyle(code.parentElement as HTMLElement).boxShadow).toContain('12px')
})
